import type { Group } from '../engine/display/Group.ts';
import type { Label } from '../engine/text/Label.ts';
import { g, tell } from '../core/g.ts';
import { eventNamed } from '../core/mvc/event.ts';
import type { ModelBase } from '../core/mvc/ModelBase.ts';
import { setVisibleAndLayout } from '../core/utils/display.ts';
import { getTimeFormat } from '../core/utils/time.ts';
import { Countdown } from '../core/world/Countdown.ts';
import type { Answer } from '../net/schema/index.ts';
import { ItemSlot } from '../ui/item/ItemSlot.ts';

/** What is asked of the gifts that new roles get for their time online. */
export interface OnlineGifts extends ModelBase {
  /** The server has told of them. */
  getInitDataFlag(): boolean;
  scmd_30110Data?: Answer<30110>;
  /** All are taken; or else the next one can be taken. */
  getGetAllStatus(): boolean;
  getRedStatus(): boolean;
  /** In their order. */
  getCGLs(): { id: number; ol_time: number; award: string[] }[];
}

/** They have changed. */
const SCMD_30110 = eventNamed('SCMD_30110');

/** The next of these gifts on the campaign's screen, and when it can be taken. Hidden while there is none. */
export class OnlineGift {
  /** None until their controller is built. */
  private readonly gifts = tell('CGCtrl', 'getCurlModel') as OnlineGifts | undefined;
  private readonly countdown = new Countdown();
  private readonly label: Label;
  private readonly slot: ItemSlot;

  constructor(private readonly view: Group) {
    this.label = view.getChildByName('timeLab') as Label;
    this.slot = new ItemSlot(view.getChildByName('item') as Group, true);
    this.gifts?.addEventListener(SCMD_30110, this.show, this);
    this.show();
  }

  destroy(): void {
    this.gifts?.removeEventListener(SCMD_30110, this.show, this);
    this.countdown.stop();
    this.slot.destroy();
  }

  private show() {
    const { gifts } = this;
    this.countdown.stop();
    const state = gifts?.getInitDataFlag() && !gifts.getGetAllStatus() ? gifts.scmd_30110Data : undefined;
    setVisibleAndLayout(this.view, !!state);
    if (!gifts || !state) return;
    const rows = gifts.getCGLs();
    this.slot.updateData(g.PropsCtrl.getRewardVo(rows[state.reward_id_list.length]?.award[0]));
    this.slot.removeEff();
    if (gifts.getRedStatus()) return this.showReady();
    const needed = rows.filter(({ id }) => id <= state.ol_gift_id).reduce((sum, row) => sum + row.ol_time, 0);
    this.countdown.start(needed + state.login_time - state.online_time, left => {
      if (!left) return this.showReady();
      Object.assign(this.label, { text: getTimeFormat(left), style: 'newfontStyle4' });
    });
  }

  private showReady() {
    this.slot.playEff();
    Object.assign(this.label, { text: '可领取', style: 'newfontStyle81' });
  }
}
