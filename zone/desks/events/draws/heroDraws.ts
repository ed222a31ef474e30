/** What events that draw heroes have in common. */
import type { ECjType } from '../../../../src/core/lists/RechargeConst.ts';
import { RECRUIT_TEN_COUNT } from '../../../../src/core/lists/RecruitConst.ts';
import { EType } from '../../../../src/features/goals/tasks/AcvConst.ts';
import { refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { did } from '../../../rules/deeds.ts';
import { draw, isWithinDay, type Pool, tellCounter } from '../../../rules/draws.ts';
import type { EventDraws } from '../../../rules/events/eventDraws.ts';
import { step } from '../../../rules/events/ladders.ts';
import { kinds } from '../../../rules/heroes/handbook.ts';
import { roomOf } from '../../../rules/heroes/roster.ts';
import { announceHero, type HeroLink } from '../../../rules/social/talk/notices.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

export interface HeroPool extends Pool<number> {
  /** A day allows only so many. */
  kind: (typeof ECjType)[keyof typeof ECjType];
}

/** A tenth of what these draws cost. */
export const heroStages = [step(5, 'gold,120'), step(10, 'gold,130'), step(20, '1000080,0,1'), step(40, '1000080,0,2'), step(60, '1000080,0,2')];

/** The chances of a hero's draw as players read them, the promised one first. */
export const lotsOf = (rows: readonly { hero_id: number; prob: string }[]): HeroPool['lots'] =>
  rows.map(({ hero_id, prob }) => ({ weight: parseFloat(prob), prizes: [hero_id] }));

/** Who comes to a player, once it's paid for; those of five stars are announced. */
export function drawHeroes(command: 19037 | 19341, role: Role, times: number, draws: EventDraws, pool: HeroPool, link: HeroLink, zone: Zone) {
  if (times !== 1 && times !== RECRUIT_TEN_COUNT) refuse(command, '暂未开放');
  if (role.heroes.length + times > roomOf(role)) refuse(command, '修士纳戒剩余空间不足');
  if (!isWithinDay(role, pool.kind, times, zone)) refuse(command, '今日次数已用完，请明日再来');
  const extras = draws.pay(role, times, zone);
  if (typeof extras === 'string') return refuse(command, extras);
  const drawn = Array.from({ length: times }, () => draw(role, pool, zone));
  role.recruit(drawn);
  if (extras.length) reward(role, extras);
  for (const id of new Set(drawn)) if (kinds[id].star === 5) announceHero(role, kinds[id].name, zone, link);
  for (const kind of [EType.hStH, EType.hStH1, EType.hStH2]) did(role, kind, times);
  tellCounter(role, pool.kind, zone);
  return { res: 1, msg: '', times, hero_list: drawn.map(base_id => ({ base_id })) };
}
