import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { Component } from '../../../engine/ui/Component.ts';
import { setComponentGray } from '../../../core/utils/display.ts';
import { addTapLit } from '../../../core/utils/listeners.ts';
import { JoinType } from './GuildConst.ts';

const [lowest, highest, step] = [1, 60, 10];

/** Who may join a guild: with or without approval, and from which level on. */
export class JoinLimits extends Component {
  declare typeLabel: Label;
  declare levLabel: Label;
  declare typeLeft: Image;
  declare typeRight: Image;
  declare levLeft: Image;
  declare levRight: Image;
  type: number = JoinType.open;
  lev = lowest;

  constructor() {
    super();
    this.skinName = 'JoinLimitsSkin';
    const steps: [Image, () => void][] = [
      [this.typeLeft, () => this.type = JoinType.open],
      [this.typeRight, () => this.type = JoinType.approved],
      [this.levLeft, () => this.lev = this.lev - step <= lowest ? lowest : this.lev - step],
      [this.levRight, () => this.lev = this.lev >= highest ? highest : this.lev === lowest ? step : this.lev + step],
    ];
    for (const [arrow, turn] of steps) {
      addTapLit(arrow, () => {
        turn();
        this.update();
      }, this);
    }
    this.update();
  }

  show(type: number, lev: number): void {
    this.type = type === JoinType.open ? JoinType.open : JoinType.approved;
    this.lev = lev;
    this.update();
  }

  /** An arrow that leads nowhere is grey. */
  private update() {
    const isOpen = this.type === JoinType.open;
    this.typeLabel.text = isOpen ? '不要验证' : '需要验证';
    this.levLabel.text = `${this.lev}级`;
    setComponentGray(this.typeLeft, !isOpen);
    setComponentGray(this.typeRight, isOpen);
    setComponentGray(this.levLeft, this.lev > lowest);
    setComponentGray(this.levRight, this.lev < highest);
  }
}
