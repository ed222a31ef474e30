import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { getTimeFormat2 } from '../../../../core/utils/time.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { DrawPage } from '../../halls/draws/DrawPage.ts';
import { HALL_SWORD_DRAW_EVT, tabType } from '../DesenoActivityConst.ts';
import { swordDraw } from './swords.ts';

/** Flying swords are drawn: two of them come more often than the others, until the next term. */
export class ChargerUi extends DrawPage {
  /** The favoured swords: how they look, their items, their names. */
  declare sword0: CustomImage;
  declare sword1: CustomImage;
  declare cpC0: Group;
  declare cpC1: Group;
  declare cpN0: Label;
  declare cpN1: Label;
  declare timeLab: Label;
  declare spBtn: DisplayObject;
  declare addBtn2: DisplayObject;
  private readonly slots: ItemSlot[];

  constructor() {
    super('RechargerSkin', g.DesenoActivityCtrl, swordDraw);
    this.slots = [this.cpC0, this.cpC1].map(place => new ItemSlot(place));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.act(this.spBtn, () => g.DesenoActivityCtrl.showZmscView());
    this.act(this.addBtn2, () => g.DesenoActivityCtrl.openDesenoActivityUi(tabType.jjth));
    this.aDEvtLit(HALL_SWORD_DRAW_EVT, this.refresh, this);
  }

  override onShow(): void {
    super.onShow();
    g.DesenoActivityCtrl.sd30611();
  }

  protected override showAward(): void {
    g.DesenoActivityCtrl.showChargerAwardUi();
  }

  protected override refresh(): void {
    super.refresh();
    const { scmd30611Data: record, swords } = g.DesenoActivityCtrl.getCurlModel();
    if (!record || !swordDraw.row()) return;
    const left = record.end_time - g.NetMgr.getTime();
    this.timeLab.text = `下批UP飞剑刷新：${left < 0 ? '00:00:00' : getTimeFormat2(left)}`;
    this.draws.ybTimeLab.text = `仙玉次数：${record.remain_draw_num}/${swords.setting('horse_draw_daily_num')}`;
    for (const [place, { up_item_bid }] of record.up_list.slice(0, this.slots.length).entries()) this.showSword(place, up_item_bid);
  }

  private showSword(place: number, baseId: number) {
    const row = g.PropsCtrl.getItemDataConfigByBaseId(baseId);
    this.slots[place].updateData({ base_id: baseId });
    [this.sword0, this.sword1][place].loadRemoteIcon(`flyingSword/${baseId}.png`);
    const name = [this.cpN0, this.cpN1][place];
    name.text = row?.name ?? '';
    name.style = getItemLbStyle(row?.color ?? 0);
  }

  override onDestroy(): void {
    for (const slot of this.slots) slot.destroy();
    super.onDestroy();
  }
}
