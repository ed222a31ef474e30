import { Group } from '../../../../engine/display/Group.ts';
import { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { numberToChinese } from '../../../../core/utils/numbers.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { EResHttpItemType } from '../../../../core/lists/NResMgrConst.ts';
import { WrapMode } from '../../../../core/lists/WrapMode.ts';
import { AnimationNode } from '../../../../res/AnimationNode.ts';
import { playAction } from '../../../../ui/parts/loopEffect.ts';

/** In ms: from letter to letter, when the title begins, how long it can be read, and how long it fades. */
const letterTime = 200;
const titleStart = 1200;
const readingTime = 1000;
const fadeTime = 1000;

/** A new chapter begins: its number and title are written letter by letter, over a show. */
export class ChapterEffUi extends ViewUiBase {
  declare effGroup: Group;
  declare chapterIdxLabGroup: Group;
  declare chapterNameGroup: Group;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'ChapterEffSkin';
    this.vCtrl = g.HangupCtrl;
    this.showMask();
    this.setMaskTouchEnable(true);
  }

  override onShow(): void {
    super.onShow();
    this.clear();
    const { m_curModel: model, m_curStageId } = g.HangupCtrl;
    const chapter = model.getStageData(m_curStageId)?.chapter ?? 0;
    const title = model.getChapterData(chapter)?.title ?? '';
    const number = `第${numberToChinese(chapter)}章`;
    write(this.chapterIdxLabGroup, number, 30, letterTime, 1000 / number.length);
    write(this.chapterNameGroup, title, 100, titleStart, letterTime);
    const end = titleStart + letterTime * title.length + readingTime;
    for (const one of [this.chapterIdxLabGroup, this.chapterNameGroup]) tween(one).set({ alpha: 1 }).wait(end).to({ alpha: 0 }, fadeTime);
    this.playShow();
  }

  /** The screen ends with it. */
  private playShow() {
    const show = this.effGroup.addChild(g.GlobalCtrl.getComAni(EffID.EFF_1000087, EResHttpItemType.uiEft));
    if (show instanceof AnimationNode) {
      show.setBackFun(() => this.onHide());
      show.playAni(1);
    } else {
      show.bonesCompleteCb = () => this.onHide();
      playAction(show, EffID.EFF_1000087, WrapMode.ONCE);
    }
  }

  override onHide(): void {
    g.HangupCtrl.closeChapterEffUi();
  }

  private clear() {
    for (const group of [this.chapterIdxLabGroup, this.chapterNameGroup]) {
      removeTweens(group);
      for (const letter of group.children) removeTweens(letter);
    }
    for (const group of [this.effGroup, this.chapterIdxLabGroup, this.chapterNameGroup]) disposeDataGroup(group);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.clear();
  }
}

/** Its letters appear one after another. */
function write(group: Group, text: string, size: number, start: number, fade: number) {
  [...text].forEach((letter, index) => {
    const label = group.addChild(Object.assign(new Label(), { style: 'title', text: letter, size, alpha: 0 }));
    tween(label).wait(start + letterTime * index).to({ alpha: 1 }, fade);
  });
}
