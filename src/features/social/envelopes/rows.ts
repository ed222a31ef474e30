/** The rows of red envelopes, and of who had a share. */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { SkinName } from '../../../engine/ui/skins.ts';
import { timeLayout } from '../../../core/utils/time.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { HeadSlot, type PlayerHead } from '../../../ui/heads/HeadSlot.ts';
import type { SmallIcon } from '../../../ui/item/SmallIcon.ts';
import { envelopeStatus } from './ChatHBConst.ts';
import type { Envelope, EnvelopeSummary, Luck } from './ChatHBCtrl.ts';

/** An envelope: its words show as long as it can be opened. */
export class ChatHBItem extends VRdBase<EnvelopeSummary | undefined> {
  declare bgImg: Image;
  declare nameLabel: Label;
  declare markLabel: Label;
  declare stampImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'ChatHBItemSk';
    this.vRegRdClkEft(this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { send_name, mark, status } = this.data;
    this.nameLabel.text = send_name;
    this.markLabel.text = mark;
    this.markLabel.visible = status === envelopeStatus.open;
    this.stampImg.visible = !this.markLabel.visible;
    this.bgImg.source = status === envelopeStatus.taken ? 'hb_com_bg_2' : 'hb_com_bg_1';
  }
}

/** Who had a share, when, and how much of which currency. */
abstract class ShareRow<T extends Pick<Luck, 'name' | 'item_bid' | 'cash' | 'get_time'>> extends VRdBase<T | undefined> {
  declare head: Group;
  declare nameLabel: Label;
  declare timeLabel: Label;
  declare icon: SmallIcon;
  declare amountLabel: Label;
  private readonly slot: HeadSlot;

  constructor(skin: SkinName) {
    super();
    this.skinName = skin;
    this.slot = this.hold(new HeadSlot(this.head));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { name, item_bid, cash, get_time } = this.data;
    this.slot.updateData(this.headOf(this.data));
    this.nameLabel.text = name;
    this.timeLabel.text = timeLayout(get_time, true, true, false);
    this.icon.data = item_bid;
    this.amountLabel.text = `${cash}`;
  }

  protected abstract headOf(one: T): PlayerHead;
}

/** Of one envelope. */
export class ChatHBII extends ShareRow<Envelope['get_list'][number]> {
  constructor() {
    super('ChatHBIISk');
  }

  protected override headOf({ role_id, looks }: Envelope['get_list'][number]) {
    return { role_id, looks };
  }
}

/** Of all. */
export class ChatHBNI extends ShareRow<Luck> {
  constructor() {
    super('ChatHBNISk');
  }

  protected override headOf({ role_id, role_lev: lev, looks }: Luck) {
    return { role_id, lev, looks };
  }
}
