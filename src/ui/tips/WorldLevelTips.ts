import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/text/Label.ts';
import { g } from '../../core/g.ts';
import { serverStatusEvent } from '../../core/lists/GlobalConst.ts';
import type { Notice } from '../../core/mvc/event.ts';
import { ClearTip } from './TipSheets.ts';
import { WORLD_LEVEL_TIP_EVT } from './TipsConst.ts';

/** Half of the button that was tapped, and how far below its upper edge the bubble stands. */
const halfButton = 20;
const below = 150;
/** What stays free beside the bubble at the window's edge. */
const margin = 12;

/** A bubble that tells the level of the world. Its tail points at the button that was tapped. */
export class WorldLevelTips extends ClearTip {
  /** The bubble without its tail. */
  declare sheet: Group;
  declare levLabel: Label;

  constructor() {
    super('WorldLevelTipsSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(WORLD_LEVEL_TIP_EVT, this.show, this);
    this.aDEvtLit(serverStatusEvent, event => this.tell(event.getData().world_lv), this);
  }

  /** What is known already shows until the server has answered. */
  private show(event: Notice<typeof WORLD_LEVEL_TIP_EVT>) {
    const { x, y } = event.getData();
    const { panel, sheet } = this;
    panel.x = x - panel.width / 2 + halfButton;
    panel.y = y + below;
    // At the window's edge the sheet gives way; the tail stays.
    const most = g.GameWorld.winWidth - panel.width - margin;
    sheet.x = Math.max(margin, Math.min(panel.x, most)) - panel.x;
    this.tell(g.GlobalCtrl.worldLev);
    g.RoleCtrl.send12066();
  }

  private tell(level: number | undefined) {
    this.levLabel.text = level ? `${level}级` : '';
  }
}
