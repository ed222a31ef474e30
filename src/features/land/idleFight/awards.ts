/** What beaten monsters leave: icons of what idling earns. They add nothing to it. */
import { g } from '../../../core/g.ts';
import { takeRandom } from '../../../core/utils/data.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Point } from '../../../engine/display/DisplayObject.ts';
import { Image } from '../../../engine/display/Image.ts';
import { Ease } from '../../../engine/ease.ts';
import { tween } from '../../../engine/tween.ts';
import type { HangupUi } from '../../battles/campaign/HangupUi.ts';
import { BASE_ID_EXP, BASE_ID_HERO_EXP, BASE_ID_ICON, BASE_ID_TRAVEL } from '../../../ui/item/PropsConst.ts';

const awards = [BASE_ID_EXP, BASE_ID_HERO_EXP, BASE_ID_TRAVEL, BASE_ID_ICON];
/** Where they land, seen from who has left them. */
const spots: readonly Point[] = [{ x: 20, y: 20 }, { x: 10, y: -30 }, { x: -30, y: -10 }, { x: -20, y: 30 }];
const height = 50;
/** Half an icon. */
const anchor = { anchorOffsetX: 24, anchorOffsetY: 24 };
/** In ms. */
const times = { fall: 200, rest: 350, flight: 300 };

/** One to four icons fall to the ground, and fly into the income box. */
export function dropAwards({ x, y }: Point): void {
  const free = [...spots];
  const left = [...awards];
  for (let count = 1 + Math.floor(Math.random() * awards.length); count--;) {
    const spot = takeRandom(free);
    const icon = Object.assign(new Image(`tubiao_${takeRandom(left)}`), anchor, { touchEnabled: false, x: x + spot.x, y: y + spot.y - height });
    g.EntityMgr.addChildToMapTopLayer(icon);
    tween(icon).to({ y: icon.y + height }, times.fall, Ease.bounceOut).wait(times.rest).call(flyToIncome, undefined, icon);
  }
}

/** Without the campaign's screen there is nowhere to fly. */
function flyToIncome(icon: Image) {
  const screen = g.ViewMgr.getViewByName(ViewConst.hangupUi) as HangupUi | undefined;
  const box = screen?.gainHgRect;
  if (!box) return icon.destroy();
  const middleOf = (part: Image | HangupUi['gainHgRect']) => {
    const { x, y } = part.localToGlobal(part.width / 2, part.height / 2);
    return screen.globalToLocal(x, y);
  };
  const [from, to] = [middleOf(icon), middleOf(box)];
  screen.addChild(Object.assign(icon, from));
  tween(icon).to({ x: to.x, y: to.y }, times.flight, Ease.circOut).call(icon.destroy, icon);
}
