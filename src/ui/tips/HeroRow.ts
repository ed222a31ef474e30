import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/text/Label.ts';
import type { SkinName } from '../../engine/ui/skins.ts';
import { VRdBase } from '../../core/view/VRdBase.ts';
import { ComHeroHeadSlot, type HeroHead } from '../heads/ComHeroHeadSlot.ts';
import { getItemLbStyle } from '../item/PropsConst.ts';

/** A hero whom a piece of gear suits: the head, and the name in the colour of its stars. */
export abstract class HeroRow<T> extends VRdBase<T> {
  declare headView: Group;
  declare nameLabel: Label;
  private readonly head: ComHeroHeadSlot;

  constructor(skin: SkinName) {
    super();
    this.skinName = skin;
    this.head = this.hold(new ComHeroHeadSlot(this.headView));
  }

  protected showHero(hero: HeroHead & { name: string; star: number }): void {
    this.head.updateData(hero);
    this.nameLabel.style = getItemLbStyle(hero.star);
    this.nameLabel.text = hero.name;
  }
}
