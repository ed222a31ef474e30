import type { Texture } from 'pixi.js';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/display/Image.ts';
import type { Label } from '../../engine/text/Label.ts';
import type { TouchEvent } from '../../engine/touch.ts';
import { g, tell } from '../../core/g.ts';
import * as StringUtil from '../../core/text/StringUtil.ts';
import { rUiClkEft, uRUiClkEft } from '../../core/utils/clickEffect.ts';
import { addTapLit, remEvtLit } from '../../core/utils/listeners.ts';
import type { ItemRow } from './PropsCtrl.ts';
import { EWayType, type WayType } from '../tips/TipsConst.ts';

/** An item as rewards and the bag describe it. */
export interface ItemRecord {
  id?: number;
  base_id?: number;
  quantity?: number;
  /** Whether a count of 1 is written; it is unless this says no. */
  is_show_one?: boolean;
  [more: string]: any;
}

/** An item in a cell. It draws into the parts of a skin, which it finds by their names. */
export class ItemSlot {
  wayType: WayType = EWayType.normal;
  isShowNum = true;
  isUseClick = true;
  m_itemData?: ItemRecord | [];
  m_itemBaseData?: ItemRow;
  private readonly upGroup: DisplayObject | null;
  private readonly itemGroup: DisplayObject | null;
  private readonly bgImg: Image;
  private readonly iconImg: Image;
  private readonly numGroup: Group;
  private readonly goodNum: Label;
  /** The icon that it holds, or waits for. */
  private iconPath = '';

  /** Without taps it still gives way to the finger; `needStopImmediatePropagation` keeps its taps from the row around it. */
  constructor(private readonly view: Group, noTap = false, readonly needStopImmediatePropagation = false) {
    const part = (name: string) => view.getChildByName(name) as any;
    this.upGroup = part('upGroup');
    this.itemGroup = part('itemGroup');
    this.bgImg = part('bgImg');
    this.iconImg = part('iconImg');
    this.numGroup = part('numGroup');
    this.goodNum = part('goodNum');
    if (!noTap) addTapLit(this.upGroup ?? undefined, this.itemClick, this);
    rUiClkEft(this.itemGroup ?? undefined, undefined, undefined, needStopImmediatePropagation);
  }

  /** Shows an item; an empty list in place of its record shows the table's row alone. */
  updateData(item: ItemRecord | [] | null | undefined, row?: ItemRow): void {
    this.resetView();
    if (!item) return;
    this.view.visible = true;
    const record = Array.isArray(item) ? undefined : item;
    const base = row ?? (record?.base_id ? g.PropsCtrl.getItemDataConfigByBaseId(record.base_id) : undefined);
    this.m_itemData = item;
    this.m_itemBaseData = base;
    if (base) {
      this.setQBg(base.color);
      this.iconPath = `item/${base.icon}.png`;
      g.ResMgr.loadRemoteIcon(this.iconPath, this.iconLoadFinish, this);
    }
    if (record?.quantity && this.isShowNum) this.setNum(record.quantity, record.is_show_one);
  }

  /** Shows nothing; in the bag an empty cell stays. */
  resetView(): void {
    if (this.iconPath) g.ResMgr.removeIcon(this.iconPath, this);
    this.iconPath = '';
    this.view.visible = this.wayType === EWayType.backpack || this.wayType === EWayType.heroEquipSeal;
    this.setQBg(this.wayType === EWayType.heroEquipSeal ? 1 : 0);
    this.iconImg.visible = this.numGroup.visible = false;
    this.m_itemData = this.m_itemBaseData = undefined;
  }

  iconLoadFinish(texture: Texture | null | undefined): void {
    this.iconImg.source = texture;
    this.iconImg.visible = !!texture;
  }

  /** The background of a quality. */
  setQBg(color: number): void {
    this.bgImg.source = g.PropsCtrl.getQualityByColor(color);
  }

  /** A count of 0 changes nothing unless `showZero`; so does 1 without `showOne`. */
  setNum(count: number, showOne = true, showZero = false): void {
    if (!count && !showZero || count <= 1 && !showOne) return;
    this.numGroup.visible = true;
    this.numGroup.y = 80;
    this.goodNum.text = `${StringUtil.convertNumber(count, 1, this.m_itemBaseData?.base_id ?? 0)}`;
  }

  /** Explains the item, or puts it into the message that is being written. */
  itemClick(event?: TouchEvent): void {
    if (this.needStopImmediatePropagation) event?.stopImmediatePropagation();
    const row = this.m_itemBaseData;
    if (!this.isUseClick || !row) return;
    const record = this.m_itemData as ItemRecord;
    record.wayType = this.wayType;
    if (this.wayType === EWayType.facePanel) g.GlobalCtrl.sendEvent('CHAT_EVT1', row.group, record, row);
    else tell('BackpackCtrl', 'showItemTips', record, row);
  }

  destroy(): void {
    this.resetView();
    if (this.upGroup) remEvtLit(this.upGroup);
    if (this.itemGroup) uRUiClkEft(this.itemGroup);
  }
}
