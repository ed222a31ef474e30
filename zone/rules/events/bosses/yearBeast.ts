/** The beast of the year's end: the stronger a player makes it, the more its defeat counts. */
import table from '../../../../resource/config/game/year_beast_data.json' with { type: 'json' };
import { sideOfUnit, strengthened, strengthOf } from '../../../battle/lineups.ts';
import { Random } from '../../../battle/random.ts';
import type { Side } from '../../../battle/sides.ts';
import { isPerson } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { powerOfBest } from '../../battles/lineups.ts';
import { dayOf, endOfDay, weekStart } from '../../calendar.ts';
import { type Gain, gainOf } from '../../items.ts';

const [unit, beast] = [17301, table.base.show_figure.val];
/** How strong they all are, as a share of the player's best six: later these have animals who strike along. */
const shareAt = (lev: number) => Math.min(.85, .7 + Math.max(0, lev - 40) * .0045);
export const leastLevel = 30;

const buffs = Object.values(table.buff);
export type Buff = typeof buffs[number];
const boxes = Object.values(table.scoreBox);
const ranks = Object.values(table.rank);

// ---- its buffs

const groups = [...new Set(buffs.map(({ group }) => group))];
export const buffOf = (id: number): Buff | undefined => buffs.find(one => one.id === id);
const firstOf = (group: number) => buffs.find(one => one.group === group)!;

/** The groups that a difficulty opens. */
const groupsAt = (difficulty: number) => groups.filter(group => firstOf(group).unlock_lev <= difficulty);

/** The buff in each open slot; 0 for none. */
export const slotsOf = ({ year_beast: { difficulty, buffs: chosen } }: Readonly<Role>): number[] =>
  groupsAt(difficulty).map((_, index) => chosen[index] ?? 0);

const chosenBy = (role: Readonly<Role>): Buff[] => slotsOf(role).flatMap(id => buffOf(id) ?? []);

const [life, attack, damageDone, damageTaken, critical, dodge] = [11, 13, 22, 23, 77, 79];
const passives = { [damageTaken]: 1000, [critical]: 1000 };

type Attributes = Record<number, number>;
const grow = (...ids: number[]) => (attributes: Attributes, percent: number): Attributes =>
  ({ ...attributes, ...Object.fromEntries(ids.map(id => [id, Math.round(attributes[id] * (1 + percent / 100))])) });
/** Rates count in ten-thousandths. */
const add = (id: number) => (attributes: Attributes, percent: number): Attributes => ({ ...attributes, [id]: (attributes[id] ?? 0) + percent * 100 });

/** What the buffs of each group do, as their texts promise. */
const effects = [grow(attack), grow(life), add(damageDone), add(damageTaken), add(critical), add(dodge), grow(attack), grow(attack, life)];
/** This group is for the beast alone. */
const ownGroup = 7;

/** The beast and its five demons, as this player has made them. */
export function beastSide(role: Readonly<Role>): Side {
  const demons = sideOfUnit(unit);
  const side = strengthened(demons, shareAt(role.lev) * powerOfBest(role) / strengthOf(demons));
  const chosen = chosenBy(role);
  const fighters = side.fighters.map(one => {
    const isBeast = one.base_id === beast;
    const attributes = chosen.filter(({ group }) => isBeast || group !== ownGroup)
      .reduce((all, { group, percent }) => effects[group - 1](all, percent), isBeast ? { ...one.attributes, ...passives } : one.attributes);
    return { ...one, lev: role.lev, attributes };
  });
  return { ...side, fighters };
}

/** It was beaten: the score that this brings, by how much the difficulty rises, and the first buff of each group that it opens. */
export function beaten(role: Role): { add_score: number; add_lev: number; opened: number[] } {
  const own = role.year_beast;
  const chosen = chosenBy(role);
  const before = own.difficulty;
  const add_score = chosen.reduce((sum, { score }) => sum + score, table.base.base_score.val);
  own.difficulty = Math.max(before, chosen.reduce((sum, { buff_lev }) => sum + buff_lev, 0));
  own.score += add_score;
  const opened = groupsAt(own.difficulty).slice(groupsAt(before).length).map(group => firstOf(group).id);
  return { add_score, add_lev: own.difficulty - before, opened };
}

// ---- boxes

/** Takes the next box, if the score has earned it. */
export function takeBox({ year_beast: own }: Role): Gain[] | undefined {
  const next = boxes.at(own.box);
  if (!next || own.box >= boxes.length || own.score < next.score_condition) return undefined;
  own.box++;
  return next.box_award.map(gainOf);
}

// ---- the ranking

/** The last day of fights is the sixth of the week. */
const days = 6;
export const endOfFights = (start: number): number => endOfDay(weekStart(start * 1000), days);

/** What somebody has in the run of a week, at a moment. The zone's people fight three times a day, each year's beast a little stronger. */
function scoreAt(one: Readonly<Role>, start: number, moment: number): number {
  const monday = weekStart(start * 1000);
  const { year_beast: own } = one;
  if (!isPerson(one)) return [own, own.before].find(run => run.start && weekStart(run.start * 1000) === monday)?.score ?? 0;
  if (one.lev < leastLevel) return 0;
  const luck = new Random(one.rid.dataNum * 1013 + Math.round(monday / 86_400));
  const courage = luck.between(3, 17);
  let score = 0;
  for (let fight = 0; fight < 3 * days; fight++) {
    const time = monday + (Math.floor(fight / 3) + luck.between(.3, .95)) * 86_400;
    const levels = Math.round(courage * Math.min(1, (fight + 2) / 8));
    if (luck.percent(78) && time <= moment) score += table.base.base_score.val + 10 * levels;
  }
  return score;
}

export interface Standing {
  one: Readonly<Role>;
  score: number;
}

/** All who have score, the best first. */
export function standingsOf(role: Readonly<Role>, zone: Zone): Standing[] {
  const { start } = role.year_beast;
  const moment = Math.min(zone.seconds, endOfFights(start));
  return zone.store.inhabitants(role.zone_id, dayOf(moment * 1000)).map(one => ({ one, score: start ? scoreAt(one, start, moment) : 0 })).filter(({ score }) => score)
    .sort((one, other) => other.score - one.score || one.one.rid.dataNum - other.one.rid.dataNum);
}

/** From 1; 0 for who has no score. */
export const rankOf = (role: Readonly<Role>, standings: readonly Standing[]): number => standings.findIndex(({ one }) => one === role) + 1;

export const prizeFor = (rank: number): Gain[] => ranks.find(({ low, up }) => low <= rank && rank <= up)?.award.map(gainOf) ?? [];
