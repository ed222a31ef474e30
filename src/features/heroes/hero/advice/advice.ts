/** What is good to know of a kind of hero. */
import { g } from '../../../../core/g.ts';
import { HERO_ADVICE_EVT } from '../../../../core/lists/HeroConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Companion, HeroAdvice } from '../records.ts';
import { tables } from '../kinds/tables.ts';

export function openHInstUi(baseId: number): void {
  const row = tables().getHeroAdvice()[baseId];
  if (!row) return;
  const rows: HeroAdvice[] = [{ isFirst: true, hero_loc: row.hero_loc, hero_fea: row.hero_fea }];
  for (let team; (team = row[`bat_${rows.length}`]);) rows.push(teamOf(team));
  g.ViewMgr.showViewThen(ViewConst.heroInstructionsUi, () => g.HeroCtrl.sendEvent(HERO_ADVICE_EVT, ...rows));
}

export function cloHInstUi(): void {
  g.ViewMgr.closeView(ViewConst.heroInstructionsUi);
}

function teamOf(text: string): HeroAdvice {
  const [title, companions, desc] = text.split(';');
  return { isFirst: false, title, desc, heroList: companions.split('|').map(companionOf) };
}

function companionOf(text: string): Companion {
  const base_id = parseInt(text);
  return { heroObj: g.HeroCtrl.getHeroInfoDataByParam(base_id), isGray: !g.HeroCtrl.getHeroDataByBaseId(base_id) };
}
