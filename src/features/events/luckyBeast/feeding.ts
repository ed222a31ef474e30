import type { Group } from '../../../engine/display/Group.ts';
import { Ease } from '../../../engine/ease.ts';
import { Label } from '../../../engine/text/Label.ts';
import { tween } from '../../../engine/tween.ts';
import { g } from '../../../core/g.ts';
import { SOUND_COIN } from '../../../core/lists/LoadConst.ts';
import { playOnce } from '../../../ui/parts/playOnce.ts';
import { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { GiftSlot } from './GiftSlot.ts';
import type { LuckyBeast } from './LuckyBeast.ts';

const size = 88;
const flight = 420;
const glitter = 1000010;

/** A coin leaps from its dish into the beast's mouth, and what it is worth rises above. */
export function feedWith({ icon, picture }: GiftSlot, beast: LuckyBeast, worth: number): void {
  const air = beast.parent as Group;
  const [from, mouth] = [icon.localToGlobal(icon.width / 2, icon.height / 2), beast.localToGlobal(10, -62)].map(({ x, y }) => air.globalToLocal(x, y));
  const coin = air.addChild(Object.assign(new CustomImage(), { ...from, width: size, height: size, anchorOffsetX: size / 2, anchorOffsetY: size / 2, touchEnabled: false }));
  coin.loadRemoteIcon(picture);
  // Up it slows down, and falls into the mouth.
  const top = Math.min(from.y, mouth.y) - 120 - Math.random() * 50;
  tween(coin).to({ x: mouth.x, rotation: 360 }, flight);
  tween(coin).to({ y: top }, flight * .62, Ease.quadOut).to({ y: mouth.y }, flight * .38, Ease.quadIn).call(() => {
    coin.removeFromParent();
    beast.eat();
    const light = Object.assign(playOnce(air, glitter, () => light.removeFromParent()), mouth, { scaleX: .6, scaleY: .6 });
    g.SoundMgr.playSound(SOUND_COIN);
    floatUp(air, mouth.x, mouth.y - 150, worth);
  });
  tween(coin).wait(flight * .6).to({ scaleX: .5, scaleY: .5 }, flight * .4);
}

function floatUp(air: Group, x: number, y: number, worth: number) {
  const words = air.addChild(Object.assign(new Label(), { text: `+${worth}`, size: 36, textColor: '#ffe680', stroke: 4, strokeColor: '#7a2a12', bold: true }));
  Object.assign(words, { x: x + (Math.random() - .5) * 120 - words.width / 2, y, touchEnabled: false });
  tween(words).to({ y: y - 70 }, 700, Ease.quadOut).call(() => words.removeFromParent());
  tween(words).wait(350).to({ alpha: 0 }, 350);
}
