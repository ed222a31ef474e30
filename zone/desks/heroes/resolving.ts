import heroTables from '../../../resource/config/game/hero_data.json' with { type: 'json' };
import { EItmGp, IEquipAttrType, NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { sealReturnsOf } from '../../../src/features/heroes/hero/resolve/sealReturns.ts';
import type { HeroBaseRow, StarRow } from '../../../src/features/heroes/hero/kinds/rows.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import type { AnswerNumber } from '../../../src/net/schema/index.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { did } from '../../rules/deeds.ts';
import { type Desk, type Feature, push, refuse } from '../../desk.ts';
import { canWearWeapon } from '../../rules/heroes/divineWeapons.ts';
import { isOpenTo as isSwordPlaceOpen } from '../../rules/heroes/flyingSwords.ts';
import { type GearList, strip } from '../../rules/heroes/gear.ts';
import { levelOf } from '../../rules/heroes/growth.ts';
import { heroOf, worthOf } from '../../rules/heroes/heroes.ts';
import { type Gain, gainOf, isOfKind, type Item } from '../../rules/items.ts';
import { isOpenTo as isJadePlaceOpen } from '../../rules/heroes/jade.ts';
import type { Role } from '../../role.ts';
import { giveUp, isFree, roomOf } from '../../rules/heroes/roster.ts';
import { families, places as sealTypes, refining, sealItems, sealLimits, spirits, strengthening } from '../../rules/heroes/seals.ts';
import { canWearSilk } from '../../rules/heroes/silkBags.ts';
import { charge, costOf, missing } from '../../rules/shops/costs.ts';
import { joined, reward } from '../items/bag.ts';

const kinds = heroTables.heroBase as unknown as Record<number, HeroBaseRow>;
const { sealStren, sealRefine, mgLev } = IEquipAttrType;

/** Heroes that were born with so many stars can be resolved; with so many they can begin anew. */
const [plainStar, relifeStar] = [3, 6];

/** What it costs to go back to the first stars. */
const priceOfRelife = ({ star, realm }: HeroInfo) =>
  ((Object.values(heroTables.star) as StarRow[]).find(row => row.star === star && row.realm === realm)?.decompose_loss ?? []).map(costOf);

/** What was gained already is only told; the page shows it when it is ready. */
const tellResolved = (role: Role, gains: Gain[]) => push(role, 17021, { notice_type: NOTICE_TYPE.resolving, list: joined(gains) });

/** Each of them once, and none that is missing. */
function chosen<One extends { id: number }>(owned: readonly One[], ids: { id: number }[], command: AnswerNumber, missing: string): One[] {
  const found = [...new Set(ids.map(({ id }) => id))].map(id => owned.find(one => one.id === id) ?? refuse(command, missing));
  return found.length ? found : refuse(command, missing);
}

/** The places for gear that are open to a hero, whatever he wears there now. */
const openPlaces: { readonly [List in GearList]?: (hero: HeroInfo, role: Role, place: number) => boolean } = {
  weapon_list: canWearWeapon,
  jinnang_list: canWearSilk,
  jade_list: isJadePlaceOpen,
  horse_list: (hero, _, place) => isSwordPlaceOpen(hero, place),
};

const isSeal = ({ base_id }: Item) => sealTypes.some(type => isOfKind(base_id, { group: EItmGp.gp22, type }));

const sealWorth = (seal: Item) => sealReturnsOf({ seals: sealLimits, strengthening, refining, spirits, families }, {
  ...sealItems[seal.base_id]!, base_id: seal.base_id,
  strengthened: levelOf(seal, sealStren), refined: levelOf(seal, sealRefine), spirit: levelOf(seal, mgLev),
}).map(gainOf);

const desk = {
  20012: (role, { ids }) => {
    const heroes = chosen(role.heroes, ids, 20012, '没有这位修士');
    if (heroes.some(({ base_id }) => kinds[base_id].star !== plainStar)) refuse(20012, '只能分解三星出身的修士');
    if (!heroes.every(isFree)) refuse(20012, '所选修士已锁定或已上阵');
    const souls = heroes.flatMap(one => worthOf(one).stars);
    const returned = giveUp(role, heroes);
    role.gain(souls);
    did(role, EType.dieH, heroes.length);
    tellResolved(role, [...returned, ...souls]);
    return { res: 1, msg: '' };
  },
  20016: (role, { id }) => {
    const hero = heroOf(role, id, 20016);
    if (hero.dragon_vein_status) refuse(20016, '该修士在龙脉槽位中已上阵');
    if (hero.lev === 1 && hero.stage === 1) refuse(20016, '修士已是1级');
    const { spent } = worthOf(hero);
    Object.assign(hero, { lev: 1, stage: 1 });
    reward(role, joined(spent));
    return { res: 1, msg: '' };
  },
  20017: (role, { id }) => {
    const hero = heroOf(role, id, 20017);
    if (hero.star < relifeStar) refuse(20017, `修士升至${relifeStar}星后方可回退`);
    if (!isFree(hero)) refuse(20017, '所选修士已锁定或已上阵');
    const { spent, stars, copies } = worthOf(hero);
    if (role.heroes.length + copies > roomOf(role)) refuse(20017, '修士席位不足');
    const price = priceOfRelife(hero);
    if (missing(role, price)) refuse(20017, '仙玉不足');
    charge(role, price);
    Object.assign(hero, { star: kinds[hero.base_id].star, star_stage_list: [], lev: 1, stage: 1, pos_talent_list: [], magic_weapon_list: [] });
    strip(role, hero, (list, place) => openPlaces[list]?.(hero, role, place) === false);
    const list = joined([...stars, ...spent]);
    role.gain(list);
    const ids = Array.from({ length: copies }, () => ({ base_id: hero.base_id }));
    role.recruit(ids.map(({ base_id }) => base_id));
    return { res: 1, msg: '', list, ids };
  },
  20018: role => {
    role.resolves_by_itself = !role.resolves_by_itself;
    return { res: 1, resolve_flag: Number(role.resolves_by_itself) };
  },
  20044: (role, { list }) => {
    const seals = chosen(role.items, list, 20044, '没有这件秘宝');
    if (!seals.every(isSeal)) refuse(20044, '只能分解秘宝');
    const gains = joined(seals.flatMap(sealWorth));
    for (const one of seals) role.take(one, 1);
    role.gain(gains);
    tellResolved(role, gains);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** Heroes and seals are resolved, and heroes begin anew. */
export const resolving = { desk } satisfies Feature;
