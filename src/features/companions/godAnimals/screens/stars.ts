import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';

/** Lights as many stars of a row as have been reached. */
export function lightStars(row: Group, reached: number): void {
  row.children.forEach((star, index) => (star as Image).source = index < reached ? 'sys_icon_star1' : 'sys_icon_star0');
}
