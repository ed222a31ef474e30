/** The skins that kinds of heroes wear, and the screen on which they change. */
import { g } from '../../../../core/g.ts';
import type { LookRow } from '../../../../core/global/GlobalModel.ts';
import { HERO_SKINS_EVT } from '../../../../core/lists/HeroConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { SkinRow } from '../kinds/rows.ts';
import { tables } from '../kinds/tables.ts';

export type ActiveSkin = Answer<20045>['active_skin_list'][number];

/** A skin in the list of the screen. */
export interface SkinVo extends Omit<SkinRow, 'time'> {
  skinCfg: SkinRow;
  source_data?: LookRow;
  isWear: boolean;
  /** It is the one that the screen shows. */
  isCur: boolean;
  /** When it is over, in seconds; 0 never. None of a skin that the player lacks. */
  time?: number;
}

/** What the screen shows: all skins of a kind of hero, the one that it wears, and the one that is chosen. */
export interface SkinScreenVo {
  list: SkinVo[];
  heroBaseId: number;
  wearSkinId: number;
  curSkinId: number;
  wakeLev: number;
  /** The row of the chosen one, and when that is over. */
  skinCfg: SkinRow | null;
  leftTime?: number;
}

/** The skin that a kind of hero wears; 0 for its own looks. */
export function getSkinId(baseId: number): number {
  return g.HeroCtrl.weaSkinList.find(one => one.base_id === baseId)?.skin_id ?? 0;
}

/** When a skin is over, as far as the server has told; 0 never, none of a skin that the player lacks. */
export function getSkinTime(baseId: number, skinId: number): number | undefined {
  return g.HeroCtrl.haslist[baseId]?.find(one => one.skin_id === skinId)?.expire;
}

/** Whether the player has a skin for good. */
export function getHasSkin(baseId: number, skinId: number): boolean {
  return getSkinTime(baseId, skinId) === 0;
}

// ---- the screen

export function openSkinUi(baseId: number): void {
  g.ViewMgr.showViewThen(ViewConst.heroSkinUi, () => exeSkinUi(baseId), ['hero1.json']);
}

export function closeSkinUi(): void {
  g.ViewMgr.closeView(ViewConst.heroSkinUi);
}

/** Begins with what the hero wears. */
export function exeSkinUi(baseId: number): void {
  const worn = getSkinId(baseId);
  Object.assign(g.HeroCtrl, { heroBaseId: baseId, wearSkinId: worn, curSkinId: worn });
  tellSkins();
  send20045(baseId);
}

/** The player has chosen one of the list. */
export function skItemClick({ skin_id }: SkinVo): void {
  g.HeroCtrl.curSkinId = skin_id;
  tellSkins();
}

function tellSkins() {
  const { heroBaseId, wearSkinId, curSkinId, curHDt } = g.HeroCtrl;
  const list = (tables().getSkinList(heroBaseId) ?? []).map((skinCfg): SkinVo => ({
    ...skinCfg, skinCfg, source_data: g.GlobalCtrl.getHeroQaData(heroBaseId, 5, skinCfg.skin_id),
    isWear: skinCfg.skin_id === wearSkinId, isCur: skinCfg.skin_id === curSkinId, time: getSkinTime(heroBaseId, skinCfg.skin_id),
  }));
  g.HeroCtrl.sendEvent(HERO_SKINS_EVT, {
    list, heroBaseId, wearSkinId, curSkinId, wakeLev: curHDt?.wakeLev ?? 0,
    skinCfg: tables().getSkinConfig(heroBaseId, curSkinId), leftTime: getSkinTime(heroBaseId, curSkinId),
  });
}

// ---- the server

/** Asks which skins of a kind of hero the player has. */
export function send20045(baseId: number): void {
  g.HeroCtrl.snMsg(20045, { hero_base_id: baseId });
}

/** Has a kind of hero wear a skin. */
export function send20046(baseId: number, skinId: number): void {
  if (skinId === g.HeroCtrl.wearSkinId) return g.ViewMgr.showTips('时装穿戴中');
  g.HeroCtrl.snMsg(20046, { hero_base_id: baseId, skin_id: skinId });
}

const isShown = (baseId: number) => g.ViewMgr.viewIsVisible(ViewConst.heroSkinUi) && baseId === g.HeroCtrl.heroBaseId;

export function on20045({ res, msg, hero_base_id, active_skin_list }: Answer<20045>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  g.HeroCtrl.haslist[hero_base_id] = active_skin_list;
  if (isShown(hero_base_id)) tellSkins();
}

/** A kind of hero has changed. */
export function on20047({ res, msg, hero_base_id, skin_id, active_skin_list }: Answer<20047>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  g.HeroCtrl.haslist[hero_base_id] = active_skin_list;
  if (!isShown(hero_base_id)) return;
  Object.assign(g.HeroCtrl, { wearSkinId: skin_id, curSkinId: skin_id });
  tellSkins();
}
