import type { BagItemVo } from '../../../items/bag/BackpackCtrl.ts';
import { g } from '../../../../core/g.ts';
import { EItmGp } from '../../../../core/lists/BackpackConst.ts';
import { HERO_SILK_BAGS_EVT, HOLIYS_SGC, HSLIKM_SGC, HSLIKNS_SGC } from '../../../../core/lists/HeroConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { tables } from '../kinds/tables.ts';
import { colorOf } from '../gear/pieces.ts';

/** A place for a silk bag. */
export interface HeroSilkEquipItemVo {
  pos: number;
  hero_id: number;
  /** What is worn there, if anything. */
  itemData?: BagItemVo;
  base_id?: number;
  /** The bag holds something better. */
  red: boolean;
  /** Only of the next place: the role level that opens it; 0 if none does. */
  openLev?: number;
}

type Wearer = Pick<HeroVo, 'id' | 'base_id' | 'star' | 'jinnang_list'>;

const wornAt = (hero: Wearer, place: number) => hero.jinnang_list.find(one => one.pos === place);
const opensAt = (place: number): number | undefined => tables().getHeroJinNangPosData(place)?.need_role_lev;

const places = Array.from({ length: HSLIKM_SGC }, (_, index) => index + 1);
/** As many as the role's level has opened, from the first on. */
const openPlaces = (level: number) => places.slice(0, places.filter(place => (opensAt(place) ?? Infinity) <= level).length);

// ---- what heroes wear

/** The open places of a hero, and the next one. */
export function getHeroSilkListByHeroData(hero: Wearer): HeroSilkEquipItemVo[] | null {
  const role = g.RoleCtrl.getRoleInfo();
  if (!role) return null;
  const list = openPlaces(role.lev).map((pos): HeroSilkEquipItemVo => {
    const worn = wornAt(hero, pos);
    const itemData = worn && g.BackpackCtrl.gItemData({ ...worn, old_id: 0, bind: 0, quantity: 1, lev: 0, color: colorOf(worn) });
    return { pos, hero_id: hero.id, itemData, base_id: worn?.base_id, red: checkCanPutOnSilk(hero, pos) };
  });
  const next = list.length + 1;
  if (next <= HSLIKM_SGC) list.push({ pos: next, hero_id: hero.id, red: false, openLev: opensAt(next) ?? 0 });
  return list;
}

export function getHeroHasPutSilkByBaseId(hero: Pick<Wearer, 'jinnang_list'>, baseId: number): boolean {
  return hero.jinnang_list.some(one => one.base_id === baseId);
}

/** Whether a hero could wear a silk bag: never two of a kind, and of the rarest all heroes together wear one. */
export function getIsSyByHeroBaseIdAnySilkBaseId(hero: Wearer | null | undefined, baseId: number): boolean {
  const row = tables().getHeroJinNangInfoData(baseId);
  if (!hero || !row || getHeroHasPutSilkByBaseId(hero, baseId)) return false;
  if (HOLIYS_SGC.includes(baseId) && g.HeroCtrl.getHeroDataByRealm(0).some(one => getHeroHasPutSilkByBaseId(one, baseId))) return false;
  return !row.limit.length || row.limit.some(one => Number(one) === hero.base_id);
}

// ---- red marks

/** Whether the bag holds something for a place: anything for an empty one, something better for another. */
export function checkCanPutOnSilk(hero: Wearer, place: number): boolean {
  if (hero.star < HSLIKNS_SGC) return false;
  const power = (baseId: number) => tables().getHeroJinNangInfoData(baseId)?.fc ?? 0;
  const worn = wornAt(hero, place);
  return g.PropsCtrl.findGoodsByGroupAndType(EItmGp.gp5).some(({ base_id }) =>
    (!worn || power(worn.base_id) < power(base_id)) && getIsSyByHeroBaseIdAnySilkBaseId(hero, base_id));
}

export function getSilkRed(hero: Wearer | null | undefined): boolean {
  const role = g.RoleCtrl.getRoleInfo();
  return !!hero && !!role && openPlaces(role.lev).some(place => checkCanPutOnSilk(hero, place));
}

export function updateSilkRed(hero: Wearer | null | undefined): boolean {
  return getSilkRed(hero);
}

// ---- what silk bags are

/** What a silk bag does, hero by hero. */
export function getSilkDescList(baseId: number): { base_id: number; desc: string }[] {
  return Object.values(tables().getHeroJinNangDescData())
    .filter(row => row.item_id === baseId)
    .flatMap(({ hero, desc }) => hero.map(base_id => ({ base_id: Number(base_id), desc })));
}

/** All silk bags of a colour. */
export function getSilkBookList(color: number): number[] {
  return g.PropsCtrl.findConfigGoodsByGroupAndType(EItmGp.gp5).filter(row => row.color === color).map(row => row.base_id);
}

// ---- screens

/** The places of a hero. */
export function openHeroSilkUi(hero: HeroVo): void {
  g.HeroCtrl.showViewThen(ViewConst.silkui, () => g.HeroCtrl.sendEvent(HERO_SILK_BAGS_EVT, hero));
}

export function openHeroSilkBookSystemUi(): void {
  g.HeroCtrl.showView(ViewConst.heroSilkBookSystemUi);
}
export function closeHeroSilkBookSystemUi(): void {
  g.HeroCtrl.closeView(ViewConst.heroSilkBookSystemUi);
}

// ---- requests

/** Puts on one of the bag. */
export function send20030(hero_id: number, pos: number, item_id: number): void {
  g.NetMgr.sendMsg(20030, { hero_id, pos, item_id });
}
/** Takes one off. */
export function send20031(hero_id: number, pos: number): void {
  g.NetMgr.sendMsg(20031, { hero_id, pos });
}
/** Takes over what another hero wears. */
export function send20032(src_hero_id: number, src_pos: number, tar_hero_id: number, tar_pos: number): void {
  g.NetMgr.sendMsg(20032, { src_hero_id, src_pos, tar_hero_id, tar_pos });
}
/** Asks what the other heroes wear. */
export function send20033(hero_id: number): void {
  g.NetMgr.sendMsg(20033, { hero_id });
}
