/** What the idle campaign tells its screens. */
import type { int64 } from '../../../net/int64.ts';
import type { ItemRow } from '../../../ui/item/PropsCtrl.ts';

/** An item, or a currency, and how much of it. */
export interface Reward {
  itemId: number;
  count: number;
}

/** The same with the item's row of its table. */
export interface ShownReward extends Reward {
  data?: ItemRow;
}

/** How long the party has idled. */
export interface TimeRecord {
  /** "00:12:30", and the most that counts. */
  timeStr: string;
  maxTimeStr: string;
  /** The whole minutes as a share of the most. */
  precent: number;
  /** Since when, and until when it earns; in the server's seconds. */
  lastTime: number;
  maxEndTime: number;
}

/** What was earned, and the role's level then and before. */
export interface GainRecord {
  lv: number;
  curExp: int64;
  maxExp: int64;
  /** The time that it covers: "01:00:00". */
  timeContent: string;
  /** None if nothing was earned. */
  awardsInfo?: ShownReward[];
  /** The experience from before. */
  lastCurExp: number;
  /** What the level before took, if the level has risen since; else 0. */
  lastMaxExp: number;
}

/** What the present stage can bring. */
export interface QuickBase {
  awardsInfo?: ShownReward[];
}

/** How often quick idling is left today. */
export interface QuickCount {
  isFree: boolean;
  left_free_count: number;
  /** Once no free one is left: how many can be paid ("3次"), what the next one costs, and whether none is left. */
  content?: string;
  next_cost?: number;
  isOver?: boolean;
}

/** What a minute of idling earns. */
export interface MinuteGains {
  roleExp: number;
  heroExp: number;
  coinCount: number;
  /** Bounty points. */
  intelligence: number;
}

/** A chapter in their list. */
export interface ChapterRow {
  num: number;
  chapterName: string;
  bgIndex: number;
  isPass: boolean;
  /** How far the player is in the present chapter. */
  hgContent?: string;
  /** A later chapter needs this level, or else the chapter before it. */
  limitLv?: number;
  isLock?: boolean;
  /** What its stage earns in a minute, and what it can bring. */
  awardsInfo?: MinuteGains;
  itemData?: ShownReward[];
}

/** The award for a stage's boss. */
export interface BossAward {
  isInit: true;
  stageId: number;
  stageName: string;
  /** How far the player is: markup. */
  stageContent: string;
  itemData: ShownReward[];
  /** The boss is beaten, and the award taken. */
  isPass: boolean;
  isGain: boolean;
}

/** A task that earns the opening gifts. */
export interface OpeningTask {
  id: number;
  cVal: number;
  /** The progress to reach. */
  tVal: number;
  /** 0 and 1 still open. */
  status: number;
  /** The one to do next. */
  isCur?: boolean;
}

export interface OpeningTasks {
  /** In seconds. */
  eTime: number;
  tasks: OpeningTask[];
}

/** What a minute earns of one thing, before the bonuses; and these, in ten thousandths. */
export interface HangupInfoItemVo {
  /** The item's base id. */
  icon: number;
  /** At the present stage, and at the next one; 0 without one. */
  crtVal: number;
  nextVal: number;
  /** Of the VIP rank, and of the privilege gift, if the player has it. */
  vipAddVal: number;
  tqAddVal: number;
  hasBuyTq: boolean;
}
