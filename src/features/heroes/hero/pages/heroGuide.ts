import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { g } from '../../../../core/g.ts';
import type { GuideStep } from '../../../home/guide/GuideCtrl.ts';
import { HeroMainUiNameKey } from '../tabs.ts';
import type { HeroMainUi } from './HeroMainUi.ts';

const { infoui, equipui } = HeroMainUiNameKey;

/** The tab that stands for a page has a path of its own; other paths begin with their page, or lead through the screen. */
const equipmentTab = 'HeroEquip_tabBtn';

/** What a step points at. It may have to wait for its page; and what it would teach may be done already. */
export function heroTarget(step: GuideStep, screen: HeroMainUi): DisplayObject | 'later' | 'done' {
  const { targetPath } = step;
  const { pages, tabList } = screen;
  if (targetPath === equipmentTab) return tabList.getChildAt(pages.indexOf(equipui)) ?? 'later';
  const page = targetPath.startsWith('HeroInfoUi_') ? infoui : targetPath.startsWith('HeroEquip_') ? equipui : undefined;
  const root = page ? pages.get(page) : screen;
  if (!root) return 'later';
  const target = g.GuideCtrl.getTarget(step, root, !!page);
  // Who has reached the cap is offered a promotion in place of levels.
  if (targetPath === 'HeroInfoUi_group_btnGroup' && !target?.visible) return 'done';
  return target ?? 'later';
}
