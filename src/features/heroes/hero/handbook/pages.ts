/** The screens of the handbook: a kind of hero by itself, its entry, and what all entries give together. */
import { g } from '../../../../core/g.ts';
import { HANDBOOK_HERO_SHOWN_EVT, HSTAGEM_SGC } from '../../../../core/lists/HeroConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { HandbookRecord } from '../records.ts';

/**
 * Opens a hero's page in the handbook; `open` false: the open page shows the hero. He has come as far as his kind can, unless
 * `isAtBest` is false: then as far as he has.
 */
export function opHeroHBMUi(hero: HandbookRecord, open = true, showButton = true, hideAttributes = false, isAtBest = true): void {
  const ctrl = g.HeroCtrl;
  const grown = { ...hero, ...isAtBest && atBest(hero) };
  const { base_id, star = 0, stage = 0, lev, career, wakeLev = 0 } = grown;
  const attr_list = ctrl.gHAttrSum(star, stage, lev, career, base_id);
  ctrl.curHBData = { base_id, star, stage, lev, career, wakeLev, attr_list, fc: g.GlobalCtrl.getFighting2(attr_list) };
  ctrl.hbSBtn = showButton;
  ctrl.hbHideAtt = hideAttributes;
  if (open) g.ViewMgr.showView(ViewConst.heroHandBookMainUi, ['hero.json', 'hero1.json', 'hero/wj_pic_bj01.png']);
  else exeHBMUi();
}

function atBest({ base_id, lev }: HandbookRecord): Partial<HandbookRecord> {
  const row = g.HeroCtrl.getHeroBaseByBaseId(base_id);
  if (!row) return {};
  const { max_star: star, realm, career } = row;
  return { star, career, stage: HSTAGEM_SGC, lev: g.HeroCtrl.getStarConfigByStar(star, realm)?.lv_limit ?? lev };
}

/** Has the open screen show whom it was opened for. */
export function exeHBMUi(): void {
  const { curHBData, hbSBtn, hbHideAtt } = g.HeroCtrl;
  if (curHBData) g.HeroCtrl.sendEvent(HANDBOOK_HERO_SHOWN_EVT, curHBData, hbSBtn, hbHideAtt);
}

/** The kind before the one that is shown, in the list that its page shows; and the one after it. */
export function cliHBLft(): void {
  goOn(-1);
}

export function cliHBRgt(): void {
  goOn(1);
}

function goOn(by: number) {
  const { curHBData, hblst } = g.HeroCtrl;
  const place = hblst.findIndex(({ base_id }) => base_id === curHBData?.base_id);
  const next = place < 0 ? undefined : hblst[place + by];
  if (next) opHeroHBMUi(next, false);
}

/** Opens an entry: there it's activated, and gains its stars. */
export function openHeroTJSJTips(hero: HandbookRecord): void {
  g.HeroCtrl.curHBData = hero;
  g.ViewMgr.showView(ViewConst.heroTJSJTips, ['hero1.json']);
}

export function openheroTJAttrTip(): void {
  g.ViewMgr.showView(ViewConst.heroTJAttrTip, ['hero/bj_tujianshuxing.png']);
}
