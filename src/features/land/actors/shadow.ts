import { g } from '../../../core/g.ts';
import { Image } from '../../../engine/display/Image.ts';

const SHADOW_PATH_NAME = 'assets/unpack/ui/bonesshadow.png';

/** What an actor throws on the ground. */
export function newShadow(): Image {
  const shadow = new Image(g.ResMgr.getResAbsolutePath(SHADOW_PATH_NAME));
  // The picture is 130 by 36.
  return Object.assign(shadow, { anchorOffsetX: 65, anchorOffsetY: 18, touchEnabled: false });
}
