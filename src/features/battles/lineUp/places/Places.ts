import { Group } from '../../../../engine/display/Group.ts';
import { Component } from '../../../../engine/ui/Component.ts';
import { g } from '../../../../core/g.ts';
import { EMBATTLE_MAX_COUNT } from '../Team.ts';
import type { EmbattleModelItem, Standing } from './EmbattleModelItem.ts';

const numbers = '一二三四五六';

/** The six places of a team, and who stands there. Figures take time to build: one place is filled with each picture. */
export class Places extends Component {
  /** The first place at 0. */
  readonly items: EmbattleModelItem[] = [];
  private readonly names: Group[] = [];
  private heroes: readonly (Standing | undefined)[] = [];
  private next = 0;

  /** The names lie above all figures: a high crown never hides who stands behind it. */
  protected override childrenCreated(): void {
    super.childrenCreated();
    for (let place = 1; place <= EMBATTLE_MAX_COUNT; place++) {
      const item = (this as unknown as Record<string, EmbattleModelItem>)[`item${place}`];
      item.txtLabel.text = numbers[place - 1];
      item.updateData();
      this.items.push(item);
    }
    for (const { parent, nameGp } of this.items) {
      const place = (parent as Group).addChild(Object.assign(new Group(), { touchChildren: false }));
      place.addChild(nameGp);
      this.names.push(place);
    }
    this.placeNames();
  }

  /** The places may stand elsewhere in another state. */
  protected override showState(): void {
    super.showState();
    this.placeNames();
  }

  private placeNames() {
    for (const [i, place] of this.names.entries()) {
      const { x, y, width, height, scaleX, scaleY } = this.items[i];
      Object.assign(place, { x, y, width, height, scaleX, scaleY });
    }
  }

  show(heroes: readonly (Standing | undefined)[]): void {
    this.heroes = [...heroes];
    this.next = 0;
    this.stop();
    g.Schedule.addFrameCall(this.fill, this);
  }

  private fill() {
    while (this.next < this.items.length && this.items[this.next].hero === this.heroes[this.next]) this.next++;
    this.items[this.next]?.updateData(this.heroes[this.next]);
    if (++this.next >= this.items.length) this.stop();
  }

  private stop() {
    g.Schedule.removeFrameCall(this.fill, this);
  }

  override destroy(): void {
    this.stop();
    for (const item of this.items) item.destroy();
    super.destroy();
  }
}
