import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { SkinName } from '../../../../engine/ui/skins.ts';
import { g } from '../../../../core/g.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import type { HeadWayType } from '../../../../ui/tips/TipsConst.ts';
import { Statue } from '../../rankings/Statue.ts';
import { type Contestant, fullName } from '../records.ts';
import type { TournamentCtrl } from '../TournamentCtrl.ts';
import { TOURNAMENT_STATE_EVT } from '../WarlordsConst.ts';
import { TournamentPage } from './TournamentPage.ts';

const stages = ['', '', '32进16赛制', '16进8赛制', '8进4赛制', '4进2赛制', '冠军赛'];
const [preparation, fight] = [1, 2];
const bouts = 3;

/** A match as it goes on: both sides with their teams, the part of the evening, and how long it still takes. */
export abstract class MatchPage extends TournamentPage {
  declare infoGrp: Group;
  declare stageLab: Label;
  declare battleStageLab: Label;
  declare timeLab: Label;
  /** The match is decided, and its last bout falls away. */
  declare waitLab: DisplayObject;
  /** What the page is for, while no contest runs. */
  declare idleGrp: DisplayObject;
  /** Of both sides: "1" at the left; a contestant without a rival has the match for himself. */
  declare side1: DisplayObject;
  declare side2: DisplayObject;
  declare headCmp1: Group;
  declare headCmp2: Group;
  declare nameLab1: Label;
  declare nameLab2: Label;
  declare fight1: Label;
  declare fight2: Label;
  /** Bouts that were won: "icon1" to "icon3". */
  declare result1: Group;
  declare result2: Group;
  /** The player himself stands here while there is no match. */
  declare modelGrp: Group;
  private heads: HeadSlot[] = [];
  private readonly statue = new Statue();
  private readonly countdown = new Countdown();
  private wins = [0, 0];
  /** Without a team at the right there was no fight to watch. */
  protected hasFight = false;

  /** @param colon what follows the name of a part. */
  constructor(skin: SkinName, ctrl: TournamentCtrl, private readonly wayType: HeadWayType, private readonly colon = '') {
    super(skin, ctrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.infoGrp.visible = this.waitLab.visible = false;
    this.heads = [this.headCmp1, this.headCmp2].map(view => Object.assign(new HeadSlot(view), { wayType: this.wayType }));
    this.modelGrp.addChild(this.statue);
    this.aDEvtLit(TOURNAMENT_STATE_EVT, this.showEvening, this);
    this.showEvening();
  }

  /** How far the evening is. */
  protected showEvening(): void {
    const { state, isRunning } = this.model;
    this.countdown.stop();
    for (const label of [this.stageLab, this.battleStageLab, this.timeLab]) label.visible = isRunning;
    this.idleGrp.visible = !isRunning;
    this.showDecided();
    if (!state || !isRunning) return;
    const { stage, trial_loop, battle_status, battle_loop, battle_status_end_time } = state;
    this.stageLab.text = stages[stage] || `选拔赛第${trial_loop}阶段`;
    const part = battle_status === fight ? '战斗阶段' : battle_loop === 1 ? '竞猜阶段' : '准备阶段';
    this.battleStageLab.text = part + this.colon;
    this.countdown.start(battle_status_end_time, left => {
      this.timeLab.text = `${left}`;
      this.timeLab.visible = this.battleStageLab.visible = left > 0;
    });
  }

  private showDecided() {
    const { state, isRunning } = this.model;
    this.waitLab.visible = isRunning && state?.battle_loop === bouts && this.wins.includes(2) && this.wins.includes(0);
  }

  protected get isPreparing(): boolean {
    return this.model.isRunning && this.model.state?.battle_status === preparation;
  }

  protected get isFighting(): boolean {
    return this.model.isRunning && this.model.state?.battle_status === fight;
  }

  /** Without a match the player's own figure stands there. */
  protected showNobody(): void {
    this.infoGrp.visible = false;
    this.wins = [0, 0];
    this.showDecided();
    this.statue.show(g.RoleCtrl.getRoleInfo()?.looks);
  }

  /** Who they are, the left one first, and how many bouts each has won. */
  protected showSides(sides: readonly (Contestant | undefined)[]): void {
    this.infoGrp.visible = true;
    this.statue.show();
    this.wins = [0, 1].map(index => sides[index]?.win ?? 0);
    this.hasFight = !!sides[1]?.itemList.length;
    for (const index of [0, 1]) {
      const number = index + 1 as 1 | 2;
      const side = sides[index];
      this[`side${number}`].visible = !!side;
      if (!side) continue;
      this.heads[index].updateData(side);
      this[`nameLab${number}`].text = fullName(side);
      this[`fight${number}`].text = `${side.fc}`;
      for (const [place, icon] of this[`result${number}`].children.entries()) icon.visible = place < side.win;
    }
    this.showDecided();
  }

  override onDestroy(): void {
    this.countdown.stop();
    this.statue.destroy();
    for (const head of this.heads) head.destroy();
    super.onDestroy();
  }
}
