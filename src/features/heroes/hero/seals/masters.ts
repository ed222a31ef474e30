/** Two seals that have grown alike make a master of their wearer: of strengthening, and of refining. */
import { g } from '../../../../core/g.ts';
import { IEquipAttrType } from '../../../../core/global/ComCt.ts';
import { SEAL_MASTER_RISEN_EVT, SEAL_MASTERS_EVT, SEAL_MASTERS_TAB_EVT } from '../../../../core/lists/HeroConst.ts';
import { type AttributeMap, GETATTRLISTBYATTR } from '../../../../core/role/AttrNameConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { tables } from '../kinds/tables.ts';
import { itemOf, levelOf, type Piece } from '../gear/pieces.ts';
import type { SealMasterRow } from '../gear/TrinketTables.ts';
import {
  type Attribute, type Change, sealGrowth, type SealDsLevUpVo, type SealDsProgressVo, type SealDsVo, type WornSeal,
} from './records.ts';
import { getSealInfoDataByBaseId } from './rows.ts';
import { masterLevelAt, targetOf } from './rules.ts';

type Worn = readonly (Piece & { pos: number })[];

const levelKinds = [IEquipAttrType.sealStren, IEquipAttrType.sealRefine];
const rowsOf = (type: number): Record<string, SealMasterRow> =>
  type === sealGrowth.strengthen ? tables().getHeroSealStrengDsData() : tables().getHeroSealJlDsData();

/** The lower level of both seals; an empty place counts as 0. */
function lowest(seals: Worn, type: number): number {
  return Math.min(...[1, 2].map(pos => {
    const seal = seals.find(one => one.pos === pos);
    return seal ? levelOf(seal, levelKinds[type]) : 0;
  }));
}

const masterLevel = (seals: Worn, type: number) => masterLevelAt(rowsOf(type), lowest(seals, type));

export const getMinStrengLev = (seals: Worn): number => lowest(seals, sealGrowth.strengthen);
export const getMinJlLev = (seals: Worn): number => lowest(seals, sealGrowth.refine);
export const getSealStrengDsLevBuyStrengLev = (level: number): number => masterLevelAt(rowsOf(sealGrowth.strengthen), level);
export const getSealJlDsLevBuyJlLev = (level: number): number => masterLevelAt(rowsOf(sealGrowth.refine), level);
export const getHeroSealStrengDsLev = (seals: Worn): number => masterLevel(seals, sealGrowth.strengthen);
export const getHeroSealJlDsLev = (seals: Worn): number => masterLevel(seals, sealGrowth.refine);

const attributesOf = (row: SealMasterRow | undefined): Attribute[] =>
  GETATTRLISTBYATTR(row?.attr ?? {}, true).map(({ key, value }) => ({ key, value }));

// ---- a master level has risen

/** Tells the player when a master level is other than it was before his last request. */
export function checkDsLevUp(seals: Worn, type: number): void {
  const { HeroCtrl } = g;
  const curLev = masterLevel(seals, type);
  const lastLev = type === sealGrowth.strengthen ? HeroCtrl.lsStrLev : HeroCtrl.lsJlLev;
  if (curLev === lastLev) return;
  // Of several requests at once, each may find it risen.
  HeroCtrl[type === sealGrowth.strengthen ? 'lsStrLev' : 'lsJlLev'] = curLev;
  const [before, after] = [lastLev, curLev].map(level => rowsOf(type)[level] as SealMasterRow | undefined);
  showDsLevUpUi({ type, lev: lowest(seals, type), lastLev, curLev, attr_list: changes(before?.attr, after?.attr) });
}

/** The first master level has nothing before it: its attributes begin at 0. */
function changes(before: AttributeMap | undefined, after: AttributeMap | undefined): Change[] {
  return GETATTRLISTBYATTR(before ?? after ?? {}, true).map(({ key }) => {
    const [curValue, nextValue] = [before, after].map(map => map?.[key] ?? 0);
    return { key, curValue, nextValue, addValue: after ? nextValue - curValue : 0 };
  });
}

export function showDsLevUpUi(record: SealDsLevUpVo): void {
  g.HeroCtrl.showViewThen(ViewConst.heroSealDsLevUpUi, () => g.HeroCtrl.sendEvent(SEAL_MASTER_RISEN_EVT, record), ['hero1.json']);
}

export function closeDsLevUpUi(): void {
  g.HeroCtrl.closeView(ViewConst.heroSealDsLevUpUi);
}

// ---- the screen of masters

/** Opens it for a hero at a tab: `sealGrowth.strengthen` or `refine`. */
export function showHeroSealDsUi(heroId: number, type: number): void {
  if (!heroId) return;
  Object.assign(g.HeroCtrl, { dsHeroId: heroId, dsUiIndex: type });
  g.HeroCtrl.showViewThen(ViewConst.heroSealDsUi, () => g.HeroCtrl.sendEvent(SEAL_MASTERS_TAB_EVT, type));
}

export function closeHeroSealDsUi(): void {
  g.HeroCtrl.closeView(ViewConst.heroSealDsUi);
}

/** Has it show a tab. */
export function getSealDsUiByType(type: number): void {
  const record = getSealDsUiData(g.HeroCtrl.dsHeroId, type);
  if (!record) return;
  g.HeroCtrl.dsUiIndex = type;
  g.HeroCtrl.sendEvent(SEAL_MASTERS_EVT, record);
}

export function getSealDsUiData(heroId: number, type: number = sealGrowth.strengthen): SealDsVo | null {
  const hero = g.HeroCtrl.getHeroDataByHeroId(heroId);
  if (!hero) return null;
  const cur_ds_lev = masterLevel(hero.seal_list, type);
  const next_ds_lev = cur_ds_lev + 1;
  const [now, next] = [cur_ds_lev, next_ds_lev].map(level => rowsOf(type)[level] as SealMasterRow | undefined);
  return {
    hero_id: heroId, type, cur_ds_lev, next_ds_lev,
    cur_target_lev: now ? targetOf(now) : 0, cur_attr_list: attributesOf(now),
    ...next && { next_target_lev: targetOf(next), next_attr_list: attributesOf(next) },
    progressList: [1, 2].map(pos => progressOf(hero.seal_list.find(seal => seal.pos === pos), type, pos)),
  };
}

function progressOf(seal: WornSeal | undefined, type: number, pos: number): SealDsProgressVo {
  const item = seal && itemOf(seal);
  if (!item) return { type, pos, sealData: null, name: '', cur_value: 0, max_value: 0 };
  const limits = getSealInfoDataByBaseId(seal.base_id);
  const max_value = (type === sealGrowth.strengthen ? limits?.max_lev : limits?.max_refine_lev) ?? 0;
  return { type, pos, sealData: seal, name: item.name, cur_value: levelOf(seal, levelKinds[type]), max_value };
}
