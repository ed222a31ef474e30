import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HeroStarUpNodeVo } from '../records.ts';
import type { StarUpMaterial } from './choices.ts';
import { HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { EItemType, EWayType } from '../../../../ui/tips/TipsConst.ts';

const [enough, tooFew] = ['#BBFB97', '#FF7461'];

/** Something that a star takes, and how much of it there is: a tap on heroes leads to their choice. */
export class HeroStarUpItem extends VRdBase<StarUpMaterial | undefined> {
  declare itemGroup: Group;
  declare item: Group;
  declare heroItem: Group;
  declare numLb: Label;
  declare redImg: DisplayObject;
  private readonly itemSlot: ItemSlot;
  private readonly heroSlot: HeroItemSlot;

  constructor() {
    super();
    this.skinName = 'HeroStarUpItemSkin';
    this.touchChildren = true;
    this.itemSlot = this.hold(Object.assign(new ItemSlot(this.item), { isShowSp: false, isShowNum: false }));
    this.heroSlot = this.hold(Object.assign(new HeroItemSlot(this.heroItem),
      { isShowName: false, isShowLev: false, wayType: EWayType.heroChoiceUi, itemType: EItemType.itemType }));
    this.button(this.itemGroup, () => this.data && !this.data.isItem && g.HeroCtrl.opHCUiFun(this.data));
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    if (data.isItem) this.showItem(data);
    else this.showHeroes(data);
    this.setNum(data.crtNum ?? 0, data.num);
    this.setRed(!data.isItem && !!data.isShowRed);
  }

  private showItem({ base_id }: { base_id: number }) {
    this.itemSlot.updateData({ base_id });
    this.heroSlot.updateData();
    this.heroItem.visible = false;
  }

  /** Heroes of a kind, or any with so many stars. */
  private showHeroes({ base_id, star, realm, needSelfBaseId }: HeroStarUpNodeVo) {
    const anybody = { remoteIcon: 'randomcard', quality: g.HeroCtrl.getHeroBaseByBaseId(needSelfBaseId)?.quality ?? 1 };
    this.itemSlot.updateData();
    this.heroSlot.isShowPz = !!base_id;
    this.heroSlot.updateData({ base_id, star, realm, ...base_id ? {} : anybody });
  }

  setNum(chosen: number, needed: number): void {
    HtmlUtil.setHtml(this.numLb, `${HtmlUtil.color(chosen, chosen >= needed ? enough : tooFew)}/${needed}`);
  }

  setRed(isRed: boolean): void {
    this.redImg.visible = isRed;
  }

  /** More are chosen, or fewer. */
  update(): void {
    if (!this.data || this.data.isItem) return;
    this.setNum(this.data.crtNum ?? 0, this.data.num);
    this.setRed(!!this.data.isShowRed);
  }
}

/** So many heroes are chosen now for what a row asks for. */
export function showChosen(list: List, { nodeIndex, num }: { nodeIndex: number; num: number }): void {
  for (const row of list.children as HeroStarUpItem[]) {
    if (!row.data || row.data.isItem || row.data.listIndex !== nodeIndex) continue;
    g.HeroCtrl.countChosen(row.data, num);
    row.update();
  }
}
