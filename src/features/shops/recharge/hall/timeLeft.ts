import type { Label } from '../../../../engine/text/Label.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { getTimeFormat2 } from '../../../../core/utils/time.ts';

/** How long an offer still runs, in days, hours and minutes. */
export function showTimeLeft(label: Label, before: string, seconds: number): void {
  HtmlUtil.setHtml(label, before + HtmlUtil.color(getTimeFormat2(seconds), '#BBFB97'));
}
