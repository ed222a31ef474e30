import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import {
  CARD_DRAWN_EVT, CARD_DRAWS_KNOWN_EVT, CARD_PLACED_EVT, CARD_SEEN_EVT, CARD_TAKEN_EVT,
} from '../../../../core/lists/RecruitConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { setComponentGray } from '../../../../core/utils/display.ts';
import { convertActivityTime } from '../../../../core/utils/time.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import { type CardDraw, type CardGroup, endOfDraw, isDrawFinished } from '../records.ts';
import { castLot, stopCasting } from './casting.ts';
import { cardKind, showCard, TmqcHeroItem } from './TmqcHeroItem.ts';

type CardNotice = Notice<typeof CARD_DRAWN_EVT>;

/** The rules, by draw. */
const rules: Record<number, number> = { 1: 17001, 2: 18001 };

/** A draw of cards: four are kept, and one can be taken. Whoever opens it gives the draw. */
export class TmqcMainUi extends Popup {
  declare exData: number;
  declare cardCom0: Group;
  declare cardCom1: Group;
  declare cardCom2: Group;
  declare cardCom3: Group;
  declare tube: DisplayObject;
  /** Leaps out of the tube. */
  declare lot: DisplayObject;
  declare tipsBtn: DisplayObject;
  declare recruitBtn: Button;
  declare timeLb: Label;
  declare countLb: Label;
  /** Whoever takes a card draws no more. */
  declare takeHint: Group;
  private readonly countdown = new Countdown();
  private cards: TmqcHeroItem[] = [];

  constructor() {
    super('TmqcMainUiSkin', g.RecruitCtrl);
  }

  private get info(): CardDraw | undefined {
    return g.RecruitCtrl.getDrawInfoByDrawId(this.exData);
  }

  private card(groupId: number): CardGroup | undefined {
    return this.info?.group_list.find(one => one.group_id === groupId);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cards = [this.cardCom0, this.cardCom1, this.cardCom2, this.cardCom3].map(view => new TmqcHeroItem(view, cardKind.taking));
    this.button(this.tipsBtn, () => this.exData in rules && g.TipsCtrl.showTipsByNum(rules[this.exData]));
    this.button(this.recruitBtn, this.recruit);
    this.aDEvtLit(CARD_DRAWS_KNOWN_EVT, this.upMainView, this);
    const steps = [
      [CARD_DRAWN_EVT, this.drawn], [CARD_SEEN_EVT, this.seen], [CARD_PLACED_EVT, this.placed], [CARD_TAKEN_EVT, this.taken],
    ] as const;
    for (const [event, act] of steps) {
      this.aDEvtLit(event, (notice: CardNotice) => {
        const [drawId, groupId] = notice.getDataArray();
        if (drawId === this.exData) act.call(this, groupId);
      }, this);
    }
  }

  override onShow(): void {
    super.onShow();
    this.upMainView();
  }

  override onDestroy(): void {
    this.countdown.stop();
    stopCasting(this.tube, this.lot);
    for (const card of this.cards) card.destroy();
    super.onDestroy();
  }

  private upMainView() {
    this.updateDrawCardList();
    const end = this.info ? endOfDraw(this.info) : 0;
    this.countdown.start(end, left => this.timeLb.text = left ? `活动剩余：${convertActivityTime(left)}` : '活动已结束');
  }

  private updateDrawCardList() {
    const { draw_id = 0, status = 0, count = 0, buy_status = 0 } = this.info ?? {};
    this.cards.forEach((card, index) => card.updateDrawCard(draw_id, status, this.card(index + 1)));
    const most = g.RecruitCtrl.getCurlModel().getTmqcCfgById(this.exData)?.count ?? 0;
    HtmlUtil.setHtml(this.countLb, `剩余抽卡次数：${HtmlUtil.color(`${count}/${most}`, '#98F877')}`);
    this.takeHint.visible = !status;
    this.recruitBtn.label = status ? '重置' : '抽卡';
    setComponentGray(this.recruitBtn, !!status || count > 0);
    this.recruitBtn.visible = !status || !buy_status;
  }

  private recruit() {
    const { info } = this;
    if (!info) return;
    if (info.status) g.ViewMgr.showView(ViewConst.TmqcGiftBuyUiSkin, [], this.exData);
    else if (this.card(0)) this.replace();
    else if (info.count) g.RecruitCtrl.snMsg(30421, { draw_id: this.exData });
    else g.GlobalCtrl.showErrorMsg('次数已用完');
  }

  /** A new card waits for its place. */
  private replace() {
    g.ViewMgr.showView(ViewConst.TmqcCardReplaceUiSkin, [], this.exData);
  }

  // ---- the life of a card

  private drawn(groupId: number) {
    const card = this.card(groupId);
    if (!card) return;
    this.recruitBtn.touchEnabled = false;
    castLot(this.tube, this.lot, () => {
      this.recruitBtn.touchEnabled = true;
      showCard(this.exData, card, true);
    });
  }

  private seen(groupId: number) {
    if (!groupId) this.replace();
    this.updateDrawCardList();
  }

  /** Whoever throws a card away draws the next one at once. */
  private placed(groupId: number) {
    this.updateDrawCardList();
    if (groupId > 0) g.ViewMgr.showTips('替换成功');
    else if (this.info?.count) g.RecruitCtrl.snMsg(30421, { draw_id: this.exData });
  }

  private taken(groupId: number) {
    const { info, exData } = this;
    const card = this.card(groupId);
    if (!card) return;
    this.updateDrawCardList();
    showCard(exData, card, false);
    if (!info || !isDrawFinished(info)) return;
    this.onHide();
    g.RecruitCtrl.snMsg(30420);
  }
}
