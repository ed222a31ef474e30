import { embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import { ERoundFightType } from '../../../src/core/lists/FightConst.ts';
import { rivalAt } from '../../rules/contests/arena/fights.ts';
import { battle } from '../../battle/battle.ts';
import { isUnit, sideOf, sideOfUnit } from '../../battle/lineups.ts';
import { previews } from '../../battle/shows.ts';
import type { Side } from '../../battle/sides.ts';
import { answer, type Desk, type Feature, type Orders, refuse } from '../../desk.ts';
import { recall } from '../../rules/battles/records.ts';
import { bossSide } from '../../rules/events/bosses/eventBoss.ts';
import { beastSide } from '../../rules/events/bosses/yearBeast.ts';
import { contestAt, greatBossSide, targetOf } from '../../rules/guilds/greatBoss.ts';
import { garrisonOf } from '../../rules/guilds/war.ts';
import { hero } from '../../rules/heroes/heroes.ts';
import { cellAt } from '../../rules/adventures/maze/rules.ts';
import { guardsOf } from '../../rules/adventures/maze/sides.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';

const unitSide = (unit: number) => isUnit(unit) ? sideOfUnit(unit) : undefined;

/** Of the two bosses with a common line-up, that of the festival. */
const eventBossUnit = 1;

/** Whom the player meets with a line-up, by its kind and a number of the mode's own, where that isn't a unit of the tables. */
const opponents: Record<number, ((id: number, role: Role, zone: Zone) => Side | undefined) | undefined> = {
  [embattleType.arena]: (order, role, zone) => {
    const rival = rivalAt(role, order, zone);
    return rival && sideOf(rival, embattleType.arena);
  },
  [embattleType.gldWr]: garrisonOf,
  [embattleType.actBs]: (boss, role, zone) => boss === eventBossUnit ? bossSide(role.lev, zone) : beastSide(role),
  [embattleType.guildBossJg]: () => greatBossSide(),
  [embattleType.maze]: (index, { maze: { floor } }) => {
    const cell = floor && cellAt(floor, index);
    return cell && guardsOf(cell);
  },
  [embattleType.guildBossQd]: (id, role, zone) => {
    const target = targetOf(role, id, contestAt(zone.seconds, role.zone_id, zone).standings);
    return target && sideOf(target.one, embattleType.arena);
  },
};

const desk = {
  14009: (_, { record_id }, zone) => {
    const report = recall(record_id, zone, 14009);
    // Duels are watched from the chat, and lead back there.
    const type = report.type === ERoundFightType.challenge ? ERoundFightType.share : report.type;
    return [answer(14002, { ...report, type }), answer(14009, { res: 1, msg: '' })];
  },
  14047: (_, { record_id, type }, zone) => answer(14002, { ...recall(record_id, zone, 14009), type }),
  14013: (_, { record_id }, zone) => {
    const { result, role_list, hero_stat, ga_stat } = recall(record_id, zone, 14013);
    return answer(14014, { result, role_list, hero_stat, ga_stat });
  },
  14015: (role, { unit_id, type }, zone) => {
    const enemies = (opponents[type] ?? unitSide)(unit_id, role, zone);
    if (!enemies) refuse(12096, '没有这支队伍');
    const { name, fc, halo_id, fighters } = enemies;
    const hero_list = fighters.map(({ pos, base_id, lev, star, stage }) => ({ ...hero(0, base_id, { lev, star, stage }), pos }));
    return { name, fc, halo_id, hero_list };
  },
  14031: (_, { id }) => {
    const preview = previews[id] ?? refuse(14031, '没有这场演示');
    return [answer(14002, preview()), answer(14031, { res: 1, msg: '' })];
  },
} satisfies Desk;

const orders = {
  单位战斗: (role, [id], zone) => {
    const unit = Number(id);
    if (!isUnit(unit)) refuse(12096, `没有这支队伍：${id}`);
    return battle(role, sideOfUnit(unit), ERoundFightType.test, zone).messages;
  },
} satisfies Orders;

/** Battles as such, whatever mode they belong to: records, enemies to look at, and shows. */
export const battles = { desk, orders } satisfies Feature;
