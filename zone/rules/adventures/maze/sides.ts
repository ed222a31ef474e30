/** Who fights in the maze: the player's heroes with their wounds, those whom he has hired, and the guards. */
import table from '../../../../resource/config/game/maze_data.json' with { type: 'json' };
import heroTable from '../../../../resource/config/game/hero_data.json' with { type: 'json' };
import { getFighting } from '../../../../src/core/global/fighting.ts';
import { embattleType } from '../../../../src/core/lists/EmbattleConst.ts';
import type { HeroInfo } from '../../../../src/net/schema/heroes/hero.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { sideAt, strengthOf } from '../../../battle/lineups.ts';
import type { Fighter, Side } from '../../../battle/sides.ts';
import { attributesOf, haloOfTeam, hero, resonanceOf, together } from '../../heroes/heroes.ts';
import { lineUpOf, type Places } from '../../battles/lineups.ts';
import type { Role } from '../../../role.ts';
import type { Hireling, MazeCell } from './floors.ts';
import { type Aftermath, type Maze, wholeLife } from './rules.ts';

type Attributes = Record<number, number>;

/** Life, attack, and both defences: all else counts in ten-thousandths. */
const basic = [11, 13, 29, 30];
const [lifeId, mostFighters] = [11, 6];

const strengthened = (attributes: Attributes, factor: (id: number) => number): Attributes =>
  ({ ...attributes, ...Object.fromEntries(basic.map(id => [id, Math.round((attributes[id] ?? 0) * factor(id))])) });

// ---- guards

export function guardsOf({ team, fc, life = {} }: MazeCell): Side | undefined {
  if (!team) return undefined;
  const resonance = resonanceOf(team.heroes);
  const halo = haloOfTeam(team.heroes);
  const fighters = team.heroes.map((one): Fighter => ({ ...one, wake_lev: 0, skin_id: 0, attributes: attributesOf(one, together(resonance(one), halo.attr)) }));
  const factor = fc / strengthOf({ fighters });
  for (const one of fighters) {
    one.attributes = strengthened(one.attributes, () => factor);
    one.hp = lifeIn(one, life[one.pos]);
  }
  const { id, name, looks } = team;
  return { id, name, zone_id: 0, sex: 0, halo_id: halo.id, fc, ga_list: [], looks, fighters };
}

const lifeIn = ({ attributes }: Fighter, left = wholeLife) => Math.ceil(attributes[lifeId] * left / wholeLife);
const shareLeft = ({ attributes, hp = 0 }: Fighter) => Math.min(wholeLife, Math.ceil(hp / attributes[lifeId] * wholeLife));

// ---- hired heroes

/** As lists and line-ups tell of one. */
export function describeHireling({ id, base_id, fc, ...growth }: Hireling): HeroInfo {
  const attributes = attributesOf({ base_id, ...growth });
  const factor = fc / getFighting(attributes);
  const attr_list = Object.entries(strengthened(attributes, () => factor)).map(([key, value]) => ({ key: Number(key), value }));
  return hero(id, base_id, { ...growth, attr_list, fc });
}

// ---- the player's side

const lifeOf = ({ life }: Maze, id: number) => life[id] ?? wholeLife;

/** Who stands where: his own heroes, and hired ones in the places that these leave; without the fallen. */
export function standing(role: Readonly<Role>, maze: Maze): { own: Places; hired: { pos: number; helper: Hireling }[] } {
  const saved = role.lineups[embattleType.maze] as Places | undefined;
  const places = saved && maze.places.length ? saved.filter(({ id }) => role.heroes.some(one => one.id === id)) : lineUpOf(role, embattleType.maze);
  const own = places.filter(({ id }) => lifeOf(maze, id));
  const kinds = own.map(({ id }) => role.heroes.find(one => one.id === id)!.base_id);
  const hired = maze.places.flatMap(({ pos, id }) => {
    const helper = maze.hired.find(one => one.id === id);
    return helper && lifeOf(maze, id) && !own.some(one => one.pos === pos) && !kinds.includes(helper.base_id) ? [{ pos, helper }] : [];
  });
  return { own, hired: hired.slice(0, mostFighters - own.length) };
}

/** The line-up as the client shows it. */
export function teamIn(role: Readonly<Role>, maze: Maze): Pick<Answer<14012>, 'pos_list' | 'assist_list' | 'hp_list'> {
  const { own, hired } = standing(role, maze);
  return {
    pos_list: own, assist_list: hired.map(({ pos, helper }) => ({ pos, ...describeHireling(helper) })),
    hp_list: role.heroes.filter(({ id }) => !lifeOf(maze, id)).map(({ id }) => ({ rid: role.rid, id, hp: 0 })),
  };
}

interface Relic {
  attr: Attributes;
  type_realm: number | '';
}
const relics = table.maze_drop_data as unknown as Record<number, Relic>;
const kinds = heroTable.heroBase as Record<string, { realm: number }>;

/** What the relics do for a hero, as a factor of each attribute. */
const relicFactor = ({ relics: own }: Maze, baseId: number) => (attribute: number): number => own.reduce((factor, { id, num }) => {
  const { attr, type_realm } = relics[id];
  return type_realm && type_realm !== kinds[baseId].realm ? factor : factor + (attr[attribute] ?? 0) * num / 100;
}, 1);

/** The player's side, and whose hero stands at which place. */
export function ownSide(role: Readonly<Role>, maze: Maze): { side: Side; ids: Map<number, number> } {
  const { own, hired } = standing(role, maze);
  const side = sideAt(role, own);
  const helpers = hired.map(({ pos, helper }): Fighter => {
    const { base_id, lev, star, stage, attr_list } = describeHireling(helper);
    return { base_id, lev, star, stage, pos, wake_lev: 0, skin_id: 0, attributes: Object.fromEntries(attr_list.map(({ key, value }) => [key, value])) };
  });
  const ids = new Map([...own, ...hired.map(({ pos, helper: { id } }) => ({ pos, id }))].map(({ pos, id }) => [pos, id]));
  const fighters = [...side.fighters, ...helpers].map(one => {
    const stronger = { ...one, attributes: strengthened(one.attributes, relicFactor(maze, one.base_id)) };
    return { ...stronger, hp: lifeIn(stronger, lifeOf(maze, ids.get(one.pos)!)) };
  });
  return { side: { ...side, fighters, fc: hired.reduce((sum, { helper }) => sum + helper.fc, side.fc) }, ids };
}

/** What a fight has left of both. */
export const aftermathOf = ([own, guards]: [Side, Side], ids: Map<number, number>): Aftermath => ({
  own: Object.fromEntries(own.fighters.map(one => [ids.get(one.pos)!, shareLeft(one)])),
  guards: Object.fromEntries(guards.fighters.map(one => [one.pos, shareLeft(one)])),
});
