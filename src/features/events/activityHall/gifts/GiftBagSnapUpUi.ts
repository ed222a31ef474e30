import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { getTime6 } from '../../../../core/utils/time.ts';
import { PackRow } from '../../../shops/recharge/hall/PackRow.ts';
import { EventPage } from '../../halls/EventPage.ts';
import { activityIds, HALL_WEEKLY_PACKS_EVT } from '../DesenoActivityConst.ts';
import type { SnapUpRow } from './snapUp.ts';

/** What is sold out comes last. */
const isSoldOut = (pack: SnapUpRow) => g.DesenoActivityCtrl.getSnapUpTimes(pack) >= pack.purchase_time;

/** Packs of which each can be bought so often in a week. */
export class GiftBagSnapUpUi extends EventPage {
  declare goodsList: List;
  private readonly packs = new ArrayCollection<SnapUpRow>();

  constructor() {
    super('SwingGiftLimitTimeMarketSkin', g.DesenoActivityCtrl, activityIds.snapUp);
    this.dress('desenoActivity/lbqg');
    this.goodsList.itemRenderer = GiftBagSnapUpItemUi;
    this.goodsList.dataProvider = this.packs;
    this.aDEvtLit(HALL_WEEKLY_PACKS_EVT, event => void (event.getData() === this.activity && this.showPacks()), this);
  }

  override onShow(): void {
    super.onShow();
    g.DesenoActivityCtrl.send19026(this.activity);
  }

  private showPacks() {
    this.packs.source = g.DesenoActivityCtrl.getGiftSnapUpConfigList()
      .sort((one, other) => Number(isSoldOut(one)) - Number(isSoldOut(other)) || one.sort - other.sort);
    this.countTo(g.DesenoActivityCtrl.getCurlModel().scmd19026_dic.get(this.activity)!.end_time, getTime6);
  }

  /** The packs are there again then. */
  protected override tellTime(left: string): void {
    this.timeLab!.text = `重置时间：${left}`;
  }

  override onDestroy(): void {
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }
}

/** One of them. */
export class GiftBagSnapUpItemUi extends PackRow<SnapUpRow> {
  protected override packOf(pack: SnapUpRow) {
    const { gift_id: chargeId, name, price, old_price, purchase_time: most, award } = pack;
    const times = HtmlUtil.color(g.DesenoActivityCtrl.getSnapUpTimes(pack), '#2D8948');
    return {
      chargeId, name, limit: `每周限购${most}个（${times}/${most}）`, worth: `${old_price}元`, price: `${price}元`, isSoldOut: isSoldOut(pack),
      items: g.PropsCtrl.getRewardVoList(award),
    };
  }
}
