/** The badges of magic weapons: one for each that can be activated or raised, one for each resonance, one for the book. */
import { g } from '../../../../core/g.ts';
import { bagChanged } from '../../../../core/lists/BackpackConst.ts';
import { MAGIC_WEAPONS_CHANGED_EVT } from '../../../../core/lists/HeroConst.ts';
import type { RedTrigger } from '../../../../ui/red/RedMgr.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { tables } from '../../hero/kinds/tables.ts';
import { canMagicWeaponResonanceUp, canMagicWeaponUp, getMagicWeaponBookUpLevelTipsNum } from './growth.ts';

export function registerMagicWeaponReds(): void {
  const changed = { name: MAGIC_WEAPONS_CHANGED_EVT, target: tables() };
  const triggers = [changed, { name: bagChanged, target: g.BackpackCtrl.getCurlModel() }];
  const tab = RedType.MagicWeaponMainUi_tab;
  g.RedMgr.register(RedType.ZzTab_MagicWeaponMainUi, { childs: [tab] });
  g.RedMgr.register(tab, { childs: [
    RedType.getMagicWeaponBookUpStarColorTipsNum, RedType.getMagicWeaponBookUpLevelTipsNum, RedType.getMagicWeaponResonanceColorTipsNum,
    RedType.FaBao_recruit_RedType,
  ] });
  g.RedMgr.register(RedType.getMagicWeaponBookUpLevelTipsNum, { redFunc: getMagicWeaponBookUpLevelTipsNum, events: [changed] });
  registerByGrade(RedType.getMagicWeaponBookUpStarColorTipsNum, RedType.getMagicWeaponBookUpStarTipsNum, triggers,
    tables().getMagicWeaponUpStarAllZeroArr().map(({ base_id, color }) => [base_id, color]), canMagicWeaponUp);
  registerByGrade(RedType.getMagicWeaponResonanceColorTipsNum, RedType.getMagicWeaponResonanceTipsNum, triggers,
    Object.values(tables().getMagicWeaponResonanceGroupDic()).map(([{ group_id, color }]) => [group_id, color]), canMagicWeaponResonanceUp);
}

/** A badge for each id below that of its grade, and these below one for all. */
function registerByGrade(root: string, leaf: string, events: RedTrigger[], ids: [id: number, color: number][], redFunc: (id: number) => boolean) {
  for (const [id] of ids) g.RedMgr.register(`${leaf}${id}`, { redFunc: () => redFunc(id), events });
  const colors = [...new Set(ids.map(([, color]) => color))];
  for (const one of colors) g.RedMgr.register(`${root}${one}`, { childs: ids.filter(([, color]) => color === one).map(([id]) => `${leaf}${id}`) });
  g.RedMgr.register(root, { childs: colors.map(color => `${root}${color}`) });
}
