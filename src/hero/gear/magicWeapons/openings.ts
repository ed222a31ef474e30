/** The screens of magic weapons. Those that aren't built yet say so. */
import { g } from '../../../core/g.ts';
import { getMagicWeaponNameByColor, getMagicWeaponStarStr1, MagicWeaponTypeId } from '../../../core/lists/HeroConst.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { getMagicWeaponTypeStr } from '../../../ui/item/PropsConst.ts';
import { alertType } from '../../../ui/notices/AlertConst.ts';
import { tables } from '../../tables.ts';
import { getMagicWeaponStar } from './growth.ts';
import { getWearableMagicWeapons } from './wearing.ts';

const open = (name: string, extra?: unknown) => void g.ViewMgr.showView(name, ['magicWeapon.json'], extra);
const close = (name: string) => g.ViewMgr.closeView(name);

export const openMagicWeaponUpSuccessUi = (baseId: number): void => open(ViewConst.magicWeaponUpSuccessUi, baseId);
export const closeMagicWeaponUpSuccessUi = (): void => close(ViewConst.magicWeaponUpSuccessUi);

export const openMagicWeaponUpStarUi = (baseId: number): void => open(ViewConst.magicWeaponUpStarUi, baseId);
export const closeMagicWeaponUpStarUi = (): void => close(ViewConst.magicWeaponUpStarUi);

/** Offers the heroes who wear a weapon: one of them is to give it to another, for this place. */
export function openMagicWeaponRobUi(item_id: number, target_hero_id: number, pos: number): void {
  open(ViewConst.magicWeaponRobUi, { item_id, target_hero_id, pos });
}
export const closeMagicWeaponRobUi = (): void => close(ViewConst.magicWeaponRobUi);

export const openMagicWeaponResonanceUi = (): void => open(ViewConst.magicWeaponResonanceUi);
export const closeMagicWeaponResonanceUi = (): void => close(ViewConst.magicWeaponResonanceUi);

export const openMagicWeaponResonanceTips = (groupId: number): void => open(ViewConst.magicWeaponResonanceTips, groupId);
export const closeMagicWeaponResonanceTips = (): void => close(ViewConst.magicWeaponResonanceTips);

/** Offers so many pieces of material of a grade. */
export const openMagicWeaponChoiceUi = (color: number, num: number): void => open(ViewConst.magicWeaponChoiceUi, { color, num });
export const closeMagicWeaponChoiceUi = (): void => close(ViewConst.magicWeaponChoiceUi);

export const openMagicWeaponAttTips = (): void => open(ViewConst.magicWeaponAttTips);
export const closeMagicWeaponAttTips = (): void => close(ViewConst.magicWeaponAttTips);

// ---- these make do until their windows are built

/** A weapon is activated. */
export function openMagicWeaponActSuccessUi(baseId: number): void {
  g.ViewMgr.showTips(`${g.PropsCtrl.getItemNameByBaseId(baseId)}已激活，可在修士的法宝页穿戴`);
}
export const closeMagicWeaponActSuccessUi = (): void => close(ViewConst.magicWeaponActSuccessUi);

/** Tells what a weapon does, and offers to activate one that lies in the bag. */
export function openMagicWeaponTips({ base_id }: { base_id?: number }): void {
  const item = g.PropsCtrl.getItemDataConfigByBaseId(base_id ?? 0);
  if (!item) return;
  const star = getMagicWeaponStar(item.base_id);
  const kind = `${getMagicWeaponNameByColor(item.color)}·${getMagicWeaponTypeStr(item.magic_weapon_type ?? 0)}`;
  if (star >= 0 || !g.PropsCtrl.findGoodsNum(item.base_id)) {
    const lines = Object.values(tables().getMagicWeaponUpStarConfig()).filter(row => row.base_id === item.base_id).map(row => effectOf(row, row.star <= star));
    return g.TipsCtrl.showStringTips({ title: item.name, str: [kind, ...lines].join('\n') });
  }
  const first = tables().getMagicWeaponUpStarVoBy_BaseId_Star(item.base_id, 0)!;
  g.AlertCtrl.showAlert({
    type: alertType.normal, title: item.name, str: `${kind}\n${effectOf(first, true)}\n激活后，修士即可穿戴。`, rightName: '激活',
    backFun: () => g.HeroCtrl.send32002(item.base_id),
  });
}
export const closeMagicWeaponTips = (): void => close(ViewConst.magicWeaponTips);

const effectOf = ({ star, talent_desc }: { star: number; talent_desc: string }, isActive: boolean) => {
  const text = `【${getMagicWeaponStarStr1(star)}】${talent_desc}`;
  return isActive ? HtmlUtil.color(text, '#2d8948') : text;
};

/** Offers weapons for a hero's place, of a `MagicWeaponTypeId`: for now it takes the best, or offers to activate one. */
export function openMagicWeaponReplaceUi(pos: number, heroId: number, typeIndexId: number = MagicWeaponTypeId.ALL): void {
  const hero = g.HeroCtrl.getHeroDataByHeroId(heroId);
  const free = hero && getWearableMagicWeapons(hero).find(({ base_id }) => !hero.magic_weapon_list.some(one => one.base_id === base_id));
  if (free) return g.HeroCtrl.send32005(heroId, [{ pos, item_id: free.base_id }]);
  const asleep = tables().getMagicWeaponUpStarAllZeroArr().find(({ base_id }) => getMagicWeaponStar(base_id) < 0 && g.PropsCtrl.findGoodsNum(base_id));
  if (asleep) openMagicWeaponTips(asleep);
  else open(ViewConst.magicWeaponReplaceUi, { pos, heroId, typeIndexId });
}
export const closeMagicWeaponReplaceUi = (): void => close(ViewConst.magicWeaponReplaceUi);
