/** What draws of events have in common: what they cost, and who pays for them. */
import { g } from '../../../../core/g.ts';
import { RECRUIT_TEN_COUNT, type ShowType } from '../../../../core/lists/RecruitConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { DrawRow } from './DrawTable.ts';

/** How a player stands with a draw, as the zone tells it. */
export interface DrawRecord {
  left_free_times: number;
  /** When the next free one comes; 0 for now. */
  next_free_time: number;
  /** So many more gold can pay for today, where that is limited. */
  remain_draw_num?: number;
  cur_stage?: number;
  stage_list?: Answer<19309>['stage_list'];
}

/** A draw, as its page knows it. */
export interface EventDraw {
  /** What players call it. */
  name: string;
  /** The item that pays, and its small picture. */
  token: number;
  tokenIcon: string;
  /** The question before gold pays. */
  way: ShowType;
  /** Its draws of a day are counted by this, an `ECjType`. */
  counter?: number;
  /** What plays when something was drawn: an effect, how large, and after how many ms the reward shows, if that isn't at its end. Others may
   * join it, each after so many ms. */
  show?: { effect: number; scale?: number; revealed?: number; others?: [effect: number, start: number][] };
  record: () => DrawRecord | undefined;
  /** Whether so many draws cost nothing now, where several at once can. */
  isFree?: (times: number) => boolean;
  row: () => DrawRow | undefined;
  send: (times: number) => void;
  /** Takes what a stage brings. */
  claim?: (stage: number) => void;
}

export interface DrawCost {
  isGold: boolean;
  iconPath: string;
  needCount: number;
  haveCount: number;
}

/** What it costs the player now: tokens, or gold for who has too few. */
export function costOf({ token, tokenIcon, isFree, row: rowOf }: EventDraw, times: number): DrawCost | undefined {
  const row = rowOf();
  if (!row) return undefined;
  const isTen = times === RECRUIT_TEN_COUNT;
  const [items, gold] = isTen ? [row.multi_item_loss, row.multi_gold_loss] : [row.single_item_loss, row.single_gold_loss];
  const [owned, needed] = [g.PropsCtrl.findGoodsNum(token), items[0].num ?? 0];
  if (isFree?.(times)) return { isGold: false, iconPath: tokenIcon, needCount: 0, haveCount: owned };
  if (owned >= needed) return { isGold: false, iconPath: tokenIcon, needCount: needed, haveCount: owned };
  return { isGold: true, iconPath: 'tubiao_2', needCount: gold[0].num ?? 0, haveCount: g.RoleCtrl.getRoleInfo()?.gold ?? 0 };
}

/** Whether the day allows so many more; otherwise the player reads that. */
export function isWithinDay(counter: number | undefined, times: number): boolean {
  const today = counter && g.RechargeCtrl.getCjInfo(counter);
  if (!today || today.cur + times <= today.max) return true;
  g.DesenoActivityCtrl.shLang(8302);
  return false;
}

/** Draws for tokens, or asks whether gold is to pay; not for what the day doesn't allow. */
export function drawFor(draw: EventDraw, times: number): void {
  const cost = costOf(draw, times);
  if (!cost) return;
  if (!cost.isGold) return draw.send(times);
  if (!isWithinDay(draw.counter, times)) return;
  const { remain_draw_num: left = times } = draw.record() ?? {};
  if (left < times) g.ViewMgr.showTips('今日剩余仙玉抽奖次数不足');
  else g.RecruitCtrl.showTips(times, draw.way);
}
