import type { HeroInfo } from '../../../src/net/schema/hero.ts';
import type { Ask } from '../../../src/net/schema/index.ts';
import { fits, materialsOf } from '../../../src/features/heroes/hero/stars/materials.ts';
import type { Role } from '../../../zone/role.ts';
import { roomOf } from '../../../zone/rules/heroes/roster.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { byWorth, kinds, stars as rows } from '../worth.ts';
import { teamOf } from './heroes.ts';
import { wantedRoom } from './resolving.ts';

/** Heroes whom nobody needs are raised up to here: then they serve for the stars of others. Those of a full roster rise once more. */
const mostForOthers = (role: Role) => roomOf(role) - role.heroes.length < wantedRoom ? 6 : 5;
/** Kinds that come with so many stars are rare. */
const rare = 5;

/** Raises stars: first of those who fight, the best of them before others; then of whoever may serve for them. */
export function stars(player: DailyPlayer): void {
  while (raiseOne(player));
}

function raiseOne(player: DailyPlayer): boolean {
  const team = teamOf(player);
  const ranked = byWorth(player.role.heroes);
  const most = mostForOthers(player.role);
  const others = ranked.filter(one => one.star < most && !team.includes(one) && !isPrecious(one, team));
  return [...ranked.filter(one => team.includes(one)), ...others].some(hero => {
    const offer = offerFor(hero, player, ranked, team);
    return offer && player.ask(20006, { up_list: [offer] }, 6);
  });
}

const isOneOf = (team: readonly HeroInfo[], { base_id }: HeroInfo) => team.some(one => one.base_id === base_id);
/** Rare copies of who fights serve only himself. */
const isPrecious = (one: HeroInfo, team: readonly HeroInfo[]) => kinds[one.base_id].star >= rare && isOneOf(team, one);

/** What a hero's next star takes, if the player has it: the least of it. */
function offerFor(hero: HeroInfo, { role }: DailyPlayer, ranked: readonly HeroInfo[], team: readonly HeroInfo[]) {
  const row = rows.find(({ star, realm }) => star === hero.star && realm === hero.realm);
  const kind = kinds[hero.base_id];
  if (!row?.loss || hero.star >= kind.max_star) return undefined;
  const free = ranked.toReversed().filter(one => one !== hero && !one.field_list.length && !one.lock_status);
  const offer: Ask<20006>['up_list'][number] = { id: hero.id, self_list: [], loss_list: [], item_list: [] };
  for (const node of materialsOf({ ...kind, id: hero.base_id }, row.loss)) {
    const given = free.filter(one => fits(node, one) && (node.isSelf || !isPrecious(one, team))).slice(0, node.num);
    for (const one of given) free.splice(free.indexOf(one), 1);
    (node.isSelf ? offer.self_list : offer.loss_list).push(...given.map(({ id }) => ({ id })));
    const missing = node.num - given.length;
    const instead = missing && node.itemIdArr?.find(id => role.count(id) >= missing);
    if (instead) offer.item_list.push({ key: instead, value: missing });
    else if (missing) return undefined;
  }
  return offer;
}
