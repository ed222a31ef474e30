/** The screens of magic weapons. */
import { g } from '../../../../core/g.ts';
import { MagicWeaponTypeId } from '../../../../core/lists/HeroConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { KnownItem } from '../../../../ui/item/ItemRecord.ts';

const open = (name: string, extra?: unknown) => void g.ViewMgr.showView(name, ['magicWeapon.json'], extra);
const close = (name: string) => g.ViewMgr.closeView(name);

/** The book of all magic weapons, on one of its pages. */
export const openMagicWeaponBookMainUi = (page?: number): void => open(ViewConst.magicWeaponBookMainUi, page);
export const closeMagicWeaponBookMainUi = (): void => close(ViewConst.magicWeaponBookMainUi);

export const openMagicWeaponActSuccessUi = (baseId: number): void => open(ViewConst.magicWeaponActSuccessUi, baseId);

export const openMagicWeaponUpSuccessUi = (baseId: number): void => open(ViewConst.magicWeaponUpSuccessUi, baseId);

export const openMagicWeaponUpStarUi = (baseId: number): void => open(ViewConst.magicWeaponUpStarUi, baseId);
export const closeMagicWeaponUpStarUi = (): void => close(ViewConst.magicWeaponUpStarUi);

/** Offers the heroes who wear a weapon: one of them is to give it to another, for this place. */
export function openMagicWeaponRobUi(item_id: number, target_hero_id: number, pos: number): void {
  open(ViewConst.magicWeaponRobUi, { item_id, target_hero_id, pos });
}
export const closeMagicWeaponRobUi = (): void => close(ViewConst.magicWeaponRobUi);

export const openMagicWeaponResonanceUi = (): void => open(ViewConst.magicWeaponResonanceUi);

export const openMagicWeaponResonanceTips = (groupId: number): void => open(ViewConst.magicWeaponResonanceTips, groupId);

/** Offers so many pieces of material of a grade. */
export const openMagicWeaponChoiceUi = (color: number, num: number): void => open(ViewConst.magicWeaponChoiceUi, { color, num });

export const openMagicWeaponAttTips = (): void => open(ViewConst.magicWeaponAttTips);

/** Tells what a weapon does. What its owner told its cell of where it stands decides what can be done with it. */
export const openMagicWeaponTips = (item: KnownItem): void => open(ViewConst.magicWeaponTips, item);
export const closeMagicWeaponTips = (): void => close(ViewConst.magicWeaponTips);

/** Offers weapons for a hero's place, of a `MagicWeaponTypeId`. */
export function openMagicWeaponReplaceUi(pos: number, heroId: number, typeIndexId: number = MagicWeaponTypeId.ALL): void {
  open(ViewConst.magicWeaponReplaceUi, { pos, heroId, typeIndexId });
}
