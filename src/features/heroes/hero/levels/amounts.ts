import type { Label } from '../../../../engine/text/Label.ts';
import { inTheDark } from '../../../../core/text/colours.ts';
import { color, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { convertToChineseUnits } from '../../../../core/utils/numbers.ts';

/** What the player owns where that is enough, and where it isn't: on dark ground, and on paper. */
const onDark = ['#FEFFFE', inTheDark.red];
export const onPaper = ['#4C5D93', '#cd6b5a'];

/** Shows what the player owns of what is needed; answers whether it is enough. */
export function showAmount(label: Label, owned: number, needed: number, [enough, short] = onDark): boolean {
  const isEnough = owned >= needed;
  setHtml(label, `${color(convertToChineseUnits(owned, 2), isEnough ? enough : short)}/${convertToChineseUnits(needed, 2)}`);
  return isEnough;
}
