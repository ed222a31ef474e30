/** The fairyland: four lands of ten stages each. Two are open on a day, by turns; each asks for heroes of one faction, and lends them strength. */
import heroes from '../../../../resource/config/game/hero_data.json' with { type: 'json' };
import { embattleType } from '../../../../src/core/lists/EmbattleConst.ts';
import { ERoundFightType } from '../../../../src/core/lists/FightConst.ts';
import { getRealmName } from '../../../../src/core/lists/HeroConst.ts';
import { dailyDungeonType } from '../../../../src/features/adventures/dungeons/DailyDungeonConst.ts';
import type { DungeonRow } from '../../../../src/features/adventures/dungeons/DailyDungeonModel.ts';
import { conditionOf, copyOf } from '../../../../src/features/adventures/dungeons/fairyland/FairylandConst.ts';
import { EType } from '../../../../src/features/goals/tasks/AcvConst.ts';
import { Random } from '../../../battle/random.ts';
import type { Fighter } from '../../../battle/sides.ts';
import { dayOf } from '../../calendar.ts';
import { refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { hasPrivilegeToday, moreFairyland } from '../../shops/privileges.ts';
import type { Zone } from '../../../zone.ts';
import type { DungeonMode } from './modes.ts';
import { dungeonsOf, kindRows, mostSold } from './tables.ts';

const kind = dailyDungeonType.fairyland;

/** By day: the lands that are open. */
const turns = [[1, 2], [3, 4]];
const isOpenToday = (dungeon: number, zone: Zone) => turns[dayOf(zone.now()) % turns.length].includes(copyOf(dungeon));

/** More attempts. */
export const isPrivileged = (role: Readonly<Role>, zone: Zone): boolean => hasPrivilegeToday(role, moreFairyland, zone);

const realms: Record<number, { realm: number }> = heroes.heroBase;

/** What heroes of the land's faction do more there: the attribute that raises all damage, in ten thousandths. */
const [damage, half] = [22, 5000];

const fairyland: DungeonMode = {
  battle: ERoundFightType.fairyland_wei, lineUp: embattleType.fairyland_wei, deeds: [EType.jzmj], isFightCounted: true,
  attempts(role, zone) {
    const { count, privilege_count = 0 } = kindRows[kind]!;
    const sold = mostSold(kind);
    return isPrivileged(role, zone) ? { free: count + privilege_count, sold } : { free: count, sold: sold - 1 };
  },
  openToday: (_, zone) => dungeonsOf(kind).filter(({ id }) => isOpenToday(id, zone)).map(({ id }) => id),
  obstacle: (_, { id }, zone) => isOpenToday(id, zone) ? '' : '该秘境今日未开启',
  landOf: ({ id }) => copyOf(id) - 1,
  team(command, side, dungeon) {
    const { intRmType: faction, num } = conditionOf(dungeon);
    const isLocal = ({ base_id }: Fighter) => realms[base_id].realm === faction;
    if (side.fighters.filter(isLocal).length < num) refuse(command, `需要上阵${num}个${getRealmName(faction)}修士`);
    const fighters = side.fighters.map(one => isLocal(one) ? { ...one, attributes: { ...one.attributes, [damage]: (one.attributes[damage] ?? 0) + half } } : one);
    return { ...side, fighters };
  },
  drops: ({ show_award = [] }: DungeonRow) => new Random(Math.floor(Math.random() * 2 ** 31)).some(show_award, 1).map(({ base_id, num = 1 }) => ({ base_id, num })),
};

export const fairylands: Record<number, DungeonMode> = { [kind]: fairyland };
