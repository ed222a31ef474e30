import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { tween } from '../../../engine/tween.ts';
import { Component } from '../../../engine/ui/Component.ts';
import { type HeroCell, HeroItemSlot } from '../../../ui/heads/HeroItemSlot.ts';

/** In ms: how long who was tapped is on his way. */
export const arrivalTime = 300;

/** A copy of the card that was tapped flies over the screen to the place where the hero will stand. */
export function flyCard(hero: HeroCell, row: DisplayObject, place: DisplayObject, sky: Group): void {
  const [from, to] = [row.localToGlobal(), place.localToGlobal()].map(({ x, y }) => sky.globalToLocal(x, y));
  const view = sky.addChild(Object.assign(new Component(), { skinName: 'HeroItemSlotSkin', ...from }));
  const card = Object.assign(new HeroItemSlot(view, true), { isShowLev: false });
  card.updateData(hero);
  tween(view).to(to, arrivalTime).call(() => {
    card.destroy();
    view.removeFromParent();
  });
}
