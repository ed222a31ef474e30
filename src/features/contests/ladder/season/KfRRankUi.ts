import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { RadioButton } from '../../../../engine/ui/RadioButton.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { type KfLolTierRewardVo, LADDER_TIER_REWARDS_EVT } from '../KfLolConst.ts';

const rules = ['每个赛季首次提升对应段位可手动领取', '分别在上，下赛季结束后发放'];

/** What each tier brings: when it is first reached, and after each half of a season. */
export class KfRRankUi extends Popup {
  declare tabBtn0: RadioButton;
  declare tabBtn1: RadioButton;
  /** When that comes, and the player's tier. */
  declare cp2: Label;
  declare cp3: Label;
  declare cp4: Scroller;
  declare cp5: List;

  constructor() {
    super('KfRRankUiSk', g.KfLolCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addObjEvtLit(this.tabBtn0.group, 'change', this.showRewards, this);
    this.aDEvtLit(LADDER_TIER_REWARDS_EVT, event => {
      const { list, myDanName = '' } = event.getData();
      this.cp5.dataProvider = new ArrayCollection(list);
      this.cp3.text = `当前你的段位为：${myDanName}`;
    }, this);
    this.tabBtn0.selected = true;
    this.showRewards();
  }

  private showRewards() {
    const kind = Number(this.tabBtn1.selected);
    this.cp4.scrollV = 0;
    this.cp2.text = rules[kind];
    g.KfLolCtrl.gRankReData(kind);
  }

  override onDestroy(): void {
    disposeDataGroup(this.cp5);
    super.onDestroy();
  }
}

export class KfRRankRdr extends VRdBase<KfLolTierRewardVo | undefined> {
  declare cp0: CustomImage;
  declare nameLb: Label;
  declare cp4: List;

  constructor() {
    super();
    this.skinName = 'KfRRankRdrSk';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.cp0.loadRemoteIcon(`kflol/kf_icon_dwx${this.data.danIconKey}.png`);
    this.nameLb.text = this.data.danName;
    this.cp4.dataProvider = new ArrayCollection(this.data.rewardList);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    disposeDataGroup(this.cp4);
  }
}
