import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import { g } from '../core/g.ts';
import type { GuideStep } from '../guide/GuideCtrl.ts';
import { HeroMainUiNameKey } from '../hero/tabs.ts';
import type { HeroMainUi } from './HeroMainUi.ts';

const { infoui, equipui } = HeroMainUiNameKey;

/** Where a guide's step points to on a hero's screen: into a page, or at a tab, by names that follow the first one. */
function rootOf({ targetPath }: GuideStep, { pages, tabList }: HeroMainUi): DisplayObject | undefined {
  if (targetPath === 'HeroEquip_tabBtn') return tabList.getChildAt(pages.indexOf(equipui)) ?? undefined;
  return pages.get(targetPath.startsWith('HeroInfoUi_') ? infoui : equipui);
}

/** What a step points at. It may have to wait for its page; and what it would teach may be done already. */
export function heroTarget(step: GuideStep, screen: HeroMainUi): DisplayObject | 'later' | 'done' {
  const { targetPath } = step;
  const isWithin = /^(HeroInfoUi|HeroEquip)_/.test(targetPath);
  const root = isWithin ? rootOf(step, screen) : screen;
  if (!root) return 'later';
  const target = g.GuideCtrl.getTarget(step, root, isWithin);
  // Who has reached the cap is offered a promotion in place of levels.
  if (targetPath === 'HeroInfoUi_group_btnGroup' && !target?.visible) return 'done';
  return target ?? 'later';
}
