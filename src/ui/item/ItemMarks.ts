import type { TextStyleName } from '../../engine/text/styles.ts';
import { g } from '../../core/g.ts';
import { getRealmIconUrl, spiritLevelKey } from '../../core/lists/HeroConst.ts';
import * as HtmlUtil from '../../core/text/HtmlUtil.ts';
import { type CellParts, CellView } from './CellView.ts';

/** The operations that show a mark or hide it, and its part. */
const marks = {
  setLlimitImg: 'limitImg', setRed: 'redImg', setOverdueStatus: 'overdueGroup', setDoubleFlag: 'doubleGroup',
  setCommonFlag: 'commonGroup', setFirstPassFlag: 'firstPassGroup', setFirstAward: 'first', setFirstDrop: 'first_drop',
  setUseImg: 'useImg', setGrayMask: 'grayGroup', sImgAdd: 'imgAdd', sImgLock: 'imgLock',
} as const satisfies Record<string, keyof CellParts>;

// oxlint-disable-next-line typescript/no-unsafe-declaration-merging -- the loop at the end makes them
export interface ItemMarks extends Record<keyof typeof marks, (shown: boolean) => void> {}

/** What can be written and marked on a cell. */
// oxlint-disable-next-line typescript/no-unsafe-declaration-merging
export class ItemMarks extends CellView {
  /** Whether pieces are marked as such. */
  isShowSp = true;
  /** Whether having no faction is marked too. */
  mustShowRealm = false;
  /** It shows a whole hero. */
  is_hero_goods = false;
  /** Whether it is ticked, or marked as taken. */
  getStatus = false;
  selected = false;

  // ---- texts

  /** Another text in place of the count. */
  setLevStr(text: string, y = 8): void {
    const { numGroup } = this.parts;
    if (numGroup) Object.assign(numGroup, { visible: true, y });
    this.write('goodNum', text);
  }

  setStroke(strokeColor: number, stroke: number, textColor: number): void {
    if (this.parts.goodNum) Object.assign(this.parts.goodNum, { strokeColor, stroke, textColor });
  }

  setJlLev(level: number): void {
    this.write('jlLabel', level ? `+${level}` : '');
  }

  setStrengLev(level: number): void {
    this.write('levLabel', level ? `${level}` : '');
  }

  /** Spirits count from a level of the role on. */
  setMgLev(level: number): void {
    const isShown = !!level && g.RoleCtrl.getRoleInfo()!.lev >= g.GlobalCtrl.gConstVByK(spiritLevelKey);
    this.show('mgGp', isShown);
    if (isShown) this.write('mgLev', `${level}`);
  }

  sTopLeft(text: string): void {
    this.write('lbTopL', text);
  }

  /** Takes markup. */
  sOtherLabel(text: string, width = 100, style: TextStyleName = 'GoodItemSlotSkin_num'): void {
    const otherLabel = this.need('otherLabel');
    if (otherLabel) Object.assign(otherLabel, { style, textFlow: HtmlUtil.parser(text), width, visible: true });
  }

  setContentStyle(style: TextStyleName): void {
    const contentText = this.need('contentText');
    if (contentText) contentText.style = style;
  }

  // ---- pictures

  setStarNum(count = 0, isGray = false): void {
    const isShown = isGray || count > 0;
    this.show('middleStar', isShown);
    if (!isShown) return;
    if (isGray) this.parts.middleStar?.setGrayStarNum(count);
    else this.parts.middleStar?.showStar(count);
  }

  setRealm(realm: number): void {
    this.paint('realmImg', this.mustShowRealm || realm > 0 ? getRealmIconUrl(realm) : '');
  }

  /** What a magic weapon is for; 0 for anything else. */
  setMagicWeaponImg(type = 0): void {
    this.paint('magicWeaponImg', type ? `magicWeaponType_${type}` : '');
  }

  setSuipian(isPiece: boolean): void {
    this.show('spImg', isPiece && this.isShowSp);
  }

  /** A whole hero is no piece. */
  setIsHero(isHero: boolean): void {
    this.is_hero_goods = isHero;
    if (isHero) this.setSuipian(false);
    else this.show('pzImg', false);
  }

  /** The quality of a hero, on the cell of a whole one. */
  setPzImg({ base_id = 0 }: { base_id?: number }): void {
    if (!this.is_hero_goods) return;
    const hero = g.HeroCtrl.getHeroBaseByBaseId(base_id);
    this.paint('pzImg', hero ? g.PropsCtrl.getHeroPzColor(hero.quality) : '');
  }

  // ---- what its owner thinks of it

  setSelect(isTicked: boolean): void {
    this.show('gouGroup', isTicked);
    this.getStatus = isTicked;
  }

  setSelect1(isSelected: boolean): void {
    this.show('selectImg', isSelected);
    this.selected = isSelected;
  }

  setGetStatus(isTaken: boolean): void {
    this.show('getFlagGroup', isTaken);
    this.getStatus = isTaken;
  }
}

for (const [operation, part] of Object.entries(marks)) {
  ItemMarks.prototype[operation as keyof typeof marks] = function (this: ItemMarks, shown) {
    this.show(part, shown);
  };
}
