import { g } from '../../../core/g.ts';
import { TabViewBase } from '../../../core/view/TabViewBase.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { EWxType } from './WeixinConst.ts';
import { WeixinGameHubSubUi } from './WeixinGameHubSubUi.ts';

/** What a player gets for sharing the game, and for taking part in its hub. */
export class WeixinGameHubTabUi extends TabViewBase {
  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.WeixinCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { share, gameHub } = EWxType;
    this.initTabList([
      { idx: share, label: '分享', resName: 'yxq_tab_fx', clz: WeixinGameHubSubUi, clzCtorParam: share },
      { idx: gameHub, label: '游戏圈', resName: 'yxq_tab_yxq', clz: WeixinGameHubSubUi, clzCtorParam: gameHub },
    ]);
    this.bindTabRedType(share, RedType.WX_SHARE);
    this.bindTabRedType(gameHub, RedType.WX_GAME_HUB);
    this.setSelectIdx(share);
  }

  /** Each page has a landscape of its own. */
  override onTabChanged(): void {
    const path = `assets/ui/weixin/${this.getSelectIdx() === EWxType.share ? 'yxqBg' : 'yxqBg2'}`;
    Object.assign(this.landscape!, { picture: `${path}.jpg`, above: `${path}Up.jpg`, below: `${path}Down.jpg` });
  }
}
