/** Equipment: what heroes wear, what the bag offers them, and room for more of them. */
import type { BagItemVo } from '../../../items/bag/BackpackCtrl.ts';
import { g } from '../../../../core/g.ts';
import { EItmGp } from '../../../../core/lists/BackpackConst.ts';
import {
  EQUIPMENT_CHOICE_EVT, EQUIPMENT_PUT_ON_EVT, equipTypeList, HBUYGMLS_SGC, HERO_ROOM_EVT, itemType, PURCHASE_OFFER_EVT, purchaseType,
} from '../../../../core/lists/HeroConst.ts';
import { SOUND_WEARUNIVERSAL } from '../../../../core/lists/LoadConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { equipmentPlaces, itemOf, type Piece, wearer, type WornPiece } from '../gear/pieces.ts';

/** The place for an item (`equipTypeList`); 0 for what isn't worn there. */
export function getHeroEquipType(group: number, type: number): number {
  if (group === EItmGp.gp3 && type >= equipTypeList.wuqi && type <= equipTypeList.xiezi) return type;
  if (group === EItmGp.gp22 && type === 1) return equipTypeList.seal1;
  if (group === EItmGp.gp22 && type === 2) return equipTypeList.seal2;
  return 0;
}

/** What a hero wears in a place for equipment. */
export function wornIn({ eqm_list }: HeroVo, place: number): WornPiece | undefined {
  return eqm_list.find(piece => {
    const item = itemOf(piece);
    return !!item && getHeroEquipType(item.group, item.type) === place;
  });
}

/** How many pieces of its suit a hero wears, the piece itself among them; 0 for one that belongs to no suit. */
export function suitOf(piece: WornPiece, all: readonly WornPiece[]): number {
  const suit = ({ base_id }: WornPiece) => g.PropsCtrl.getEquipSuitMapDataByBaseId(base_id)?.suit_id;
  const own = suit(piece);
  return own ? all.filter(one => suit(one) === own).length : 0;
}

const powerOf = (piece: Piece): number => g.GlobalCtrl.getFighting(itemOf(piece)?.attr ?? {});

// ---- what the bag offers

/** Something in the bag that a hero could wear, and whether it is better than what he wears in its place. */
export type Offered = BagItemVo & { showRed: boolean };

/** The equipment in the bag for a place, the strongest first. */
export function gEqDList(place: number, worn?: Piece | null): Offered[] {
  return g.PropsCtrl.findGoodsByGroupAndType(EItmGp.gp3, place)
    .map(piece => ({ ...piece, showRed: !worn || piece.power! > powerOf(worn) }))
    .sort((one, other) => other.power! - one.power!);
}

/** The strongest equipment in the bag for a place, if a hero gains by putting it on. */
export function betterIn(hero: HeroVo, place: number): BagItemVo | undefined {
  const worn = wornIn(hero, place);
  let best: BagItemVo | undefined;
  for (const piece of g.PropsCtrl.findGoodsByGroupAndType(EItmGp.gp3, place)) if (!best || piece.power! > best.power!) best = piece;
  return best && (!worn || best.power! > powerOf(worn)) ? best : undefined;
}

export function getEquipRedByHero(hero: HeroVo): boolean {
  return equipmentPlaces.some(place => !!betterIn(hero, place));
}

/** What the current hero wears in a place for equipment. */
export function getHeroPutOnEquip(place: number): WornPiece | null {
  const hero = g.HeroCtrl.gCurHeroDt();
  return hero && wornIn(hero, place) || null;
}

/** Offers what the current hero could wear in a place. */
export function opHCiceEUi(place: number): void {
  const { HeroCtrl } = g;
  if (place === equipTypeList.seal1 || place === equipTypeList.seal2) return HeroCtrl.openSealSlTips(place);
  if (place === equipTypeList.shenbing) return HeroCtrl.offerWeapons();
  const putOnData = getHeroPutOnEquip(place);
  offerPieces(putOnData, gEqDList(place, putOnData), itemType.equip);
}

/** Opens the choice of an `itemType` with what is worn, and what the bag offers. */
export function offerPieces(putOnData: WornPiece | null, equipList: Offered[], chioce_type: number): void {
  const { HeroCtrl } = g;
  HeroCtrl.showViewThen(ViewConst.heroChoiceEquipUi, () => HeroCtrl.sendEvent(EQUIPMENT_CHOICE_EVT, { putOnData, equipList, chioce_type }));
}

export function closeHeroChoiceEquipUiFunc(): void {
  g.HeroCtrl.closeView(ViewConst.heroChoiceEquipUi);
}

// ---- putting on, taking off

/** The current hero puts on a piece of the bag. */
export function send20010(itemId: number): void {
  const hero = wearer();
  if (hero) g.NetMgr.sendMsg(20010, { hero_id: hero.id, item_id: itemId });
}

export function on20010({ res, msg, pos }: Answer<20010>): void {
  g.SoundMgr.playSound(SOUND_WEARUNIVERSAL);
  if (res) g.HeroCtrl.sendEvent(EQUIPMENT_PUT_ON_EVT, pos);
  else g.GlobalCtrl.showErrorMsg(msg);
}

/** Takes a piece of equipment off the current hero. */
export function send20011(equipmentId: number): void {
  const hero = wearer();
  if (hero) g.NetMgr.sendMsg(20011, { hero_id: hero.id, eqm_id: equipmentId });
}

/** The current hero puts on all that is better than what he wears. */
export function puOnEquipByHero(heroId: number): void {
  const hero = g.HeroCtrl.getHeroDataByHeroId(heroId);
  if (!hero) return;
  const better = equipmentPlaces.flatMap(place => betterIn(hero, place) ?? []);
  if (!better.length) g.ViewMgr.showTips('没有更好的装备可穿戴');
  for (const { id } of better) send20010(id);
}

/** The current hero takes off all equipment, and his seals. */
export function puDownEquipByHero(heroId: number): void {
  const hero = g.HeroCtrl.getHeroDataByHeroId(heroId);
  if (!hero) return;
  for (const { id } of hero.eqm_list) send20011(id);
  for (const { pos } of hero.seal_list) g.HeroCtrl.send20041(pos, heroId);
}

// ---- room for more heroes

/** Offers a purchase; without one, more room for heroes. */
export function openHeroBuyGirdUi(offer?: { type: number; money: number; txt: string }): void {
  const { HeroCtrl } = g;
  const price = HBUYGMLS_SGC[HeroCtrl.buyC] ?? HBUYGMLS_SGC.at(-1)!;
  const { type, money, txt } = offer ?? { type: purchaseType.room, money: price, txt: '扩充5个修士空间数量上限？' };
  HeroCtrl.showViewThen(ViewConst.heroBuyGirdUi, () => HeroCtrl.sendEvent(PURCHASE_OFFER_EVT, type, money, txt));
}

export function closeHeroBuyGirdUi(): void {
  g.HeroCtrl.closeView(ViewConst.heroBuyGirdUi);
}

export function send20007(): void {
  g.HeroCtrl.snMsg(20007);
}

export function on20007({ res, msg, max_num, buy_count }: Answer<20007>): void {
  g.GlobalCtrl.showErrorMsg(msg);
  if (!res) return;
  Object.assign(g.HeroCtrl, { maxN: max_num, buyC: buy_count });
  g.HeroCtrl.sendEvent(HERO_ROOM_EVT, max_num, buy_count);
}
