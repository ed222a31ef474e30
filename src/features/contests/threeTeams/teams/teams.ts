/** Operations of the arena's controller: the player's teams, and which of them others may not see. */
import { getTimer } from '../../../../engine/ticker.ts';
import { g } from '../../../../core/g.ts';
import { ECebType } from '../../../../core/lists/EmbattleConst.ts';
import { SectionToChinese } from '../../../../core/utils/numbers.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer, Ask } from '../../../../net/schema/index.ts';
import * as DzrConst from '../DzrConst.ts';

const { teamSet } = DzrConst;
const sets = { [teamSet.attack]: [ECebType.type26, ECebType.type27, ECebType.type28], [teamSet.defence]: [ECebType.type29, ECebType.type30, ECebType.type31] };
/** So soon after one swap no other is made, in ms. */
const swapWait = 300;

type SentHero = Omit<Answer<31820>['embattle_list'][number]['s_hero_list'][number], 'id' | 'skin_id' | 'dragon_vein_status'>
  & { id?: number; skin_id?: number; dragon_vein_status?: number };

/** The hero of each place; none where nobody stands. */
export function slotsOf(heroes: readonly SentHero[]): (DzrConst.SlotVo | null)[] {
  return [1, 2, 3, 4, 5, 6].map(place => {
    const hero = heroes.find(({ pos }) => pos === place);
    const kind = hero && g.HeroCtrl.getHeroBaseByBaseId(hero.base_id);
    if (!hero || !kind) return null;
    const { id, base_id, lev, star, skin_id, wake_lev: wakeLev = 0, dragon_vein_status } = hero;
    return { id, base_id, lev, star, realm: kind.realm, career: kind.career, skin_id, wakeLev, isDgn: dragon_vein_status === 1 };
  });
}

export const teamsShown = (teams: Answer<31820>['embattle_list']): DzrConst.TeamVo[] => teams.map(({ fc, type, is_hide, s_hero_list }, index) =>
  ({ fc, type, tname: `队伍${SectionToChinese(index + 1)}`, isHide: is_hide === 1, heroLs: slotsOf(s_hero_list) }));

// ---- who fights

/** The player sets a whole set; one of its teams shows first. */
export function opEmb(set: number, first = 0): void {
  g.ComEmbattleCtrl.openComEmbattleUi(sets[set === teamSet.attack ? teamSet.attack : teamSet.defence], true, first);
}

export function clickTzzr(): void {
  opEmb(teamSet.attack);
}

/** Asks who stands where. */
export function sd31814(type: number): void {
  g.DzrCtrl.snMsg(31814, { type });
}

export function saveEmb(type: number, teams: Omit<Ask<31815>['list'][number], 'is_hide'>[]): void {
  g.DzrCtrl.snMsg(31815, { type, list: teams.map(team => ({ ...team, is_hide: Number(cEmbHide(team.type)) })) });
}

/** They are saved: all that shows them is told anew. */
export function on31815(answer: Answer<31815>): void {
  const { DzrCtrl, ViewMgr } = g;
  if (!DzrCtrl.isGranted(answer)) return;
  g.GlobalCtrl.showErrorMsg('保存成功');
  sd31814(answer.type);
  if (ViewMgr.viewIsVisible(ViewConst.dzrFsUi)) sd31820(teamSet.defence);
  else if (ViewMgr.viewIsVisible(ViewConst.dzrTzUi) && DzrCtrl.tzIndex && DzrCtrl.tzId) DzrCtrl.sd31819(DzrCtrl.tzIndex, DzrCtrl.tzId);
}

export function sd31820(type: number): void {
  g.DzrCtrl.snMsg(31820, { type });
}

export function on31820({ type, embattle_list }: Answer<31820>): void {
  const { DzrCtrl } = g;
  DzrCtrl.fsDtLs = teamsShown(embattle_list);
  DzrCtrl.sendEvent(DzrConst.THREE_TEAMS_LINE_UPS_EVT, type, DzrCtrl.fsDtLs);
}

/** Two teams change places. */
export function sd31817(type1: number, type2: number): void {
  const { DzrCtrl } = g;
  const now = getTimer();
  if (now - DzrCtrl.lastTime < swapWait) return g.ViewMgr.showTips('操作过快');
  DzrCtrl.lastTime = now;
  DzrCtrl.snMsg(31817, { type1, type2 });
}

// ---- the defence

export function opFsUi(): void {
  g.DzrCtrl.showViewThen(ViewConst.dzrFsUi, () => sd31820(teamSet.defence), ['dzrarena.json']);
}

export function closeFsUi(): void {
  g.DzrCtrl.closeView(ViewConst.dzrFsUi);
  g.DzrCtrl.fsDtLs = undefined;
}

/** The teams as they show, with those that are marked as hidden. */
export function fsEmbSave(): void {
  const { fsDtLs } = g.DzrCtrl;
  if (!fsDtLs) return;
  saveEmb(teamSet.defence, fsDtLs.map(({ type, heroLs }) => ({ type, pos_list: heroLs.flatMap((hero, place) => hero ? { pos: place + 1, id: hero.id! } : []) })));
  closeFsUi();
}

/** Marks a team as hidden, or not: others know it once that is saved. */
export function changeHLs(type: number, isHidden: boolean): void {
  const others = g.DzrCtrl.hideLs.filter(one => one !== type);
  g.DzrCtrl.hideLs = isHidden ? [...others, type] : others;
}

export function cEmbHide(type: number): boolean {
  return g.DzrCtrl.hideLs.includes(type);
}

/** Whether no more teams can be hidden; the player reads why, if he asks for it. */
export function checkMax(isTold = false): boolean {
  const { hideLs, maxHide } = g.DzrCtrl;
  if (hideLs.length < maxHide) return false;
  if (isTold) g.ViewMgr.showTips(maxHide === 2 ? `最多只能隐藏${maxHide}支队伍` : '排行前20名才能隐藏第2支队伍哦');
  return true;
}
