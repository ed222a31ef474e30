/** Divine weapons: each hero of renown has one of his own. */
import { g } from '../../../../core/g.ts';
import {
  DIVINE_WEAPON_COPIES_EVT, DIVINE_WEAPON_GROWTH_EVT, DIVINE_WEAPON_LEVEL_EVT, DIVINE_WEAPON_RECYCLING_EVT, HSBMLEV_SGC, itemType,
  weaponLevelKey,
} from '../../../../core/lists/HeroConst.ts';
import { GETATTRLISTBYATTR } from '../../../../core/role/AttrNameConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { BASE_ID_COMMON_MAGICAL } from '../../../../ui/item/PropsConst.ts';
import type { DivineWeaponTip } from '../../../../ui/tips/records/divineWeapons.ts';
import type { GearItem } from '../../../../ui/tips/records/items.ts';
import type { WeaponGrowth } from '../gear/SBSTAIt.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { tables } from '../kinds/tables.ts';
import type { Offered } from '../equipment/equipment.ts';
import { canPay, goodsIn, itemOf, type Piece, wearer } from '../gear/pieces.ts';
import type { WeaponLevelRow, WeaponTalentRow } from '../gear/TrinketTables.ts';

/** The level at which each weapon has a talent of its own. */
const ownTalentLevel = 25;

// ---- what the tables tell

/** The weapon of a kind of hero, and from which star he can wear it. */
export function gHSBBDt(heroBaseId: number): { weapon_id: number; need_star: number } | undefined {
  return tables().gHSBBDt()[heroBaseId];
}

export function getHeroShenBingStrengthenData(level: number): WeaponLevelRow | undefined {
  return tables().getHeroShenBingStrengthenData()[level];
}

/** The talent that only this weapon has. */
export function getHeroShenBingStrengthenTalentData(weaponId: number): WeaponTalentRow | undefined {
  return tables().getHeroShenBingStrengthenTalentData()[weaponId];
}

/** The hero whose weapon it is. */
export function getHeroBaseIdByShenBingBaseId(weaponId: number): number | null {
  const owner = Object.entries(tables().gHSBBDt()).find(([, row]) => row.weapon_id === weaponId);
  return owner ? Number(owner[0]) : null;
}

/** The talent that comes within the next five levels; at one of them each weapon has its own. */
export function getNextShenBingTalentInfoData(weaponId: number, level: number): { desc: string } | undefined {
  const own = getHeroShenBingStrengthenTalentData(weaponId);
  const common = tables().getHeroShenBingTalentInfoData();
  const next = [1, 2, 3, 4, 5].map(step => level + step);
  return next.map(lev => lev === ownTalentLevel ? own : common[lev]).find(row => row);
}

/** What the next level takes: copies of the weapon, and the rest. */
export function getShenBingStrengCostList(weaponId: number, level: number): { base_id: number; quantity: number }[] {
  const row = getHeroShenBingStrengthenData(level);
  if (!row) return [];
  return [...row.num ? [{ base_id: weaponId, quantity: row.num }] : [], ...goodsIn(row, 'loss')];
}

/** What recycling a weapon of a level returns. */
export function getShenBingBackGoodsList(_weaponId: number, level: number): { base_id: number; quantity: number }[] {
  const row = getHeroShenBingStrengthenData(level);
  return row ? goodsIn(row, 'back') : [];
}

/** A weapon of a level beside the next one, a row for each attribute; `needEffect`: it has just grown. */
export function getShenBingStrengPreviewData(weaponId: number, level: number, needEffect = false): WeaponGrowth[] {
  const [now, next] = [level, level + 1].map(getHeroShenBingStrengthenData);
  const at = (row: WeaponLevelRow | undefined, key: number, own: number) => row ? own + Math.trunc(Number(row.attr[key] ?? 0)) : 0;
  const attributes = GETATTRLISTBYATTR(itemOf({ base_id: weaponId })?.attr ?? {});
  return [
    { key: weaponLevelKey, curValue: level, nextValue: next ? level + 1 : 0 },
    ...attributes.map(({ key, value }) => ({ key, curValue: at(now, key, value), nextValue: at(next, key, value) })),
  ].map((row, itemIndex) => ({ ...row, itemIndex, needEffect }));
}

// ---- what is to be done

/** Whether a weapon is still of use: its hero fights, and wears none, or one that can be strengthened. */
export function getWeaponeHeroStatusById(weaponId: number): boolean {
  const owner = getHeroBaseIdByShenBingBaseId(weaponId);
  const hero = g.HeroCtrl.mainSzHeroList.find(one => one.base_id === owner);
  const [worn] = hero?.weapon_list ?? [];
  return !!hero && (!worn || g.BackpackCtrl.gSbStrengLev(worn) < HSBMLEV_SGC);
}

/** Whether the bag holds the same weapon, strengthened further. */
export function getShenBingChangeRed(weapon: Piece | null | undefined, level: number): boolean {
  return !!weapon && g.PropsCtrl.findGoodsByBaseId(weapon.base_id).some(one => g.BackpackCtrl.gSbStrengLev(one) > level);
}

/** Whether the next level of a worn weapon can be paid; a universal material stands in for missing copies. */
export function getShenBingStrengRed(_heroBaseId: number | null, weapon: Piece | null | undefined, level: number): boolean {
  const row = getHeroShenBingStrengthenData(level);
  if (!weapon || !row || level >= HSBMLEV_SGC) return false;
  const copies = g.PropsCtrl.findShenBingGoodsNum(weapon.base_id) + g.PropsCtrl.findShenBingGoodsNum(BASE_ID_COMMON_MAGICAL);
  return copies >= row.num && canPay(row, 'loss');
}

/** Whether a hero can put on his weapon, a better copy of it, or have it grow. */
export function getShenBingRed(hero?: HeroVo | null): boolean {
  const own = hero && gHSBBDt(hero.base_id);
  if (!own || hero.star < own.need_star) return false;
  const [worn] = hero.weapon_list;
  if (!worn) return g.PropsCtrl.findGoodsByBaseId(own.weapon_id).length > 0;
  const level = g.BackpackCtrl.gSbStrengLev(worn);
  return getShenBingChangeRed(worn, level) || getShenBingStrengRed(hero.base_id, worn, level);
}

// ---- putting on, taking off

/** The bag's copies of a weapon, those that have grown furthest first. */
export function getShenBingDataList(weaponId: number, worn?: Piece | null): (Offered & { shenBingLev: number })[] {
  const level = worn ? g.BackpackCtrl.gSbStrengLev(worn) : -1;
  return g.PropsCtrl.findGoodsByBaseId(weaponId).map(weapon => {
    const shenBingLev = g.BackpackCtrl.gSbStrengLev(weapon);
    return { ...weapon, shenBingLev, showRed: shenBingLev > level };
  }).sort((one, other) => other.shenBingLev - one.shenBingLev);
}

/** Offers the current hero the copies of his weapon. */
export function offerWeapons(): void {
  const hero = g.HeroCtrl.gCurHeroDt();
  const own = hero && gHSBBDt(hero.base_id);
  if (!own) return;
  const [worn = null] = hero.weapon_list;
  g.HeroCtrl.offerPieces(worn, getShenBingDataList(own.weapon_id, worn), itemType.shenbing);
}

/** The current hero puts on a divine weapon of the bag. */
export function send20020(itemId: number): void {
  const hero = wearer();
  if (hero) g.NetMgr.sendMsg(20020, { hero_id: hero.id, item_id: itemId });
}

/** Takes the divine weapon off the current hero. */
export function send20021(place: number): void {
  const hero = wearer();
  if (hero) g.NetMgr.sendMsg(20021, { hero_id: hero.id, pos: place });
}

// ---- strengthening

/** Opens the screen on which a worn weapon grows. */
export function openShenBingStrengthenUi(weapon: DivineWeaponTip): void {
  const { HeroCtrl } = g;
  HeroCtrl.showViewThen(ViewConst.shenBingStrengthenUi, () => HeroCtrl.sendEvent(DIVINE_WEAPON_GROWTH_EVT, weapon), ['hero1.json']);
}

export function closeShenBingStrengthenUi(): void {
  g.HeroCtrl.closeView(ViewConst.shenBingStrengthenUi);
}

/** Asks whether the universal material may stand in for copies. */
export function openShenBingCostAlertUi(base_id: number, needNum: number, pos: number): void {
  const { HeroCtrl } = g;
  HeroCtrl.showViewThen(ViewConst.shenBingCostAlertUi, () => HeroCtrl.sendEvent(DIVINE_WEAPON_COPIES_EVT, { base_id, needNum, pos }));
}

export function closeShenBingCostAlertUi(): void {
  g.HeroCtrl.closeView(ViewConst.shenBingCostAlertUi);
}

/** Strengthens the weapon of the current hero. */
export function send20022(place: number): void {
  const hero = g.HeroCtrl.gCurHeroDt();
  if (hero) g.NetMgr.sendMsg(20022, { hero_id: hero.id, pos: place });
}

/** The hero has been told anew before the answer came. */
export function on20022({ res, msg, hero_id }: Answer<20022>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  closeShenBingCostAlertUi();
  const [worn] = g.HeroCtrl.getHeroDataByHeroId(hero_id)?.weapon_list ?? [];
  if (worn) g.HeroCtrl.sendEvent(DIVINE_WEAPON_LEVEL_EVT, g.BackpackCtrl.gSbStrengLev(worn));
}

// ---- recycling

/** Offers to turn a weapon of the bag into materials. */
export function openShenBingResolvetUi(weapon: GearItem): void {
  const { HeroCtrl } = g;
  HeroCtrl.showViewThen(ViewConst.shenBingResolveUi, () => HeroCtrl.sendEvent(DIVINE_WEAPON_RECYCLING_EVT, weapon));
}

export function closeShenBingResolvetUi(): void {
  g.HeroCtrl.closeView(ViewConst.shenBingResolveUi);
}

export function send20023(itemId: number): void {
  if (itemId) g.NetMgr.sendMsg(20023, { list: [{ id: itemId, num: 1 }] });
}

export function on20023({ res, msg }: Answer<20023>): void {
  if (res) closeShenBingResolvetUi();
  else g.GlobalCtrl.showErrorMsg(msg);
}
