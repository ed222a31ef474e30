import { g } from '../../../core/g.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import type { Label } from '../../../engine/text/Label.ts';

/** Says when packs can be had anew. */
export function showReset(label: Label, time: number, format: (seconds: number) => string): void {
  const left = time - g.NetMgr.getTime();
  HtmlUtil.setHtml(label, `重置时间：${left < 0 ? '活动已结束' : HtmlUtil.color(format(left), '#BBFB97')}`);
}
