import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { STAGE_GIFTS_CHANGED_EVT } from '../HangupConst.ts';
import type { StageAwardRow } from '../HangupModel.ts';

/** How far the bar reaches with so many of the three stages. */
const reach = [0, 18, 60, 100];

/** The gifts for stages that are passed, three at a time. */
export class HangupHaoLiUI extends ViewUiBase {
  declare giftList: List;
  declare stageBar: ProgressBar;
  declare getAllBtn: Button;
  private readonly gifts = new ArrayCollection<StageAwardRow>();

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'HangupHaoLiUISkin';
    this.vCtrl = g.HangupCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.giftList.dataProvider = this.gifts;
    this.button(this.getAllBtn, this.takeAll);
    this.aDEvtLit(STAGE_GIFTS_CHANGED_EVT, this.showGifts, this);
  }

  override onShow(): void {
    super.onShow();
    this.showGifts();
  }

  private showGifts() {
    const gifts = this.gifts.source = g.HangupCtrl.getCurShowHaoLiList();
    setComponentGray(this.getAllBtn, !!g.HangupCtrl.getCurCanGetHaoLiIdList()?.length);
    this.stageBar.value = reach[gifts.filter(gift => gift.stage_id <= g.HangupCtrl.m_curStageId).length];
  }

  private takeAll() {
    const due = g.HangupCtrl.getCurCanGetHaoLiIdList();
    if (due?.length) g.HangupCtrl.getExtAdw(due);
    else g.GlobalCtrl.showErrorMsg('没有可领取的奖励');
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.giftList);
  }
}

/** One of them. */
export class HangupHaoLiItem extends VRdBase<StageAwardRow | undefined> {
  declare bgGroup: Group;
  declare icon: CustomImage;
  declare countLab: Label;
  declare nameLab: Label;
  declare gotImg: Image;
  /** Points at what can be taken. */
  declare pointer: Group;
  declare redImg: Image;

  constructor() {
    super();
    this.skinName = 'HangupHaoLiItemSkin';
    this.addEventListener('tap', this.tapped, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { stage_id, name, show_res, reward_2 } = this.data;
    const isTaken = g.HangupCtrl.checkIsHasGetById(stage_id);
    this.icon.loadRemoteIcon(`item/${g.PropsCtrl.getItemDataConfigByBaseId(show_res!)?.icon}.png`);
    this.countLab.text = `${reward_2?.[0]?.num ?? ''}`;
    this.nameLab.text = `通关${name}`;
    this.nameLab.style = isTaken ? 'hangupZzhlLabStyle1' : 'hangupZzhlLabStyle2';
    this.gotImg.visible = isTaken;
    setComponentGray(this.bgGroup, isTaken);
    this.pointer.visible = g.HangupCtrl.checkCanRewardByStageId(stage_id);
    this.bindRedType(RedType.HangupHaoLiUIRed + stage_id, this.redImg);
  }

  private tapped() {
    const { stage_id: id, show_res } = this.data!;
    if (g.HangupCtrl.checkCanRewardByStageId(id)) g.HangupCtrl.getExtAdw([{ id }]);
    else g.BackpackCtrl.showItemTips([], g.PropsCtrl.getItemDataConfigByBaseId(show_res!));
  }
}
