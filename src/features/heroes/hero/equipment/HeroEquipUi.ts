import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import {
  EQUIPMENT_PUT_ON_EVT, HERO_ATTRIBUTE_CHANGES_EVT, HERO_EQUIPMENT_TAB_EVT, HSLIKNS_SGC, HSLIKOPLV_SGC,
} from '../../../../core/lists/HeroConst.ts';
import { ATTR_POS_INDEX } from '../../../../core/role/attributes.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import { equipmentPlaces, type WornPiece } from '../gear/pieces.ts';
import { suitOf } from './equipment.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { HeroEquipItemSlot } from '../../../../ui/heads/HeroEquipItemSlot.ts';
import { ShenBingItemSlot } from '../../../../ui/heads/ShenBingItemSlot.ts';
import { EShenBingWayType, EWayType } from '../../../../ui/tips/TipsConst.ts';

/** What a hero wears: four pieces of equipment, and the divine weapon of a hero of renown. */
export class HeroEquipUi extends PageBase {
  /** Holds `Equipitem0` to `Equipitem3`: weapon, clothes, hat, shoes. */
  declare equipGroup: Group;
  declare weaponGroup: Group;
  declare weaponItem: Group;
  /** Covers the place for the weapon until the hero has the stars for it. */
  declare weaponLock: Group;
  declare weaponStarLabel: Label;
  declare levLabel: Label;
  declare levMaxLabel: Label;
  declare powerTxt: Label;
  /** Life, attack, and both defences. */
  declare cp0: Label;
  declare cp1: Label;
  declare cp2: Label;
  declare cp3: Label;
  declare attrBtn: DisplayObject;
  declare silkBtn: Group;
  declare silkRed: DisplayObject;
  /** Wear all, and take off all. */
  declare putOnBtn: Button;
  declare putDownBtn: Button;
  /** The bag holds something better. */
  declare btnRed: DisplayObject;
  private hero?: HeroVo;
  /** His attributes when he was shown last; none before, so that only what changes in sight floats up. */
  private lastAttributes?: HeroVo['attr_list'];
  private cells: HeroEquipItemSlot[] = [];
  private weaponCell!: ShenBingItemSlot;

  /** `ready` is called once its parts stand. */
  constructor(private readonly ready: () => void) {
    super();
    this.skinName = 'HeroEquipUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cells = equipmentPlaces.map((place, index) => {
      const cell = new HeroEquipItemSlot(this.equipGroup.getChildByName(`Equipitem${index}`) as Group);
      cell.wayType = EWayType.hero_equip;
      cell.setEquipType(place);
      return cell;
    });
    this.weaponCell = new ShenBingItemSlot(this.weaponItem);
    this.weaponCell.wayType = EShenBingWayType.hero_equip;
    this.button(this.attrBtn, () => this.hero && g.HeroCtrl.openHeroAttrbuteShowUi(this.hero));
    this.button(this.silkBtn, () => this.hero && openSilk(this.hero));
    this.button(this.putOnBtn, () => this.hero && g.HeroCtrl.puOnEquipByHero(this.hero.id));
    this.button(this.putDownBtn, () => this.hero && g.HeroCtrl.puDownEquipByHero(this.hero.id));
    this.aDEvtLit(HERO_EQUIPMENT_TAB_EVT, event => this.show(event.getData()), this);
    this.aDEvtLit(EQUIPMENT_PUT_ON_EVT, event => {
      const pos = event.getData();
      this.cells.find(cell => (cell.m_itemData as WornPiece | undefined)?.pos === pos)?.playEff(EffID.EFF_1000016);
    }, this);
    this.ready();
  }

  override onHide(): void {
    this.lastAttributes = undefined;
  }

  override onDestroy(): void {
    for (const cell of [...this.cells, this.weaponCell]) cell.destroy();
    super.onDestroy();
  }

  /** The hero was chosen, or has changed. */
  private show(hero: HeroVo) {
    if (hero.id !== this.hero?.id) this.lastAttributes = undefined;
    this.hero = hero;
    for (const cell of this.cells) this.showPiece(cell, hero);
    this.showWeapon(hero);
    this.showAttributes(hero);
    this.levLabel.text = `${hero.lev}`;
    this.levMaxLabel.text = `/${g.HeroCtrl.gHLevLimit(hero.star, hero.stage)}`;
    this.silkBtn.visible = g.RoleCtrl.getRoleLv() >= HSLIKOPLV_SGC;
    this.updateGoods();
  }

  private showPiece(cell: HeroEquipItemSlot, hero: HeroVo) {
    const worn = g.HeroCtrl.wornIn(hero, cell.equip_type);
    const shown = cell.m_itemData;
    if (!worn) return cell.updateData([]);
    if (shown?.id !== worn.id || shown.hero_id !== worn.hero_id) {
      cell.updateData(worn);
      if (shown && this.lastAttributes) cell.setTween();
    }
    cell.suitNum = suitOf(worn, hero.eqm_list);
  }

  private showWeapon(hero: HeroVo) {
    const own = g.HeroCtrl.gHSBBDt(hero.base_id);
    this.weaponGroup.visible = !!own;
    if (!own) return;
    const isLocked = hero.star < own.need_star;
    const [worn] = hero.weapon_list;
    this.weaponCell.updateData(worn && { base_id: worn.base_id, hero_id: hero.id, itemData: worn }, isLocked);
    this.weaponLock.visible = isLocked && !worn;
    this.weaponStarLabel.text = `${own.need_star}星解锁`;
  }

  private showAttributes(hero: HeroVo) {
    this.powerTxt.text = `${hero.fc || 0}`;
    const attributes = hero.attr_list.filter(({ key }) => ATTR_POS_INDEX.includes(key));
    const labels = [this.cp0, this.cp1, this.cp2, this.cp3];
    for (const { key, value } of attributes) labels[ATTR_POS_INDEX.indexOf(key)].text = `${value}`;
    const changes = attributes.map(({ key, value }) => ({ key, value: value - (this.lastAttributes?.find(one => one.key === key)?.value ?? value) }))
      .filter(({ value }) => value);
    this.lastAttributes = attributes;
    if (changes.length) this.sendViewEvent(HERO_ATTRIBUTE_CHANGES_EVT, changes);
  }

  /** Strengthening the divine weapon costs coin. */
  updateAsset(): void {
    if (this.hero) this.weaponCell.setRed(g.HeroCtrl.getShenBingRed(this.hero));
  }

  /** The bag has changed. */
  updateGoods(): void {
    const { hero } = this;
    if (!hero) return;
    this.btnRed.visible = false;
    for (const cell of this.cells) {
      const isBetter = !!g.HeroCtrl.betterIn(hero, cell.equip_type);
      cell.setRed(isBetter);
      if (isBetter) this.btnRed.visible = true;
    }
    this.updateAsset();
    this.silkRed.visible = this.silkBtn.visible && g.HeroCtrl.updateSilkRed(hero);
  }
}

function openSilk(hero: HeroVo) {
  if (hero.star < HSLIKNS_SGC) g.ViewMgr.showTips(`修士达到${HSLIKNS_SGC}星方可佩戴锦囊`);
  else g.HeroCtrl.openHeroSilkUi(hero);
}
