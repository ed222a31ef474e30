import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import type { HeroStarUpNodeVo, IHeroStarUpChoiceData } from '../records.ts';
import { HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { ItemRow } from '../../../../ui/item/PropsCtrl.ts';
import { EItemType, EWayType } from '../../../../ui/tips/TipsConst.ts';

/** Somebody who can be chosen, or one piece of an item that can stand in for him. */
export interface HCItemRenVo extends IHeroStarUpChoiceData {
  heroVo?: HeroVo;
  itemCfgVo?: ItemRow;
}

/** The text that asks whether somebody precious is to be given up. */
const preciousText = 8952;

/** All who can be chosen: pieces of items first, then heroes, the common ones before the rare. */
export function candidatesFor(node: HeroStarUpNodeVo): HCItemRenVo[] {
  const { isSelf } = node;
  const heroes = g.HeroCtrl.getHeroListByNodeData(node, node.selfId || undefined, true, false);
  const quality = ({ base_id }: HeroVo) => g.HeroCtrl.getHeroBaseByBaseId(base_id)?.quality ?? 0;
  heroes.sort((a, b) => quality(a) - quality(b) || b.base_id - a.base_id);
  return [
    ...(node.itemIdArr ?? []).flatMap(baseId => piecesOf(baseId, isSelf)),
    ...heroes.map(heroVo => ({ id: heroVo.id, baseId: heroVo.base_id, isSelf, isItem: false, onlyId: `0_${heroVo.id}`, heroVo })),
  ];
}

function piecesOf(baseId: number, isSelf: boolean): HCItemRenVo[] {
  const itemCfgVo = g.PropsCtrl.getItemDataConfigByBaseId(baseId);
  if (!itemCfgVo) return [];
  return g.PropsCtrl.findGoodsByBaseId(baseId).flatMap(({ id, quantity }) => Array.from({ length: quantity }, (_, piece) =>
    ({ id, baseId, isSelf, isItem: true, onlyId: `1_${id}_${piece}`, itemCfgVo })));
}

/** One who can be chosen: a tap does so, or takes it back. */
export class HCItemRen extends VRdBase<HCItemRenVo | undefined> {
  declare itemGroup: Group;
  declare item: Group;
  declare heroItem: Group;
  declare nameLb: Label;
  private readonly itemSlot: ItemSlot;
  private readonly heroSlot: HeroItemSlot;

  constructor() {
    super();
    this.skinName = 'HCItemRenSkin';
    this.touchChildren = true;
    this.itemSlot = this.hold(Object.assign(new ItemSlot(this.item, true), { wayType: EWayType.heroChoiceUi }));
    this.heroSlot = this.hold(Object.assign(new HeroItemSlot(this.heroItem, true),
      { wayType: EWayType.heroChoiceUi, itemType: EItemType.itemType, isShowName: false }));
    this.button(this.itemGroup, this.choose);
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    const cell: DisplayObject = data.isItem ? this.item : this.heroItem;
    this.itemSlot.updateData(data.isItem ? { base_id: data.baseId } : undefined);
    this.heroSlot.updateData(data.heroVo);
    if (data.heroVo) this.heroSlot.setLockStatus(g.HeroCtrl.gLock(data.heroVo));
    this.item.visible = cell === this.item;
    this.heroItem.visible = cell === this.heroItem;
    (data.isItem ? this.itemSlot : this.heroSlot).setSelect(g.HeroCtrl.isTempChoice(data));
    this.nameLb.text = data.heroVo?.name ?? data.itemCfgVo?.name ?? '';
  }

  private choose() {
    const { data } = this;
    if (!data || data.heroVo && this.heroSlot.checkLock()) return;
    const choose = () => g.HeroCtrl.choiceHeroItem1(data);
    if (!data.heroVo || !g.HeroCtrl.getHeroBaseByBaseId(data.baseId)?.is_core) return choose();
    g.AlertCtrl.confirm(g.HeroCtrl.gLang(preciousText), choose);
  }
}
