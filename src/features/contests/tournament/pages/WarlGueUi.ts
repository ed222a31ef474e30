import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { EHeadWayType } from '../../../../ui/tips/TipsConst.ts';
import type { TournamentCtrl } from '../TournamentCtrl.ts';
import { TOURNAMENT_BET_FIGHT_EVT, TOURNAMENT_BET_MATCH_EVT, TOURNAMENT_BET_PLACED_EVT } from '../WarlordsConst.ts';
import { MatchPage } from './MatchPage.ts';
import { heroesOf, type WarlTeam } from './places.ts';

/** The match that takes bets: as long as its first bout is prepared. */
export class WarlGueUi extends MatchPage {
  declare leftTeam: WarlTeam;
  declare rightTeam: WarlTeam;
  declare btn1: DisplayObject;
  declare btn2: DisplayObject;
  /** Marks on whom the player has bet. */
  declare flag1: DisplayObject;
  declare flag2: DisplayObject;
  declare vedioBtn: DisplayObject;
  declare logBtn: DisplayObject;
  declare moneyLab: Label;

  constructor(ctrl: TournamentCtrl) {
    super('WarlGueSk', ctrl, EHeadWayType.warlordsGuess);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const [index, button] of [this.btn1, this.btn2].entries()) this.button(button, () => this.bet(index));
    this.button(this.vedioBtn, this.watch);
    this.button(this.logBtn, () => this.ctrl.showJcUi());
    this.aDEvtLit(TOURNAMENT_BET_MATCH_EVT, this.showMatch, this);
    this.aDEvtLit(TOURNAMENT_BET_PLACED_EVT, this.showBets, this);
    this.aDEvtLit(TOURNAMENT_BET_FIGHT_EVT, event => this.visible && this.ctrl.watch(event.getData()), this);
  }

  override onShow(): void {
    super.onShow();
    this.ctrl.askBetMatch();
  }

  protected override showEvening(): void {
    super.showEvening();
    this.showBets();
  }

  private showMatch(event: Notice<typeof TOURNAMENT_BET_MATCH_EVT>) {
    const sides = event.getDataArray() ?? [];
    this.showBets();
    if (!sides.length || !this.model.isRunning) return this.showNobody();
    this.showSides(sides);
    for (const [index, team] of [this.leftTeam, this.rightTeam].entries()) team.show(heroesOf(sides[index]));
  }

  /** One bet a match, on either side. */
  private showBets() {
    const { betMatch } = this.model;
    this.moneyLab.text = `${betMatch?.guess_coin ?? 0}`;
    if (!betMatch) return;
    const { guess_tar_id: chosen, list, record_id } = betMatch;
    this.vedioBtn.visible = !record_id.isEqualNum(0);
    for (const number of [1, 2] as const) {
      const side = list[number - 1];
      this[`flag${number}`].visible = !!side?.role_id.isEqual(chosen);
      this[`btn${number}`].visible = !!side && this.takesBets && chosen.isEqualNum(0);
    }
  }

  private get takesBets(): boolean {
    return this.isPreparing && this.model.state?.battle_loop === 1;
  }

  private bet(index: number) {
    if (this.takesBets) this.ctrl.oWarCtSelUi(index);
    else g.ViewMgr.showTips('此阶段不能竞猜');
  }

  private watch() {
    const record = this.model.betMatch?.record_id;
    if (!this.hasFight) g.GlobalCtrl.showErrorMsg('没有对战信息，无法查看录像');
    else if (record) this.ctrl.watch(record);
  }

  override onDestroy(): void {
    this.leftTeam.destroy();
    this.rightTeam.destroy();
    super.onDestroy();
  }
}
