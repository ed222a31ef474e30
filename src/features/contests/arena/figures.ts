import { g } from '../../../core/g.ts';
import { lookOf, lookType } from '../../../core/lists/SettingConst.ts';
import type { BonesAni } from '../../../res/BonesAni.ts';

/** Who has chosen no figure shows this one. */
const anybody = 10402001;

/** Has a model show the figure that a player wears, a new one if none is given. */
export function showFigure(
  model: BonesAni | undefined, looks: readonly { key: number; val: number }[], scale: number, loaded?: (model: BonesAni) => void,
): BonesAni | undefined {
  const figure = lookOf(looks, lookType.figure) || anybody;
  // The last two digits tell the skin: its own look, or 20 and the skin's number.
  return g.GlobalCtrl.getHBonesAni(model, Math.floor(figure / 100), undefined, Math.max(0, figure % 100 - 20), 0, loaded, scale);
}
