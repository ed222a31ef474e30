import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import type { ComHSliderBar } from '../../../../ui/parts/ComHSliderBar.ts';
import { fullName, type Side } from '../records.ts';
import type { TournamentCtrl } from '../TournamentCtrl.ts';
import { TOURNAMENT_BET_SIDE_EVT } from '../WarlordsConst.ts';

/** So much of his stake gets back who was right. */
const returned = 1.5;

/** How many coins the player bets on a contestant. */
export class WarlCtSelUi extends Popup {
  declare head: Group;
  declare nameLabel: Label;
  declare powerLabel: Label;
  declare coinsLabel: Label;
  declare stakeLabel: Label;
  declare returnLabel: Label;
  declare numberBar: ComHSliderBar;
  declare betBtn: DisplayObject;
  private headSlot!: HeadSlot;
  private chosen?: Side;

  constructor(private readonly ctrl: TournamentCtrl = g.WarlordsCtrl) {
    super('WarlCtSelSk', ctrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.headSlot = new HeadSlot(this.head);
    this.numberBar.setMinNum(1);
    this.numberBar.setBackFun(stake => this.showStake(stake));
    this.button(this.betBtn, () => this.chosen && this.ctrl.bet(this.chosen.role_id, this.numberBar.getCurNumber()));
    this.aDEvtLit(TOURNAMENT_BET_SIDE_EVT, event => this.choose(event.getData()), this);
  }

  private choose(index: number) {
    const match = this.ctrl.m_curModel.betMatch;
    const side = this.chosen = match?.list[index];
    if (!match || !side) return;
    this.nameLabel.text = fullName(side);
    this.powerLabel.text = `战力：${side.fc}`;
    this.coinsLabel.text = `×${match.guess_coin}`;
    this.headSlot.updateData(side);
    this.numberBar.setMaxNum(match.guess_coin);
  }

  private showStake(stake: number) {
    this.stakeLabel.text = `${stake}`;
    this.returnLabel.text = `×${Math.ceil(stake * returned)}`;
  }

  override onDestroy(): void {
    this.headSlot.destroy();
    super.onDestroy();
  }
}

/** The same between servers. */
export class WarlCtSelUi_c extends WarlCtSelUi {
  constructor() {
    super(g.WarlordsKfCtrl);
  }
}
