/** Operations of the ladder's controller: an opponent is sought and found. */
import { g } from '../../../../core/g.ts';
import { ECebType } from '../../../../core/lists/EmbattleConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import * as KfLolConst from '../KfLolConst.ts';

type Side = Answer<14303>['role_list'][number];
type Team = Pick<Side['embattle_list'][number], 'hero_list' | 'pos_list'>;

const places = [1, 2, 3, 4, 5, 6];

// ---- screens

export function opMatchUi(): void {
  g.KfLolCtrl.showView(ViewConst.kfMatchingUi, ['kfLol.json', 'kfLol/kf_bg_dw.jpg']);
}

export function clMatchUi(): void {
  g.KfLolCtrl.closeView(ViewConst.kfMatchingUi);
}

/** The player sets his teams: both, if he may join the contest of the best. */
export function cliBattleHdr(): void {
  g.ComEmbattleCtrl.openComEmbattleUi([ECebType.type20, ECebType.type21], g.KfLolCtrl.isCanJoinKing());
}

/** They are set: whoever came from the search goes on with it. */
export function backToMatching(): void {
  if (!g.KfLolCtrl.backMathing) return;
  g.KfLolCtrl.backMathing = false;
  opMatchUi();
}

// ---- the search

/** While one is on, no battle can begin anywhere. */
export function isDanMatching(): boolean {
  return g.KfLolCtrl.scmd14301?.match_status === 1;
}

/** Begins a search, or sells a match; the last one may be on its way already. */
export function clickPpBtn(type: number, isSkipped: number): void {
  const { KfLolCtrl } = g;
  if (!isDanMatching() && (KfLolCtrl.scmd14301?.left_count ?? 0) <= 0) KfLolCtrl.clickAddBtn();
  else if (g.FightCtrl.gCanFight()) KfLolCtrl.snMsg(14302, { type, is_skip: isSkipped });
}

export function send14303(): void {
  g.KfLolCtrl.snMsg(14303);
}

/** Whether matches are settled without being watched. */
export function send14304(is_skip: number): void {
  g.KfLolCtrl.snMsg(14304, { is_skip });
}

export function rv14304(answer: Answer<14304>): void {
  const { KfLolCtrl } = g;
  if (KfLolCtrl.isGranted(answer) && KfLolCtrl.scmd14301) KfLolCtrl.scmd14301.is_skip = answer.is_skip;
}

/** Begins the match at once. */
export function send14319(): void {
  g.KfLolCtrl.snMsg(14319);
}

export function rv14309({ match_status }: Answer<14309>): void {
  const { KfLolCtrl } = g;
  if (KfLolCtrl.scmd14301) KfLolCtrl.scmd14301.match_status = match_status;
  if (match_status) KfLolCtrl.sendEvent(KfLolConst.LADDER_SEARCH_BEGINS_EVT);
  else KfLolCtrl.sendEvent(KfLolConst.LADDER_SEARCH_GOES_ON_EVT, false);
}

/** The player's side, and that of whom the search has found. */
export function rv14303({ type, field_end_time: time, is_skip, role_list: [own, other] }: Answer<14303>): void {
  const { KfLolCtrl } = g;
  if (!own) return;
  if (other) KfLolCtrl.sendEvent(KfLolConst.LADDER_OPPONENT_EVT, sideOf(other, false));
  else if (KfLolCtrl.isDanMatching()) KfLolCtrl.sendEvent(KfLolConst.LADDER_SEARCH_GOES_ON_EVT, true);
  KfLolCtrl.sendEvent(KfLolConst.LADDER_SEARCH_STATE_EVT, { type, time, is_skip, myData: sideOf(own, true) }, !!other);
  KfLolCtrl.tellCounts();
}

function sideOf({ role_id, name, zone_id: zoneId, level, lev, looks, embattle_list }: Side, isMy: boolean): KfLolConst.KfLolMatchRoleVo {
  const tier = g.KfLolCtrl.getDanInfo(level);
  const [team1, team2] = [0, 1].map(index => {
    const team = embattle_list[index];
    return { power: team?.fc ?? 0, isMy, heroList: team ? heroesOf(team) : places.map(() => null) };
  });
  return { role_id, name, zoneId, lev, looks, danName: tier?.name ?? '', danIconKey: tier?.prefix ?? 0, team1, team2, isShowTeam2: g.KfLolCtrl.isCanJoinKing() };
}

/** The hero of each place; none where nobody stands. */
export function heroesOf({ hero_list, pos_list }: Team): (KfLolConst.TeamHero | null)[] {
  return places.map(place => {
    const id = pos_list.find(({ pos }) => pos === place)?.id;
    const hero = hero_list.find(one => one.id === id);
    const kind = hero && g.HeroCtrl.getHeroBaseByBaseId(hero.base_id);
    if (!hero || !kind) return null;
    const { base_id, lev, star, wake_lev: wakeLev, dragon_vein_status } = hero;
    return { id: hero.id, base_id, lev, star, realm: kind.realm, career: kind.career, wakeLev, isDgn: dragon_vein_status === 1 };
  });
}
