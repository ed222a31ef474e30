import type { Group } from '../../../engine/display/Group.ts';
import { Label } from '../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';

/** Text and stroke colours. */
const colours = [[0x90f7b5, 0x063523], [0x8bcaff, 0x243576], [0xd792ff, 0x3b035c], [0xffffff, 0x445d8c], [0xffbb4f, 0x4b2200]];
const [width, laneHeight] = [720, 30];

/** A whole number below `count`. */
const chance = (count: number) => Math.floor(Math.random() * count);

/** Short lines about what others do: they cross the screen one after the other, and begin again after the last. */
export class CrossingLines {
  private lines: string[] = [];
  private position = 0;
  /** Steps since the last line set out, and how many the next one waits. */
  private waited = 0;
  private pause = 0;
  private lane = 0;

  constructor(private readonly group: Group) {}

  replace(lines: string[]): void {
    this.lines = [...lines];
  }

  append(line: string): void {
    this.lines.push(line);
  }

  /** A second has passed. */
  step(): void {
    if (this.waited < this.pause) {
      this.waited++;
      return;
    }
    if (!this.lines.length) return;
    if (this.position >= this.lines.length) this.position = 0;
    this.launch(this.lines[this.position++]);
    this.waited = 0;
    this.pause = chance(3) + 1;
  }

  private launch(text: string) {
    const [textColor, strokeColor] = colours[chance(colours.length)];
    const label = Object.assign(new Label(), { text, textColor, strokeColor, stroke: 2, size: 22, x: width, y: laneHeight * this.nextLane() });
    this.group.addChild(label);
    tween(label).to({ x: -width }, chance(2000) + 6000).call(() => label.parent?.removeChild(label));
  }

  /** Never the same twice in a row. */
  private nextLane(): number {
    const lane = chance(12) - 4;
    return this.lane = lane === this.lane ? (2 * lane + 1) % 4 : lane;
  }

  destroy(): void {
    for (const line of this.group.children) removeTweens(line);
    this.group.removeChildren();
  }
}
