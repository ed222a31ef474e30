import heroes from '../../../resource/config/game/hero_data.json' with { type: 'json' };
import talents from '../../../resource/config/game/hero_talent_data.json' with { type: 'json' };
import { getFighting } from '../../../src/core/global/fighting.ts';
import { OPEN_SUPER_STAR_STAR } from '../../../src/core/lists/HeroConst.ts';
import type { AttributeMap } from '../../../src/core/role/AttrNameConst.ts';
import { attributesOf as sumOf, type Growth, type GrowthSheets } from '../../../src/features/heroes/hero/kinds/growth.ts';
import { returnsOf, type ReturnSheets } from '../../../src/features/heroes/hero/resolve/returns.ts';
import type { HaloRow, ResonanceRow, SuperStarRow } from '../../../src/features/heroes/hero/kinds/rows.ts';
import { haloOf, isResonant } from '../../../src/features/battles/lineUp/bonds/bonds.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import { type AnswerNumber, answers } from '../../../src/net/schema/index.ts';
import { emptyRecord } from '../../../src/net/schema/kinds.ts';
import { refuse } from '../../desk.ts';
import { type Gain, gainOf } from '../items.ts';

const sheets = { ...heroes, ...talents } as unknown as GrowthSheets;
const resonances: Record<number, ResonanceRow> = heroes.heroResonance;
const halos: Record<number, HaloRow | undefined> = heroes.halo;
/** All who can join a player: demons can't. */
export const heroIds = Object.keys(sheets.heroBase).map(Number).filter(id => !sheets.heroBase[id].like);
export const isHero = (baseId: number): boolean => heroIds.includes(baseId);

/** All values, one upon the other. */
export function together(...maps: (AttributeMap | undefined)[]): AttributeMap {
  const sum: AttributeMap = {};
  for (const map of maps) for (const id in map) sum[id] = (sum[id] ?? 0) + map[id]!;
  return sum;
}

/** A hero's attributes by their numbers; `more` is what it has by other means than level, stage and star. */
export const attributesOf = (growth: Growth, more?: AttributeMap): AttributeMap => sumOf(sheets, growth, more);

/** What the steps between high stars have given: all those below the present star, and those of it that are activated. */
export function starStagesOf({ realm, star, star_stage_list }: HeroInfo): AttributeMap {
  if (star < OPEN_SUPER_STAR_STAR) return {};
  const isDone = (row: SuperStarRow) => row.realm === realm
    && (row.star < star || row.star === star && star_stage_list.some(({ stage_id }) => stage_id === row.star_stage));
  return together(...Object.values<SuperStarRow>(heroes.heroSuperStarData).filter(isDone).map(row => row.attr));
}

/** What heroes who fight together gain by that, each by his kind; demons as the heroes whom they are like. */
export function resonanceOf(team: { base_id: number; star: number }[]): (hero: { base_id: number; star: number }) => AttributeMap | undefined {
  const kinds = team.map(({ base_id }) => ({ base_id: sheets.heroBase[base_id].like ?? base_id }));
  return hero => {
    const { group_hero, attr } = resonances[sheets.heroBase[hero.base_id].group];
    return isResonant(hero, group_hero, kinds) ? attr : undefined;
  };
}

/** The halo of heroes who fight together, and what it gives to each of them. */
export function haloOfTeam(heroesOfSide: { base_id: number }[]): { id: number; attr?: AttributeMap } {
  const id = haloOf(heroesOfSide.map(({ base_id }) => sheets.heroBase[base_id].realm));
  return { id, attr: halos[id]?.attr };
}

/** What a hero's levels and stages have cost, and what his stars are worth: goods, and copies of himself. */
export function worthOf({ star_stage_list, ...one }: HeroInfo): { spent: Gain[]; stars: Gain[]; copies: number } {
  const { levels, stages, stars, copies } = returnsOf(heroes as unknown as ReturnSheets, one, star_stage_list.map(({ stage_id }) => stage_id));
  return { spent: [...levels, ...stages].map(gainOf), stars: stars.map(gainOf), copies };
}

/** Writes into a hero what it is worth. */
export function appraise(hero: HeroInfo, more?: AttributeMap): void {
  const attributes = attributesOf(hero, more);
  hero.attr_list = Object.entries(attributes).map(([key, value]) => ({ key: Number(key), value }));
  hero.fc = getFighting(attributes);
}

/** A hero of the tables, as it joins a player; `more` tells what is different. */
export function hero(id: number, base_id: number, more: Partial<HeroInfo> = {}): HeroInfo {
  const { name, realm, career, star, stage } = sheets.heroBase[base_id];
  const joined = { ...emptyRecord(answers[20001]), id, base_id, name, realm, career, lev: 1, star, stage, ...more };
  if (!more.attr_list) appraise(joined);
  return joined;
}

/** One of a player's heroes; without him the request is refused. */
export const heroOf = ({ heroes: own }: { readonly heroes: HeroInfo[] }, id: number, command: AnswerNumber): HeroInfo =>
  own.find(one => one.id === id) ?? refuse(command, '没有这位修士');
