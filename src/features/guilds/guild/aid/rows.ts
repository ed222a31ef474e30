/** What the lists of the aid screen show. */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import { g } from '../../../../core/g.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { setComponentGray } from '../../../../core/utils/display.ts';
import { timeLayout } from '../../../../core/utils/time.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import type { AidEvent } from '../GuildConst.ts';

const itemOf = (baseId: number) => g.PropsCtrl.getItemDataConfigByBaseId(baseId);

/** A member asks for pieces. */
export class GuildHelpItemUi extends VRdBase<Answer<18040>['list'][number]> {
  declare item: Group;
  declare nameLabel: Label;
  declare pieceLabel: Label;
  declare bar: ProgressBar;
  declare aidBtn: Button;
  declare priceGroup: DisplayObject;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'GuildHelpItemSkin';
    this.slot = this.hold(new ItemSlot(this.item));
    for (const part of [this.aidBtn, this.priceGroup]) this.button(part, () => g.GuildCtrl.send18042Msg(this.data.id, this.data.pos));
  }

  protected override dataChanged(): void {
    const record = g.GuildCtrl.m_curModel.scmd18040Data;
    if (!this.data || !record) return;
    const { base_id, be_count, max_count, name } = this.data;
    const row = itemOf(base_id);
    this.slot.updateData({ base_id, quantity: 1 });
    this.nameLabel.text = name;
    this.pieceLabel.style = getItemLbStyle(row?.color ?? 0);
    this.pieceLabel.text = `${row?.name ?? ''}(${be_count}/${max_count})`;
    Object.assign(this.bar, { maximum: max_count, value: be_count });
    const isFree = record.count < record.max_count;
    const isPaid = !isFree && record.vip_count < record.max_vip_count;
    this.priceGroup.visible = isPaid;
    Object.assign(this.aidBtn, { visible: !isPaid, label: isFree ? '免费援助' : '不可援助' });
    setComponentGray(this.aidBtn, isFree);
  }
}

/** By the quality of pieces, and by the realm of who gives or gets them. */
const qualityColours = ['#448822', '#1c76c8', '#ac60c0', '#da720d', '#ce4848'];
const realmColours = [
  '#b78a5d', '#86c327', '#64c15d', '#41b992', '#2db2cb', '#389ee2', '#528be0', '#8f67e1', '#cd5de9', '#e768dd', '#eba029', '#f47c1c', '#ea4d23', '#db0000',
];
const [friend, pieces] = ['#3A9878', '#B87302'];

const paint = (text: string, colour: string | undefined) => `<font color='${colour ?? friend}'>${HtmlUtil.escape(text)}</font>`;
const given = ({ baseId, num }: AidEvent) => `${itemOf(baseId)?.name ?? ''}*${num}`;

abstract class AidRow extends VRdBase<AidEvent> {
  declare timeLabel: Label;
  declare descLabel: Label;

  constructor() {
    super();
    this.skinName = 'GuildHelpReSkin';
  }

  protected abstract describe(event: AidEvent): string;

  protected override dataChanged(): void {
    if (!this.data) return;
    this.timeLabel.text = timeLayout(this.data.time, true, false);
    HtmlUtil.setHtml(this.descLabel, this.describe(this.data));
  }
}

const playerGave = 1;

/** The player has helped somebody, or was helped. */
export class GuildHelpDescReItem extends AidRow {
  protected override describe(event: AidEvent): string {
    const [name, what] = [paint(event.name, friend), paint(given(event), pieces)];
    return event.type === playerGave ? `您援助了  ${name} ${what}` : `${name}  援助了您 ${what}`;
  }
}

/** Others have helped each other. */
export class GuildHelpReItem extends AidRow {
  protected override describe(event: AidEvent): string {
    const quality = qualityColours[(itemOf(event.baseId)?.color ?? 1) - 1];
    return `${paint(event.name, realmColours[event.vip])}  援助了  ${paint(event.name2, realmColours[event.vip2])} ${paint(given(event), quality)}`;
  }
}
