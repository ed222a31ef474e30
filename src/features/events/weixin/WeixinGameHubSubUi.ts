import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { WxPlatform } from '../../entrance/platform/channels/WxPlatform.ts';
import {
  EWxType, UPDATE_WEIXIN_GAME_HUB_COUNT, UPDATE_WEIXIN_INFO, UPDATE_WEIXIN_SHARE_COUNT, type WxType,
} from './WeixinConst.ts';
import { WeixinGameHubItem, WeixinShareItem } from './WeixinGameHubItem.ts';
import type { WxTaskRow } from './WeixinModel.ts';

/** The tasks of a kind, and their rewards. */
export class WeixinGameHubSubUi extends ViewUiBase {
  /** Only where the game is shared. */
  declare inviteBtn: Button;
  declare taskList: List;
  private readonly tasks = new ArrayCollection<WxTaskRow>();

  constructor(private readonly type: WxType) {
    super();
    this.aSkCplLit();
    this.skinName = 'WeixinGemHubSkin';
    this.vCtrl = g.WeixinCtrl;
  }

  private get isHub(): boolean {
    return this.type === EWxType.gameHub;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    if (this.isHub) this.currentState = 'hub';
    this.taskList.itemRenderer = this.isHub ? WeixinGameHubItem : WeixinShareItem;
    this.taskList.dataProvider = this.tasks;
    this.tasks.source = g.WeixinCtrl.getCurlModel().getTasks(this.type);
    this.button(this.inviteBtn, () => WxPlatform.toshare());
    for (const event of [UPDATE_WEIXIN_INFO, this.isHub ? UPDATE_WEIXIN_GAME_HUB_COUNT : UPDATE_WEIXIN_SHARE_COUNT]) {
      this.aDEvtLit(event, () => this.tasks.refresh(), this);
    }
  }

  /** Only the host knows what the player did in the hub. */
  override onShow(): void {
    super.onShow();
    if (this.isHub) WxPlatform.reqGameHub();
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.taskList);
  }
}
