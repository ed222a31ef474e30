/** What victories in the camp towers do for the spirits of all seals. */
import { g } from '../../../../core/g.ts';
import { SEAL_SPIRITS_ACTIVATED_EVT } from '../../../../core/lists/HeroConst.ts';
import * as StringUtil from '../../../../core/text/StringUtil.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { tables } from '../kinds/tables.ts';

/** The player has passed another floor: told once the fight is over. */
export function rd20066({ sum_pass_fb }: Answer<20066>): void {
  g.HeroCtrl.passjhNum = sum_pass_fb;
}

/** Tells what so many floors have activated, and what comes next; `closed` is called when the player has read it. */
export function opMgJhUi(passed: number, closed?: () => void): void {
  const { HeroCtrl } = g;
  HeroCtrl.cbFun = closed;
  // All colours have the same steps.
  const steps = Object.values(tables().getMgJhCfg()).filter(({ color }) => color === 1);
  const reached = steps.find(step => step.min_sum_pass_fb === passed)?.desc ?? '';
  const next = steps.find(step => step.min_sum_pass_fb > passed);
  const text = (key: string, ...values: (string | number)[]) => StringUtil.format(HeroCtrl.gLang(key), ...values);
  HeroCtrl.showViewThen(ViewConst.hMgJhUi, () => HeroCtrl.sendEvent(
    SEAL_SPIRITS_ACTIVATED_EVT, text('8703', passed), text('8704', reached), next && text('8705', next.min_sum_pass_fb - passed, next.desc),
  ));
  HeroCtrl.passjhNum = 0;
}

export function closeMgJh(): void {
  const { cbFun } = g.HeroCtrl;
  g.HeroCtrl.closeView(ViewConst.hMgJhUi);
  g.HeroCtrl.cbFun = undefined;
  cbFun?.();
}
