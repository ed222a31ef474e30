import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { getTime6 } from '../../../../core/utils/time.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { EventPage } from '../../halls/EventPage.ts';
import { activityIds, SCMD_19026 } from '../DesenoActivityConst.ts';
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
    this.aDEvtLit(SCMD_19026, event => void (event.getData() === this.activity && this.showPacks()), this);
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
export class GiftBagSnapUpItemUi extends VRdBase<SnapUpRow | undefined> {
  declare nameLab: Label;
  declare limitLab: Label;
  declare worthLab: Label;
  declare goodsList: List;
  declare buyBtn: Button;
  declare soldImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'RcgXFZGRdSkin';
    this.button(this.buyBtn, () => this.data && g.RechargeCtrl.rechargeMoney(this.data.gift_id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { name, price, old_price, purchase_time, award } = this.data;
    const isSold = isSoldOut(this.data);
    this.nameLab.text = name;
    HtmlUtil.setHtml(this.limitLab, `每周限购${purchase_time}个（${HtmlUtil.color(g.DesenoActivityCtrl.getSnapUpTimes(this.data), '#2D8948')}/${purchase_time}）`);
    this.worthLab.text = `价值：${old_price}元`;
    this.buyBtn.label = `${price}元`;
    this.worthLab.visible = this.buyBtn.visible = !isSold;
    this.soldImg.visible = isSold;
    this.goodsList.dataProvider = new ArrayCollection(g.PropsCtrl.getRewardVoList(award));
  }

  override vRDestroy(): void {
    disposeDataGroup(this.goodsList);
    super.vRDestroy();
  }
}
