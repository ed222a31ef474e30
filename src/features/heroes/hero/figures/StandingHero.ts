import { Group } from '../../../../engine/display/Group.ts';
import { Image } from '../../../../engine/display/Image.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { g } from '../../../../core/g.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';
import { fadeIn } from '../../../../ui/parts/fade.ts';

/** A hero who stands in a landscape. Now and then, and whenever he is tapped, he shows off. */
export class StandingHero extends Group {
  protected readonly figure = this.addChild(new BonesAni());

  constructor() {
    super();
    this.visible = false;
    const shadow = new Image(g.ResMgr.getResAbsolutePath('assets/unpack/ui/bonesshadow.png'));
    this.addChildAt(Object.assign(shadow, { x: -65, y: -18, touchEnabled: false }), 0);
    this.figure.bonesCompleteCb = () => this.rest();
    // His body as a whole, also between arm and weapon.
    this.hitArea = { contains: (x, y) => Math.abs(x) < 70 && y > -190 && y < 0 };
    this.addEventListener('tap', () => this.act(true));
    this.addEventListener('removedFromStage', () => removeTweens(this));
  }

  private shown?: number;
  private skin = 0;

  /** Who he is: the base id of a hero, who wears what the player has chosen for him; or nobody. */
  set hero(baseId: number | undefined) {
    this.dress(baseId, baseId ? g.HeroCtrl.getSkinId(baseId) : 0);
  }

  /** The same in a certain skin. */
  dress(baseId: number | undefined, skin: number): void {
    if (baseId === this.shown && skin === this.skin) return;
    this.shown = baseId;
    this.skin = skin;
    let isLate = false;
    this.visible = false;
    if (!baseId) return;
    g.GlobalCtrl.getHBonesAni(this.figure, baseId, undefined, skin, undefined, () => {
      this.visible = !!this.shown;
      if (isLate) this.arrive();
      else this.rest();
    });
    isLate = true;
  }

  /** His files have come while the player looked on. */
  protected arrive(): void {
    fadeIn(this, 300);
    this.rest();
  }

  protected rest(): void {
    this.figure.playAni('stand');
    removeTweens(this);
    tween(this).wait(3000 + Math.random() * 12000).call(() => this.act(false));
  }

  protected act(_isTapped: boolean): void {
    this.figure.playAni('free');
  }
}
