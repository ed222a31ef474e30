/** What seals give to the heroes who wear them. */
import items from '../../../resource/config/game/item_data.json' with { type: 'json' };
import constants from '../../../resource/config/game/base_data.json' with { type: 'json' };
import spiritTable from '../../../resource/config/game/hero_seal_destiny_data.json' with { type: 'json' };
import table from '../../../resource/config/game/hero_seal_data.json' with { type: 'json' };
import { IEquipAttrType } from '../../../src/core/lists/BackpackConst.ts';
import { spiritAttributesKey, spiritLevelKey } from '../../../src/core/lists/HeroConst.ts';
import type { AttributeMap } from '../../../src/core/role/AttrNameConst.ts';
import { activationOf, getAttrLs, masterLevelAt, sealLevelKey } from '../../../src/features/heroes/hero/seals/rules.ts';
import type {
  SealActivationRow, SealLevelRow, SealMasterRow, SealRow, SealSpiritRow,
} from '../../../src/features/heroes/hero/gear/TrinketTables.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import type { Random } from '../../battle/random.ts';
import { levelFor } from '../functions.ts';
import { levelOf, setLevel } from './growth.ts';
import { together } from './heroes.ts';
import type { Role } from '../../role.ts';

type Rows<Row> = Record<number, Row | undefined>;
type Seal = HeroInfo['seal_list'][number];
interface SealItem {
  type: number;
  color: number;
  realm: number;
  attr: AttributeMap;
}

/** The level of the role that opens them. */
export const firstLevel = levelFor(7000);
/** For soul jades, and for spirit pearls: the types of the items are those of the places too. */
export const places = [1, 2];

const { sealStren, sealRefine, mgLev, passNum } = IEquipAttrType;
const constant = (key: number) => (constants[1] as unknown as Record<number, { value: number }>)[key].value;

/** By base id: what each seal is, and how far it can grow. */
export const sealItems = items.get_data as unknown as Rows<SealItem>;
export const sealLimits: Rows<SealRow> = table[1];
const sealIds = Object.keys(table[1]).map(Number);
/** By `sealLevelKey`. */
export const strengthening = table[2] as unknown as Rows<SealLevelRow>;
export const refining = table[3] as unknown as Rows<SealLevelRow>;
export const families: Rows<{ to_bid: number }> = table[6];
/** By 10000 * colour + level, and the highest level by colour. */
export const spirits = spiritTable[3] as unknown as Rows<SealSpiritRow>;
export const spiritLimits: Rows<{ lev_max: number }> = spiritTable[4];
const activations = spiritTable[2] as unknown as Record<string, SealActivationRow>;
const masters = { [sealStren]: table[5], [sealRefine]: table[4] } as unknown as Record<number, Record<string, SealMasterRow>>;

/** Seals have spirits from a level of the role on. */
export const haveSpirits = ({ lev }: Pick<Role, 'lev'>): boolean => lev >= constant(spiritLevelKey);

/** What its spirit gives: only what the camp towers have activated. */
function spiritGains(seal: Seal, color: number, passed: number): AttributeMap {
  const granted = activations[10_000 * color + constant(spiritAttributesKey)]?.attr;
  const attributes = getAttrLs(spirits[10_000 * color + levelOf(seal, mgLev)]?.attr, granted);
  return Object.fromEntries(attributes.filter(({ key }) => activationOf(activations, key, color, passed)?.activate).map(({ key, value }) => [key, value]));
}

/** All that a hero has from its seals: each with its levels, and the master levels that both reach together. */
export function sealGains({ seal_list }: HeroInfo, role: Pick<Role, 'lev' | 'country_pass_sum'>): AttributeMap {
  if (!seal_list.length) return {};
  const own = seal_list.flatMap(seal => {
    const item = sealItems[seal.base_id]!;
    return [
      item.attr, strengthening[sealLevelKey(item, levelOf(seal, sealStren))]?.attr, refining[sealLevelKey(item, levelOf(seal, sealRefine))]?.attr,
      haveSpirits(role) ? spiritGains(seal, item.color, role.country_pass_sum) : undefined,
    ];
  });
  const shared = ([sealStren, sealRefine] as const).map(kind => {
    const lowest = seal_list.length < 2 ? 0 : Math.min(...seal_list.map(seal => levelOf(seal, kind)));
    return masters[kind][masterLevelAt(masters[kind], lowest)]?.attr;
  });
  return together(...own, ...shared);
}

/** So many floors of the camp towers are passed, as the role and all worn seals know: what these grant depends on it. */
export function passFloors(role: Role, floors = role.country_pass_sum): number {
  role.country_pass_sum = floors;
  for (const { seal_list } of role.heroes) for (const seal of seal_list) if (levelOf(seal, passNum) !== floors) setLevel(seal, passNum, floors);
  return floors;
}

/** At first a few heroes wear plain ones; later all wear better ones, which have grown. */
export function dressInSeals(role: Role, random: Random): void {
  if (role.lev < firstLevel) return;
  const share = Math.min(1, (role.lev - 20) / 40);
  for (const hero of role.heroes) for (const pos of places) {
    if (random.next() > share) continue;
    const color = Math.max(3, Math.min(6, Math.round(random.between(2.6, 3.4) + (role.lev - 46) / 26)));
    const base_id = sealIds.find(id => sealItems[id]!.type === pos && sealItems[id]!.realm === hero.realm && sealItems[id]!.color === color)!;
    const seal = { id: 100 * hero.id + 40 + pos, base_id, pos, exattr: [] };
    const { max_lev, max_refine_lev } = sealLimits[base_id]!;
    const grown = Math.min(1, (role.lev - firstLevel) / 50);
    setLevel(seal, sealStren, Math.round(max_lev * grown));
    setLevel(seal, sealRefine, Math.floor(max_refine_lev * grown / 2));
    hero.seal_list.push(seal);
  }
}
