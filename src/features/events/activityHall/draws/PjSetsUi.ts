import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { RECRUIT_TEN_COUNT } from '../../../../core/lists/RecruitConst.ts';
import { color, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { getTimeFormat } from '../../../../core/utils/time.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import type { StandingHero } from '../../../heroes/hero/figures/StandingHero.ts';
import { DrawPage } from '../../halls/draws/DrawPage.ts';
import type { DrawRow } from '../../halls/draws/DrawTable.ts';
import { WISH_DRAW_EVT, WISH_HERO_CHOSEN_EVT, WISH_HEROES_SEEN_EVT } from '../DesenoActivityConst.ts';
import { type Wish, WishCell } from './WishCell.ts';
import { wishDraw } from './wishes.ts';

/** Here a row names several, as "{1000080,1},{2,50}". */
const prizesOf = ({ show_item }: DrawRow) => [...`${show_item}`.matchAll(/{(\d+),(\d+)}/g)].map(([, id, count]) => ({ base_id: Number(id), quantity: Number(count) }));

/** Whom the player wishes for comes soon, and is certain after so many draws. */
export class PjSetsUi extends DrawPage {
  declare wishBtn: DisplayObject;
  declare wishRed: DisplayObject;
  /** Takes the place of who isn't wished for yet. */
  declare addBtn: DisplayObject;
  declare wishImg: StandingHero;
  declare nameLab: Label;
  declare numLab: Label;
  /** When others can be wished for. */
  declare refTimeLab: Label;
  /** Leads to packs with tokens. */
  declare addBtn2: DisplayObject;
  /** What comes besides. */
  declare goodList: List;
  private readonly untilNext = new Countdown();
  private term = 0;

  constructor() {
    super('PjSetsSkin', g.DesenoActivityCtrl, wishDraw);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const part of [this.wishBtn, this.addBtn]) this.act(part, () => this.ifOpen(() => g.DesenoActivityCtrl.showPjsSetsWishUi()));
    this.act(this.addBtn2, () => this.ifOpen(() => g.DesenoActivityCtrl.addAssets()));
    this.draws.freeBtn1.label = '免 费';
    for (const event of [WISH_DRAW_EVT, WISH_HERO_CHOSEN_EVT, WISH_HEROES_SEEN_EVT]) this.aDEvtLit(event, this.refresh, this);
  }

  protected override showAward(): void {
    g.DesenoActivityCtrl.showPjSetsAwardUi();
  }

  protected override ifOpen(act: () => void): void {
    if (this.draw.record()) act();
    else g.ViewMgr.showTips('活动未开启');
  }

  /** The time alone makes none free: the server tells it. */
  protected override isFree(): boolean {
    return wishDraw.isFree!(1);
  }

  override onShow(): void {
    super.onShow();
    g.DesenoActivityCtrl.sd30607();
  }

  protected override refresh(): void {
    super.refresh();
    const { scmd30607Data: record, wishes } = g.DesenoActivityCtrl.getCurlModel();
    const row = this.draw.row();
    if (!record || !row) return;
    [this.draws.onceBtn1.label, this.draws.onceBtn2.label] = [row.single_item_loss, row.multi_item_loss].map(([token]) => `招募${token.num}次`);
    if (wishDraw.isFree!(RECRUIT_TEN_COUNT)) this.draws.onceBtn2.label = '免 费';
    this.wishImg.hero = record.wish_item_bid || undefined;
    this.addBtn.visible = !record.wish_item_bid;
    this.nameLab.text = g.HeroCtrl.getHeroBaseByBaseId(record.wish_item_bid)?.name ?? '许下心愿修士';
    this.wishRed.visible = !record.first_red_status;
    setHtml(this.numLab, `剩余${color(record.remain_stage, '#85F983')}次点将必出心愿修士`);
    this.draws.ybTimeLab.text = `仙玉次数：${record.remain_gold_draw_num}/${wishes.setting('point_hero_daily_num')}`;
    this.untilNext.start(record.end_time, left => this.refTimeLab.text = `下批修士刷新：${getTimeFormat(left)}`);
    if (this.term !== record.term_id) this.goodList.dataProvider = new ArrayCollection(prizesOf(row));
    this.term = record.term_id;
  }

  override onDestroy(): void {
    this.untilNext.stop();
    disposeDataGroup(this.goodList);
    super.onDestroy();
  }
}

/** One of the heroes who are there this week can be wished for. */
export class PjSetsWishUi extends Popup {
  declare cpL1: List;
  declare cpB1: DisplayObject;
  private chosen: number;

  constructor() {
    super('PjSetsWishSkin', g.DesenoActivityCtrl, 'panel');
    this.chosen = g.DesenoActivityCtrl.getCurlModel().scmd30607Data?.wish_item_bid ?? 0;
    this.cpL1.itemRenderer = WishCell;
    this.button(this.cpB1, () => {
      if (this.chosen) g.DesenoActivityCtrl.sd30608(this.chosen);
      else g.ViewMgr.showTips('请选择心愿修士');
    });
    this.show();
  }

  override onShow(): void {
    super.onShow();
    g.DesenoActivityCtrl.sd30610();
  }

  private show() {
    const { wish_show_list: heroes = [] } = g.DesenoActivityCtrl.getCurlModel().scmd30607Data ?? {};
    this.cpL1.dataProvider = new ArrayCollection(heroes.map(({ base_id, had_times, limit_times }): Wish => {
      const isUsedUp = had_times === limit_times;
      return { base_id, isUsedUp, isChosen: this.chosen === base_id, note: limit_times ? `${had_times}/${limit_times}` : '', choose: () => {
        if (isUsedUp) g.ViewMgr.showTips('此修士已领取完');
        else this.chosen = this.chosen === base_id ? 0 : base_id;
        this.show();
      } };
    }));
  }

  override onDestroy(): void {
    disposeDataGroup(this.cpL1);
    super.onDestroy();
  }
}
