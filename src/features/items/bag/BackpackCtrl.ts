import { g, tell } from '../../../core/g.ts';
import { IEquipAttrType } from '../../../core/global/ComCt.ts';
import * as BackpackConst from '../../../core/lists/BackpackConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { joined } from '../../../core/utils/join.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { ItemRow } from '../../../ui/item/PropsCtrl.ts';
import type { WayType } from '../../../ui/tips/TipsConst.ts';
import { BackpackModel, type CombineRow } from './BackpackModel.ts';
import * as badges from './badges.ts';
import * as lists from './lists.ts';
import * as openings from './openings.ts';
import * as rewards from './rewards.ts';
import { Shelves } from './Shelves.ts';
import * as use from './use.ts';

const { EItmGp, storageTypeGroup } = BackpackConst;

/** An extra attribute of an item: its kind is one of `IEquipAttrType`. */
export interface ExAttrVo {
  type: number;
  target: number;
  value: number;
  desc: string;
}

type SentItem = Answer<17000>['items'][number];
type Counted = Pick<SentItem, 'base_id' | 'quantity'>;

/** An entry of a storage. Readers share it, and may add to it what they show. */
export interface BagItemVo extends SentItem {
  /** Of equipment, and of seals that were compared: their combat power. */
  power?: number;
  /** Where it was tapped. */
  wayType?: WayType;
  /** Of mounts on their page: the star, and the level. */
  star?: number;
  sLv?: number;
}

/** What the player carries, kept in step with the server, and what can be done with it. */
export class BackpackCtrl extends joined(CtrlBase<BackpackModel>, badges, lists, openings, rewards, use) {
  override m_curModel = new BackpackModel();
  private readonly itemDic: BagItemVo[] = [];
  private readonly godAnimalDic: BagItemVo[] = [];
  private shelves?: Shelves;
  /** The rewards that are still to be shown, by whoever will do that. */
  readonly keptRewards = new Map<rewards.Keeper, Answer<17021>['list']>();
  /** The groups of items whose tips show the ground of their quality. */
  readonly showBagList: readonly number[] = [EItmGp.gp4, EItmGp.gp35, EItmGp.gp36];

  override regNetLit(): void {
    this.aNetLit(17000, this.scmd17000);
    this.aNetLit(17001, this.scmd17001);
    this.aNetLit(17002, this.scmd17002);
    this.aNetLit(17017, this.scmd17017);
    this.aNetLit(17021, this.scmd17021);
    this.aNetLit(17037, this.scmd17037);
    this.aNetLit(17051, this.scmd17051);
    this.aNetLit(17055, this.scmd17055);
    this.aNetLit(17056, this.scmd17056);
    this.aNetLit(17099, this.scmd17099);
  }

  override reqDataBeforeEnter(): void {
    this.send17000Msg(storageTypeGroup.backpack);
    this.send17000Msg(storageTypeGroup.godAnimal);
  }

  override clearCtrlState(): void {
    this.itemDic.length = this.godAnimalDic.length = 0;
    this.shelves = undefined;
    this.keptRewards.clear();
  }

  // ---- what is there

  /** The bag, and the storage of god animals: the lists themselves. */
  gBagData(): BagItemVo[] {
    return this.itemDic;
  }
  gGodData(): BagItemVo[] {
    return this.godAnimalDic;
  }

  /** The bag's entries of a kind, and of a group. */
  entriesOf(baseId: number): readonly BagItemVo[] {
    return this.sorted().ofKind(baseId);
  }
  entriesIn(group: number): readonly BagItemVo[] {
    return this.sorted().inGroup(group);
  }

  /** Sorted anew by the first question after a change. */
  private sorted(): Shelves {
    if (this.shelves?.size !== this.itemDic.length) this.shelves = new Shelves(this.itemDic);
    return this.shelves!;
  }

  GetItemById(id: number): BagItemVo | null {
    return this.itemDic.find(one => one.id === id) ?? null;
  }
  GetGodAnimalById(id: number): BagItemVo | null {
    return this.godAnimalDic.find(one => one.id === id) ?? null;
  }

  // ---- what an item is like

  /** An entry of its own, made of what the server sends. */
  gItemData(item: SentItem): BagItemVo {
    const { id, old_id, pos, base_id, bind, quantity, lev, color, exattr } = item;
    return withPower({ id, old_id, pos, base_id, bind, quantity, lev, color, exattr: exattr.map(one => ({ ...one })) });
  }

  /** The value of the last extra attribute of a kind; 0 without one. */
  getExattrVByK(attributes: Pick<ExAttrVo, 'type' | 'value'>[] | null | undefined, type: number): number {
    return attributes?.findLast(one => one.type === type)?.value ?? 0;
  }

  /** How far a divine weapon is strengthened, and a seal strengthened and refined. */
  gSbStrengLev(weapon: { exattr?: Pick<ExAttrVo, 'type' | 'value'>[] } | null | undefined): number {
    return this.getExattrVByK(weapon?.exattr, IEquipAttrType.weaponStren);
  }
  getSealStrengLev(attributes: ExAttrVo[] | undefined): number {
    return this.getExattrVByK(attributes, IEquipAttrType.sealStren);
  }
  getSealRefineLev(attributes: ExAttrVo[] | undefined): number {
    return this.getExattrVByK(attributes, IEquipAttrType.sealRefine);
  }

  /** What pieces of a kind make, and how many of them it takes. */
  gHeroComb(baseId: number): CombineRow | undefined {
    const group = rowOf(baseId)?.group;
    const model = this.m_curModel;
    if (group === EItmGp.gp4) return model.getHeroCombData()?.[baseId];
    if (group === EItmGp.gp14) return model.getGodAnimalCombData()?.[baseId];
    return group === EItmGp.gp32 ? model.gHrsChipsCfg()?.[baseId] : undefined;
  }

  // ---- the server

  send17000Msg(storagetype: number): void {
    this.snMsg(17000, { storagetype });
  }

  /** A storage that is about to change. */
  private storage(type: number): BagItemVo[] | undefined {
    this.shelves = undefined;
    if (type === storageTypeGroup.backpack) return this.itemDic;
    return type === storageTypeGroup.godAnimal ? this.godAnimalDic : undefined;
  }

  /** A whole storage. */
  private scmd17000({ storagetype, items }: Answer<17000>) {
    const list = this.storage(storagetype);
    if (!list) return;
    const known = items.filter(isKnown);
    list.length = 0;
    for (const item of known) list.push(this.gItemData(item));
    if (list === this.itemDic) {
      this.sendEvent(BackpackConst.BAG_CAME_EVT);
      this.sendEvent(BackpackConst.bagChanged);
      tell('CombCtrl', 'upGoods');
      this.updateRedTiShi();
    } else {
      this.sendEvent(BackpackConst.BAG_GOD_ANIMALS_CAME_EVT);
    }
    this.tellGodAnimals(list, known);
  }

  /** Entries that are new or have changed. */
  private scmd17001(answer: Answer<17001>) {
    const list = this.storage(answer.storagetype);
    if (!list) return;
    const known = answer.items.filter(isKnown);
    for (const item of known) this.take(item, list);
    if (list === this.itemDic) {
      for (const item of known) tellFeature(item);
      this.sendEvent(BackpackConst.BAG_ENTRIES_CHANGED_EVT, answer);
      this.sendEvent(BackpackConst.bagChanged);
      tell('CombCtrl', 'uGoods', answer);
      tell('CombCtrl', 'upGoods');
      this.updateRedTiShi();
    } else {
      this.sendEvent(BackpackConst.BAG_GOD_ANIMALS_CHANGED_EVT, answer);
    }
    this.tellGodAnimals(list, known);
  }

  /** An entry that is there already stays the same record. */
  private take(item: SentItem, list: BagItemVo[]) {
    const present = list.find(one => one.id === item.id);
    if (!present) return void list.push(this.gItemData(item));
    const { pos, base_id, bind, quantity, lev, color, exattr } = item;
    withPower(Object.assign(present, { pos, base_id, bind, quantity, lev, color, exattr }));
  }

  /** Entries that are gone. */
  private scmd17002(answer: Answer<17002>) {
    const list = this.storage(answer.storagetype);
    if (!list) return this.updateRedTiShi();
    const ids = new Set(answer.items.map(one => one.id));
    const gone = list.filter(one => ids.has(one.id));
    list.splice(0, list.length, ...list.filter(one => !ids.has(one.id)));
    if (list === this.itemDic) {
      for (const { base_id } of gone) tellFeature({ base_id, quantity: g.PropsCtrl.findGoodsNum(base_id) });
      this.sendEvent(BackpackConst.BAG_ENTRIES_GONE_EVT, answer);
      this.sendEvent(BackpackConst.bagChanged);
      tell('CombCtrl', 'upGoods');
    } else {
      this.sendEvent(BackpackConst.BAG_GOD_ANIMALS_GONE_EVT, answer);
    }
    this.updateRedTiShi();
    this.tellGodAnimals(list, gone);
  }

  /** They grow by what the bag holds, too. */
  private tellGodAnimals(list: BagItemVo[], items: Counted[]) {
    if (list === this.godAnimalDic || items.some(isForGodAnimals)) tell('GACtrl', 'updateGoods');
  }
}

const rowOf = (baseId: number): ItemRow | undefined => g.PropsCtrl.getItemDataConfigByBaseId(baseId);
const isKnown = (item: SentItem) => !!rowOf(item.base_id);

/** The kinds of ordinary items that a feature counts. */
const ordinary = { dragonVein: 2, arena: 4, godAnimals: 7 };

function isForGodAnimals({ base_id }: Counted): boolean {
  const { group, type } = rowOf(base_id)!;
  return group === EItmGp.gp14 || group === EItmGp.gp1 && type === ordinary.godAnimals;
}

/** The feature that counts such items hears of them. */
function tellFeature(item: Counted) {
  const { group, type } = rowOf(item.base_id)!;
  if (group === EItmGp.gp28) tell('YsEctCtrl', 'upItems', item);
  if (group === EItmGp.gp29) tell('MzCtrl', 'upItems');
  if (group !== EItmGp.gp1) return;
  if (type === ordinary.arena) tell('DzrCtrl', 'upItems', item);
  if (type === ordinary.dragonVein) tell('DgnCtrl', 'chkDgnRed');
}

function withPower(item: BagItemVo): BagItemVo {
  const row = rowOf(item.base_id);
  if (row?.group === EItmGp.gp3) item.power = g.GlobalCtrl.getFighting(row.attr);
  return item;
}
