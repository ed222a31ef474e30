/** The guides of new players: which one comes next. */
import { awards, isBeaten, stages, waitingChapter } from '../battles/campaign.ts';
import { push } from '../../desk.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { placeOf } from '../heroes/equipment.ts';
import { canRise } from '../heroes/stars.ts';
import { levelFor } from '../functions.ts';
import type { Role } from '../../role.ts';
import { Told } from '../../server/told.ts';

interface Guide {
  id: number;
  /** Its moment has come. */
  when(role: Readonly<Role>): boolean;
  /** Whoever has done this knows what it teaches. */
  isKnown(role: Readonly<Role>): boolean;
}

const drawn = ({ draws }: Readonly<Role>) => Object.keys(draws).length;

/** What everybody brings in his bag. */
const firstGift = 2000010;

const hasGear = ({ lev, items }: Readonly<Role>) => lev >= levelFor(FunOpenType.EQUIP) && items.some(one => placeOf(one.base_id));
const wearsGear = ({ heroes }: Readonly<Role>) => heroes.some(one => one.eqm_list.length > 0);

/** The free draw and ten for friendship; only these for who left between the two, and would pay for the other one now. */
const [firstDraws, friendlyDraws] = [100050, 100055];

/** The first levels of a hero, on whose page the guide ends, and his gear for who is still there. */
const [firstLevels, gearBeside] = [100085, 100087];

/** The first star, for which he chooses a companion when the guide has ended. */
const firstStar = 100170;

/** The first draw of cards. */
const lots = 1;

/** In the order in which they are given. What their steps show stands in `guide_data`. */
const guides: Guide[] = [
  { id: 100010, when: role => role.stage === 1, isKnown: role => role.stage > 1 },
  { id: 100030, when: role => role.stage === 2, isKnown: role => role.stage > 2 },
  { id: 100070, when: role => role.stage >= 3, isKnown: role => role.stage > 5 },
  { id: 100080, when: awaitsAward, isKnown: role => role.boss_awards.length > 0 },
  { id: firstDraws, when: role => role.boss_awards.length > 0, isKnown: role => drawn(role) > (told.get(role) === firstDraws ? 1 : 0) },
  { id: friendlyDraws, when: role => drawn(role) > 0, isKnown: role => drawn(role) > 1 },
  { id: firstLevels, when: role => drawn(role) > 0, isKnown: role => role.heroes.some(one => one.lev > 1) },
  { id: gearBeside, when: role => hasGear(role) && [firstLevels, gearBeside].includes(told.get(role)!), isKnown: wearsGear },
  { id: 100086, when: hasGear, isKnown: wearsGear },
  { id: 100090, when: role => role.heroes.length > 3, isKnown: role => role.stage > 3 },
  { id: 100095, when: role => role.lev >= 5 && role.stage >= 5, isKnown: role => role.quick_idles.times > 0 },
  { id: 100096, when: role => role.stage >= 6, isKnown: role => role.stage > 20 || !role.count(firstGift) },
  { id: 100097, when: role => role.stage >= 8, isKnown: role => role.stage > 20 || role.strategy_claims.length > 0 },
  { id: 100100, when: role => waitingChapter(role) > 0, isKnown: role => stages[role.stage]!.chapter > 1 },
  {
    id: 100120, when: role => stages[role.stage]!.chapter > 1,
    isKnown: role => stages[role.stage]!.chapter > 2 || Object.keys(role.first_charges).length > 0,
  },
  // Level 10 brings offers to look at.
  {
    id: 100150, when: role => role.lev >= 11 && role.card_draws[lots]?.count > 0,
    isKnown: role => role.lev > 20 || !!role.card_draws[lots]?.group_list.length || !!role.card_draws[lots]?.status,
  },
  { id: 100130, when: role => role.lev >= 12, isKnown: role => role.lev > 20 || role.arena.ever > 0 },
  // Not while he chooses his team for the arena, to which the guide before led him.
  { id: 100140, when: role => role.lev >= 14 && role.arena.ever > 0, isKnown: role => role.lev > 20 || Object.keys(role.dungeons).length > 0 },
  {
    id: firstStar, when: role => role.lev >= levelFor(FunOpenType.STAR) && role.heroes.some(one => one.field_list.length && canRise(one, role)),
    isKnown: role => role.lev > 24 || !!role.deeds[EType.mgHero],
  },
  // Not while he gives his hero the star to which the guide before led him.
  {
    id: 100180, when: role => role.lev >= levelFor(FunOpenType.GUILD) && (told.get(role) !== firstStar || !!role.deeds[EType.mgHero]),
    isKnown: role => role.lev > 24 || role.guild_id.dataNum > 0,
  },
];

export const allGuides = guides.map(({ id }) => id);

function awaitsAward(role: Readonly<Role>): boolean {
  return [...awards].some(([stage, row]) => row.reward && isBeaten(role, stage) && !role.boss_awards.includes(stage));
}

/** Started as `ZONE_GUIDE=0 npm start`, the zone takes nobody by the hand. */
const isOff = () => process.env.ZONE_GUIDE === '0';

/** The guide that a role is to follow now; 0 if there is none. */
const guideFor = (role: Readonly<Role>): number => isOff() ? 0 :
  guides.find(one => !role.guides.includes(one.id) && !one.isKnown(role) && one.when(role))?.id ?? 0;

/** Who is new has no name of his own yet. */
export const newcomer = (): Partial<Role> => isOff() ? {} : { rename_cnt: 0 };

/** The guide that a client was told of last; none before it asks. */
const told = new Told<number>();

export function answerGuide(role: Readonly<Role>): number {
  const next = guideFor(role);
  told.set(role, next);
  return next;
}

/** Pushes the next guide as soon as its moment comes. That there is none is no news. */
export function tellGuide(role: Readonly<Role>): void {
  const known = told.get(role);
  const next = known === undefined ? 0 : guideFor(role);
  if (next && next !== known) push(role, 11201, { id: answerGuide(role) });
}
