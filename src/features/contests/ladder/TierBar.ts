import { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { TierProgress } from './KfLolConst.ts';

/** How full a tier is: what is held in reserve fills the bar first, and the experience its share of the rest. */
export function showTierBar(bar: Image, reserve: Image, numbers: Label, width: number, { progress, maxProgress, lanProgress }: TierProgress): void {
  reserve.width = lanProgress / maxProgress * width;
  const left = Math.floor(width - reserve.width);
  bar.width = Math.floor(progress / maxProgress * left + reserve.width);
  numbers.text = `${progress}/${maxProgress}`;
}

const marks: Readonly<Record<number, string | undefined>> = { 0: 'kf_icon_jinji2', 1: 'kf_icon_jinji1' };

/** Who has filled his tier fights for the next one: a mark for each bout, won or lost. */
export const seriesMarks = (results: readonly number[]): Image[] =>
  results.flatMap(result => marks[result] ?? []).map(source => Object.assign(new Image(), { source }));
