import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import { setVisibleAndLayout } from '../../../core/utils/display.ts';
import { getTimeFormat } from '../../../core/utils/time.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import { ONLINE_GIFTS_EVT } from '../../events/newcomers/onlineGifts/CGConst.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';

/** The next gift for time online on the campaign's screen, and when it can be taken. Hidden while there is none. */
export class OnlineGift {
  private readonly gifts = g.CGCtrl.getCurlModel();
  private readonly countdown = new Countdown();
  private readonly label: Label;
  private readonly slot: ItemSlot;

  constructor(private readonly view: Group) {
    this.label = view.getChildByName('timeLab') as Label;
    this.slot = new ItemSlot(view.getChildByName('item') as Group, true);
    this.gifts.addEventListener(ONLINE_GIFTS_EVT, this.show, this);
    this.show();
  }

  destroy(): void {
    this.gifts.removeEventListener(ONLINE_GIFTS_EVT, this.show, this);
    this.countdown.stop();
    this.slot.destroy();
  }

  private show() {
    const { gifts } = this;
    this.countdown.stop();
    const next = gifts.scmd_30110Data && gifts.getCGLs()[gifts.scmd_30110Data.reward_id_list.length];
    setVisibleAndLayout(this.view, !!next);
    if (!next) return;
    this.slot.updateData(g.PropsCtrl.getRewardVo(next.award[0]));
    this.slot.removeEff();
    this.countdown.start(gifts.dueTime(next.id), left => {
      if (!left) return this.showReady();
      Object.assign(this.label, { text: getTimeFormat(left), style: 'newfontStyle4' });
    });
  }

  private showReady() {
    this.slot.playEff();
    Object.assign(this.label, { text: '可领取', style: 'newfontStyle81' });
  }
}
