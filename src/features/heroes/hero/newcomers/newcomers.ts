/** Heroes whom the player has just won are presented one after another. */
import { g } from '../../../../core/g.ts';
import { NEW_HERO_PRESENTED_EVT } from '../../../../core/lists/HeroConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';

/** Presents these kinds of heroes; recruiting hears when all have been seen. */
export function sPrevLs(baseIds: number[]): void {
  g.HeroCtrl.preLs = [...baseIds];
  sPrev();
}

/** Their figures come already: whoever will present them plays something else first. */
export function expectNewcomers(baseIds: number[]): void {
  for (const baseId of baseIds) {
    const files = g.GlobalCtrl.getHeroModelRes(baseId, undefined, 0, true);
    if (files) g.BonesMgr.createBonesByUrl(files.bonesDataUrl, files.texDataUrl, files.texUrl, files.bonesName, undefined, g.HeroCtrl);
  }
}

/** The next one, or the end. */
export function sPrev(): void {
  const next = g.HeroCtrl.preLs.shift();
  if (next) return opPrevUi(next);
  g.ViewMgr.closeView(ViewConst.heroPreviewUi);
  g.RecruitCtrl.previewEndHandler();
}

export function opPrevUi(baseId: number): void {
  g.HeroCtrl.preBid = baseId;
  g.ViewMgr.showViewThen(ViewConst.heroPreviewUi, exeAHPrevUi, ['heroPreview.json', 'hero/js_pic_5x.jpg']);
}

export function exeAHPrevUi(): void {
  const { preBid, getHeroBaseByBaseId } = g.HeroCtrl;
  if (preBid) g.HeroCtrl.sendEvent(NEW_HERO_PRESENTED_EVT, { base_id: preBid, base_data: getHeroBaseByBaseId(preBid) });
}

/** The player has seen enough of this one. */
export function cHPrevUi(): void {
  sPrev();
}
