import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { BASE_ID_GOLD } from '../../../../ui/item/PropsConst.ts';
import { MORRA_EVT, MORRA_RESULT_EVT } from '../AdvConst.ts';
import type { AdvMorraVo } from '../records.ts';

const states = { noBet: 0, bet: 1, playing: 2 };
const hands = 3;
/** In ms: how fast the hands change, and how long the player waits for the end, and sees it. */
const [rhythm, untilReveal, untilClose] = [200, 2000, 1500];

/** Rock-paper-scissors for a stake. */
export class AdvMorraUi extends Popup {
  declare moneyGroup1: Group;
  declare moneyGroup2: Group;
  declare moneyGroup3: Group;
  declare moneyGroup4: Group;
  declare btn1: Image;
  declare btn2: Image;
  declare btn3: Image;
  declare leftImg: Image;
  declare rightImg: Image;
  private offer?: AdvMorraVo;
  private status = states.noBet;
  private bet = 0;
  private ownHand = 1;
  private otherHand = 2;
  private cycling = 0;
  private ending = 0;

  constructor() {
    super('AdvMorraUiSk', g.AdvCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.markBet();
    this.markHand();
    for (const [index, part] of this.bets.entries()) this.button(part, () => this.placeBet(index + 1));
    for (const [index, part] of this.hands.entries()) this.button(part, () => this.show(index + 1));
    this.aDEvtLit(MORRA_EVT, event => {
      this.offer = event.getData();
      for (const [index, part] of this.bets.entries()) {
        (part.getChildByName(`value${index + 1}`) as Label).text = `${this.offer.moneyArr[index + 1].value}`;
      }
    }, this);
    this.aDEvtLit(MORRA_RESULT_EVT, event => this.reveal(...event.getDataArray()), this);
    this.cycling = g.Schedule.timesCall(rhythm, 0, this.cycle, this);
  }

  private get bets() {
    return [this.moneyGroup1, this.moneyGroup2, this.moneyGroup3, this.moneyGroup4];
  }

  private get hands() {
    return [this.btn1, this.btn2, this.btn3];
  }

  /** Each bet has a picture while it is idle, and the next one when it's chosen. */
  private markBet() {
    for (const [index, part] of this.bets.entries()) {
      (part.getChildByName('img') as Image).source = `dh_icon_0${index * 2 + 1 + Number(index + 1 === this.bet)}`;
    }
  }

  private markHand(chosen = 0) {
    for (const [index, part] of this.hands.entries()) part.source = `dh_icon_cq${index + 1 === chosen ? '' : '0'}${index + 1}`;
  }

  private placeBet(bet: number) {
    if (!this.offer || this.status === states.playing) return;
    const { type, value } = this.offer.moneyArr[bet];
    if (g.PropsCtrl.getNumVlaueByMoneyBaseId(type) < value) return g.ViewMgr.showTips(type === BASE_ID_GOLD ? '仙玉不足' : '灵石不足');
    this.status = states.bet;
    this.bet = bet;
    this.markBet();
  }

  private show(hand: number) {
    if (!this.offer || this.status === states.noBet) return g.ViewMgr.showTips('请先下注');
    if (this.status === states.playing) return g.ViewMgr.showTips('划拳中');
    this.status = states.playing;
    this.markHand(hand);
    g.AdvCtrl.send11074(this.offer.id, this.bet, hand);
  }

  /** Both hands go round until the end is known: one step ahead of each other. */
  private cycle() {
    this.showHands(++this.ownHand, ++this.otherHand);
    if (this.ownHand >= hands) this.ownHand = 0;
    if (this.otherHand >= hands) this.otherHand = 0;
  }

  private showHands(own: number, other: number) {
    this.leftImg.source = `dh_icon_cq${own}`;
    this.rightImg.source = `dh_icon_cq${other}`;
  }

  private reveal(own: number, other: number) {
    g.Schedule.removeTimesCall(this.ending);
    this.ending = g.Schedule.onceCall(untilReveal, () => {
      g.Schedule.removeTimesCall(this.cycling);
      this.showHands(own, other);
      this.ending = g.Schedule.onceCall(untilClose, this.onHide, this);
    }, this);
  }

  override onDestroy(): void {
    for (const timer of [this.cycling, this.ending]) g.Schedule.removeTimesCall(timer);
    super.onDestroy();
  }
}
