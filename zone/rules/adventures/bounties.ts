/** Bounties: which of them hang on a role's board, what they ask for, and what they pay. */
import table from '../../../resource/config/game/travel_data.json' with { type: 'json' };
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import type { ConditionRow, SpeedUpRow } from '../../../src/features/adventures/travel/rules.ts';
import { dayOf } from '../calendar.ts';
import { stages } from '../battles/campaign.ts';
import { type Lot, oneOf, pickLot } from '../draws.ts';
import { isOpenTo } from '../functions.ts';
import { heroesWhere } from '../heroes/handbook.ts';
import type { Gain } from '../items.ts';
import { hasPrivilege, manyBounties, richBounties } from '../shops/privileges.ts';
import type { Role } from '../../role.ts';
import type { Bounty } from '../../roles/adventures/travel.ts';
import type { Zone } from '../../zone.ts';

interface RarityRow {
  rare_id: number;
  /** In minutes. */
  time: number;
  travel_value: number;
  /** So many heroes go at most. */
  number: number;
}

const rarities: Record<number, RarityRow> = table[1];
const events: Record<number, { rare_id: number }> = table[2];
export const speedUps: readonly SpeedUpRow[] = Object.values(table[3]);
const conditions: Record<number, ConditionRow> = table[4];

export const rarityOf = ({ base_id }: Bounty): RarityRow => rarities[events[base_id].rare_id];
export const conditionsOf = (bounty: Bounty): ConditionRow[] => bounty.conditions.map(id => conditions[id]);

// ---- what they pay

/** Of a rare one a point is worth twice as much, in 仙玉. */
const rare = 4;
const worthOfPoint = (rarity: number) => rarity < rare ? .1 : .2;

/** One of these, each worth so much. */
interface Prize {
  ids: readonly number[];
  worth: number;
}

const [jade, coin, practice, renown, renewal] = [2, 4, 13, 6, 1000160];
/** Two hours' coin are worth as much, and so is what heroes learn in that time. */
const idled = { worth: 20, minutes: 120 };
/** Tools for the restriction mountain. */
const [rake, pick, ironPick] = [2800010, 2800020, 2800030];
const pieces = (star: number) => heroesWhere(row => row.star === star).map(id => 4_000_000 + id);

function prizesOf(role: Readonly<Role>, rarity: number, zone: Zone): Prize[] {
  const { pm_coin, pm_hero_exp } = stages[role.stage]!;
  const byTheMinute = (id: number, perMinute: number): Prize => ({ ids: [id], worth: idled.worth / (idled.minutes * perMinute) });
  const ordinary = [byTheMinute(coin, pm_coin), byTheMinute(practice, pm_hero_exp), { ids: [jade], worth: 1 }];
  const tools: Prize[] = isOpenTo(role, FunOpenType.JZS_DUNGEON, zone)
    ? [{ ids: [rake], worth: 12 }, { ids: [pick], worth: 30 }, { ids: [ironPick], worth: 70 }] : [];
  return rarity < rare ? [...ordinary, ...tools, { ids: [renown], worth: .5 }]
    : [...ordinary, ...tools, { ids: pieces(4), worth: 15 }, { ids: pieces(5), worth: 24 }, { ids: [renewal], worth: 25 }];
}

function prizeOf(role: Readonly<Role>, { rare_id, travel_value }: RarityRow, zone: Zone): Gain {
  const value = travel_value * worthOfPoint(rare_id);
  const { ids, worth } = oneOf(prizesOf(role, rare_id, zone).filter(prize => prize.worth <= value));
  return { base_id: oneOf(ids), num: Math.round(Number((value / worth).toPrecision(2))) };
}

/** With what a privilege adds. */
export function payOf(role: Readonly<Role>, { gain }: Bounty, zone: Zone): Gain {
  return { ...gain, num: Math.round(gain.num * (hasPrivilege(role, richBounties, zone) ? 1.2 : 1)) };
}

// ---- what they ask for

/** By rarity: how many factions have to come, and the place, among all of the player's, of the hero whose star must be reached. */
const demands: Record<number, { realms: number; place?: number }> = {
  1: { realms: 1 }, 2: { realms: 1, place: 8 }, 3: { realms: 2, place: 6 }, 4: { realms: 2, place: 5 }, 5: { realms: 3, place: 4 },
  6: { realms: 4, place: 3 },
};

const starRows = Object.values(conditions).filter(row => row.star);

/** Only what the player's heroes can do. */
function demandsOn({ heroes }: Readonly<Role>, rarity: number): number[] {
  const { realms, place } = demands[rarity];
  const present = Object.values(conditions).filter(row => row.realm && heroes.some(({ realm }) => realm === row.realm));
  const factions = present.map(row => ({ row, luck: Math.random() })).sort((a, b) => a.luck - b.luck).slice(0, realms).map(({ row }) => row);
  const stars = heroes.map(({ star }) => star).sort((a, b) => b - a).slice(0, place);
  const star = place ? starRows.findLast(row => row.star <= (stars.at(-1) ?? 0)) : undefined;
  return [...star ? [star] : [], ...factions].map(row => row.condition_id);
}

// ---- the board

const [places, morePlaces] = [8, 10];

/** One in ten is rare. */
const lots: Lot<number>[] = [[1, 30], [2, 30], [3, 30], [4, 6], [5, 3], [6, 1]].map(([rarity, weight]) =>
  ({ weight, prizes: Object.keys(events).map(Number).filter(id => events[id].rare_id === rarity) }));

/** More than one of a kind only where all of them hang there already. */
function pickEvent(list: readonly Bounty[]): number {
  const { prizes } = pickLot(lots);
  const fresh = prizes.filter(id => !list.some(({ base_id }) => base_id === id));
  return oneOf(fresh.length ? fresh : prizes);
}

/** Clients know them by numbers of two bytes. */
const lastNumber = 0xffff;

function putUp(role: Role, count: number, zone: Zone): void {
  const { bounties: board } = role;
  for (let i = 0; i < count; i++) {
    const base_id = pickEvent(board.list);
    const row = rarities[events[base_id].rare_id];
    board.last_id = board.last_id % lastNumber + 1;
    board.list.push({ id: board.last_id, base_id, finish_time: 0, gain: prizeOf(role, row, zone), conditions: demandsOn(role, row.rare_id), heroes: [] });
  }
}

/** Those of today: each day fills the places that are free, and so does a privilege. */
export function bountiesOf(role: Role, zone: Zone): Bounty[] {
  const { bounties: board } = role;
  if (!isOpenTo(role, FunOpenType.BOUNTY, zone)) return [];
  const today = dayOf(zone.now());
  const most = hasPrivilege(role, manyBounties, zone) ? morePlaces : places;
  const free = board.day === today ? most - board.places : most - board.list.length;
  if (board.day !== today) Object.assign(board, { day: today, renewals: 0 });
  board.places = most;
  putUp(role, free, zone);
  return board.list;
}

/** Other bounties take the place of those to which nobody was sent, and of what is done. */
export function renew(role: Role, zone: Zone): void {
  const { bounties: board } = role;
  board.list = board.list.filter(one => one.finish_time);
  board.renewals++;
  putUp(role, board.places - board.list.length, zone);
  // The new ones hang above those that are under way, where the player sees them at once.
  board.list.sort((one, other) => Math.sign(one.finish_time) - Math.sign(other.finish_time));
}

/** The heroes who are away. One who was given up meanwhile isn't any more. */
export const travellers = ({ bounties, heroes }: Readonly<Role>): number[] =>
  bounties.list.flatMap(one => one.heroes).filter(id => heroes.some(hero => hero.id === id));
