import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List, RowNotice } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { getMagicWeaponTypeId, HEROES_CHANGED_EVT, MagicWeaponTypeId } from '../../../../core/lists/HeroConst.ts';
import { onPaper } from '../../../../core/text/colours.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HeroMagicWeaponItemVo } from '../operations/wearing.ts';
import type { MagicWeaponStarRow } from '../operations/MagicWeaponTables.ts';
import type { HeroVo } from '../../hero/roster/HeroVo.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { CustomTab } from '../../../../ui/tabs/CustomTabs.ts';
import { MagicWeaponReplaceHeadItem, type MagicWeaponReplaceHeadItemVo } from './MagicWeaponReplaceHeadItem.ts';
import { WeaponPlace } from './WeaponPlace.ts';

const types = [MagicWeaponTypeId.ALL, MagicWeaponTypeId.GONG, MagicWeaponTypeId.FANG, MagicWeaponTypeId.FU];

/** What opens it. */
interface Wish {
  pos: number;
  heroId: number;
  typeIndexId: number;
}

/** Where a hero changes his magic weapons: his places, and all weapons that are activated. */
export class MagicWeaponReplaceUi extends Popup {
  declare posList: List;
  declare tabList: List;
  declare scroller: Scroller;
  declare itemList: List;
  declare emptyGroup: Group;
  private crtSelectPos = 0;
  private readonly places = new ArrayCollection<HeroMagicWeaponItemVo>();
  private readonly weapons = new ArrayCollection<MagicWeaponReplaceTypeItemVo>();

  constructor() {
    super('MagicWeaponReplaceUiSkin', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.posList, { itemRenderer: MagicWeaponReplaceItem, dataProvider: this.places });
    Object.assign(this.itemList, { itemRenderer: MagicWeaponReplaceTypeItem, dataProvider: this.weapons });
    this.tabList.dataProvider = new ArrayCollection(types.map((type): CustomTab => ({ exData: type, upRes: `fb_tab_type_${type}` })));
    this.addObjEvtLit(this.posList, 'itemTap', ({ data }) => this.choosePlace((data as RowNotice).index + 1), this);
    this.addObjEvtLit(this.tabList, 'itemTap', this.showWeapons, this);
    this.addObjEvtLit(this.itemList, 'itemTap', ({ data }) => this.act((data as RowNotice).item), this);
    this.aDEvtLit(HEROES_CHANGED_EVT, this.refresh, this);
  }

  override onShow(): void {
    super.onShow();
    const { pos, typeIndexId } = this.wish;
    this.crtSelectPos = pos;
    this.tabList.selectedIndex = Math.max(0, types.findIndex(type => type === typeIndexId));
    this.refresh();
  }

  override onDestroy(): void {
    for (const list of [this.posList, this.tabList, this.itemList]) disposeDataGroup(list);
    super.onDestroy();
  }

  private get wish(): Wish {
    return this.exData ?? { pos: 0, heroId: 0, typeIndexId: MagicWeaponTypeId.ALL };
  }

  private refresh() {
    this.places.source = g.HeroCtrl.getHeroMagicWeaponList(g.HeroCtrl.getHeroDataByHeroId(this.wish.heroId) ?? undefined);
    this.posList.selectedIndex = Math.max(0, this.crtSelectPos - 1);
    this.showWeapons();
  }

  private choosePlace(pos: number) {
    this.crtSelectPos = pos;
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
    this.showWeapons();
  }

  // ---- the weapons

  private showWeapons() {
    const { heroId } = this.wish;
    const type = types[this.tabList.selectedIndex];
    const worn = g.HeroCtrl.getHeroDataByHeroId(heroId)?.magic_weapon_list ?? [];
    const present = worn.find(({ pos }) => pos === this.crtSelectPos)?.base_id;
    const isOffered = ([id, star]: [number, number]) => star >= 0
      && (!type || getMagicWeaponTypeId(g.PropsCtrl.getMagicWeaponSubType(id)) === type)
      && (id === present || !worn.some(({ base_id }) => base_id === id));
    this.weapons.source = [...g.HeroCtrl.magicWeaponDic].filter(isOffered)
      .map(([id, star]): MagicWeaponReplaceTypeItemVo => ({
        baseId: id, cfgVo: g.HeroCtrl.getCurlModel().getMagicWeaponUpStarVoBy_BaseId_Star(id, star), wearHeroArr: wearersOf(id), star,
        pos: this.crtSelectPos, heroId, isCrtWearEquip: id === present,
      }))
      .sort((one, other) => Number(other.isCrtWearEquip) - Number(one.isCrtWearEquip) || other.baseId - one.baseId);
    this.scroller.visible = this.weapons.length > 0;
    this.emptyGroup.visible = !this.weapons.length;
  }

  /** Takes off what is worn there, or puts a weapon on; one that serves as many as it can is taken over from somebody. */
  private act({ baseId, cfgVo, wearHeroArr, isCrtWearEquip, pos, heroId }: MagicWeaponReplaceTypeItemVo) {
    if (!cfgVo) return;
    const list = [{ pos, item_id: baseId }];
    if (isCrtWearEquip) g.HeroCtrl.send32006(heroId, list);
    else if (wearHeroArr.length >= cfgVo.wear) g.HeroCtrl.openMagicWeaponRobUi(baseId, heroId, pos);
    else g.HeroCtrl.send32005(heroId, list);
  }
}

/** All heroes of the player who wear a weapon. */
export function wearersOf(baseId: number): HeroVo[] {
  return Object.values(g.HeroCtrl.getAllHeroDic() ?? {}).filter(({ magic_weapon_list }) => magic_weapon_list.some(one => one.base_id === baseId));
}

/** A place of the hero: a tap chooses it. */
class MagicWeaponReplaceItem extends WeaponPlace {
  constructor() {
    super('MagicWeaponReplaceItemSkin', false);
  }
}

/** A weapon that can be worn there, or is. */
interface MagicWeaponReplaceTypeItemVo {
  baseId: number;
  cfgVo?: MagicWeaponStarRow;
  wearHeroArr: HeroVo[];
  star: number;
  pos: number;
  heroId: number;
  isCrtWearEquip: boolean;
}

class MagicWeaponReplaceTypeItem extends VRdBase<MagicWeaponReplaceTypeItemVo> {
  declare goodItem: Group;
  declare wearLb: Label;
  declare effectLb: Label;
  declare headList: List;
  declare selectImg: DisplayObject;
  private readonly cell: ItemSlot;
  private readonly heads = new ArrayCollection<MagicWeaponReplaceHeadItemVo>();

  constructor() {
    super();
    this.skinName = 'MagicWeaponReplaceTypeItemSkin';
    this.cell = new ItemSlot(this.goodItem, false, true);
    Object.assign(this.headList, { itemRenderer: MagicWeaponReplaceHeadItem, dataProvider: this.heads });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { baseId, cfgVo, wearHeroArr, star, isCrtWearEquip } = this.data;
    const most = cfgVo?.wear ?? 1;
    this.cell.updateData({ base_id: baseId, star });
    HtmlUtil.setHtml(this.wearLb, `穿戴人数：${HtmlUtil.color(wearHeroArr.length, onPaper.green)}/${most}`);
    this.effectLb.text = `${g.PropsCtrl.getItemNameByBaseId(baseId)}：${cfgVo?.talent_desc ?? ''}`;
    this.heads.source = Array.from({ length: Math.max(most, wearHeroArr.length) }, (_, place) => ({ heroInfo: wearHeroArr[place] }));
    this.selectImg.visible = isCrtWearEquip;
  }

  override vRDestroy(): void {
    this.cell.destroy();
    disposeDataGroup(this.headList);
    super.vRDestroy();
  }
}
