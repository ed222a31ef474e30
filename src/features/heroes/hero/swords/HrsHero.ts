import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { EHrsOpT, HERO_SWORDS_EVT, ICType, SWORD_BOOK_BADGE_EVT } from '../../../../core/lists/HeroConst.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { getItemLbStyle, qualityColor } from '../../../../ui/item/PropsConst.ts';
import { BagGAwIRen3 } from '../../../../ui/item/rows.ts';
import { EWayType } from '../../../../ui/tips/TipsConst.ts';

/** The language text that says when the second place opens. */
const lockText = '8101';

/** The parts of a place for a sword. */
interface Place {
  pos: number;
  cell: BagGAwIRen3;
  name: Label;
  skill: Label;
  /** Asks for a sword, while there is none. */
  hint: DisplayObject;
  ground: DisplayObject;
  open: DisplayObject;
  locked: DisplayObject;
  lockLabel: Label;
  change: Button;
  red: DisplayObject;
}

/** The flying swords of a hero: he wears one, and two with his highest stars. */
export class HrsHero extends PageBase {
  /** The book of swords, which may have something to activate, and their shop. */
  declare cp0: Button;
  declare cp1: Button;
  declare cp6: DisplayObject;
  /** Of both places: the name, the skill, the cell, and the badge. */
  declare cp20: Label;
  declare cp30: Label;
  declare cp21: Label;
  declare cp31: Label;
  declare cp22: Group;
  declare cp32: Group;
  declare cp23: DisplayObject;
  declare cp33: DisplayObject;
  declare wearLab1: DisplayObject;
  declare wearLab2: DisplayObject;
  declare lockBg1: DisplayObject;
  declare lockBg2: DisplayObject;
  declare lockGp1: DisplayObject;
  declare lockGp2: DisplayObject;
  declare lockLimitLb1: Label;
  declare lockLimitLb2: Label;
  declare unlockGp1: DisplayObject;
  declare unlockGp2: DisplayObject;
  declare changeBtn1: Button;
  declare changeBtn2: Button;
  private hero?: HeroVo;
  private places: Place[] = [];

  /** `ready` is called once its parts stand. */
  constructor(private readonly ready: () => void) {
    super();
    this.skinName = 'HrsHeroSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.places = [{
      pos: 1, cell: this.cellIn(this.cp22, 1), name: this.cp20, skill: this.cp21, hint: this.wearLab1, ground: this.lockBg1, open: this.unlockGp1,
      locked: this.lockGp1, lockLabel: this.lockLimitLb1, change: this.changeBtn1, red: this.cp23,
    }, {
      pos: 2, cell: this.cellIn(this.cp32, 2), name: this.cp30, skill: this.cp31, hint: this.wearLab2, ground: this.lockBg2, open: this.unlockGp2,
      locked: this.lockGp2, lockLabel: this.lockLimitLb2, change: this.changeBtn2, red: this.cp33,
    }];
    for (const { change, pos } of this.places) this.button(change, () => this.choose(pos));
    this.button(this.cp0, () => g.HeroCtrl.opHrsBooKUi());
    this.button(this.cp1, () => g.HeroCtrl.opHrsShopUi());
    this.aDEvtLit(HERO_SWORDS_EVT, event => {
      const [hero, skills, open, reds] = event.getDataArray();
      this.hero = hero;
      this.places.forEach((place, index) => this.show(place, hero, skills[index], open, reds[index]));
    }, this);
    this.aDEvtLit(SWORD_BOOK_BADGE_EVT, event => this.cp6.visible = event.getData(), this);
    this.ready();
  }

  private cellIn(place: Group, pos: number): BagGAwIRen3 {
    const cell = new BagGAwIRen3();
    cell.itemSlot.wayType = EWayType.hrsRd;
    cell.itemSlot.setBackFun(() => this.choose(pos));
    return place.addChild(cell);
  }

  private choose(pos: number) {
    if (this.hero) g.HeroCtrl.openHeroChoiceSilkUi(this.hero, pos, ICType.hrs);
  }

  private show({ pos, cell, name, skill, hint, ground, open, locked, lockLabel, change, red }: Place, hero: HeroVo, text: string, mode: number, isRed: boolean) {
    const worn = hero.horse_list.find(one => one.pos === pos);
    const row = worn && g.PropsCtrl.getItemDataConfigByBaseId(worn.base_id);
    const isLocked = !worn && mode === EHrsOpT.two && pos === 2;
    const canChoose = !worn && !isLocked && mode !== EHrsOpT.close;
    cell.updateData(worn, row);
    if (!row) cell.itemSlot.setQBg(qualityColor.color4);
    cell.itemSlot.isVisible = true;
    cell.itemSlot.sImgAdd(canChoose);
    cell.touchEnabled = cell.touchChildren = !!worn || canChoose;
    Object.assign(name, { text: row?.name ?? '', ...row && { style: getItemLbStyle(row.color), stroke: 2, strokeColor: 0xffffff } });
    skill.text = text;
    hint.visible = !worn && !isLocked;
    change.visible = !!worn;
    ground.visible = open.visible = !isLocked;
    locked.visible = isLocked;
    lockLabel.text = isLocked ? this.gLang(lockText) : '';
    red.visible = isRed;
  }

  /** The bag has changed, or what the player can pay with. */
  updateGoods(): void {
    if (this.hero) g.HeroCtrl.opHrsH(this.hero);
  }
  updateAsset(): void {
    this.updateGoods();
  }

  override onDestroy(): void {
    for (const { cell } of this.places) cell.destroy();
    super.onDestroy();
  }
}
