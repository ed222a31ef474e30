/** Heroes put seals on, and take them off. */
import type { BagItemVo } from '../../../items/bag/BackpackCtrl.ts';
import { g } from '../../../../core/g.ts';
import { EItmGp } from '../../../../core/lists/BackpackConst.ts';
import { EQUIPMENT_CHOICE_EVT, equipTypeList, itemType } from '../../../../core/lists/HeroConst.ts';
import { SOUND_WEARUNIVERSAL } from '../../../../core/lists/LoadConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { itemOf, type Piece } from '../gear/pieces.ts';
import type { WornSeal } from './records.ts';
import { getSealComparison } from './rows.ts';

/** The place on a hero, by `equipTypeList`; it is the type of the items that belong there too. */
const places: Record<number, number> = { [equipTypeList.seal1]: 1, [equipTypeList.seal2]: 2 };

/** A seal of the bag, and whether it is better than what is worn. */
export type OfferedSeal = BagItemVo & { showRed: boolean };

/** Seals of the bag for a kind of place, the strongest first; none for any other kind. */
export function getSealDataList(kind: number, realm: number, worn?: Piece | null): OfferedSeal[] | null {
  const type = places[kind];
  if (!type) return null;
  return g.PropsCtrl.findSealGoodsByGroupAndTypeAndRealm(EItmGp.gp22, type, realm)
    .map(seal => ({ ...seal, showRed: !worn || getSealComparison(worn, seal) }))
    .sort((one, other) => other.power! - one.power!);
}

/** What the current hero wears in a place. */
export function getHeroPutOnSeal(kind: number): WornSeal | null {
  return g.HeroCtrl.gCurHeroDt()?.seal_list.find(seal => {
    const item = itemOf(seal);
    return !!item && g.HeroCtrl.getHeroEquipType(item.group, item.type) === kind;
  }) ?? null;
}

/** Offers what the current hero could wear in a place for seals. */
export function openSealSlTips(kind: number): void {
  const { HeroCtrl } = g;
  const putOnData = getHeroPutOnSeal(kind);
  const equipList = getSealDataList(kind, HeroCtrl.gCurHeroDt()?.realm ?? 0, putOnData) ?? [];
  const chioce_type = kind === equipTypeList.seal1 ? itemType.seal1 : itemType.seal2;
  HeroCtrl.showViewThen(ViewConst.heroChoiceEquipUi, () => HeroCtrl.sendEvent(EQUIPMENT_CHOICE_EVT, { putOnData, equipList, chioce_type }));
}

/** The current hero puts on seals of the bag. */
export function send20040(seals: { item_id: number }[]): void {
  const hero = g.HeroCtrl.gCurHeroDt();
  if (!hero) return g.HeroCtrl.shLang('3413');
  g.NetMgr.sendMsg(20040, { hero_id: hero.id, item_id_list: seals });
}

export function on20040({ res, msg }: Answer<20040>): void {
  g.SoundMgr.playSound(SOUND_WEARUNIVERSAL);
  if (!res) g.GlobalCtrl.showErrorMsg(msg);
}

/** Takes a seal off a hero, the current one unless another is named; place 0 is both. */
export function send20041(place: number, heroId = g.HeroCtrl.gCurHeroDt()?.id): void {
  if (!heroId) return g.ViewMgr.showTips('请选择需要脱下秘宝的修士');
  g.NetMgr.sendMsg(20041, { hero_id: heroId, pos: place });
}

export function on20041({ res, msg }: Answer<20041>): void {
  if (!res) g.GlobalCtrl.showErrorMsg(msg);
}
