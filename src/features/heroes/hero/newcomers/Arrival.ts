import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import { growFromMiddle } from '../../../../engine/display/press.ts';
import { Ease } from '../../../../engine/ease.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { g } from '../../../../core/g.ts';
import { SOUND_NEWCOMER } from '../../../../core/lists/LoadConst.ts';
import type { MiddleStar } from '../../../../ui/parts/MiddleStar.ts';

/** What moves when somebody comes through the gate. */
export interface Gate {
  /** Light in the gate, and the rays that turn in it. */
  light: DisplayObject;
  rays: DisplayObject;
  /** The beam in which he comes, and the wave that runs over the ground. */
  pillar: DisplayObject;
  wave: DisplayObject;
  cp5: Group;
  bannerGp: DisplayObject;
  star: MiddleStar;
  panelGp: DisplayObject;
  closeGp: DisplayObject;
}

/** The colour of his light, by the hero's quality; the last for one that nobody knows. */
const colours: Record<number, number> = { 1: 0x9df5b8, 2: 0x9fd4ff, 3: 0xd9a8ff, 4: 0xffd36b };
const plain = 0xfff3d0;

/** In ms after he has come: when his name unrolls, the first star is struck, and the rest is told. */
const times = { name: 160, star: 460, nextStar: 110, panel: 520, hint: 1100 };
/** In ms: if his figure takes longer than that, the player reads about him meanwhile. */
const patience = 1500;

/** Light gathers, a beam falls, and there he stands; his name unrolls, and his stars are struck one by one. */
export class Arrival {
  private readonly panelTop: number;
  private isTold = false;

  constructor(private readonly gate: Gate) {
    this.panelTop = gate.panelGp.y;
    growFromMiddle(gate.bannerGp);
    for (const star of this.stars) growFromMiddle(star);
  }

  private get stars(): readonly DisplayObject[] {
    return this.gate.star._normalCon.children;
  }

  private get all(): DisplayObject[] {
    const { light, rays, pillar, wave, cp5, bannerGp, star, panelGp, closeGp } = this.gate;
    return [light, rays, pillar, wave, cp5, bannerGp, star, panelGp, closeGp, ...this.stars];
  }

  end(): void {
    for (const one of [this, ...this.all]) removeTweens(one);
  }

  /** Nobody is there yet. */
  prepare(): void {
    this.end();
    for (const one of this.all) one.alpha = 0;
    this.isTold = false;
  }

  begin(quality = 0): void {
    const { light, rays, pillar, wave } = this.gate;
    for (const one of [light, rays, pillar, wave]) one.tint = colours[quality] ?? plain;
    tween(light).to({ alpha: .85 }, 400, Ease.sineOut);
    tween(rays).set({ scaleX: .4, scaleY: .4 }).to({ alpha: .75, scaleX: 1, scaleY: 1 }, 500, Ease.sineOut);
    tween(rays, { loop: true }).set({ rotation: 0 }).to({ rotation: 360 }, 40_000);
    tween(this as Arrival).wait(patience).call(this.tellOfHim, this);
  }

  private tellOfHim() {
    if (this.isTold) return;
    this.isTold = true;
    const { bannerGp, star, panelGp, closeGp } = this.gate;
    star.alpha = 1;
    tween(bannerGp).wait(times.name).set({ alpha: 1, scaleX: .1 }).to({ scaleX: 1 }, 320, Ease.backOut);
    this.stars.forEach((one, index) => tween(one).wait(times.star + index * times.nextStar)
      .set({ scaleX: 3.2, scaleY: 3.2 }).to({ alpha: 1, scaleX: 1, scaleY: 1 }, 200, Ease.quadIn));
    tween(panelGp).wait(times.panel).set({ y: this.panelTop + 70 }).to({ alpha: 1, y: this.panelTop }, 340, Ease.sineOut);
    tween(closeGp).wait(times.hint).to({ alpha: 1 }, 400);
  }

  /** He can be seen from now on. */
  land(): void {
    const { pillar, wave, cp5 } = this.gate;
    g.SoundMgr.playSound(SOUND_NEWCOMER);
    cp5.visible = true;
    this.tellOfHim();
    tween(pillar).set({ scaleX: .1 }).to({ alpha: 1, scaleX: 1.3 }, 200, Ease.sineOut).to({ alpha: 0, scaleX: .1 }, 460, Ease.sineIn);
    tween(cp5).wait(140).set({ alpha: 1, scaleX: 1.25, scaleY: 1.25 }).to({ scaleX: 1, scaleY: 1 }, 300, Ease.backOut);
    tween(wave).wait(200).set({ alpha: 1, scaleX: .3, scaleY: .3 }).to({ alpha: 0, scaleX: 1.7, scaleY: 1.7 }, 620, Ease.sineOut);
  }
}
