import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { EBtnSoundType } from '../../../../core/utils/clickEffect.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { GuideStep } from '../../../home/guide/GuideCtrl.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { EXPLORATION_WAYS_EVT, IFightType, type RelicsItem } from './RelicsAdvConst.ts';

/** The rows that a guide's step can name: its path begins so. */
const guided: Partial<Record<string, number>> = { ysGuide: IFightType.ysEct, yyGuide: IFightType.yytx };

/** The hub of explorations. */
export class RelicsAdvUi extends ViewUiBase {
  declare closeBtn: DisplayObject;
  declare itemScroll: Scroller;
  declare itemList: List;
  private readonly rows = new ArrayCollection<RelicsItem>();

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.RelicsAdvCtrl;
    this.skinName = 'RelAdvMainSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemScroll.top! += g.GameWorld.haireHeight;
    this.itemList.dataProvider = this.rows;
    this.button(this.closeBtn, () => g.RelicsAdvCtrl.closeRelAdvUi(), EBtnSoundType.voice3);
    this.aDEvtLit(EXPLORATION_WAYS_EVT, event => this.showRows(event.getData()), this);
  }

  private showRows(rows: RelicsItem[]) {
    this.itemScroll.stopAnimation();
    this.itemScroll.scrollV = 0;
    this.rows.source = rows;
    if (this.guideData1) this.guideProgress(this.guideData1);
  }

  /** A step names the row that it points at; until that is there it waits. */
  override guideProgress(step: GuideStep): DisplayObject | undefined {
    this.guideData1 = step;
    if (this.m_isShowTweenning || !this.isLoadOver1) return undefined;
    this.validateNow();
    const row = this.itemList.getRow(this.rows.source.findIndex(({ type }) => type === guided[step.targetPath.split('_')[0]]));
    const target = row && g.GuideCtrl.getTarget(step, row, true);
    return target && this.pointAt(target, step);
  }

  override onDestroy(): void {
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }
}

/** One of the ways: a strip of land, grey until the role's level opens it. */
export class RelAdvItem extends VRdBase<RelicsItem | undefined> {
  /** What a guide points at. */
  declare itemGroup: DisplayObject;
  declare bgImg: CustomImage;
  declare descLab: Label;
  declare lockLab: Label;
  declare redImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'RelAdvItemSk';
    this.button(this.itemGroup, this.enter);
  }

  private get condition() {
    return `角色${this.data?.lev}级开启`;
  }

  protected override dataChanged(): void {
    this.bgImg.removeIcon();
    if (!this.data) return;
    const { bgImg, desc, isOpen, red } = this.data;
    this.bgImg.loadRemoteIcon(`relicsAdv/${bgImg}.png`);
    setComponentGray(this.bgImg, isOpen);
    this.descLab.text = desc;
    this.lockLab.text = this.condition;
    this.lockLab.visible = !isOpen;
    this.redImg.visible = isOpen && red;
  }

  private enter() {
    if (this.data?.isOpen) g.RelicsAdvCtrl.clickItem(this.data);
    else g.ViewMgr.showTips(this.condition);
  }

  override vRDestroy(): void {
    this.bgImg.removeIcon();
    super.vRDestroy();
  }
}
