import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import { g } from '../../../core/g.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { EVENT_BOSS_LIFE_LOST_EVT, EVENT_BOSS_STAGE_REWARDS_EVT } from '../recruitEvents/SwingGiftConst.ts';

/** Over a battle with the boss: how much life he has lost, and what the next stage earns. */
export class HyBossProgressUi extends ViewUiBase {
  declare board: Group;
  declare cp1: ProgressBar;
  declare cp2: Image;
  declare perLab: Label;
  private lost = 0;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.SwingGiftCtrl;
    this.skinName = 'HyBossProgressSk';
    this.touchEnabled = this.touchChildren = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(EVENT_BOSS_STAGE_REWARDS_EVT, this.refresh, this);
    this.aDEvtLit(EVENT_BOSS_LIFE_LOST_EVT, event => {
      this.lost = event.getData();
      this.refresh();
    }, this);
    this.refresh();
  }

  /** Nothing shows before the first blow. */
  private refresh() {
    const stages = g.SwingGiftCtrl.getCurlModel().scmd19319Data?.show_award ?? [];
    this.board.visible = this.lost > 0 && stages.length > 0;
    if (!this.board.visible) return;
    const next = stages.findIndex(({ hp_stage }) => hp_stage / 100 > this.lost);
    const current = stages.at(next)!;
    const [from, to] = [next > 0 ? stages[next - 1].hp_stage / 100 : 0, current.hp_stage / 100];
    this.cp2.source = current.box_icon;
    Object.assign(this.cp1, { minimum: 0, maximum: (to - from) * 10, value: 10 * (this.lost - from) });
    this.perLab.text = `${this.lost}%~${Math.floor(to)}%`;
  }
}
