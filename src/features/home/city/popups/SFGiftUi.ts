import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { getRewardVoList } from '../../../../ui/item/rewards.ts';

/** So far from the panel's edge the rewards begin at the least: what doesn't fit then is scrolled to. */
const margin = 42;

/** What the player's channel gives to its players, and the way to the channel's page. */
export class SFGiftUi extends Popup {
  /** All of it. */
  declare cp0: Group;
  /** The title. */
  declare cp1: Image;
  /** The rewards, and what scrolls them. */
  declare cp4: Scroller;
  declare cp5: List;
  /** Opens the channel's page. */
  declare cp6: Button;
  declare cp7: Button;
  private readonly configData = g.SettingCtrl.getCurlModel().getSFGiftConfig()?.[g.PlatformMgr.channelId];

  constructor() {
    super('SFGiftUiSk', g.CityCtrl, 'cp0');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cp1.source = g.ResMgr.getDefaultRes('assets/ui/city/xh_artf_xchl.png', true);
    this.button(this.cp6, () => g.PlatformMgr.openUrl(this.configData?.link ?? ''));
    this.button(this.cp7, this.onHide);
    this.showRewards();
  }

  /** A channel without gifts has nothing to show. */
  override onShow(): void {
    super.onShow();
    if (this.configData) return;
    g.ViewMgr.showTips('暂无渠道好礼');
    this.onHide();
  }

  /** They stand in the middle. */
  private showRewards() {
    const rewards = getRewardVoList(this.configData?.award).filter(one => one);
    this.cp5.dataProvider = new ArrayCollection(rewards);
    const x = Math.max(margin, 347 - 61 * rewards.length);
    Object.assign(this.cp4, { x, width: this.cp0.width - 2 * x });
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.cp5);
  }
}
