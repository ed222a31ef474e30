import type { Group } from '../../../engine/display/Group.ts';
import { g, tell } from '../../../core/g.ts';
import { ECebType, embattleType, TEAMS_CAME } from '../../../core/lists/EmbattleConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import type { Ask } from '../../../net/schema/index.ts';
import type { Candidate } from './picking/HeroPicker.ts';
import { LineUpUi } from './LineUpUi.ts';
import { CEmbRen } from './picking/rows.ts';
import { Team } from './Team.ts';
import { Teams } from './Teams.ts';

type SavedTeams = Ask<14311>['list'];

/** Where a set of teams is kept: it begins with one of these. */
interface Keeper {
  fetch(): void;
  save(teams: SavedTeams): void;
  /** Each of them has to fight. */
  needsAll: boolean;
}

/** In the arena of many: 1 attacks, 2 defends. */
const arenaOfMany = (side: 1 | 2): Keeper =>
  ({ fetch: () => tell('DzrCtrl', 'sd31814', side), save: teams => tell('DzrCtrl', 'saveEmb', side, teams), needsAll: true });

const keepers: Record<number, Keeper> = {
  [ECebType.type20]: {
    fetch() {
      tell('KfLolCtrl', 'clMatchUi');
      g.ComEmbattleCtrl.snMsg(14310);
    },
    save: list => g.ComEmbattleCtrl.snMsg(14311, { list }),
    needsAll: false,
  },
  [ECebType.type26]: arenaOfMany(1),
  [ECebType.type29]: arenaOfMany(2),
};

/** The player sets two or three teams, which fight for him one after another. */
export class ComEmbattleUi extends LineUpUi {
  /** The tabs of the teams. */
  declare cp1: Group;
  declare troopCom0: Group;
  declare troopCom1: Group;
  declare troopCom2: Group;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.ComEmbattleCtrl;
    this.skinName = 'ComEmbattleUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { teamLs, sAllTeam } = g.ComEmbattleCtrl;
    this.rows = CEmbRen;
    this.showBackground(embattleType.base);
    this.cp1.visible = sAllTeam && teamLs.length > 1;
    for (const [i, tab] of this.tabs.entries()) {
      tab.visible = tab.includeInLayout = i < teamLs.length;
      this.button(tab, () => this.changeTeam(i));
    }
    this.aDEvtLit(TEAMS_CAME, this.takeTeams, this);
    this.keeper.fetch();
  }

  private get tabs() {
    return [this.troopCom0, this.troopCom1, this.troopCom2];
  }

  private get keeper(): Keeper {
    return keepers[g.ComEmbattleCtrl.teamLs[0]];
  }

  /** The saved teams came: first when the screen has opened, then after each save. */
  private takeTeams(event: Notice<typeof TEAMS_CAME>) {
    const { teams: saved } = event.getData();
    const { teamLs, m_curTeam } = g.ComEmbattleCtrl;
    const isFirst = !this.teams;
    const teams = new Teams(teamLs.map(type => new Team(type, saved.find(one => one.type === type)?.pos_list)));
    this.showTeams(teams);
    if (isFirst) this.picker.begin(0);
    this.changeTeam(teamLs.indexOf(m_curTeam));
  }

  private changeTeam(index: number) {
    if (!this.teams) return;
    this.teams.current = this.teams.all[index];
    g.ComEmbattleCtrl.m_curTeam = this.teams.current.type;
    for (const [i, tab] of this.tabs.entries()) {
      tab.getChildByName('state1Img')!.visible = i !== index;
      tab.getChildByName('state2Img')!.visible = i === index;
    }
    this.showChanges();
  }

  protected override marked(hero: HeroVo): Omit<Candidate, 'hero'> {
    const mark = super.marked(hero);
    const team = this.teams?.teamOf(hero);
    return { ...mark, troop: team && !mark.isChosen ? this.teams!.all.indexOf(team) + 1 : 0 };
  }

  protected override save(): void {
    const { teams, keeper } = this;
    if (!teams) return;
    const empty = teams.all.findIndex(team => !team.heroes.length);
    if (empty < 0 || !keeper.needsAll) return keeper.save(teams.all.map(({ type, list }) => ({ type, pos_list: list })));
    g.GlobalCtrl.showErrorMsg(`请编辑您的第${empty + 1}支队伍`);
    this.changeTeam(empty);
  }

  protected override closeUi(): void {
    g.ComEmbattleCtrl.closeComEmbattleUi();
  }
}
