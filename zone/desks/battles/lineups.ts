import { embattleHelpType, embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import { answers } from '../../../src/net/schema/index.ts';
import { emptyRecord } from '../../../src/net/schema/kinds.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { teamIn } from '../../rules/adventures/maze/sides.ts';
import { picksOf } from '../../people/lending.ts';
import type { Role } from '../../role.ts';
import { faultOf, lineUpOf, setLineUp } from '../../rules/battles/lineups.ts';
import { ladderTeams } from '../../rules/contests/ladder/teams.ts';
import { teamsOf } from '../../rules/contests/teams.ts';
import { isTournamentOn } from '../../rules/contests/tournament/matches.ts';
import type { Zone } from '../../zone.ts';

/** Who defends himself while he is away can't send everybody home. */
const neverEmpty: number[] = [embattleType.base, embattleType.arena, embattleType.warlords];

/** In the maze wounds last, and hired heroes stand there too. */
const placesOf = (role: Readonly<Role>, type: number) =>
  type === embattleType.maze && role.maze.floor ? teamIn(role, role.maze.floor) : { pos_list: lineUpOf(role, type) };

/** Heroes of others who have helped in the factions' towers today: not again before tomorrow. */
const spentHelpers = (role: Readonly<Role>, type: number, zone: Zone) => type < embattleType.singCamp_wei || type > embattleType.singCamp_qun ? []
  : picksOf(role, embattleHelpType.singCamp, zone).used.map(({ owner, hero }) => ({ rid: owner.rid, id: hero.id, hp: 0 }));

const desk = {
  14010: (role, { type, list }, zone) => {
    if (type === embattleType.warlords && isTournamentOn(role, zone)) refuse(14010, '活动期间无法布阵');
    if (!list.length && neverEmpty.includes(type)) refuse(14010, '至少上阵一个修士');
    const fault = faultOf(role, list);
    if (fault) refuse(14010, fault);
    setLineUp(role, type, list);
    return { res: 1, msg: '' };
  },
  14012: (role, { type, sign }, zone) =>
    ({ ...emptyRecord(answers[14012]), res: 1, type, sign, hp_list: spentHelpers(role, type, zone), ...placesOf(role, type) }),
  14310: role => ({ list: teamsOf(role, ladderTeams).map((pos_list, index) => ({ type: ladderTeams[index], pos_list })) }),
  14311: (role, { list }) => {
    if (list.some(({ type }) => !ladderTeams.includes(type))) refuse(14311, '没有这支队伍');
    const fault = faultOf(role, ...list.map(({ pos_list }) => pos_list));
    if (fault) refuse(14311, fault);
    for (const { type, pos_list } of list) setLineUp(role, type, pos_list);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** Who fights, and at which place. */
export const lineups = { desk } satisfies Feature;
