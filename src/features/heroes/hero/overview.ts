/** All attributes of a hero, in groups. */
import { g } from '../../../core/g.ts';
import { HERO_ATTRIBUTES_EVT } from '../../../core/lists/HeroConst.ts';
import { ADDITION_ATTR_LIST, BASE_ATTR_LIST, SPECIAL_ATTR_LIST } from '../../../core/role/attributes.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';

interface Described {
  career?: number;
  attr_list?: readonly { key: number; value: number }[];
}

/** What a guild's skills do counts for one career each. */
const groups: [titleName: string, keysOf: (career?: number) => readonly number[]][] = [
  ['基础属性', () => BASE_ATTR_LIST],
  ['特殊属性', () => SPECIAL_ATTR_LIST],
  ['加成项', career => ADDITION_ATTR_LIST.filter((_, index) => index + 1 === career)],
];

export function openHeroAttrbuteShowUi({ career, attr_list = [] }: Described): void {
  const list = groups.map(([titleName, keysOf], type) => ({
    titleName, type, attrList: keysOf(career).map(key => ({ key, value: attr_list.find(one => one.key === key)?.value ?? 0 })),
  }));
  g.ViewMgr.showViewThen(ViewConst.heroAttrbuteShowUi, () => g.HeroCtrl.sendEvent(HERO_ATTRIBUTES_EVT, { list }));
}

export function closeHeroAttrbuteShowUi(): void {
  g.ViewMgr.closeView(ViewConst.heroAttrbuteShowUi);
}
