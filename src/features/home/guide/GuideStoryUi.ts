import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import { BONES_SGC, DATA_SGC, RES_SGC, TEX_SGC } from '../../../core/lists/GlobalConst.ts';
import { setHtml } from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { WrapMode } from '../../../core/lists/WrapMode.ts';
import { BonesAni } from '../../../res/BonesAni.ts';
import { GUIDE_STORY_EVT } from './GuideConst.ts';
import type { StoryLine } from './GuideModel.ts';

/** The guide character's model. */
const character = 'ui/yindao';
/** A line comes from so many pixels above, in so many ms. */
const entry = { height: 30, time: 200 };

/** A line of a story. */
export class GuideStoryItem extends ItemRenderer {
  /** Shows with a line. */
  declare cp0: DisplayObject;
  declare cp1: Label;

  constructor() {
    super();
    this.skinName = 'GuideStoryItemSkin';
  }

  protected override dataChanged(): void {
    const { start_txt = '' } = this.data as StoryLine;
    this.cp0.visible = true;
    setHtml(this.cp1, start_txt);
  }
}

/** The guide character tells a story; a tap leads to the next line. */
export class GuideStoryUi extends ViewUiBase {
  declare grilGroup: Group;
  declare itemScroller: Scroller;
  declare itemGroup: Group;
  declare nameLb: Label;
  /** A tap on it goes on. */
  declare guideGroup: Group;
  declare tiaoGuoBtn: DisplayObject;
  private lines: StoryLine[] = [];
  private shown = 0;
  private cell?: GuideStoryItem;

  constructor() {
    super();
    this.forceParent = g.ViewMgr.topViewNode;
    this.aSkCplLit();
    this.skinName = 'GuideStoryUiSkin';
    this.vCtrl = g.GuideCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemScroller.scrollPolicyV = 'off';
    this.tiaoGuoBtn.visible = false;
    const path = RES_SGC + character;
    const figure = this.grilGroup.addChild(new BonesAni());
    figure.forceWrapMode = WrapMode.LOOP;
    figure.loadBones(path + BONES_SGC, path + DATA_SGC, path + TEX_SGC, 'yindao');
    figure.playAni('animation');
    this.addVTapLit(this.guideGroup, this.showNext);
    this.aDEvtLit(GUIDE_STORY_EVT, event => this.tell(event.getData()), this);
  }

  private tell(lines: StoryLine[]) {
    this.lines = lines;
    this.shown = 0;
    this.showNext();
  }

  private showNext() {
    this.clear();
    const line = this.lines[this.shown++];
    if (!line) {
      g.GuideCtrl.closeGuideStoryUi();
      return g.GuideCtrl.nextStep();
    }
    this.nameLb.text = line.name;
    this.cell = this.itemGroup.addChild(new GuideStoryItem());
    Object.assign(this.cell, { data: line, alpha: 0.5, y: -entry.height });
    tween(this.cell).to({ y: 0, alpha: 1 }, entry.time);
  }

  private clear() {
    if (this.cell) removeTweens(this.cell);
    disposeDataGroup(this.itemGroup);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.clear();
  }
}
