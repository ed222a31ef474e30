import { g } from '../../core/g.ts';
import { IEquipAttrType, toRewardList } from '../../core/global/ComCt.ts';
import { getFighting2 } from '../../core/global/fighting.ts';
import { spiritLevelKey } from '../../core/lists/HeroConst.ts';
import { type AttributeMap, GETATTRLISTBYATTR } from '../../core/role/AttrNameConst.ts';
import { ViewConst } from '../../core/view/ViewConst.ts';
import { BASE_ID_DESTINY } from '../../ui/item/PropsConst.ts';
import { tables } from '../tables.ts';
import { canPay, colorOf, itemOf, levelOf, type Piece } from './pieces.ts';
import type { SealActivationRow, SealLevelRow, SealRow, SealSpiritRow } from './TrinketTables.ts';

interface Attribute {
  key: number;
  value: number;
}

// ---- what the tables tell

export function getSealInfoDataByBaseId(baseId: number): SealRow & { base_id: number } | null {
  const row = tables().getHeroSealInfoData()[baseId];
  return row ? { ...row, base_id: baseId } : null;
}

/** The row of a seal's level of strengthening or refining. */
function levelRow(rows: Record<string, SealLevelRow>, baseId: number, level: number): SealLevelRow | undefined {
  const item = itemOf({ base_id: baseId });
  return item && rows[10000 * item.type + 1000 * item.color + level];
}

const strengthening = (baseId: number, level: number) => levelRow(tables().getHeroSealLevUpData(), baseId, level);
const refining = (baseId: number, level: number) => levelRow(tables().getHeroSealJlData(), baseId, level);

const listOf = (attributes: AttributeMap | undefined): Attribute[] | null =>
  attributes ? Object.entries(attributes).map(([key, value]) => ({ key: Number(key), value })) : null;

/** What a level of strengthening, or of refining, adds. */
export function getSealStrengAttr(baseId: number, level: number): Attribute[] | null {
  return listOf(strengthening(baseId, level)?.attr);
}
export function getSealJlAttr(baseId: number, level: number): Attribute[] | null {
  return listOf(refining(baseId, level)?.attr);
}

// ---- spirits

/** The highest spirit level of a colour. */
export function gMgMaxLev(color: number): number {
  return tables().gMgMLevCfg()[color]?.lev_max ?? 0;
}

export function getMgLevDt(color: number, level: number): SealSpiritRow | null {
  return tables().getMgLevCfg()[10000 * color + level] ?? null;
}

export function gMgJhDt(key: number, color: number): SealActivationRow | undefined {
  return tables().getMgJhCfg()[10000 * color + key];
}

/** How many floors of the camp towers an attribute takes before it counts, and whether that many were passed. */
export function cActivate(attribute: number, color: number, passed: number): { activate: boolean; lev: number } | null {
  const row = Object.values(tables().getMgJhCfg()).find(one => one.color === color && attribute in one.attr);
  return row ? { activate: passed >= row.min_sum_pass_fb, lev: row.min_sum_pass_fb } : null;
}

const displayOrder = [13, 29, 30, 11, 82, 79, 77, 78, 53, 27, 28, 51, 22, 23, 18, 70];

/** The attributes of the first map, or else of the second, with what both add to them, in the order of display. */
export function getAttrLs(first: AttributeMap = {}, second: AttributeMap = {}): (Attribute & { index: number })[] {
  const [shown, more] = Object.keys(first).length ? [first, second] : [second, first];
  return GETATTRLISTBYATTR(shown, true, displayOrder)
    .map(({ key, value, index }) => ({ key, value: value + (more[key] ?? 0), index }));
}

// ---- comparison

/** The combat power of a seal. Its levels raise the attributes that it has by itself, and bring no others. */
export function getSealBasePower(seal: Piece): number {
  const item = itemOf(seal);
  if (!item) return 0;
  const levels = [
    strengthening(seal.base_id, levelOf(seal, IEquipAttrType.sealStren)),
    refining(seal.base_id, levelOf(seal, IEquipAttrType.sealRefine)),
    getMgLevDt(item.color, levelOf(seal, IEquipAttrType.mgLev)),
  ];
  return getFighting2(GETATTRLISTBYATTR(item.attr).map(({ key, value }) => ({
    key, value: levels.reduce((sum, row) => sum + (row?.attr[key] ?? 0), value),
  })));
}

/** Whether the second seal is better: in colour, and among equals in either level. */
export function getSealComparison(first: Piece, second: Piece): boolean {
  const [color, otherColor] = [first, second].map(colorOf);
  if (!color || !otherColor) return false;
  if (color !== otherColor) return otherColor > color;
  return [IEquipAttrType.sealRefine, IEquipAttrType.sealStren].some(kind => levelOf(second, kind) > levelOf(first, kind));
}

// ---- red marks

/** Whether a seal can be strengthened now. */
export function checkSealStrengLevUpRed(baseId: number, level: number): boolean {
  const row = strengthening(baseId, level);
  return !!row && level < (getSealInfoDataByBaseId(baseId)?.max_lev ?? 0) && canPay(row, 'loss');
}

/** Whether it can be refined now; that may take other seals of its family, as they were found. */
export function checkSealJlUpRed(baseId: number, level: number): boolean {
  const row = refining(baseId, level);
  if (!row || level >= (getSealInfoDataByBaseId(baseId)?.max_refine_lev ?? 0)) return false;
  const [color, count] = row.num?.match(/\d+/g)?.map(Number) ?? [];
  const needed = tables().getHeroSealMapData()[10 * baseId + color]?.to_bid;
  return (!needed || g.PropsCtrl.findSealGoodsNum(needed) >= count) && canPay(row, 'loss');
}

/** Whether its spirit can rise now. */
export function checkMgRed(seal: Piece): boolean {
  const role = g.RoleCtrl.getRoleInfo();
  const item = itemOf(seal);
  if (!role || !item || role.lev < g.GlobalCtrl.gConstVByK(spiritLevelKey)) return false;
  const level = levelOf(seal, IEquipAttrType.mgLev);
  const costs = level < gMgMaxLev(item.color) && toRewardList(getMgLevDt(item.color, level), 'loss');
  return !!costs && costs.some(one => one?.base_id === BASE_ID_DESTINY && one.quantity <= role.destiny);
}

/** Whether the bag holds a better seal for its place. */
export function checkSealGhRed(seal: Piece): boolean {
  const item = itemOf(seal);
  return !!item && g.PropsCtrl.findSealGoodsByGroupAndTypeAndRealm(item.group, item.type, item.realm)
    .some(one => getSealComparison(seal, one));
}

// ---- wearing and growing

/** Takes a seal off a hero, the current one unless another is named; place 0 is both. */
export function send20041(place: number, heroId = g.HeroCtrl.gCurHeroDt()?.id): void {
  if (!heroId) return g.ViewMgr.showTips('请选择需要脱下秘宝的修士');
  g.NetMgr.sendMsg(20041, { hero_id: heroId, pos: place });
}

/** Offers what the current hero could wear in a place for seals. */
export function openSealSlTips(_place: number): void {
  g.ViewMgr.showView(ViewConst.heroChoiceEquipUi);
}

/** Opens the growing of a seal at a tab: strengthening, refining, spirit. */
export function showHeroSealCultivate(_seal: Piece, _tab: number): void {
  g.ViewMgr.showView(ViewConst.heroSealCultivateUi);
}
