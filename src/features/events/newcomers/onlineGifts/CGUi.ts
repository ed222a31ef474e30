import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import { Component } from '../../../../engine/ui/Component.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { rUiClkEft } from '../../../../core/utils/clickEffect.ts';
import { getTimeFormat, getTimeFormat3 } from '../../../../core/utils/time.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { ONLINE_GIFTS_EVT } from './CGConst.ts';
import type { CreateGiftRow } from './CGModel.ts';

/** Gifts in a row. */
const rowLength = 4;

/** All gifts for time online, and how long it is until the next one. */
export class CGUi extends Popup {
  declare timeLab: Label;
  declare giftList: List;
  private readonly rows = new ArrayCollection<CreateGiftRow[]>();
  private readonly countdown = new Countdown();
  /** The gift that was due when the server was asked which comes next, and how many were taken by then: once is enough. */
  private asked = '';

  constructor() {
    super('CGUiSkin', g.CGCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.giftList.dataProvider = this.rows;
    this.aDEvtLit(ONLINE_GIFTS_EVT, this.showGifts, this);
  }

  override onShow(): void {
    super.onShow();
    this.asked = '';
    g.CGCtrl.send30110();
  }

  private showGifts() {
    const model = g.CGCtrl.getCurlModel();
    const gifts = model.getCGLs();
    const { ol_gift_id: next, reward_id_list: taken } = model.scmd_30110Data!;
    this.rows.source = Array.from({ length: Math.ceil(gifts.length / rowLength) }, (_, row) => gifts.slice(row * rowLength, (row + 1) * rowLength));
    this.countdown.start(model.dueTime(next), left => {
      this.timeLab.text = getTimeFormat(left);
      if (left) return;
      if (next === gifts.at(-1)!.id) this.rows.refresh();
      else this.askNext(`${next} ${taken.length}`);
    });
  }

  private askNext(due: string) {
    if (this.asked === due) return;
    this.asked = due;
    g.CGCtrl.send30110();
  }

  override onDestroy(): void {
    this.countdown.stop();
    disposeDataGroup(this.giftList);
    super.onDestroy();
  }
}

/** Four of them. */
export class CGRndr extends VRdBase<CreateGiftRow[] | undefined> {
  declare group: Group;

  constructor() {
    super();
    this.skinName = 'CGRndrSkin';
  }

  protected override dataChanged(): void {
    (this.group.children as CGItem[]).forEach((cell, index) => cell.show(this.data?.[index]));
  }

  override vRDestroy(): void {
    super.vRDestroy();
    disposeDataGroup(this.group);
  }
}

/** One. */
export class CGItem extends Component {
  declare item: Group;
  declare timeLab: Label;
  private readonly slot: ItemSlot;
  private gift?: CreateGiftRow;

  constructor() {
    super();
    this.skinName = 'CGItemSkin';
    this.slot = new ItemSlot(this.item, true);
    this.addEventListener('tap', this.take, this);
    rUiClkEft(this);
  }

  show(gift: CreateGiftRow | undefined): void {
    this.gift = gift;
    this.visible = !!gift;
    if (!gift) return;
    const isTaken = this.model.getGiftStatus(gift.id);
    this.slot.updateData(g.PropsCtrl.getRewardVo(gift.award[0]));
    this.slot.setGetStatus(isTaken);
    this.slot.removeEff();
    const waits = !isTaken && this.isDue;
    if (waits) this.slot.playEff();
    this.timeLab.text = waits ? '可领取' : getTimeFormat3(this.model.neededTime(gift.id));
    this.timeLab.style = waits ? 'newfontStyle45' : 'body';
  }

  private get model() {
    return g.CGCtrl.getCurlModel();
  }

  private get isDue(): boolean {
    return this.model.dueTime(this.gift!.id) <= g.NetMgr.getTime();
  }

  private take() {
    if (!this.gift) return;
    if (this.model.getGiftStatus(this.gift.id)) g.ViewMgr.showTips('该奖励已领取');
    else if (this.isDue) g.CGCtrl.send30111(this.gift.id);
    else g.ViewMgr.showTips('未到领取时间');
  }

  override destroy(): void {
    this.slot.destroy();
    super.destroy();
  }
}
