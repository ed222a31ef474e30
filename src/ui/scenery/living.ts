/** Small things that live in a landscape: skins place them, and they move by themselves while they are on the stage. */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Group } from '../../engine/display/Group.ts';
import { Image } from '../../engine/display/Image.ts';
import { startMotion, stopTick } from '../../engine/ticker.ts';

function enliven(one: DisplayObject, live: (now: number) => void) {
  one.touchEnabled = false;
  one.addEventListener('addedToStage', () => startMotion(live, one));
  one.addEventListener('removedFromStage', () => stopTick(live, one));
}

/** A bank of mist that drifts across its place, and comes back on the other side. */
export class Mist extends Image {
  /** Pixels a second; below 0 it drifts to the left. */
  speed = 8;
  /** How far beyond its place it goes. */
  beyond = 0;
  private last = NaN;

  constructor(source = 'mist') {
    super(source);
    enliven(this, this.drift);
  }

  protected drift(now: number): void {
    const gone = this.x + (now - this.last || 0) * this.speed / 1000;
    this.last = now;
    const way = this.parent!.width + this.width + this.beyond;
    this.x = ((gone + this.width) % way + way) % way - this.width;
  }
}

/** A bird far away: it beats its wings for a while, then glides. */
export class Bird extends Mist {
  constructor() {
    super('bird');
    Object.assign(this, { speed: 36, beyond: 900 });
  }

  protected override drift(now: number): void {
    super.drift(now);
    const beat = Math.sin((now + this.y * 90) / 1500) > 0 ? Math.cos((now + this.y * 37) / 95) : 1;
    this.scaleY = .65 + .35 * beat;
  }
}

/** Light that breathes slowly. */
export class Glow extends Image {
  constructor() {
    super('glow');
    this.width = this.height = 160;
    const start = Math.random() * 6;
    enliven(this, now => this.alpha = .72 + .28 * Math.sin(start + now / 1100));
  }
}

/** A petal on the wind: it falls from its place, turning and swaying, and sets out again there. */
export class Petal extends Image {
  constructor() {
    super('petal');
    const [start, turns] = [Math.random(), Math.random() * 4 - 2];
    let [goneX, goneY] = [0, 0];
    enliven(this, now => {
      const way = (now / 11_000 + start) % 1;
      const sway = Math.sin(way * 14 + turns);
      this.x += -goneX + (goneX = way * 460 + sway * 22);
      this.y += -goneY + (goneY = way * 430 + sway * 8);
      this.rotation = way * 360 * turns;
      this.scaleY = .35 + .65 * Math.abs(Math.cos(way * 9 + start * 6));
      this.alpha = Math.min(1, way * 8, (1 - way) * 5);
    });
  }
}

/** A firefly: it wanders about its place, and shines now and then. */
export class Firefly extends Image {
  constructor() {
    super('firefly');
    const start = Math.random() * 60;
    let [goneX, goneY] = [0, 0];
    enliven(this, now => {
      const time = start + now / 1700;
      this.x += -goneX + (goneX = 46 * Math.sin(time * .7) + 14 * Math.sin(time * 1.9));
      this.y += -goneY + (goneY = 30 * Math.sin(time * .5 + start) + 8 * Math.cos(time * 2.3));
      this.alpha = Math.max(0, Math.sin(time * 1.3)) ** .6;
    });
  }
}

/** What should be tapped next: it grows and shrinks a little, as if it breathed. */
export class Breath extends Group {
  constructor() {
    super();
    enliven(this, now => this.scaleX = this.scaleY = 1 + .014 * Math.sin(now / 620));
  }
}

/** What floats in the air: it rises and sinks a little, each at its own time. */
export class Afloat extends Group {
  constructor() {
    super();
    const start = Math.random() * 6;
    let risen = 0;
    enliven(this, now => {
      this.y -= risen;
      risen = 6 * Math.sin(start + now / 1500);
      this.y += risen;
    });
  }
}

/** A lantern that sways on its ribbon, from whose upper end it hangs. */
export class Lantern extends Group {
  constructor() {
    super();
    const glow = this.addChild(new Glow());
    this.addChild(new Image('lantern'));
    Object.assign(glow, { x: -25, y: -2 });
    Object.assign(this, { width: 110, height: 170, anchorOffsetX: 55 });
    enliven(this, now => this.rotation = 2.6 * Math.sin((now + this.x * 30) / 1300));
  }
}

/** Cloth on a pole at its left: the wind takes its free edge up and down. */
export class Pennant extends Image {
  constructor(source: string) {
    super(source);
    const start = Math.random() * 6;
    enliven(this, now => {
      this.skewY = 7 * Math.sin(start + now / 700) + 3 * Math.sin(start + now / 290);
      this.scaleX = .92 + .08 * Math.cos(start + now / 700);
    });
  }
}

/** What the air carries off again and again, such as smoke: it grows and fades on its way, and sets out anew. */
export class Wisp extends Image {
  /** How far it goes to the right, and up; in how many ms; and how many times as large it ends. */
  drift = 20;
  rise = 110;
  span = 6000;
  growth = 2.4;
  /** The share of the way that it is ahead. */
  ahead = 0;

  constructor(source = 'mist') {
    super(source);
    let [goneX, goneY] = [0, 0];
    enliven(this, now => {
      const way = (now / this.span + this.ahead) % 1;
      this.x += -goneX + (goneX = way * this.drift);
      this.y -= -goneY + (goneY = way * this.rise);
      this.scaleX = this.scaleY = 1 + way * (this.growth - 1);
      this.alpha = Math.min(1, way * 5) * (1 - way) ** 1.2;
    });
  }
}
