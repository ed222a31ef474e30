/** Where the buttons of the victory screen lead, by the kind of the battle. */
import { g, tell } from '../../../core/g.ts';
import { ERoundFightType as kinds } from '../../../core/lists/FightConst.ts';
import { OUT_FIGHT_HOOK_ID } from '../../../core/lists/GlobalConst.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { SuccessInfo } from '../fight/ends/successInfo.ts';

/** Besides the one that closes it. */
export interface Exits {
  hasNext?: boolean;
  hasBack?: boolean;
}

const camps: readonly number[] = [kinds.singCamp_wei, kinds.singCamp_shu, kinds.singCamp_wu, kinds.singCamp_qun];
const towers: readonly number[] = [kinds.expedition, kinds.runningMan, kinds.dungeon, ...camps];

// ---- what is offered

/** The next stage, where it can follow at once, or the way back; neither while the guide leads, or before a new level is celebrated. */
export function exitsOfStage({ lv = 0 }: SuccessInfo): Exits {
  const { m_curStageId, m_curModel, m_needActiveChapterId } = g.HangupCtrl;
  const held = g.GlobalCtrl.gConstVByK(OUT_FIGHT_HOOK_ID);
  if (held && held >= m_curStageId || g.ViewMgr.turns.isWaiting(ViewConst.guideRoleLevUi)) return {};
  const hasNext = !!m_curModel.getStageData(m_curStageId + 1) && !m_needActiveChapterId && lv >= m_curModel.getStageLimitLv(m_curStageId);
  return { hasNext, hasBack: !hasNext };
}

/** A constant: how often the towers of the factions can be passed in a day. */
const dailyPasses = 2;

/** The next dungeon, or the way back. */
export function exitsOfDungeon(kind: number): Exits {
  const hasNext = towers.includes(kind) && nextDungeon() > 0 && (!camps.includes(kind) || mayPass());
  return { hasNext, hasBack: !hasNext };
}

const nextDungeon = () => g.DailyDungeonCtrl.gCurDgnId(g.DailyDungeonCtrl.fightFungeonType);

function mayPass(): boolean {
  const dungeon = g.DailyDungeonCtrl.getDungeonData(g.DailyDungeonCtrl.fightFungeonType);
  return !!dungeon && dungeon.today_pass < g.GlobalCtrl.gConstVByK(dailyPasses);
}

// ---- where it leads

/** Their results close in ways of their own; after all others the campaign goes on. */
const closing: readonly number[] = [kinds.endlessTrial, kinds.expedition, kinds.runningMan, kinds.maze, kinds.hyBs, kinds.gldWr];

export function leave(kind: number): void {
  if (kind === kinds.guild) g.FightCtrl.closeGuildDungeonFightResultView();
  else g.FightCtrl.closeFightResultView(closing.includes(kind) ? kind : undefined);
}

/** Back to the mode, where the screen only has to close it is there already. */
const ways: Readonly<Record<number, (() => unknown) | undefined>> = {
  [kinds.hangup]: () => g.MainCtrl.selectMainFunc(funcGroup.fight),
  [kinds.dungeon]: () => g.MainCtrl.selectMainFunc(funcGroup.lilian),
  [kinds.runningMan]: () => g.MainCtrl.selectMainFunc(funcGroup.lilian),
  [kinds.endlessTrial]: () => tell('ETCtrl', 'sd11030'),
  ...Object.fromEntries([kinds.maze, kinds.guild, kinds.gldWr].map(kind => [kind, () => leave(kind)])),
};

export function goBack(kind: number): void {
  ways[kind]?.();
}

/** Begins the next battle. Answers whether the screen is to close: else it waits for the battle. */
export function goOn(kind: number): boolean {
  if (kind === kinds.hangup) {
    // Nobody fights out of his sight.
    if (!g.MainCtrl.isCurFunc(funcGroup.fight)) g.MainCtrl.selectMainFunc(funcGroup.fight);
    g.HangupCtrl.reqChanllgeStage();
  }
  if (kind === kinds.hangup || kind === kinds.expedition) return true;
  const dungeon = nextDungeon();
  if (!dungeon) return true;
  g.DailyDungeonCtrl.sRMFightData(dungeon);
  g.DailyDungeonCtrl.inRManFight();
  if (camps.includes(kind)) {
    g.DailyDungeonCtrl.sd11021();
    g.DailyDungeonCtrl.send11004(g.DailyDungeonCtrl.fightFungeonType);
  }
  return false;
}
