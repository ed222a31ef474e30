/*
 * Shows one hero in a popup, from a single `HeroTip` record that arrives with `HERO_CARD_EVT`.
 * `childrenCreated` builds the slots once and adds the listener; `show` then fills them from the
 * record, and can do so again for another one. Stages, skills and attributes come first, then the
 * worn pieces, then the tabs. Parts for which the record has nothing are mostly hidden and taken
 * out of the layout. The record is kept, because the talent and attribute buttons read it when
 * tapped. The slots are plain holders around groups of the skin, so the popup has to destroy them
 * itself.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { equipTypeList } from '../../../core/lists/HeroConst.ts';
import { ATTR_POS_INDEX } from '../../../core/role/attributes.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { HeroEquipItemSlot } from '../../../ui/heads/HeroEquipItemSlot.ts';
import { HeroItemSlot } from '../../../ui/heads/HeroItemSlot.ts';
import { HeroSealItemSlot } from '../../../ui/heads/HeroSealItemSlot.ts';
import { HeroSkillSlot } from '../../../ui/heads/HeroSkillSlot.ts';
import { ShenBingItemSlot } from '../../../ui/heads/ShenBingItemSlot.ts';
import { YsItemSlot } from '../../../ui/heads/YsItemSlot.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { CustomTab } from '../../../ui/tabs/CustomTabs.ts';
import { EItemType } from '../../../ui/tips/TipsConst.ts';
import { HERO_CARD_EVT } from '../../draws/office/GnrlConst.ts';
import { getHeroEquipType, suitOf } from '../hero/equipment/equipment.ts';
import { equipmentPlaces, itemOf } from '../hero/gear/pieces.ts';
import { cardWay, type HeroTip } from './records.ts';

/**
 * In the order of the seal slots: the first belongs to `sealItem1`, the second to `sealItem2`.
 */
const sealPlaces = [equipTypeList.seal1, equipTypeList.seal2];

/** A magic weapon that the hero wears. */
export class HeroSkRndr extends VRdBase<NonNullable<HeroTip['magic_weapon_list']>[number] | undefined> {
  declare item: Group;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.touchChildren = true;
    this.skinName = 'HeroSkRndrSk';
    // Made after the skin is set, because `item` comes from the skin.
    this.slot = this.hold(new ItemSlot(this.item));
  }

  protected override dataChanged(): void {
    this.slot.updateData(this.data);
  }
}

/** A hero in full: somebody's, with all that he wears, or a kind of hero as it comes. */
export class HeroTips extends Popup {
  declare cp0: DisplayObject;
  declare heroItem: Group;
  declare powerLabel: Label;
  declare talentGroup: Group;
  declare talentBtn: CustomImage;
  /** Leads to all attributes. */
  declare gthBtn: Group;
  declare skillGroup: Group;
  /** Holds `stage1` to `stage5`. */
  declare stageGroup: Group;
  /** Seals and the divine weapon, side by side. */
  declare sepcialGroup: Group;
  declare sealGroup: Group;
  declare sbGroup: Group;
  declare shenBingItem: Group;
  declare equipSp: Group;
  /** Holds `Equipitem0` to `Equipitem3`: weapon, clothes, hat, shoes. */
  declare equipGroup: Group;
  /** The tabs, and what each of them shows: magic weapons, jade, flying swords. */
  declare cp3: Group;
  declare tabList: List;
  declare silkSp: Group;
  declare silkList: List;
  declare cp1: Group;
  /** Holds `item1` to `item8`. */
  declare cp2: Group;
  declare cp4: Group;
  /** Holds `sword0` and `sword1`. */
  declare cp5: Group;
  private hero!: HeroItemSlot;
  private weapon!: ShenBingItemSlot;
  private equipment: HeroEquipItemSlot[] = [];
  private seals: HeroSealItemSlot[] = [];
  private jade: YsItemSlot[] = [];
  private swords: ItemSlot[] = [];
  /**
   * The groups of the tabs that are offered now, in the order of the tabs, so that an index in
   * `tabList` is also an index here.
   */
  private tabGroups: Group[] = [];
  /**
   * Missing until the first event; both buttons that use it check for that.
   */
  private record?: HeroTip;

  constructor() {
    super('HeroTipsSk', g.GnrlCtrl, 'group');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Finds numbered children by name. The numbers are passed in because some groups count from 0
    // and others from 1.
    const cells = (place: Group, name: string, numbers: readonly number[]) => numbers.map(number => place.getChildByName(`${name}${number}`) as Group);
    this.hero = Object.assign(new HeroItemSlot(this.heroItem, true), { itemType: EItemType.itemType, isShowName: false });
    this.weapon = new ShenBingItemSlot(this.shenBingItem);
    this.equipment = cells(this.equipGroup, 'Equipitem', [0, 1, 2, 3]).map((view, index) => {
      const cell = new HeroEquipItemSlot(view);
      // The type is fixed once for each cell, and `showEquipment` later finds the piece for a cell
      // by it. `equipmentPlaces` must therefore keep the order of the cells in the skin.
      cell.setEquipType(equipmentPlaces[index]);
      return cell;
    });
    this.seals = cells(this.sealGroup, 'sealItem', [1, 2]).map(view => new HeroSealItemSlot(view));
    for (const cell of this.seals) cell.setNullNotTodo(true);
    this.jade = cells(this.cp2, 'item', [1, 2, 3, 4, 5, 6, 7, 8]).map(view => new YsItemSlot(view));
    this.swords = cells(this.cp5, 'sword', [0, 1]).map(view => new ItemSlot(view));
    this.button(this.cp0, this.onHide);
    this.button(this.talentBtn, this.explainTalents);
    // Does nothing without `hero_data`; `show` hides the button in that case as well.
    this.button(this.gthBtn, () => this.record?.hero_data && g.HeroCtrl.openHeroAttrbuteShowUi(this.record.hero_data));
    // The tapped line is read from the list itself, as `showTab` takes a place in the current tabs
    // and not a fixed kind of tab.
    this.addObjEvtLit(this.tabList, 'itemTap', () => this.showTab(this.tabList.selectedIndex), this);
    this.aDEvtLit(HERO_CARD_EVT, event => this.show(event.getData()), this);
  }

  private explainTalents() {
    if (this.record) g.TipsCtrl.showTalentTips(this.record.talent_tips_data, this.record.wakeLev);
  }

  private show(record: HeroTip) {
    this.record = record;
    const { base_id, star, lev, skin_id, wakeLev, hero_data, power } = record;
    // An actual hero is passed on whole. Without one, the few fields that the slot needs are
    // gathered from the record.
    this.hero.updateData(hero_data ?? { base_id, star, lev, skin_id, wakeLev });
    // The hero must exist in the configuration: the lookup is used without a check, and an unknown
    // `base_id` would throw here.
    this.panelSkin!.title = g.HeroCtrl.getHName(wakeLev, g.HeroCtrl.getHeroBaseByBaseId(base_id)!.name);
    this.powerLabel.text = `${power || 0}`;
    this.showStages(record);
    this.talentGroup.visible = g.HeroCtrl.gHTalentDLs(base_id, []).length > 0;
    // The picture is loaded only for a hero that has talents, as the button is hidden otherwise.
    if (this.talentGroup.visible) this.addLoadIcon(this.talentBtn, `talentSkill/${base_id}.png`);
    // The slots of the record before go first, or a second event would add its skills behind the
    // old ones.
    this.dropSkills();
    for (const skill of record.skillList) this.skillGroup.addChild(new HeroSkillSlot()).setData(skill);
    for (const key of ATTR_POS_INDEX) {
      // Each label is found by the key of its attribute, so the skin needs an `attrTxt` for every
      // key in `ATTR_POS_INDEX`. An attribute that the record lacks shows 0 and not the value of
      // the hero before.
      (this.getChildByName(`attrTxt${key}`) as Label).text = `${record.attrList.find(one => one.key === key)?.value ?? 0}`;
    }
    this.gthBtn.visible = !!hero_data;
    this.showWorn(record);
    this.showTabs(record);
  }

  /**
   * With `maxStage` 5 and `curStage` 3, five marks are visible and the first three are lit. With
   * `maxStage` 4 the fifth is hidden.
   */
  private showStages({ maxStage, curStage }: HeroTip) {
    this.stageGroup.children.forEach((mark, index) => {
      mark.visible = index < maxStage;
      (mark as Image).source = index < curStage ? 'star_stage_on' : 'star_stage_off';
    });
  }

  // ---- what he wears

  private showWorn(record: HeroTip) {
    // Both parts are filled first and report whether they have anything to show; the group around
    // them stays only if at least one does.
    const hasSeals = this.showSeals(record.sealList);
    const hasWeapon = this.showWeapon(record);
    setVisibleAndLayout(this.sealGroup, hasSeals);
    setVisibleAndLayout(this.sbGroup, hasWeapon);
    setVisibleAndLayout(this.sepcialGroup, hasSeals || hasWeapon);
    this.showEquipment(record);
  }

  private showSeals(seals: HeroTip['sealList'] = []): boolean {
    // The list may have gaps, as its index is the place of the seal. `flatMap` leaves them out: a
    // list with only the second seal gives one worn piece, while the loop below still puts it in
    // the second cell.
    const worn = seals.flatMap(seal => seal ?? []);
    this.seals.forEach((cell, index) => {
      cell.updateData(seals[index], true, worn);
      if (seals[index]) return;
      // An empty cell gets its background and its type back, since the cell may have held a seal
      // of the record before.
      cell.setQBg(0);
      cell.setEquipType(sealPlaces[index]);
    });
    return worn.length > 0;
  }

  /** Of a kind of hero, the weapon that he could have. */
  private showWeapon({ base_id, wayType, shenBingList }: HeroTip): boolean {
    const own = g.HeroCtrl.gHSBBDt(base_id);
    const itemData = shenBingList?.[0];
    // The configuration must know a weapon for this hero. A kind of hero then shows it always, an
    // actual hero only if he has one, so the card in the second case never shows a weapon that is
    // not worn.
    const isShown = !!own && (wayType === cardWay.kind || !!itemData);
    this.weapon.updateData(isShown ? { base_id: own.weapon_id, itemData } : undefined);
    this.weapon.showAdd(false);
    return isShown;
  }

  private showEquipment({ wayType, equipList }: HeroTip) {
    // An owned hero shows the cells even if he wears nothing. Any other record needs a list,
    // though an empty one is enough.
    const isShown = wayType === cardWay.owned || !!equipList;
    setVisibleAndLayout(this.equipSp, isShown);
    if (!isShown) return;
    const worn = equipList ?? [];
    for (const cell of this.equipment) {
      // Pieces are matched by their type and not by their place in the list. One whose item can't
      // be found is skipped.
      const piece = worn.find(one => {
        const item = itemOf(one);
        return !!item && getHeroEquipType(item.group, item.type) === cell.equip_type;
      });
      cell.updateData(piece ?? []);
      // Follows `updateData` and is set only for a worn piece; `suitOf` needs the whole set to
      // work it out.
      if (piece) cell.suitNum = suitOf(piece, worn);
    }
  }

  // ---- the tabs, of what he has

  private showTabs({ magic_weapon_list = [], ysList = [], hrsLs = [] }: HeroTip) {
    // The old lines are disposed of before the new collection takes their place.
    disposeDataGroup(this.silkList);
    this.silkList.dataProvider = new ArrayCollection(magic_weapon_list);
    this.jade.forEach((cell, index) => {
      cell.updateData(ysList[index]);
      if (!ysList[index]) cell.setNormalBg();
    });
    this.swords.forEach((cell, index) => cell.updateData(hrsLs[index] ?? []));
    // Jade is tested with `some`, as its list can have gaps: length alone would count a list of
    // empty places as jade.
    const all: [tabName: string, group: Group, isThere: boolean][] = [
      ['法宝', this.silkSp, magic_weapon_list.length > 0], ['禁制', this.cp1, ysList.some(one => one)], ['飞剑', this.cp4, hrsLs.length > 0],
    ];
    // All are hidden first, because `showTab` only touches the groups in `tabGroups`. A group that
    // was open for the last hero and has no tab now would stay visible.
    for (const [, group] of all) setVisibleAndLayout(group, false);
    const there = all.filter(([, , isThere]) => isThere);
    this.tabGroups = there.map(([, group]) => group);
    setVisibleAndLayout(this.cp3, there.length > 0);
    // With jade and swords but no magic weapons, the tabs are numbered 0 and 1, and tab 1 opens
    // `cp4`.
    this.tabList.dataProvider = new ArrayCollection<CustomTab>(there.map(([tabName], indexId) => ({ tabName, exData: indexId })));
    // Also right without tabs: there is no group to show then.
    this.showTab(0);
  }

  private showTab(index: number) {
    this.tabList.selectedIndex = index;
    this.tabGroups.forEach((group, place) => setVisibleAndLayout(group, place === index));
  }

  private dropSkills() {
    // The slots are told to clean up before they leave the group, as afterwards the group no
    // longer leads to them.
    for (const slot of this.skillGroup.children as HeroSkillSlot[]) slot.onDestroy();
    this.skillGroup.removeChildren();
  }

  override onDestroy(): void {
    // The cells are not children of the popup but wrappers, so each is destroyed here by hand.
    for (const cell of [this.hero, this.weapon, ...this.equipment, ...this.seals, ...this.jade, ...this.swords]) cell.destroy();
    this.dropSkills();
    for (const list of [this.silkList, this.tabList]) disposeDataGroup(list);
    super.onDestroy();
  }
}
