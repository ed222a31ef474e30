import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { getTimeFormat } from '../../../../core/utils/time.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import type { RefreshShopVo } from '../ShopModel.ts';

/** How often a shop has drawn its goods, and when it does so for free again: it is asked then. */
export class FreeDraw {
  private readonly countdown = new Countdown();

  /** `colon` stands between words and numbers. */
  constructor(private readonly count: Label, private readonly time: Label, private readonly colon: string) {}

  show({ type, refresh_count_left, total_refresh, free__count_left, total_free_refresh, free_refresh_time }: RefreshShopVo, more = 0): void {
    this.write(this.count, '刷新次数', `${total_refresh - refresh_count_left}/${total_refresh}`);
    this.countdown.stop();
    if (free__count_left >= total_free_refresh) return this.showTime(0);
    this.countdown.start(g.NetMgr.getTime() + free_refresh_time + more, left => {
      if (left) this.showTime(left);
      else g.ShopCtrl.send12110(type);
    });
  }

  private showTime(left: number) {
    this.write(this.time, '免费刷新', getTimeFormat(left));
  }

  private write(label: Label, what: string, value: string) {
    HtmlUtil.setHtml(label, `${what}${this.colon}<font color='#8bff70'>${value}</font>`);
  }

  stop(): void {
    this.countdown.stop();
  }
}
