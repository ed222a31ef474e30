import { growFromMiddle } from '../../engine/display/press.ts';
import { Ease } from '../../engine/ease.ts';
import type { Label } from '../../engine/text/Label.ts';
import type { TextStyleName } from '../../engine/text/styles.ts';
import { removeTweens, tween } from '../../engine/tween.ts';
import { List } from '../../engine/ui/List.ts';
import { g } from '../../core/g.ts';
import { getRealmIconUrl, spiritLevelKey } from '../../core/lists/HeroConst.ts';
import * as HtmlUtil from '../../core/text/HtmlUtil.ts';
import { setComponentGray } from '../../core/utils/display.ts';
import { IconCell } from '../parts/IconCell.ts';
import type { MiddleStar } from '../parts/MiddleStar.ts';

/** How large a count is written, and how large it is on the screen at least, also on small cells. */
const [countSize, leastSize] = [20, 18];

/** What can be written and marked on an item's cell, each in a part of its own. */
export abstract class ItemMarks extends IconCell {
  /** Whether pieces are marked as such. */
  isShowSp = true;
  /** Whether having no faction is marked too. */
  mustShowRealm = false;
  /** It shows a whole hero. */
  is_hero_goods = false;
  /** Whether it is ticked, or marked as taken. */
  getStatus = false;
  selected = false;
  itemScale = 1;

  /** Without a text the part is hidden. */
  private write(name: string, text: string) {
    this.showPart(name, !!text);
    this.setText(name, text);
  }

  /** Without a picture the part is hidden. */
  private paint(name: string, source: string) {
    this.showPart(name, !!source);
    if (source) this.setSource(name, source);
  }

  // ---- texts

  /** Another text in place of the count. */
  setLevStr(text: string, y = 8): void {
    const place = this.part('numGroup');
    if (place) Object.assign(place, { visible: true, y });
    this.setText('goodNum', text);
    const count = this.part<Label>('goodNum');
    if (count) count.size = Math.max(countSize, Math.round(leastSize / this.smallness));
  }

  /** The scale of its cell, which may lie in a list of small ones. */
  private get smallness(): number {
    const { scaleX = 1, parent } = this.view ?? {};
    return scaleX * (parent?.parent instanceof List ? parent.parent.scaleX : 1);
  }

  setStroke(strokeColor: number, stroke: number, textColor: number): void {
    const count = this.part<Label>('goodNum');
    if (count) Object.assign(count, { strokeColor, stroke, textColor });
  }

  /** How often it was refined. */
  setJlLev(level: number): void {
    this.write('jlLabel', level ? `+${level}` : '');
  }

  setStrengLev(level: number): void {
    this.write('levLabel', level ? `${level}` : '');
  }

  /** Spirits count from a level of the role on. */
  setMgLev(level: number): void {
    const isShown = !!level && g.RoleCtrl.getRoleInfo()!.lev >= g.GlobalCtrl.gConstVByK(spiritLevelKey);
    this.showPart('mgGp', isShown);
    this.setText('mgLev', level);
  }

  sTopLeft(text: string): void {
    this.write('lbTopL', text);
  }

  /** Takes markup. */
  sOtherLabel(text: string, width = 100, style: TextStyleName = 'GoodItemSlotSkin_num'): void {
    const label = this.part<Label>('otherLabel');
    if (label) Object.assign(label, { style, textFlow: HtmlUtil.parser(text), width, visible: true });
  }

  setContentStyle(style: TextStyleName): void {
    const label = this.part<Label>('contentText');
    if (label) label.style = style;
  }

  // ---- what it is

  setStarNum(count = 0, isGray = false): void {
    const stars = this.part<MiddleStar>('middleStar');
    if (!stars) return;
    stars.visible = isGray || count > 0;
    if (isGray) stars.setGrayStarNum(count);
    else stars.showStar(count);
  }

  setRealm(realm: number): void {
    this.paint('realmImg', this.mustShowRealm || realm > 0 ? getRealmIconUrl(realm) : '');
  }

  /** What a magic weapon is for; 0 for anything else. */
  setMagicWeaponImg(type = 0): void {
    this.paint('magicWeaponImg', type ? `magicWeaponType_${type}` : '');
  }

  /** It is a piece of something. */
  setSuipian(isPiece: boolean): void {
    this.showPart('spImg', isPiece && this.isShowSp);
  }

  /** A whole hero is no piece. */
  setIsHero(isHero: boolean): void {
    this.is_hero_goods = isHero;
    this.showPart(isHero ? 'spImg' : 'pzImg', false);
  }

  /** The quality of a hero, on the cell of a whole one. */
  setPzImg({ base_id = 0 }: { base_id?: number }): void {
    if (!this.is_hero_goods) return;
    const hero = g.HeroCtrl.getHeroBaseByBaseId(base_id);
    this.paint('pzImg', hero ? g.PropsCtrl.getHeroPzColor(hero.quality) : '');
  }

  /** It is there for a limited time. */
  setLlimitImg(isShown: boolean): void {
    this.showPart('limitImg', isShown);
  }

  // ---- what its owner thinks of it

  setSelect(isTicked: boolean): void {
    this.showPart('gouGroup', isTicked);
    this.getStatus = isTicked;
  }

  setSelect1(isSelected: boolean): void {
    this.showPart('selectImg', isSelected);
    this.selected = isSelected;
  }

  setGetStatus(isTaken: boolean): void {
    this.showPart('getFlagGroup', isTaken);
    this.getStatus = isTaken;
  }

  setOverdueStatus(isShown: boolean): void {
    this.showPart('overdueGroup', isShown);
  }

  setDoubleFlag(isShown: boolean): void {
    this.showPart('doubleGroup', isShown);
  }

  setCommonFlag(isShown: boolean): void {
    this.showPart('commonGroup', isShown);
  }

  setFirstPassFlag(isShown: boolean): void {
    this.showPart('firstPassGroup', isShown);
  }

  setFirstAward(isShown: boolean): void {
    this.showPart('first', isShown);
  }

  setFirstDrop(isShown: boolean): void {
    this.showPart('first_drop', isShown);
  }

  setUseImg(isShown: boolean): void {
    this.showPart('useImg', isShown);
  }

  setRed(isShown: boolean): void {
    this.showPart('redImg', isShown);
  }

  sImgAdd(isShown: boolean): void {
    this.showPart('imgAdd', isShown);
  }

  sImgLock(isShown: boolean): void {
    this.showPart('imgLock', isShown);
  }

  setGrayMask(isShown: boolean): void {
    this.showPart('grayGroup', isShown);
  }

  // ---- the cell as a whole

  /** True: in colour. */
  setGray(isNormal: boolean): void {
    if (this.view) setComponentGray(this.view, isNormal);
  }

  setPos(x: number, y: number): void {
    if (this.view) Object.assign(this.view, { x, y });
  }

  setAnchor(x: number, y: number): void {
    if (this.view) Object.assign(this.view, { anchorOffsetX: x, anchorOffsetY: y });
  }

  setScale(scale: number): void {
    this.itemScale = scale;
    if (this.view) Object.assign(this.view, { scaleX: scale, scaleY: scale });
  }

  set isVisible(isShown: boolean) {
    if (this.view) this.view.visible = isShown;
  }

  /** Grows for a moment, to be noticed. */
  setTween(): void {
    const { view, itemScale } = this;
    if (!view) return;
    const scaled = (scale: number) => ({ scaleX: scale, scaleY: scale });
    removeTweens(view);
    if (itemScale === 1) growFromMiddle(view);
    tween(view).to(scaled(itemScale + 0.1), 250, Ease.backOut).to(scaled(itemScale), 250, Ease.backOut);
  }
}
