/** The tower of heaven, and the towers of the factions: these open on some days, for heroes of one faction. */
import constants from '../../../../resource/config/game/base_data.json' with { type: 'json' };
import milestones from '../../../../resource/config/game/hero_seal_destiny_data.json' with { type: 'json' };
import { embattleType } from '../../../../src/core/lists/EmbattleConst.ts';
import { ERoundFightType } from '../../../../src/core/lists/FightConst.ts';
import { getRealmName } from '../../../../src/core/lists/HeroConst.ts';
import { campTowers, dailyDungeonType as kinds } from '../../../../src/features/adventures/dungeons/DailyDungeonConst.ts';
import { factionOf, openDays, scheduleOf } from '../../../../src/features/adventures/dungeons/towers/TowerConst.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { EType } from '../../../../src/features/goals/tasks/AcvConst.ts';
import { dayOf } from '../../calendar.ts';
import { answer } from '../../../desk.ts';
import { passFloors } from '../../heroes/seals.ts';
import { lineUpOf } from '../../battles/lineups.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import type { DungeonMode } from './modes.ts';
import { keepClear } from './records.ts';
import { isPassed, passedIn, progressIn } from './standing.ts';

const heaven: DungeonMode = {
  battle: ERoundFightType.runningMan, lineUp: embattleType.runningMan, deeds: [EType.trn],
  won(role, floor, fought, zone) {
    keepClear(role, floor, fought, zone);
    return [];
  },
};

/** The first day of the count was a Thursday. */
const firstWeekday = 4;
const isOpenToday = (kind: number, zone: Zone) => openDays[factionOf(kind)]!.includes((dayOf(zone.now()) + firstWeekday) % 7);

/** So many new floors a day. */
const dailyFloors = constants[1][2].value;

/** Why a player's team can't fight in the tower of a faction; "" if it can. */
function faultOfTeam(role: Readonly<Role>, lineUp: number, faction: number): string {
  const isStranger = lineUpOf(role, lineUp).some(({ id }) => role.heroes.find(one => one.id === id)!.realm !== faction);
  return isStranger ? `只能上阵${getRealmName(faction)}修士` : '';
}

/** Passed floors of all factions' towers. */
const floorsPassed = (role: Readonly<Role>) => campTowers.reduce((sum, kind) => sum + passedIn(role, kind).length, 0);

/** The sums that give something to the spirits of seals: the same for all colours. */
const steps = Object.values(milestones[2]).map(({ min_sum_pass_fb }) => min_sum_pass_fb);

const campTower = (kind: number): DungeonMode => {
  const faction = factionOf(kind);
  const lineUp = embattleType.singCamp_wei + faction - 1;
  return {
    battle: ERoundFightType.singCamp_wei + faction - 1, lineUp, deeds: [EType.trn],
    obstacle(role, floor, zone) {
      if (!isOpenToday(kind, zone)) return scheduleOf(faction);
      if (isPassed(role, floor)) return '';
      return progressIn(role, kind, zone).passed < dailyFloors ? faultOfTeam(role, lineUp, faction) : '今日新通关层数已达上限';
    },
    passed: role => void passFloors(role, floorsPassed(role)),
    won(role, floor, fought, zone) {
      keepClear(role, floor, fought, zone);
      const sum_pass_fb = floorsPassed(role);
      const summary = answer(11021, summaryOf(role, zone));
      // It opens a popup behind the battle.
      return steps.includes(sum_pass_fb) ? [answer(20066, { sum_pass_fb }), summary] : [summary];
    },
  };
};

export const towers: Record<number, DungeonMode> = { [kinds.runningMan]: heaven, ...Object.fromEntries(campTowers.map(kind => [kind, campTower(kind)])) };

/** The factions' towers at a glance. */
export const summaryOf = (role: Readonly<Role>, zone: Zone): Answer<11021> => ({
  dungeon_list: campTowers.map(type => {
    const { used, bought } = progressIn(role, type, zone);
    return { type, enter_count: used, buy_count: bought, pass: passedIn(role, type).length, is_open: Number(isOpenToday(type, zone)) };
  }),
});
