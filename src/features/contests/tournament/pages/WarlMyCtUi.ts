import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { EHeadWayType } from '../../../../ui/tips/TipsConst.ts';
import type { TournamentCtrl } from '../TournamentCtrl.ts';
import { tabType, TOURNAMENT_OWN_FIGHT_EVT, TOURNAMENT_OWN_MATCH_EVT, TOURNAMENT_SHOW_PAGE_EVT } from '../WarlordsConst.ts';
import { MatchPage } from './MatchPage.ts';
import { heroesOf, type WarlOwnTeam, type WarlTeam } from './places.ts';

/** The player's own match: he moves his heroes before each bout, and watches it. */
export class WarlMyCtUi extends MatchPage {
  declare ownTeam: WarlOwnTeam;
  declare rivalTeam: WarlTeam;
  declare moveHint: DisplayObject;
  declare vedioBtn: DisplayObject;
  /** He takes no part, or no longer. */
  declare outGrp: Group;
  declare outLab: Label;
  declare betBtn: DisplayObject;

  constructor(ctrl: TournamentCtrl) {
    super('WarlMyCtSk', ctrl, EHeadWayType.normal, '：');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.ownTeam.mayMove = () => this.isPreparing;
    this.ownTeam.moved = places => this.ctrl.rearrange(places);
    this.button(this.vedioBtn, this.watch);
    this.button(this.betBtn, () => this.ctrl.sendEvent(TOURNAMENT_SHOW_PAGE_EVT, tabType.tabIndex_3));
    this.aDEvtLit(TOURNAMENT_OWN_MATCH_EVT, this.showMatch, this);
    this.aDEvtLit(TOURNAMENT_OWN_FIGHT_EVT, event => this.visible && this.ctrl.watch(event.getData()), this);
  }

  override onShow(): void {
    super.onShow();
    this.ctrl.askOwnMatch();
    const { ownTeam } = this;
    this.addStageEvt(event => ownTeam.pick(event), event => ownTeam.drop(event), event => ownTeam.move(event));
  }

  override onHide(): void {
    this.remStageEvt();
    this.ownTeam.putBack();
    super.onHide();
  }

  protected override showEvening(): void {
    super.showEvening();
    this.showWays();
    this.showOut();
  }

  /** Who stands in no match is told why. */
  private showOut() {
    const { ownMatch, isRunning } = this.model;
    this.outGrp.visible = isRunning && !!ownMatch && !this.infoGrp.visible;
    this.outLab.text = ownMatch?.is_join ? '您已被淘汰' : this.ctrl.edition.notInvited;
  }

  /** Who stands in a match watches it, and prepares for its next bout if there is one. */
  private showWays() {
    this.vedioBtn.visible = this.infoGrp.visible && this.isFighting;
    this.moveHint.visible = this.infoGrp.visible && this.isPreparing && !this.waitLab.visible;
  }

  private showMatch(event: Notice<typeof TOURNAMENT_OWN_MATCH_EVT>) {
    const sides = event.getDataArray() ?? [];
    const rid = g.RoleCtrl.getRoleInfo()!.rid;
    const own = sides.find(one => one.role_id.isEqual(rid));
    const rival = sides.find(one => one !== own);
    if (own) this.showSides([own, rival]);
    else this.showNobody();
    this.showWays();
    this.showOut();
    this.ownTeam.show(heroesOf(own));
    this.rivalTeam.show(heroesOf(rival));
  }

  private watch() {
    const record = this.model.ownMatch?.record_id;
    if (!this.hasFight) g.GlobalCtrl.showErrorMsg('战斗中无法查看录像');
    else if (record && !record.isEqualNum(0)) this.ctrl.watch(record);
  }

  override onDestroy(): void {
    this.ownTeam.destroy();
    this.rivalTeam.destroy();
    super.onDestroy();
  }
}
