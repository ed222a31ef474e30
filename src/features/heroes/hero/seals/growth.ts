/** A seal that a hero wears grows in three ways, each level by level: strengthening, refining, and its spirit. */
import { g } from '../../../../core/g.ts';
import {
  ETrnT, SEAL_CHOSEN_EVT, SEAL_GROWTH_EVT, SEAL_GROWTH_TAB_EVT, spiritAttributesKey, WORN_SEALS_EVT,
} from '../../../../core/lists/HeroConst.ts';
import { IEquipAttrType } from '../../../../core/global/ComCt.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { itemOf, levelOf, type Piece } from '../gear/pieces.ts';
import { canSealGrow } from './marks.ts';
import {
  type Attribute, type HSCItRenVo, type SealCostVo, type SealCultivateVo, sealGrowth, type SealUpLevelItemVo, type WornSeal,
} from './records.ts';
import {
  cActivate, costsOf, getAttrLs, getMgLevDt, getSealInfoDataByBaseId, getSealJlAttr, getSealJlData, getSealLevUpData, getSealStrengAttr, gMgJhDt,
  gMgMaxLev, neededCopies,
} from './rows.ts';

// ---- requests

export function sd20042(hero_id: number, pos: number): void {
  const hero = g.HeroCtrl.getHeroDataByHeroId(hero_id);
  if (!hero) return;
  g.HeroCtrl.lsStrLev = g.HeroCtrl.getHeroSealStrengDsLev(hero.seal_list);
  g.HeroCtrl.snMsg(20042, { hero_id, pos });
}

export function sd20043(hero_id: number, pos: number): void {
  const hero = g.HeroCtrl.getHeroDataByHeroId(hero_id);
  if (!hero) return;
  g.HeroCtrl.lsJlLev = g.HeroCtrl.getHeroSealJlDsLev(hero.seal_list);
  g.HeroCtrl.snMsg(20043, { hero_id, pos });
}

export function sd20065(hero_id: number, pos: number): void {
  g.HeroCtrl.snMsg(20065, { hero_id, pos });
}

export function on20042(answer: Answer<20042>): void {
  const seals = grown(answer);
  if (seals) g.HeroCtrl.checkDsLevUp(seals, sealGrowth.strengthen);
}

export function on20043(answer: Answer<20043>): void {
  const seals = grown(answer);
  if (seals) g.HeroCtrl.checkDsLevUp(seals, sealGrowth.refine);
}

export function rd20065(answer: Answer<20065>): void {
  grown(answer);
}

/** The hero has been told anew before the answer came. Answers what he wears. */
function grown({ res, msg, hero_id }: Answer<20042>): WornSeal[] | undefined {
  if (!res) return void g.GlobalCtrl.showErrorMsg(msg);
  const { HeroCtrl } = g;
  const seals = HeroCtrl.getHeroDataByHeroId(hero_id)?.seal_list;
  // The player may have turned to another seal meanwhile.
  const shown = HeroCtrl.sealDt;
  if (!seals || !shown) return undefined;
  if (shown.hero_id !== hero_id) {
    udSealLs();
    return seals;
  }
  HeroCtrl.sealDt = seals.find(({ pos }) => pos === shown.pos) ?? shown;
  getSealCultivateUiByType(HeroCtrl.sealCulUiIdx, true);
  return seals;
}

// ---- the screen

/** Opens the growing of a seal at a tab of `sealGrowth`. */
export function showHeroSealCultivate(seal: WornSeal | null | undefined, type: number): void {
  if (!seal) return;
  Object.assign(g.HeroCtrl, { sealDt: seal, sealCulUiIdx: type });
  g.HeroCtrl.showViewThen(ViewConst.heroSealCultivateUi, fillCultivation, ['heroPreview.json']);
}

function fillCultivation() {
  const { HeroCtrl } = g;
  HeroCtrl.sendEvent(SEAL_GROWTH_TAB_EVT, HeroCtrl.sealCulUiIdx);
  getSealCultivateUiByType(HeroCtrl.sealCulUiIdx);
}

export function closeHeroSealCultivate(): void {
  g.HeroCtrl.closeView(ViewConst.heroSealCultivateUi);
  g.HeroCtrl.sealDt = null;
}

/** Has it show a tab; `showEff`: the seal has just grown. */
export function getSealCultivateUiByType(type: number, showEff = false): void {
  const record = getSealCultivateUiData(g.HeroCtrl.sealDt, type, showEff);
  if (!record) return;
  g.HeroCtrl.sealCulUiIdx = type;
  g.HeroCtrl.sendEvent(SEAL_GROWTH_EVT, record);
  udSealLs();
}

/** Has it list all seals that heroes wear. */
export function udSealLs(): void {
  const { HeroCtrl } = g;
  const { sealDt } = HeroCtrl;
  const heroes = HeroCtrl.sortHeroList(Object.values(HeroCtrl.getAllHeroDic() ?? {}));
  HeroCtrl.sealLsDt = heroes.flatMap(({ id: hId, name, wakeLev, seal_list }) => seal_list.map((seal): HSCItRenVo => ({
    hId, hName: HeroCtrl.getHName(wakeLev, name), seal, trnType: ETrnT.seal,
    select: sealDt?.hero_id === hId && sealDt.id === seal.id, red: canSealGrow(seal),
  })));
  HeroCtrl.sendEvent(WORN_SEALS_EVT, HeroCtrl.sealLsDt);
}

/** Another seal is chosen in the list. */
export function cHSCitem(entry: HSCItRenVo): void {
  g.HeroCtrl.sealDt = entry.seal;
  getSealCultivateUiByType(g.HeroCtrl.sealCulUiIdx);
  g.HeroCtrl.sendEvent(SEAL_CHOSEN_EVT, entry);
}

// ---- a seal and its next level

export function getSealCultivateUiData(
  seal: WornSeal | null | undefined, type: number = sealGrowth.strengthen, showEff = false,
): SealCultivateVo | null {
  const growth = seal && g.RoleCtrl.getRoleInfo() && getSealInfoDataByBaseId(seal.base_id) && growths[type](seal);
  if (!growth) return null;
  const { base_id, id, hero_id } = seal;
  const attr_list = growth.attr_list.map((row, place) => ({ ...row, index: place + 1, showEff }));
  return { base_id, id, hero_id, sealData: seal, type, showEff, ...growth, attr_list };
}

type Growth = Pick<SealCultivateVo, 'lev' | 'max_lev' | 'cost_list'> & { attr_list: Omit<SealUpLevelItemVo, 'index' | 'showEff'>[] };

/** By `sealGrowth`. */
const growths: Record<number, (seal: WornSeal) => Growth | null> = {
  [sealGrowth.strengthen]: seal => {
    const { base_id } = seal;
    const lev = levelOf(seal, IEquipAttrType.sealStren);
    const max_lev = getSealInfoDataByBaseId(base_id)!.max_lev;
    return {
      lev, max_lev, attr_list: changes(getSealStrengAttr(base_id, lev), lev < max_lev ? getSealStrengAttr(base_id, lev + 1) : null),
      cost_list: costsOf(getSealLevUpData(base_id, lev)).map(costOf),
    };
  },
  [sealGrowth.refine]: seal => {
    const { base_id } = seal;
    const lev = levelOf(seal, IEquipAttrType.sealRefine);
    const max_lev = getSealInfoDataByBaseId(base_id)!.max_refine_lev;
    const copies = neededCopies(base_id, lev);
    return {
      lev, max_lev, attr_list: changes(getSealJlAttr(base_id, lev), lev < max_lev ? getSealJlAttr(base_id, lev + 1) : null),
      cost_list: [
        ...copies ? [{ base_id: copies.base_id, needNum: copies.num, curNum: g.PropsCtrl.findSealGoodsNum(copies.base_id) }] : [],
        ...costsOf(getSealJlData(base_id, lev)).map(costOf),
      ],
    };
  },
  [sealGrowth.spirit]: spiritGrowth,
};

const costOf = ({ base_id, quantity }: { base_id: number; quantity: number }): SealCostVo =>
  ({ base_id, needNum: quantity, curNum: g.PropsCtrl.getGoodsNumByBaseId(base_id) });

/** Without a next value the attribute has reached its end. */
function changes(now: Attribute[] | null, next: Attribute[] | null) {
  return (now ?? []).map(({ key, value: curValue }) => {
    const nextValue = next?.find(one => one.key === key)?.value;
    return { key, curValue, nextValue: nextValue ?? 0, addValue: nextValue === undefined ? 0 : nextValue - curValue, isMax: nextValue === undefined };
  });
}

function spiritGrowth(seal: Piece): Growth | null {
  const color = itemOf(seal)?.color;
  if (!color) return null;
  const lev = levelOf(seal, IEquipAttrType.mgLev);
  const max_lev = gMgMaxLev(color);
  const row = getMgLevDt(color, lev);
  const granted = gMgJhDt(g.GlobalCtrl.gConstVByK(spiritAttributesKey), color)?.attr;
  const next = lev < max_lev && getMgLevDt(color, lev + 1);
  const passed = levelOf(seal, IEquipAttrType.passNum);
  const rows = row ? changes(getAttrLs(row.attr, granted), next ? getAttrLs(next.attr, granted) : null) : [];
  return {
    lev, max_lev,
    attr_list: rows.map(change => {
      const activation = cActivate(change.key, color, passed);
      return { ...change, viewType: 2, isActivate: activation?.activate, activateLev: activation?.lev };
    }),
    cost_list: costsOf(row).map(costOf),
  };
}
