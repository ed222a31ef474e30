import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { timeLayout } from '../../../../core/utils/time.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import { type BetRecord, fullName } from '../records.ts';
import type { TournamentCtrl } from '../TournamentCtrl.ts';
import { TOURNAMENT_OWN_BETS_EVT } from '../WarlordsConst.ts';

/** The player's bets that are decided. */
export class WarlMyJcUi extends Popup {
  declare list: List;
  declare emptyTips: DisplayObject;

  constructor(private readonly ctrl: TournamentCtrl = g.WarlordsCtrl) {
    super('WarlMyJcSk', ctrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(TOURNAMENT_OWN_BETS_EVT, event => {
      const bets = event.getData();
      this.list.dataProvider = new ArrayCollection(bets);
      this.emptyTips.visible = !bets.length;
    }, this);
    this.ctrl.askBets();
  }

  override onDestroy(): void {
    disposeDataGroup(this.list);
    super.onDestroy();
  }
}

/** The same between servers. */
export class WarlMyJcUi_c extends WarlMyJcUi {
  constructor() {
    super(g.WarlordsKfCtrl);
  }
}

/** A bet: who fought, on whom the player had bet, and what that brought. */
export class WarlMyJcItem extends VRdBase<BetRecord | undefined> {
  declare head1: Group;
  declare head2: Group;
  declare name1: Label;
  declare name2: Label;
  declare stake1: Label;
  declare stake2: Label;
  declare verdict1: Image;
  declare verdict2: Image;
  declare resultLabel: Label;
  declare coinsLabel: Label;
  declare changeLabel: Label;
  declare timeLabel: Label;
  private readonly heads: HeadSlot[];

  constructor() {
    super();
    this.skinName = 'WarlMyJcItemSk';
    this.heads = [this.head1, this.head2].map(head => this.hold(new HeadSlot(head, true)));
  }

  protected override dataChanged(): void {
    const bet = this.data;
    if (!bet) return;
    this.heads[0].updateData({ id: bet.id1, looks: bet.looks1 });
    this.heads[1].updateData({ id: bet.id2, looks: bet.looks2 });
    this.name1.text = fullName({ name: bet.name1 });
    this.name2.text = fullName({ name: bet.name2 });
    for (const [label, coins] of [[this.stake1, bet.coin1], [this.stake2, bet.coin2]] as const) label.text = coins ? `竞猜 ${coins}` : '';
    const seal = (isWin: boolean) => isWin ? 'lt_icon_1sheng' : 'lt_icon_2bai';
    this.verdict1.source = seal(bet.isWin1);
    this.verdict2.source = seal(bet.isWin2);
    const stake = Math.max(bet.coin1, bet.coin2);
    const before = bet.oCoin + stake;
    this.resultLabel.text = bet.result ? '竞猜成功' : '竞猜失败';
    this.coinsLabel.text = `${before}`;
    this.changeLabel.text = bet.result ? `+${bet.nCoin - before}` : `-${stake}`;
    this.changeLabel.style = bet.result ? 'newfontStyle45' : 'newfontStyle24';
    this.timeLabel.text = timeLayout(bet.time);
  }
}
