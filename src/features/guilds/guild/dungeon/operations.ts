/** Operations of the guilds' controller: the dungeon, whose bosses all members fight together. */
import { g } from '../../../../core/g.ts';
import { embattleSecType, embattleType } from '../../../../core/lists/EmbattleConst.ts';
import { ERoundFightType } from '../../../../core/lists/FightConst.ts';
import { funcGroup } from '../../../../core/lists/MainConst.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import * as StringUtil from '../../../../core/text/StringUtil.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { GUILD_DUNGEON_ATTEMPT_BOUGHT_EVT, GUILD_INSPIRED_EVT, Positions } from '../GuildConst.ts';
import { enterGuildView } from '../openings.ts';
import { purchase } from './DungeonConst.ts';

/** A battle there that still plays, or its result, comes first. */
export function openGuildDungeonUi(): void {
  if (g.FightCtrl.isJudgeFightType(ERoundFightType.guild)) g.MainCtrl.selectMainFunc(funcGroup.fight);
  else enterGuildView(ViewConst.guildDungeonUi, FunOpenType.SECT_SECRET_ZONE, { pictures: ['guild/zmmjBg.jpg'] });
}

/** From elsewhere: by way of the guild's home. */
export function openGuildDungeonUiWithOut(): void {
  // The city comes first because openGuildMainFunc opens the guild's home there. Its result and
  // the role's isHasGuild must both hold before the dungeon opens on top, so a player without a
  // guild gets no further than that call.
  g.MainCtrl.selectMainFunc(funcGroup.city);
  if (g.GuildCtrl.openGuildMainFunc() && g.RoleCtrl.getRoleInfo()?.isHasGuild) openGuildDungeonUi();
}

/**
 * The answer goes to scmd18050Handler, which replaces the standing boss and the whole table of
 * fallen ones.
 */
export function send18050Msg(): void {
  g.GuildCtrl.snMsg(18050);
}
/**
 * The answer overwrites scmd18051Data, so getFirstPlayerInfo speaks of the boss whose answer came
 * last.
 */
export function send18051Msg(id: number): void {
  g.GuildCtrl.snMsg(18051, { id });
}
export function send18052Msg(): void {
  g.GuildCtrl.snMsg(18052);
}
/** Fights the boss for which the line-up was opened. */
export function send18053Msg(id = 0): void {
  // The id saved on the controller wins over the argument, which counts only while the saved one
  // is 0: with 3 saved, send18053Msg(5) fights boss 3. While gCanFight refuses, nothing is sent.
  if (g.FightCtrl.gCanFight()) g.GuildCtrl.snMsg(18053, { id: g.GuildCtrl.guildDungeonId || id });
}
/** Sweeps a boss. */
export function send18054Msg(id = 0): void {
  g.GuildCtrl.snMsg(18054, { id });
}
/** Inspires the guild. */
export function send18055Msg(): void {
  g.GuildCtrl.snMsg(18055);
}
/** Rings the rally. */
export function send18056Msg(): void {
  g.GuildCtrl.snMsg(18056);
}
export function send18057Msg(type: number): void {
  g.GuildCtrl.snMsg(18057, { type });
}

/**
 * send18053Msg and getGuildDungeonUnitId both read this id, so it has to be saved before either of
 * them is called.
 */
export function saveGuildDungeonFightData(id: number): void {
  g.GuildCtrl.guildDungeonId = id;
}

/** Who waits in the battle to come; 0 if nobody is known. */
export function getGuildDungeonUnitId(): number {
  return g.GuildCtrl.m_curModel.getGuildDungeonCfgVo(g.GuildCtrl.guildDungeonId)?.unit_id ?? 0;
}

// ---- what the player does there: always about the boss that stands

const [mostInspiring, percentEach] = [10, 2];
const texts = { inspire: 1010, rally: 1011 };
const noMorePurchases = '当前购买次数已达本日上限';
const priceQuestion = "是否花费<font color='#177a06'>[0]仙玉</font>购买<font color='#177a06'>1</font>点挑战次数？";

const say = (text: string) => g.ViewMgr.showTips(text);
/**
 * Price of the next purchase today: with buy_count 2 the lookup reads row 3 of the costs. An
 * unknown record counts as nothing bought and gives the price of row 1. The callers take 0 to mean
 * that no purchase is left.
 */
const nextPrice = () => g.GuildCtrl.m_curModel.getDungeonBuyLoss(g.GuildCtrl.m_curModel.scmd18052Data?.buy_count ?? 0);

/** Lines up for the boss that stands. */
export function lineUpForDungeon(): void {
  // Saved before the line-up opens, since the fight that follows takes its target from there and
  // not from guildDungeonCurId.
  saveGuildDungeonFightData(g.GuildCtrl.m_curModel.guildDungeonCurId);
  g.EmbattleCtrl.openEmbattle(embattleType.guildDungeon, embattleSecType.guildDungeon);
}

/**
 * Without an attempt left, confirming buys one and does not fight by itself: purchase.fight
 * travels with the request, and scmd18057 hands the type from the answer on to the listeners.
 */
export function challengeInDungeon(): void {
  if (g.EntityMgr.getIsFighting(true)) return;
  if (g.GuildCtrl.m_curModel.getDungeonAttempts() > 0) return lineUpForDungeon();
  const price = nextPrice();
  if (price) g.AlertCtrl.confirm(StringUtil.format(priceQuestion, price), () => send18057Msg(purchase.fight));
  else say(noMorePurchases);
}

export function sweepInDungeon(): void {
  // The boss is taken before the question is asked, so the sweep goes to the one that stood then,
  // even if another has taken its place by the time the player confirms. An unknown record shows a
  // damage of 0.
  const { guildDungeonCurId: boss, scmd18052Data: record } = g.GuildCtrl.m_curModel;
  const hurt = record?.max_hurt.dataNum ?? 0;
  if (g.GuildCtrl.m_curModel.getDungeonAttempts() > 0) {
    const question = "确定按照上次挑战的伤害<font color='#177a06'>[0]</font>扫荡一次吗？";
    return g.AlertCtrl.confirm(StringUtil.format(question, hurt), () => send18054Msg(boss));
  }
  // From here on no attempt is left. The price fills [0] and the damage fills [1] of the question.
  const price = nextPrice();
  if (!price) return say('当前没有扫荡次数，且购买次数已到达本日上限');
  const question = "挑战次数不足，是否花费<font color='#177a06'>[0]仙玉</font>购买<font color='#177a06'>1</font>点挑战次数并扫荡？\n"
    + "(扫荡根据上次的伤害量<font color='#177a06'>[1]</font>进行结算)";
  g.AlertCtrl.confirm(StringUtil.format(question, price, hurt), () => send18057Msg(purchase.sweep));
}

/**
 * Buys an attempt and nothing more, and only when none is left: a single unused attempt is enough
 * to turn the purchase down.
 */
export function buyDungeonAttempt(): void {
  if (g.GuildCtrl.m_curModel.getDungeonAttempts() > 0) return say('当前仍有秘境次数，无需购买');
  const price = nextPrice();
  if (price) g.AlertCtrl.confirm(StringUtil.format(priceQuestion, price), () => send18057Msg(purchase.only));
  else say(noMorePurchases);
}

export function inspireGuild(): void {
  // The question names the total that the guild would reach, not the step: after 3 inspirations it
  // says 2 * (3 + 1) = 8, after 9 it says 20. At 10 the player gets a tip instead.
  const count = g.GuildCtrl.m_curModel.scmd18052Data?.gw_count ?? 0;
  if (count >= mostInspiring) say('当前已达到鼓舞上限');
  else g.AlertCtrl.confirm(StringUtil.format(g.GuildCtrl.gLang(texts.inspire), percentEach * (count + 1)), send18055Msg);
}

export function rallyGuild(): void {
  const post = g.GuildCtrl.getGuildPost();
  if (post !== Positions.Leader && post !== Positions.ScoutLeader) return say('只有掌门和副掌门才可发起集结');
  // Time still to wait: with next_mass_time 1000 and a clock at 940, 60 remain and the rally is
  // held back; at 1000 it may ring. An unknown record counts as 0, which lies in the past, so
  // nothing is held back.
  const wait = (g.GuildCtrl.m_curModel.scmd18052Data?.next_mass_time ?? 0) - g.NetMgr.getTime();
  if (wait > 0) say('冷却中，请耐心等待时间结束');
  else g.AlertCtrl.confirm(g.GuildCtrl.gLang(texts.rally), send18056Msg);
}

// ---- answers

/** A refused fight closes nothing: mates may have felled the boss, and the line-up then waits for the next one. */
export function scmd18053({ res, msg, hurt }: Answer<18053>): void {
  // The outcome is kept on the controller before the branches, so it is there for a refusal as
  // well as for a success.
  Object.assign(g.GuildCtrl, { m_isChallengeSuccess: res === 1, m_hurt: hurt });
  if (res !== 1) {
    g.GlobalCtrl.showErrorMsg(msg);
    // The target moves to the boss that stands now, and this must happen before the next line,
    // because getGuildDungeonUnitId looks up the saved id. If that boss has no row in the table,
    // the unit is 0 and 14015 isn't sent.
    saveGuildDungeonFightData(g.GuildCtrl.m_curModel.guildDungeonCurId);
    const next = getGuildDungeonUnitId();
    return next ? g.FightCtrl.send14015(next, embattleType.guildDungeon) : undefined;
  }
  for (const view of [ViewConst.guildDungeonUi, ViewConst.guildMainUi]) g.ViewMgr.closeView(view);
}

/**
 * The message is shown whatever the result, but the event goes out on success alone. The handler
 * leaves gw_count as it is.
 */
export function scmd18055({ res, msg }: Answer<18055>): void {
  g.GlobalCtrl.showErrorMsg(msg);
  if (res === 1) g.GuildCtrl.m_curModel.sendEvent(GUILD_INSPIRED_EVT);
}

export function scmd18057({ res, msg, type }: Answer<18057>): void {
  g.GlobalCtrl.showErrorMsg(msg);
  if (res !== 1) return;
  // The attempts are not counted up here: the record is asked for anew, and scmd18052Handler then
  // sets the count and the badge from the server's numbers.
  send18052Msg();
  g.GuildCtrl.m_curModel.sendEvent(GUILD_DUNGEON_ATTEMPT_BOUGHT_EVT, type);
}
