/** Operations of the dungeons' controller: the ways into the towers, how those of the factions stand, and their badges. */
import { g } from '../../../../core/g.ts';
import { embattleHelpType } from '../../../../core/lists/EmbattleConst.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { TRIAL_HELPER_RED } from '../../trial/ETConst.ts';
import { campTowers } from '../DailyDungeonConst.ts';
import { gDgnBaseTypeArr, gDgnTypeCfg, gRedSta, gRedSta2, send11004 } from '../states.ts';
import {
  FACTION_TOWERS_EVT, factionOf, kindOfTower, type Milestone, TOWER_BADGES_EVT, TOWER_LENDING_BADGE_EVT, TOWER_MILESTONES_EVT,
  TOWER_SHOWN_EVT, type TowerProgress,
} from './TowerConst.ts';

const files = ['runningMan.json', 'singCamp.json', 'singCamp/sxt_bg_middle.jpg'];

// ---- ways in

/** Opens a tower: 0 that of heaven, others by faction. `isBack`: a battle there has ended. */
export function openRunManUi(tower = 0, isBack = false): void {
  if (!g.FunOpenCtrl.check(FunOpenType.RUNNING_MAN)) return;
  Object.assign(g.DailyDungeonCtrl, { isBack, RmType: tower });
  g.DailyDungeonCtrl.showView(tower ? ViewConst.runningManUi2 : ViewConst.runningManUi, files);
}

/** A tower shows. */
export function exeRunMan(): void {
  const { DailyDungeonCtrl } = g;
  DailyDungeonCtrl.isBack = false;
  DailyDungeonCtrl.sendEvent(TOWER_SHOWN_EVT, DailyDungeonCtrl.RmType);
  send11004(kindOfTower(DailyDungeonCtrl.RmType));
}

/** Opens the entrance of all towers: on the tower of heaven, or from 1 on on those of the factions. */
export function opSCpCyUi(tab = 0, isBack = false): void {
  if (!g.FunOpenCtrl.check(FunOpenType.RUNNING_MAN)) return;
  g.DailyDungeonCtrl.isBack = isBack;
  g.DailyDungeonCtrl.m_curModel.m_select_scp_index = tab;
  g.DailyDungeonCtrl.showView(ViewConst.babelEntraceUi, files, tab);
}

/** The towers of the factions show; after a battle the one where it was fought opens again. */
export function exeSCpCy(): void {
  const { DailyDungeonCtrl } = g;
  if (DailyDungeonCtrl.isBack && DailyDungeonCtrl.RmType) openRunManUi(DailyDungeonCtrl.RmType);
  DailyDungeonCtrl.isBack = false;
  sd11021();
}

/** Shows what so many floors activate. */
export function opSCpCyTip(passed: number): void {
  g.DailyDungeonCtrl.showViewThen(ViewConst.sCampCyTipUi, () => g.DailyDungeonCtrl.sendEvent(TOWER_MILESTONES_EVT, gSealAttData(passed)));
}

/** Shows heroes of others who can help in the tower. */
export function opEThelpSysUi(): void {
  g.ETCtrl.showLending(g.DailyDungeonCtrl.RmType);
}

/** By tower: that of heaven, and the first of the factions' texts. */
const [heavenRules, campRules] = [9000, 8814];

export function showHelp(): void {
  const { RmType } = g.DailyDungeonCtrl;
  g.TipsCtrl.showTipsByNum(RmType ? campRules + RmType : heavenRules);
}

// ---- how the factions' towers stand

export function sd11021(): void {
  g.DailyDungeonCtrl.snMsg(11021);
}

export function rv11021({ dungeon_list: list }: Answer<11021>): void {
  const { DailyDungeonCtrl } = g;
  const camps = list.filter(({ type }) => campTowers.includes(type));
  DailyDungeonCtrl.openTowers = camps.filter(({ is_open }) => is_open).map(({ type }) => factionOf(type));
  if (!list.length) return;
  const towers = list.map(one => {
    const isRed = (gDgnTypeCfg(one.type)?.count ?? 0) + one.buy_count > one.enter_count && canClimb(one.type, one.pass);
    const isRewardRed = gRedSta2(one.type);
    DailyDungeonCtrl.reds.set(one.type, { isRed: one.is_open === 1 && (isRed || isRewardRed), isRewardRed });
    return { ...one, isRed };
  });
  DailyDungeonCtrl.sendEvent(FACTION_TOWERS_EVT, towers, gScDes(camps.reduce((sum, { pass }) => sum + pass, 0)));
  sScHelpRed(getScHelpRed());
}

const teamSize = 6;

/** Something can be swept in a faction's tower, or the player has heroes of that faction who are strong enough for its first floor. */
export function canClimb(kind: number, passed: number): boolean {
  const powers = g.HeroCtrl.getHeroDataByRealm(factionOf(kind)).map(({ fc }) => fc).sort((one, other) => other - one);
  return passed > 0 || powers.slice(0, teamSize).reduce((sum, fc) => sum + fc, 0) >= (gDgnBaseTypeArr(kind)[0]?.fc ?? 0);
}

/** The factions whose towers are open today. */
export const gOpArr = (): readonly number[] => g.DailyDungeonCtrl.openTowers;

/** What floors activate; the steps are the same for all colours of seals. */
const steps = () => Object.values(g.HeroCtrl.getCurlModel().getMgJhCfg()).filter(({ color }) => color === 1).sort((one, other) => one.id - other.id);

/** Between which two milestones so many floors lie; beyond the last one there is none. */
export function gScDes(num: number): TowerProgress {
  const all = steps();
  const place = all.findIndex(step => num < step.max_sum_pass_fb);
  const step = all[place];
  if (!step) return { num };
  if (num < step.min_sum_pass_fb) return { num, nowDes: 0, nextDes: step.min_sum_pass_fb };
  return { num, nowDes: step.min_sum_pass_fb, nextDes: (all[place + 1] ?? step).min_sum_pass_fb };
}

const gSealAttData = (curNum: number): Milestone[] => steps().map(({ min_sum_pass_fb: minNum, max_sum_pass_fb: maxNum, desc }) =>
  ({ curNum, minNum, maxNum, desc, isActive: curNum >= minNum }));

// ---- badges

/** Whether the player could lend a hero to others who climb. */
export function sScHelpRed(helpRed: boolean): void {
  const { DailyDungeonCtrl } = g;
  DailyDungeonCtrl.ScRed = helpRed;
  DailyDungeonCtrl.sendEvent(TOWER_LENDING_BADGE_EVT, helpRed);
  const [red1, red2, red3, red4] = campTowers.map(gRedSta);
  DailyDungeonCtrl.sendEvent(TOWER_BADGES_EVT, { helpRed, red1, red2, red3, red4 });
  g.EpncCtrl.chkEpncRed();
}

export const getScHelpRed = (): boolean => g.RedCtrl.getRedDotIsShow(TRIAL_HELPER_RED + embattleHelpType.singCamp);

export const getSingCampRed = (): boolean => g.FunOpenCtrl.check(FunOpenType.SING_CAMP, false) && (campTowers.some(gRedSta) || getScHelpRed());
