/** Operations of the trial's controller: heroes that players lend each other, for the trial and for the towers of the factions. */
import { g } from '../../../core/g.ts';
import { embattleHelpType as helps, embattleType } from '../../../core/lists/EmbattleConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import {
  EAssTy, EPageTy, TOWER_HELPERS_RED, TRIAL_HELPER_RED, TRIAL_LENDABLE_HEROES_EVT, TRIAL_LENDING_PAGE_EVT, TRIAL_LENT_HEROES_CAME_EVT,
  TRIAL_RED,
} from './ETConst.ts';
import { strongestShare } from './limits.ts';

/** A hero who is lent, and whose he is. */
export interface AssistHero {
  id: number;
  bId: number;
  career: number;
  fc: number;
  lev: number;
  name: string;
  realm: number;
  rId: int64;
  rName: string;
  stage: number;
  star: number;
  skinId: number;
  wakeLev: number;
  isDgn: boolean;
  /** The player has picked him, he has helped already, or he is too strong. */
  isSel?: boolean;
  isUse?: boolean;
  isOver?: boolean;
}

/** The lists of one mode, by `EAssTy`. */
export type AssistLists = Record<number, AssistHero[]>;

/** Constants: how strong a hero may be in the towers, in ten-thousandths, and how many may help there in a day. */
const [towerShare, towerHelps] = [3, 5];

const assistHero = (
  { base_id: bId, role_id: rId, role_name: rName, skin_id: skinId, wake_lev: wakeLev, dragon_vein_status, ...hero }:
    Answer<14020>['select_list'][number],
): AssistHero => ({ ...hero, bId, rId, rName, skinId, wakeLev, isDgn: dragon_vein_status === 1 });

/** One of the player's own. */
const ownHero = ({ id, base_id: bId, career, fc, lev, name, realm, role_id: rId, stage, star, skin_id: skinId, wakeLev, isDgn }: HeroVo): AssistHero =>
  ({ id, bId, career, fc, lev, name, realm, rId, rName: '', stage, star, skinId, wakeLev, isDgn });

const byPower = (one: AssistHero, other: AssistHero) => other.fc - one.fc;

// ---- what the window is open for

export const opEThelpSysUi = (): void => showLending(0);

/** Shows who is lent; `camp`: for the tower of that faction, 0 for the trial. */
export function showLending(camp: number): void {
  g.ETCtrl.ScType = camp;
  sd14020(kindShown());
  g.ETCtrl.showView(ViewConst.eTHelpSys, ['endlesstrial.json']);
}

export function clsEThelpSysUi(): void {
  g.ETCtrl.closeView(ViewConst.eTHelpSys);
}

const kindShown = () => g.ETCtrl.ScType ? helps.singCamp : helps.emdless;

// ---- the server

export function sd14020(type: number): void {
  g.ETCtrl.snMsg(14020, { type });
}

export function sd14021(hero_id: number): void {
  g.ETCtrl.snMsg(14021, { type: kindShown(), hero_id });
}

export function sd14022(role_id: int64): void {
  g.ETCtrl.snMsg(14022, { type: kindShown(), role_id });
}

export function sd14023(role_id: int64): void {
  g.ETCtrl.snMsg(14023, { type: kindShown(), role_id });
}

export function rv14020({ res, msg, type, select_list, friend_list, public_list, use_list }: Answer<14020>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  const { sel, bro, slf, use } = EAssTy;
  g.ETCtrl.assists.set(type, {
    [sel]: select_list.map(assistHero), [bro]: friend_list.map(assistHero), [slf]: public_list.map(assistHero), [use]: use_list.map(assistHero),
  });
  g.ETCtrl.updateRed(type);
  if (type === kindShown()) g.ETCtrl.sendEvent(TRIAL_LENT_HEROES_CAME_EVT);
}

export function rv14021({ res, msg, type }: Answer<14021>): void {
  if (res) return sd14020(type);
  g.GlobalCtrl.showErrorMsg(type === helps.singCamp ? '已派遣修士' : msg);
}

export function rv14022(answer: Answer<14022>): void {
  move(answer, EAssTy.bro, EAssTy.sel);
}

export function rv14023(answer: Answer<14023>): void {
  move(answer, EAssTy.sel, EAssTy.bro);
}

/** A hero was picked, or dropped. */
function move({ res, msg, type, role_id }: Answer<14022>, from: number, to: number) {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  const lists = g.ETCtrl.assists.get(type);
  const hero = lists?.[from].find(({ rId }) => rId.isEqual(role_id));
  if (!lists || !hero) return;
  lists[from] = lists[from].filter(one => one !== hero);
  lists[to] = [...lists[to], hero];
  if (type === kindShown()) getAssistList(EPageTy.bro);
}

// ---- lists

/** A list of the trial's; with the line-up of a tower that tower's, of which only heroes of its faction may help there. */
export function gAslsByType(list: number, lineUp = 0): AssistHero[] {
  const heroes = g.ETCtrl.assists.get(lineUp ? helps.singCamp : helps.emdless)?.[list] ?? [];
  return lineUp ? heroes.filter(({ realm }) => realm === lineUp - embattleType.singCamp_wei + 1) : heroes;
}

const listShown = (list: number) => g.ETCtrl.assists.get(kindShown())?.[list] ?? [];

/** The player's own, whom others may borrow. */
export const gMyAsLs = (): AssistHero[] => listShown(EAssTy.slf).map(one => ({ ...one }));

/** Heroes of others: those who were picked, those to pick from, and those who have helped. */
export function gOtherAsLs(): AssistHero[] {
  const used = listShown(EAssTy.use);
  const picked = listShown(EAssTy.sel).filter(one => !used.some(({ id, rId }) => id === one.id && rId.isEqual(one.rId)));
  return [
    ...picked.map(one => ({ ...one, isSel: true })), ...listShown(EAssTy.bro).map(one => ({ ...one, isSel: false })),
    ...used.map(one => ({ ...one, isUse: true })),
  ];
}

/** The best first. For the towers, those come before all others who can help in the one that shows, then those for others that are open. */
function inOrder(heroes: AssistHero[]): AssistHero[] {
  const { ScType: shown } = g.ETCtrl;
  const open = shown ? g.DailyDungeonCtrl.gOpArr() : [];
  const turn = ({ realm, isOver }: AssistHero) => (isOver ? 3 : 0) + (!shown || realm === shown ? 0 : open.includes(realm) ? 1 : 2);
  return heroes.toSorted((one, other) => turn(one) - turn(other) || byPower(one, other));
}

/** How strong a hero may be who helps the player. */
function limitFor({ realm }: AssistHero): number {
  if (!g.ETCtrl.ScType) return g.HeroCtrl.getMaxHeroFc(0) * strongestShare;
  return g.HeroCtrl.getMaxHeroFc(realm) * g.GlobalCtrl.gConstVByK(towerShare) / 10_000;
}

/** A page of the window wants its rows. */
export function getAssistList(page: number): void {
  const { ETCtrl, GlobalCtrl, HeroCtrl } = g;
  if (!ETCtrl.assists.has(kindShown())) return;
  if (page === EPageTy.slf) {
    const lent = gMyAsLs().map(({ id }) => id);
    ETCtrl.sendEvent(TRIAL_LENDABLE_HEROES_EVT, inOrder(HeroCtrl.getHeroDataByRealm(0).filter(({ id }) => !lent.includes(id)).map(ownHero)));
  }
  const heroes = inOrder((page === EPageTy.slf ? gMyAsLs() : gOtherAsLs()).map(one => ({ ...one, isOver: one.fc > limitFor(one) })));
  const helpsToday = ETCtrl.ScType ? { num: listShown(EAssTy.use).length, maxNum: GlobalCtrl.gConstVByK(towerHelps) } : null;
  ETCtrl.sendEvent(TRIAL_LENDING_PAGE_EVT, page, heroes, helpsToday);
}

// ---- badges

/** A hero who is lent costs nothing there: the badge asks for one. */
export function isNobodyLent(kind: number): boolean {
  const functionId = kind === helps.emdless ? FunOpenType.ET_LV : FunOpenType.SING_CAMP;
  const lists = g.ETCtrl.assists.get(kind);
  return !!lists && !lists[EAssTy.slf].length && g.RoleCtrl.getRoleLv() >= g.FunOpenCtrl.getFunOpenLev(functionId);
}

export function cDisPatchRed(kind: number): void {
  g.RedCtrl.setRedDotState(TRIAL_HELPER_RED + kind, kind === helps.emdless ? TRIAL_RED : TOWER_HELPERS_RED, isNobodyLent(kind));
}
