/** Awakening: what it costs, and what it changes about a hero. */
import { g } from '../../../../core/g.ts';
import { HERO_AWAKENING_RESULT_EVT, HERO_TALENTS_COMPARED_EVT, starUpDataType } from '../../../../core/lists/HeroConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import type { HeroAttrResultRowVo, HeroWakeResultVo, TalentComparison } from '../records.ts';
import { resultKeys } from '../results/results.ts';

/** The talent levels that awakening changes. */
const changedTalents = [6, 9, 10];
/** A hero can awaken with so many stars, at this stage. */
const [awakeningStar, awakeningStage] = [10, 6];

export function send20015(heroId: number): void {
  const { HeroCtrl } = g;
  const chosen = [starUpDataType.list1, starUpDataType.list2, starUpDataType.list3].map(index => HeroCtrl.getTmpOrSaveArr(index, false));
  HeroCtrl.keepHero(heroId);
  HeroCtrl.snMsg(20015, { id: heroId, loss_list: chosen.filter(list => list.length).map(list => ({ ids: list.map(({ id }) => ({ id })) })) });
}

export function scmd20015Handler({ res, msg, id }: Answer<20015>): void {
  const { HeroCtrl } = g;
  g.GlobalCtrl.showErrorMsg(msg);
  if (res !== 1) return;
  HeroCtrl.clearSaveStarUpChoiceData(starUpDataType.all);
  g.HeroFuseCtrl.initList(false);
  const hero = HeroCtrl.getHeroDataByHeroId(id);
  if (!hero) return;
  const { base_id, name, wakeLev } = hero;
  const tfList = changedTalents.flatMap(star => {
    const talent = HeroCtrl.gHTLsByBidALev(base_id, star);
    return talent ? { star, str: talent.wake_dec ?? talent.dec } : [];
  });
  openWakeRtUi({ base_id, name, wakeLev, attList: compare(HeroCtrl.lastStarUpDt, hero), tfList });
}

function compare(before: HeroVo | null, now: HeroVo): HeroAttrResultRowVo[] {
  const capOf = ({ star, stage }: HeroVo) => g.HeroCtrl.gHLevLimit(star, stage);
  const power = { key: resultKeys.power, cur_value: now.fc, last_value: before?.fc ?? 0 };
  return before && capOf(before) ? [power, { key: resultKeys.cap, cur_value: capOf(now), last_value: capOf(before) }] : [power];
}

export function openWakeRtUi(result: HeroWakeResultVo): void {
  g.ViewMgr.showViewThen(ViewConst.heroWakeRtUi, () => g.HeroCtrl.sendEvent(HERO_AWAKENING_RESULT_EVT, result), ['hero1.json', 'hero/wj_bg_sx.jpg']);
}

/** Compares the talents of a kind of hero before and after. */
export function clickWakeTf(baseId: number): void {
  const reached = g.HeroCtrl.gHTalentLevLs(awakeningStar, awakeningStage);
  openComTf(g.HeroCtrl.gHTalentDLs(baseId, reached, 0), g.HeroCtrl.gHTalentDLs(baseId, reached, 1));
}

export function openComTf(...talents: TalentComparison): void {
  g.ViewMgr.showViewThen(ViewConst.heroComTfUi, () => g.HeroCtrl.sendEvent(HERO_TALENTS_COMPARED_EVT, ...talents));
}
