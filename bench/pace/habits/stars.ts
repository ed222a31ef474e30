import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import type { Ask } from '../../../src/net/schema/index.ts';
import { fits, materialsOf } from '../../../src/features/heroes/hero/stars/materials.ts';
import type { Role } from '../../../zone/role.ts';
import { roomOf } from '../../../zone/rules/heroes/roster.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { byWorth, canRiseFar, kinds, stars as rows } from '../worth.ts';
import { farSighted, teamOf } from './heroes.ts';
import { wantedRoom } from './resolving.ts';

/** Heroes whom nobody needs are raised up to here: then they serve for the stars of others. Those of a full roster rise once more. */
const mostForOthers = (role: Role) => roomOf(role) - role.heroes.length < wantedRoom ? 6 : 5;
/** Kinds that come with so many stars are rare. They rise up to here beside the team, whose highest stars ask for such. */
const [rare, mostForHighest] = [5, 9];
/** So many copies of who fights are kept for him: no star takes more. */
const keptCopies = 3;

/** Raises stars: first of those who fight, the best of them before others; then of whoever may serve for them. */
export function stars(player: DailyPlayer): void {
  while (raiseOne(player));
}

function raiseOne(player: DailyPlayer): boolean {
  const team = teamOf(player);
  const ranked = byWorth(player.role.heroes);
  const most = mostForOthers(player.role);
  const mostFor = (one: HeroInfo) => player.role.lev >= farSighted && canRiseFar(one) ? mostForHighest : most;
  const others = ranked.filter(one => one.star < mostFor(one) && !team.includes(one) && !isPrecious(one, team, ranked));
  return [...ranked.filter(one => team.includes(one)), ...others].some(hero => {
    const offer = offerFor(hero, player, ranked, team);
    if (!offer) return false;
    for (const { id } of offer.loss_list) callBack(player, id);
    return player.ask(20006, { up_list: [offer] }, 6);
  });
}

/** Who is given away leaves the line-ups for towers and the like. */
function callBack(player: DailyPlayer, id: number) {
  for (const [type, places] of Object.entries(player.role.lineups)) {
    if (places.some(one => one.id === id)) player.ask(14010, { type: Number(type), sign: 0, list: places.filter(one => one.id !== id) }, 2);
  }
}

const isOneOf = (team: readonly HeroInfo[], { base_id }: HeroInfo) => team.some(one => one.base_id === base_id);
/** Rare copies of who fights serve only himself, unless there are plenty. */
function isPrecious(one: HeroInfo, team: readonly HeroInfo[], ranked: readonly HeroInfo[]): boolean {
  if (kinds[one.base_id].star < rare || !isOneOf(team, one)) return false;
  return one.star === rare && ranked.filter(({ base_id, star }) => base_id === one.base_id && star === rare).indexOf(one) < keptCopies;
}

/** What a hero's next star takes, if the player has it: the least of it. */
function offerFor(hero: HeroInfo, { role }: DailyPlayer, ranked: readonly HeroInfo[], team: readonly HeroInfo[]) {
  const row = rows.find(({ star, realm }) => star === hero.star && realm === hero.realm);
  const kind = kinds[hero.base_id];
  if (!row?.loss || hero.star >= kind.max_star) return undefined;
  const isFree = (one: HeroInfo) => !one.lock_status && (one.star >= mostForHighest ? !team.includes(one) : !one.field_list.length);
  const free = ranked.toReversed().filter(one => one !== hero && isFree(one));
  const offer: Ask<20006>['up_list'][number] = { id: hero.id, self_list: [], loss_list: [], item_list: [] };
  for (const node of materialsOf({ ...kind, id: hero.base_id }, row.loss)) {
    const given = free.filter(one => fits(node, one) && (node.isSelf || !isPrecious(one, team, ranked))).slice(0, node.num);
    for (const one of given) free.splice(free.indexOf(one), 1);
    (node.isSelf ? offer.self_list : offer.loss_list).push(...given.map(({ id }) => ({ id })));
    const missing = node.num - given.length;
    const instead = missing && node.itemIdArr?.find(id => role.count(id) >= missing);
    if (instead) offer.item_list.push({ key: instead, value: missing });
    else if (missing) return undefined;
  }
  return offer;
}
