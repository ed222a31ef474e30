import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import type { BonesAni } from '../../../res/BonesAni.ts';
import type { ArenaEnemy } from './ArenaConst.ts';
import type { AnUi } from './AnUi.ts';
import { showFigure } from './figures.ts';

/** A rival on his stand: who he is, how strong, and what it costs to challenge him. */
export class Rival {
  private enemy?: ArenaEnemy;
  private figure?: BonesAni;
  /** The looks that the figure shows. */
  private look = '';

  constructor(private readonly screen: AnUi, private readonly index: number, challenge: (enemy: ArenaEnemy) => void) {
    this.stand.visible = false;
    screen.vRegUiClkEft(this.button);
    screen.addVTapLit(this.part(`btnGp${index + 1}`), () => this.enemy && challenge(this.enemy));
    // His body as a whole: the parts of a figure take no touches.
    this.place.hitArea = { contains: (x, y) => Math.abs(x) < 80 && y > -230 && y < 0 };
    screen.button(this.place, () => this.enemy && g.ArenaCtrl.showEnemyDetail(this.enemy));
  }

  private part<Part = Group>(name: string): Part {
    return (this.screen as unknown as Record<string, Part>)[name];
  }
  private get stand() {
    return this.part(`rival${this.index}`);
  }
  private get place() {
    return this.part(`modelGroup${this.index}`);
  }
  private get button() {
    return this.part<Button>(`challengeBtn${this.index}`);
  }

  show(enemy: ArenaEnemy | undefined): void {
    this.enemy = enemy;
    this.stand.visible = !!enemy;
    if (!enemy) return;
    const { name, lev, point, fc, looks } = enemy;
    this.part<Label>(`roleName${this.index}`).text = HtmlUtil.changeShuStr(name);
    this.part<Label>(`roleLv${this.index}`).text = `${lev}级`;
    this.part<Label>(`rolePoint${this.index}`).text = `积分：${point}`;
    HtmlUtil.setHtml(this.part<Label>(`roleFight${this.index}`), `战力：${HtmlUtil.color(fc, '#FF6F6F')}`);
    const look = JSON.stringify(looks);
    if (look === this.look) return;
    this.look = look;
    this.figure = showFigure(this.figure, looks, 1.2);
    if (this.figure) this.place.addChild(this.figure);
  }

  showPrice(isFree: boolean): void {
    this.button.label = isFree ? '免费挑战' : '';
    this.part(`costGroup${this.index}`).visible = !isFree;
  }

  destroy(): void {
    this.figure?.destroy();
  }
}
