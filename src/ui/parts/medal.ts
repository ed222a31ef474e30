import type { Image } from '../../engine/display/Image.ts';
import type { Label } from '../../engine/text/Label.ts';

const medals = 3;

/** A place on a board: the first three have a medal, all others their number; 0 shows neither. */
export function showPlace(medal: Image, label: Label, rank: number): void {
  medal.visible = rank > 0 && rank <= medals;
  if (medal.visible) medal.source = `sys_icon_pm0${rank}`;
  label.text = rank > medals ? `${rank}` : '';
}
