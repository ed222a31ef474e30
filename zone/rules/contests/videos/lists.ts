/** The lists of the hall: battles of players and of invented people, as one player sees them. */
import table from '../../../../resource/config/game/video_data.json' with { type: 'json' };
import { EMchType } from '../../../../src/features/contests/videos/VdoConst.ts';
import { daySeconds, dayStart } from '../../../../src/core/utils/serverDay.ts';
import { int64 } from '../../../../src/net/int64.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { battlesOf, noteOf } from '../../../battle/battle.ts';
import { fight } from '../../../battle/fight.ts';
import { Random } from '../../../battle/random.ts';
import type { BattleNote, BattleRecord } from '../../../battle/Records.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { recordAt } from '../../battles/records.ts';
import { isGodAnimal } from '../../items.ts';
import { endOfBout, type Evening, pairAt, recordOf } from '../tournament/contest.ts';
import { roundOf } from '../tournament/course.ts';
import { kindAt, numbersOf, timeOf } from './invented.ts';
import { kindOf, pageOf, pages } from './pages.ts';

type Video = Answer<14040>['record_list'][number];
interface ListRow {
  type: number;
  ft_cond: number;
}
const rows: Readonly<Record<number, ListRow | undefined>> = table.video;

const mostListed = 20;
/** Pages reach back so many days; what is hot was fought within the last ones. */
const [daysShown, daysHot] = [28, 7];
/** So many are left when a tournament becomes worth watching. */
const mostContestants = 16;
/** The upper half of invented battles' numbers. */
const inventedPart = 1;

/** How often a battle was watched, shared and liked. */
export type Views = readonly [plays: number, shares: number, likes: number];
/** Of a hundred viewers so many share a battle, and like it; nobody is seen by more than these. */
const [sharing, liking] = [6, 22];
const mostViewers = 900;
/** After so many days all who care have seen it. */
const fame = 3;

/** Other zones' people watch battles too. */
function othersViews(id: int64, time: number, zone: Zone): Views {
  const random = new Random(id.lowInt);
  const viewers = mostViewers * random.next() ** 3 * Math.min(1, (zone.seconds - time) / (fame * daySeconds));
  return [100, random.between(0.5, 1) * sharing, random.between(0.5, 1) * liking].map(share => Math.floor(viewers * share / 100)) as unknown as Views;
}

export function viewsOf(id: int64, time: number, zone: Zone): Views {
  const players = zone.store.world.video_views[id.dataStr] ?? [0, 0, 0];
  return othersViews(id, time, zone).map((count, index) => count + players[index]) as unknown as Views;
}

/** Of so many battles it is known how often players have seen them. */
const mostSeen = 500;

/** A player has watched a battle (0), shared it (1) or liked it (2). */
export function countView(id: int64, deed: 0 | 1 | 2, { store: { world } }: Zone): void {
  const { [id.dataStr]: views = [0, 0, 0], ...others } = world.video_views;
  const seen = [...Object.entries(others).slice(1 - mostSeen), [id.dataStr, views.with(deed, views[deed] + 1)]];
  world.video_views = Object.fromEntries(seen);
}

/** A battle that a list may show. */
interface Entry {
  id: int64;
  time: number;
  page: number;
  kind: number;
}

const entryOf = (record: BattleRecord): Entry =>
  ({ id: new int64(0, record.id), time: record.time ?? 0, page: pageOf(record) ?? 0, kind: kindOf(record) });

const tournamentPages: readonly number[] = [pages.warlords, pages.warlordsKf];

/** The last one of the page's tournament that has really been held for a player. */
const eveningOf = (page: number, { zone_id }: Readonly<Role>, { store: { world } }: Zone): Evening | undefined =>
  tournamentPages.includes(page) ? world.tournaments[page === pages.warlords ? zone_id : 0]?.evening : undefined;

/** The bouts that have decided its matches: a player's own, or those of the last sixteen. */
function decisionsOf(page: number, role: Readonly<Role>, zone: Zone, isOwn = false): Entry[] {
  const evening = eveningOf(page, role, zone);
  // The next round is drawn as soon as one is over.
  return evening?.rounds.slice(0, -1).flatMap((ids, round) => Array.from({ length: ids.length / 2 }, (_, match) => match)
    .filter(match => isOwn ? pairAt(evening, round, match).includes(role.rid.dataNum) : ids.length <= mostContestants)
    .map(match => {
      const bout = evening.bouts.findLastIndex((letters, place) => roundOf(place) === round && letters[match] !== '-');
      const id = recordOf(page === pages.warlords ? 'local' : 'cross', role.zone_id, evening, bout, match);
      return { id, time: endOfBout(evening, bout), page, kind: ids.length / 2 };
    })) ?? [];
}

function entriesOf(page: number, days: number, role: Readonly<Role>, zone: Zone): Entry[] {
  const fought = [...zone.store.records.battles.map(entryOf).filter(one => one.page === page), ...decisionsOf(page, role, zone)];
  // Of an evening that was really held nothing is invented.
  const held = dayStart(eveningOf(page, role, zone)?.start ?? 0);
  const invented = numbersOf(page, days, zone).map(number => ({ id: new int64(inventedPart, number), time: timeOf(number), page, kind: kindAt(number) }));
  return [...fought.filter(({ time }) => time >= zone.seconds - days * daySeconds), ...invented.filter(({ time }) => dayStart(time) !== held)];
}

const newest = (entries: Entry[]) => entries.toSorted((one, other) => other.time - one.time).slice(0, mostListed);

function entriesFor(role: Readonly<Role>, { type, ft_cond }: ListRow, zone: Zone): Entry[] {
  if (type === EMchType.mcht7) {
    return newest([...battlesOf(role, zone).map(entryOf).filter(({ page }) => page), ...tournamentPages.flatMap(page => decisionsOf(page, role, zone, true))]);
  }
  if (type === EMchType.mcht1) {
    const measure = ({ id, time }: Entry) => viewsOf(id, time, zone)[[0, 2, 1][ft_cond - 1]];
    return Object.values(pages).flatMap(page => entriesOf(page, daysHot, role, zone)).map(entry => ({ entry, count: measure(entry) }))
      .toSorted((one, other) => other.count - one.count).slice(0, mostListed).map(({ entry }) => entry);
  }
  return newest(entriesOf(type, daysShown, role, zone).filter(({ kind }) => !ft_cond || kind === ft_cond));
}

/** What a list holds for a player; none of that number without an answer. */
export function listFor(role: Readonly<Role>, list: number, zone: Zone): Video[] | undefined {
  const row = rows[list];
  if (!row) return undefined;
  const ids = row.type === EMchType.mcht8 ? role.videos.favourites.map(idOf) : entriesFor(role, row, zone).map(({ id }) => id);
  return ids.flatMap(id => videoOf(role, id, zone) ?? []);
}

/** By the number's digits. */
export function idOf(digits: string): int64 {
  const id = new int64(0, 0);
  id.dataStr = digits;
  return id;
}

const isNoted = (record: BattleRecord): record is BattleRecord & BattleNote => !!record.rounds;

function videoOf(role: Readonly<Role>, record_id: int64, zone: Zone): Video | undefined {
  const record = recordAt(record_id, zone);
  if (!record) return undefined;
  const { time = 0, fighters = [], season = 0, fight: { sides } } = record;
  const { isWon, rounds: [round_now, max_round] } = isNoted(record) ? record : noteOf(fight(record.fight).report, time, fighters);
  const [play_num, share_num, like_num] = viewsOf(record_id, time, zone);
  const { liked, favourites } = role.videos;
  return {
    record_id, type: pageOf(record) ?? 0, combat_type: season, time, round_now, max_round, result: isWon ? 1 : 2, play_num, share_num, like_num,
    had_liked: Number(liked.includes(record_id.dataStr)), had_stored: Number(favourites.includes(record_id.dataStr)),
    fighter_list: sides.map(({ id, name, zone_id, fc, fighters: heroes, companions = [] }, index) => ({
      role_id_1: id, name_1: name, zone_id_1: zone_id, fc_1: fc, lev_1: fighters[index]?.lev ?? 0, rank_1: fighters[index]?.rank ?? 0,
      dan: fighters[index]?.dan ?? 0, hero_list_1: heroes.map(({ pos, base_id, lev, star, wake_lev }) => ({ pos, base_id, lev, star, wake_lev })),
      ga_list_1: companions.filter(({ base_id }) => isGodAnimal(base_id)).map(({ pos, base_id }) => ({ pos, base_id })),
    })),
  };
}
