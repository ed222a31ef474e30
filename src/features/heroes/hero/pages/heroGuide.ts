import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { g } from '../../../../core/g.ts';
import type { GuideStep } from '../../../home/guide/GuideCtrl.ts';
import { HeroMainUiNameKey } from '../tabs.ts';
import type { HeroStarUpUi } from '../stars/HeroStarUpUi.ts';
import type { HeroMainUi } from './HeroMainUi.ts';

const { infoui, equipui, starupui } = HeroMainUiNameKey;

/** The tabs that stand for a page have paths of their own; other paths begin with their page, or lead through the screen. */
const tabs: Record<string, string | undefined> = { HeroEquip_tabBtn: equipui, HeroStar_tabBtn: starupui };
/** Whom the next star still asks for, or the button that brings it. */
const nextStar = 'HeroStar_next';

/** What a step points at. It may have to wait for its page; and what it would teach may be done already. */
export function heroTarget(step: GuideStep, screen: HeroMainUi): DisplayObject | 'later' | 'done' {
  const { targetPath } = step;
  const { pages, tabList } = screen;
  const tab = tabs[targetPath];
  if (tab) return tabList.getChildAt(pages.indexOf(tab)) ?? 'later';
  if (targetPath === nextStar) return (pages.get(starupui) as HeroStarUpUi | undefined)?.nextThing ?? 'later';
  const page = targetPath.startsWith('HeroInfoUi_') ? infoui : targetPath.startsWith('HeroEquip_') ? equipui : undefined;
  const root = page ? pages.get(page) : screen;
  if (!root) return 'later';
  const target = g.GuideCtrl.getTarget(step, root, !!page);
  // Who has reached the cap is offered a promotion in place of levels.
  if (targetPath === 'HeroInfoUi_group_btnGroup' && !target?.visible) return 'done';
  return target ?? 'later';
}
