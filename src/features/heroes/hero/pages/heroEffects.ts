/** What floats up around a hero who grows. */
import type { Group } from '../../../../engine/display/Group.ts';
import { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { g } from '../../../../core/g.ts';
import { GETATTRNAME } from '../../../../core/role/AttrNameConst.ts';
import { EResHttpItemType } from '../../../../core/lists/NResMgrConst.ts';
import { AnimationNode } from '../../../../res/AnimationNode.ts';

/** How much larger a hero stands on the tallest phones, and how much taller these are. */
const [larger, taller] = [.28, .22];

/** A hero takes the room that a tall screen leaves him. */
export function fillHeight(place: Group, screenHeight: number): void {
  const more = 1 + larger * Math.max(0, Math.min(1, (screenHeight / g.GameWorld.DESIGN_RESOLUTION.height - 1) / taller));
  place.scaleX *= more;
  place.scaleY *= more;
}

const levelUp = 1000005;

/** Light rises, once. */
export function playLevelUp(place: Group): void {
  for (const one of [...place.children]) one.destroy();
  const player = place.addChild(g.GlobalCtrl.getComAni(levelUp, EResHttpItemType.uiEft));
  if (player instanceof AnimationNode) player.playAni(1);
}

/** Where the changes begin to float, and where they have faded. */
const [start, end] = [360, 310];
const [more, less] = [0x8bff70, 0xce4848];

/** What has changed about his attributes, a line each; the lines before give way. */
export function floatChanges(place: Group, changes: { key: number; value: number }[]): void {
  removeTweens(place);
  place.removeChildren();
  Object.assign(place, { y: start, alpha: 1 });
  for (const { key, value } of changes) {
    const text = `${GETATTRNAME(key)}：${value > 0 ? '+' : ''}${value}`;
    place.addChild(Object.assign(new Label(), { style: 'ysQhStyle1', text, textColor: value > 0 ? more : less }));
  }
  if (changes.length) tween(place).to({ y: end, alpha: 0 }, 1500).call(floatChanges, undefined, place, []);
}
