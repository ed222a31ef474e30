import type { FrameNotice } from '../../../../engine/skeleton/Skeleton.ts';
import { tween } from '../../../../engine/tween.ts';
import { g } from '../../../../core/g.ts';
import { StandingHero } from '../../../heroes/hero/figures/StandingHero.ts';
import type { WoodenMan } from './WoodenMan.ts';

/** The sound of a blow. */
const blowSound = 'skill/1001_2';
/** From where a blow reaches its target, for a hero of the usual size. */
const reach = 132;
/** Pixels a second, on the way there and back. */
const runSpeed = 460;
/** Where those who arrive come from: beyond the court's left edge. */
const entrance = -90;

/** A hero who trains in the court: he runs up to the wooden man, strikes, and runs back to his place. */
export class Trainee extends StandingHero {
  /** What he strikes; while another one is there, he only shows off. */
  target?: WoodenMan;
  /** His place, while he is away from it. */
  private home?: { x: number; y: number };
  /** The wooden man is his. */
  private isAtTarget = false;
  /** Only a player who asked for his blows hears them. */
  private isHeard = false;

  constructor() {
    super();
    this.figure.bonesFrameCb = ({ name }: FrameNotice) => {
      if (name !== 'atk') return;
      this.target?.strike();
      if (this.isHeard) g.SoundMgr.playSound(blowSound);
    };
    this.addEventListener('removedFromStage', () => this.comeHome());
  }

  protected override act(isTapped: boolean): void {
    const { target } = this;
    if (this.home) return;
    if (!target || target.isTaken) return super.act(isTapped);
    target.isTaken = this.isAtTarget = true;
    target.prepareSpark();
    g.SoundMgr.loadSound(blowSound);
    this.isHeard = isTapped;
    this.home = { x: this.x, y: this.y };
    this.runTo({ x: target.x - reach * this.scaleX, y: target.y + 4 }, () => this.figure.playAni(Math.random() < .7 ? 'attack1' : 'attack2'));
  }

  /** He walks in. */
  protected override arrive(): void {
    if (!this.home) {
      this.home = { x: this.x, y: this.y };
      this.x = entrance;
      // Half beyond the edge he takes no taps.
      this.touchEnabled = false;
    }
    this.rest();
  }

  private runTo(place: { x: number; y: number }, arrived: () => void) {
    const [x, y] = [place.x - this.x, place.y - this.y];
    this.figure.setMcScale(Math.sign(x), 1);
    this.figure.playAni('move');
    tween<Trainee>(this).to({ ...place, zIndex: place.y }, Math.hypot(x, y) / runSpeed * 1000).call(arrived);
  }

  /** After his blows he goes home first. */
  protected override rest(): void {
    if (this.home) this.runTo(this.home, () => this.comeHome());
    else super.rest();
  }

  private comeHome() {
    if (!this.home) return;
    Object.assign(this, this.home, { zIndex: this.home.y });
    this.home = undefined;
    this.touchEnabled = true;
    if (this.isAtTarget) this.target!.isTaken = this.isAtTarget = false;
    this.figure.setMcScale(1, 1);
    this.rest();
  }
}
