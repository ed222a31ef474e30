/** The tables of god animals, as the zone reads them. */
import draws from '../../../../resource/config/game/search_artifact_data.json' with { type: 'json' };
import table from '../../../../resource/config/game/god_animal_data.json' with { type: 'json' };
import type { BaseRow, ChanceRow, DrawCostRow, LevelRow, PairRow, SkillRow, StarRow } from '../../../../src/features/companions/godAnimals/GAModel.ts';
import type { Role } from '../../../role.ts';
import type { Item } from '../../items.ts';
import { IEquipAttrType } from '../../../../src/core/lists/BackpackConst.ts';
import { levelOf } from '../../heroes/growth.ts';

type Rows<Row> = Readonly<Record<number, Row | undefined>>;
type GodAnimal = Pick<Item, 'base_id' | 'color' | 'exattr'>;

const { godStren, godStar } = IEquipAttrType;

export const kinds = table[1] as unknown as Rows<BaseRow>;
export const kindIds: readonly number[] = Object.keys(kinds).map(Number);
export const pairs = table[2] as Rows<PairRow>;
export const pairIds: readonly number[] = Object.keys(pairs).map(Number);
const levels = table[3] as unknown as Rows<LevelRow>;
const stars = table[4] as Rows<StarRow>;
const places = table[5] as Rows<{ role_lv: number }>;
/** What a blow does: shares of the attack, in percent. */
const skills = table[6] as Rows<SkillRow & { hurt: number; lightning?: number }>;

/** Whether a pair can be activated: both were owned. */
export const isReady = ({ god_kinds, god_pairs }: Readonly<Role>, id: number): boolean =>
  !god_pairs.includes(id) && god_kinds.includes(pairs[id]!.god_animal_id1) && god_kinds.includes(pairs[id]!.god_animal_id2);

export const isPlaceOpen = (pos: number, lev: number): boolean => lev >= (places[pos]?.role_lv ?? Infinity);
export const levelRow = (one: GodAnimal): LevelRow => levels[1000 * one.color + levelOf(one, godStren)]!;
export const starRow = (one: GodAnimal): StarRow => stars[100 * one.color + levelOf(one, godStar)]!;
export const skillRow = (one: GodAnimal) => skills[100 * one.base_id + levelOf(one, godStar)]!;

export const drawCosts = draws[1] as Rows<DrawCostRow>;
export const chances = Object.values(draws[4]) as ChanceRow[];
