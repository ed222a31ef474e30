import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import { WxPlatform } from '../../entrance/platform/channels/WxPlatform.ts';
import { EWxGameHubID, EWxType, type WxType } from './WeixinConst.ts';
import type { WxTaskRow } from './WeixinModel.ts';

/** A task of the hub: how far the player has come with it, what it brings, and the button for the next step. */
export class WeixinGameHubItem extends VRdBase<WxTaskRow> {
  declare awardList: List;
  declare countBar: ProgressBar;
  declare countLabel: Label;
  declare goBtn: Button;
  declare getBtn: Button;
  private readonly awards = new ArrayCollection();

  constructor() {
    super();
    this.skinName = 'WeixinGemHubItemSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.awardList.dataProvider = this.awards;
    this.button(this.goBtn, this.go);
    this.button(this.getBtn, () => g.WeixinCtrl.sendGetAward(this.type, this.data.id));
  }

  protected get type(): WxType {
    return EWxType.gameHub;
  }

  /** How often the player did it. */
  protected get count(): number {
    const count = g.WeixinCtrl.getGameHubCount(this.data.id);
    return this.data.id === EWxGameHubID.join ? Number(count > 0) : count;
  }

  /** Leads to where it is done. */
  protected go(): void {
    WxPlatform.gotoGameHub();
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, award, value } = this.data;
    this.awards.source = g.PropsCtrl.getRewardVoList(award);
    this.countLabel.text = `${this.count}/${value}`;
    Object.assign(this.countBar, { maximum: value, value: this.count });
    const isReached = this.count >= value;
    this.currentState = g.WeixinCtrl.isGotAward(this.type, id) ? 'taken' : isReached ? 'reached' : 'open';
  }

  override vRDestroy(): void {
    super.vRDestroy();
    disposeDataGroup(this.awardList);
  }
}

/** The same for sharing the game. */
export class WeixinShareItem extends WeixinGameHubItem {
  protected override get type(): WxType {
    return EWxType.share;
  }

  protected override get count(): number {
    return g.WeixinCtrl.shareCount;
  }

  protected override go(): void {
    WxPlatform.toshare();
  }
}
