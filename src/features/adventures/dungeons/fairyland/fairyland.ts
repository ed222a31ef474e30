/** Operations of the dungeons' controller: the fairyland. */
import { g } from '../../../../core/g.ts';
import { makeMyRoleHeadDataVo } from '../../../../core/global/ComCt.ts';
import { embattleType } from '../../../../core/lists/EmbattleConst.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { RankType } from '../../../contests/rankings/RankConst.ts';
import type { Board } from '../../../contests/rankings/RankModel.ts';
import { alertType } from '../../../../ui/notices/AlertConst.ts';
import { buyType, dailyDungeonType, FAIRYLAND_PRIVILEGE_EVT } from '../DailyDungeonConst.ts';
import type { KnownDungeon } from '../DailyDungeonModel.ts';
import { gBaseCfg, getDungeonData, type ListedDungeon, send11004 } from '../states.ts';
import { attemptsIn, conditionOf, copyOf, FAIRYLAND_RANKING_EVT, type FairylandState, type KnownLand } from './FairylandConst.ts';

const { fairyland } = dailyDungeonType;
const rules = 5006;

// ---- how it stands

/** What its state has besides that of all dungeons. */
export function faState(privilege_count = 0): FairylandState {
  const { faCopyType: sel_CopyType, isRoll, isActive } = g.DailyDungeonCtrl;
  return { privilege_count, sel_CopyType, view_data: landOf(sel_CopyType), isRoll, isActive };
}

function landOf(copy: number): KnownLand | undefined {
  const row = g.DailyDungeonCtrl.m_curModel.gShowData(copy);
  return row && { ...row, skills: [row.skill1_id, row.skill2_id, row.skill3_id].flatMap(id => {
    const skill = id ? g.FightCtrl.getCurlModel().getSkillData(id) : undefined;
    return id && skill ? { id, row: skill } : [];
  }) };
}

/** Something can still be tried there today. */
export function gFaRP(): boolean {
  const state = getDungeonData(fairyland);
  if (!state || g.RoleCtrl.getRoleLv() < g.FunOpenCtrl.getFunOpenLev(FunOpenType.FAIRYLAND)) return false;
  const { day_count, total_buy_count, privilege_count = 0, enter_count } = state;
  return day_count + (total_buy_count > 2 ? privilege_count : 0) > enter_count;
}

function send11008(): void {
  g.DailyDungeonCtrl.snMsg(11008);
}

/** Whether the privilege is active: where that is news, the stages count their attempts anew. */
export function recvPrivilege({ is_active }: Answer<11008>): void {
  const { DailyDungeonCtrl } = g;
  const isNews = is_active !== DailyDungeonCtrl.isActive;
  DailyDungeonCtrl.isActive = is_active;
  DailyDungeonCtrl.sendEvent(FAIRYLAND_PRIVILEGE_EVT, is_active);
  if (isNews) send11004(fairyland);
}

// ---- ways in

/** Opens the four lands. */
export function openFaMainUi(): void {
  if (g.FunOpenCtrl.check(FunOpenType.FAIRYLAND)) g.DailyDungeonCtrl.showView(ViewConst.faMainUi, ['fairyland.json', 'fairyland/sgmj_bg_middle.jpg']);
}

export function exeFaMainUi(): void {
  send11004(fairyland);
  send11008();
}

export function closeFaUi(): void {
  g.DailyDungeonCtrl.closeView(ViewConst.faMainUi);
}

/** Opens the stages of a land. */
export function openFaSelUi(copy: number): void {
  Object.assign(g.DailyDungeonCtrl, { isRoll: true, faCopyType: copy });
  g.DailyDungeonCtrl.showView(ViewConst.faSelectUi, ['fairyland.json']);
}

export function exeFaSelUi(): void {
  send11004(fairyland);
}

export function closeFaiSelUi(): void {
  g.DailyDungeonCtrl.closeView(ViewConst.faSelectUi);
}

/** A battle there has ended: the player is back before the stages of its land. */
export function openFightBack(): void {
  openFaSelUi(g.DailyDungeonCtrl.faCopyType);
}

export function openRuleUi(): void {
  g.TipsCtrl.showTipsByNum(rules);
}

// ---- a stage

/** A stage is swept if it was passed, and fought otherwise; without attempts the player is asked whether he buys one. */
export function cliFaSelItem(row: KnownDungeon, { is_pass, cost_config }: ListedDungeon): void {
  if (!is_pass && !g.FightCtrl.gCanFight()) return;
  g.DailyDungeonCtrl.faStage = row;
  const state = getDungeonData(fairyland);
  if (!state) return console.error(`cliFaSelItem, no state of kind ${fairyland}`);
  const { left, sold } = attemptsIn(state);
  if (left > 0) {
    if (!is_pass) return lineUpFor(row.id);
    g.DailyDungeonCtrl.isRoll = false;
    return g.DailyDungeonCtrl.send11005(row.id);
  }
  if (!sold) return g.GlobalCtrl.showErrorMsg('本日挑战次数已达上限');
  g.AlertCtrl.showAlert({
    type: alertType.fairyland, title: '提示', str: `是否消耗<font color='#177a06'>${cost_config?.gold ?? 0}仙玉</font>购买一次挑战次数?`,
    backFun: is_pass ? saodang : tiaozhan,
  });
}

/** Buys an attempt, and sweeps with it. */
export function saodang(): void {
  buy(buyType.saodang);
}

/** Buys an attempt; the line-up follows. */
export function tiaozhan(): void {
  buy(buyType.nothing);
}

function buy(type: number) {
  const { faStage: stage } = g.DailyDungeonCtrl;
  if (!stage) return;
  g.DailyDungeonCtrl.isRoll = type === buyType.nothing;
  g.DailyDungeonCtrl.send11007(stage.id, stage.type, type);
}

/** The player sets the line-up for a stage. */
export function lineUpFor(dungeon: number): void {
  const { DailyDungeonCtrl } = g;
  Object.assign(DailyDungeonCtrl, { isRoll: true, faCopyType: copyOf(dungeon) });
  saveFaId(dungeon);
  g.EmbattleCtrl.openEmbattle(DailyDungeonCtrl.embType, DailyDungeonCtrl.embSecType);
}

function saveFaId(dungeon: number): void {
  g.DailyDungeonCtrl.chosen = dungeon;
}
export const gFaId = (): number => g.DailyDungeonCtrl.chosen;

/** The line-up is set. */
export function intoFaFight(): void {
  g.DailyDungeonCtrl.send11001(gFaId());
}

/** Who waits in the stage that was tapped last. */
export const getFairyLandUnitId = (): number => g.DailyDungeonCtrl.faStage?.unit_id ?? 0;

/** Whom a line-up must have for its battle; nothing while none is chosen in its land. */
export function getFaEmbattleData(lineUp: number): { intRmType: number; num: number } | undefined {
  const row = gBaseCfg(gFaId());
  return row?.type === fairyland && lineUp === embattleType.fairyland_wei + copyOf(row.id) - 1 ? conditionOf(row) : undefined;
}

// ---- ranks

/** Shows what ranks are worth, as soon as the player's own is known. */
export function openFaAwaUi(): void {
  g.RankCtrl.getFairylandRankDataList();
}

export function sFaAwardData({ self_rank: rank }: Board): void {
  const bands = Object.values(g.DailyDungeonCtrl.m_curModel.gFaAward())
    .map(({ min: rank1, max: rank2, award }) => ({ rank1, rank2, rwDtLs: award.map(({ base_id, num: quantity }) => ({ base_id, quantity })) }));
  const own = bands.filter(({ rank1, rank2 }) => rank >= rank1 && rank <= rank2);
  g.RankRwCtrl.opRankRw({ descTxt: '排行奖励每周一0点通过邮件发放', rank, rwLs: bands, myLt: own.flatMap(({ rwDtLs }) => rwDtLs) });
}

/** Opens the fairyland's own board. */
export function openFaRaUi(): void {
  g.DailyDungeonCtrl.showViewThen(ViewConst.faRankUi, () => g.RankCtrl.send15001(RankType.fairyland, 1, 100));
}

export function closeFaRaUi(): void {
  g.DailyDungeonCtrl.closeView(ViewConst.faRankUi);
}

/** A page of it came. */
export function gFaData(data: Board): void {
  g.DailyDungeonCtrl.sendEvent(FAIRYLAND_RANKING_EVT, { name: g.RoleCtrl.getRoleInfo()?.name ?? '', config: makeMyRoleHeadDataVo(), data });
}
