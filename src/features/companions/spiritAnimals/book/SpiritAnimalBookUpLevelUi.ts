/*
 * Shows what one handbook entry gives at its present and its next level, and sends the request
 * that raises it. showEntry picks the entry, on opening or from the button that leads on, and
 * updateView then redraws everything from the model; the handbook's event runs it again after a
 * change. Which of the two buttons appears depends on the badges set up by registerAnimalReds, and
 * raise asks the same badge before it sends anything.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { c_spispirit_animal_all_rate, getAttArr, getMustShowArr } from '../../../../core/role/AttrNameConst.ts';
import { setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { AnimalWindow } from '../AnimalWindow.ts';
import type { AnimalBookRow } from '../rows.ts';
import { SPIRIT_ANIMAL_HANDBOOK_EVT } from '../SpiritAnimalConst.ts';
import { SpiritAnimalBookLevelAttItem, type SpiritAnimalBookLevelAttItemVo } from './SpiritAnimalBookLevelAttItem.ts';

/**
 * Has to equal the key under which registerAnimalReds registers the entry's badge.
 */
const badgeOf = (baseId: number) => `${RedType.getSpiritAnimalBookStarRed}${baseId}`;
/**
 * Asks the badge instead of calling canUpBookStar, so the buttons follow the same state as the red
 * mark beside them.
 */
const isDue = (baseId: number) => g.RedMgr.getStatus(badgeOf(baseId), true);

/** What an entry gives by attribute, its bonus to all animals among them. */
const valuesOf = (row: AnimalBookRow | undefined) => row && { ...row.attr, [c_spispirit_animal_all_rate]: row.all_rate };

/** What an entry gives now, and at its next level: only now, after the last one. */
function changes(present: AnimalBookRow | undefined, next: AnimalBookRow | undefined): SpiritAnimalBookLevelAttItemVo[] {
  // The assertion holds because updateView returns early when both rows are missing. The next row
  // is preferred, since before activation it is the only one.
  const ids = getMustShowArr((next ?? present)!.attr);
  // The bonus to all animals lies outside attr, so its id is added by hand, and only if one of the
  // two rows has a bonus other than zero.
  if (present?.all_rate || next?.all_rate) ids.push(c_spispirit_animal_all_rate);
  return getAttArr(valuesOf(present) ?? {}, ids).map(crtAttVo => {
    // After the last level there is no next row, so the values stay as they are; the item shows
    // its next part only for a nextValue above 0.
    if (next) crtAttVo.updateNextVo(valuesOf(next));
    return { crtAttVo };
  });
}

/** An animal's entry in the handbook is activated or raised; who can't do that for this one is led to the next. */
export class SpiritAnimalBookUpLevelUi extends AnimalWindow {
  declare attList: List;
  declare crtGoodItem: Group;
  declare nextGoodItem: Group;
  declare nextGp: DisplayObject;
  declare desLb: Label;
  declare upBtn: Button;
  declare upBtnCon: DisplayObject;
  declare upRedImg: DisplayObject;
  declare nextBtn: Button;
  declare nextBtnCon: DisplayObject;
  declare maxImg: DisplayObject;
  declare attPreBtn: DisplayObject;
  private readonly crtSlot: ItemSlot;
  private readonly nextSlot: ItemSlot;
  private baseId = 0;
  /**
   * Set by updateView and read by raise for its message; undefined once the last level is reached.
   */
  private nextStarCofVo?: AnimalBookRow;
  /** The others that can be raised. */
  private nextBaseIdArr: number[] = [];

  constructor() {
    super('SpiritAnimalBookUpLevelUiSkin');
    this.crtSlot = new ItemSlot(this.crtGoodItem);
    this.nextSlot = new ItemSlot(this.nextGoodItem);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.upBtn, this.raise);
    // The button is visible only while nextBaseIdArr has an entry, so the first one exists when it
    // is tapped.
    this.button(this.nextBtn, () => this.showEntry(this.nextBaseIdArr[0]));
    this.button(this.attPreBtn, () => g.SpiritAnimalCtrl.openSpiritAnimalAttPreviewUi(this.baseId));
    this.aDEvtLit(SPIRIT_ANIMAL_HANDBOOK_EVT, this.updateView, this);
  }

  override onShow(): void {
    super.onShow();
    this.showEntry(this.exData.baseId);
  }

  private showEntry(baseId: number) {
    this.baseId = baseId;
    this.updateView();
  }

  private updateView() {
    const { baseId } = this;
    const tables = g.SpiritAnimalCtrl.getCurlModel();
    const level = g.SpiritAnimalCtrl.getAnimalBookStar(baseId);
    const present = tables.getSpiritAnimalBookDataVo_BaseId_star(baseId, level);
    // An entry not yet activated has level -1, so the row looked up here is star 0; at level 3 it
    // is star 4.
    const next = this.nextStarCofVo = tables.getSpiritAnimalBookDataVo_BaseId_star(baseId, level + 1);
    if (!present && !next) return;
    this.desLb.text = level >= 0 ? '灵兽属性' : '激活属性';
    this.upBtn.label = level >= 0 ? '升级' : '激活';
    this.fill(this.attList, SpiritAnimalBookLevelAttItem, changes(present, next));
    // Below level 0 the slot is masked in grey, as the entry gives nothing yet.
    this.crtSlot.updateData({ base_id: baseId, star: level, isShowGrayStar: true, isShowGrayMask: level < 0 });
    this.nextSlot.updateData({ base_id: baseId, star: level + 1, isShowGrayStar: true });
    setVisibleAndLayout(this.nextGp, !!next);
    // Rebuilt at each redraw, in the order of the table. The entry on show is left out, or the
    // button could lead back to itself.
    this.nextBaseIdArr = tables.getSpiritAnimalBookAllZeroArr().map(row => row.base_id).filter(one => one !== baseId && isDue(one));
    this.bindRedType(badgeOf(baseId), this.upRedImg);
    // With nobody else to lead to, the raising button stays even if this entry isn't due, so that
    // a tap can tell the player why.
    const isUp = isDue(baseId) || !this.nextBaseIdArr.length;
    this.upBtnCon.visible = !!next && isUp;
    this.nextBtnCon.visible = !!next && !isUp;
    this.maxImg.visible = !next;
  }

  private raise() {
    if (isDue(this.baseId)) return g.SpiritAnimalCtrl.send32016(this.baseId);
    // Three cases: no next row means the last level is reached; star 0 means the animal isn't
    // there yet; any other star, say 4, is named as the one the animal still lacks. The test for
    // undefined comes first because 0 is a valid star here.
    const { star } = this.nextStarCofVo ?? {};
    g.GlobalCtrl.showErrorMsg(star === undefined ? '灵兽已满星' : star ? `灵兽未达到${star}星` : '尚未唤醒这只灵兽');
  }

  override onDestroy(): void {
    // The slots were made by this window's constructor, so it destroys them itself, before the
    // base class tears down the rest.
    this.crtSlot.destroy();
    this.nextSlot.destroy();
    super.onDestroy();
  }
}
