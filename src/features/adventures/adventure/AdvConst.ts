/** The adventure: what lies behind the cells of a floor, what its buttons do, and what its model tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { AdvTargetRow } from './AdvModel.ts';
import type {
  AdvBatchBuyVo, AdvBoxVo, AdvBuffVo, AdvFightVo, AdvFloorVo, AdvGoods, AdvGridVo, AdvHeroVo, AdvKillVo, AdvLotteryVo, AdvMorraVo,
  AdvQuizVo, AdvResultItemVo, AdvShopBuyVo, AdvTalkVo, AdvUseTarget,
} from './records.ts';

// ---- events of cells

/** Fights: the guards by their levels, and the great one. */
export const [EVT1_SGC, EVT2_SGC, EVT3_SGC, EVT4_SGC, EVT100_SGC] = [1, 2, 3, 4, 100];
/** Quizzes. */
export const [EVT9_SGC, EVT10_SGC] = [9, 10];
/** A talk with three answers, a choice between two. */
export const [EVT14_SGC, EVT15_SGC] = [14, 15];
/** A box for a key, rock-paper-scissors, something to take, a shop, a lottery. */
export const [EVT17_SGC, EVT22_SGC, EVT23_SGC, EVT24_SGC, EVT25_SGC] = [17, 22, 23, 24, 25];
/** The stairs to the next floor, and nothing. */
export const [NEXT_SGC, NULL_SGC] = [99999, 100000];

/** Heroes of this career stay at home: with them nobody would ever fall. */
export const support = 4;

/** What a soul potion costs, in 仙玉. */
export const BOSS_SGC = 30;

/** What each buff raises, and the number of its picture. */
export const buffNames: Record<number, readonly [name: string, icon: number] | undefined> = {
  21101: ['伤害加成提升', 22], 21201: ['攻击加成提升', 53], 21301: ['闪避几率提升', 79], 21401: ['暴击几率提升', 77], 21501: ['伤害减免提升', 23], 21601: ['防御加成提升', 27],
};
/** By how many percent each stack of a buff raises it. */
export const percentOfStack = .5;

/** What so many stacks of a buff give. */
export function buffText(buff: number, stacks: number): string {
  const name = buffNames[buff]?.[0];
  return name ? `${name}${stacks * percentOfStack}%` : '';
}

/** The main boss stands in the middle. */
export const bossGrid = 13;
/** Where the guards stand, by their levels. */
export const guardGrids = [17, 19, 9, 7];

/** The pictures that its windows share. */
export const resources = ['adventure.json'];

/** The buttons around the floor. */
export const btnType = { btn1: 1, btn2: 2, btn3: 3, btn4: 4, btn5: 5, btn6: 6, btn7: 7, btn8: 8 } as const;
export type AdvButton = (typeof btnType)[keyof typeof btnType];

// ---- what the model tells

/** The whole floor. */
export const MAIN_EVT = eventNamed<[floor: AdvFloorVo]>('ADV1_EVT');
/** The line-up before a run, and whom that concerns. */
export const HFIGHT_EVT = eventNamed<[slots: (HeroVo | undefined)[], hero: HeroVo]>('ADV2_EVT');
export const ANSWER_EVT = eventNamed<[quiz: AdvQuizVo]>('ADV3_EVT');
export const ADDUP_EVT = eventNamed<[items: AdvResultItemVo[]]>('ADV4_EVT');
export const GUARD_EVT = eventNamed<[fight: AdvFightVo]>('ADV5_EVT');
/** A potion: 1 for life, 2 for souls; for whom, how many there are and may be used, and who fights. */
export const SPCL_EVT = eventNamed<[kind: number, targets: AdvUseTarget[], held: number, left: number, heroId: number]>('ADV6_EVT');
/** Who fights from now on. */
export const SHERO_EVT = eventNamed<[heroId: number, hero?: AdvHeroVo]>('ADV8_EVT');
/** Who is to get the potion. */
export const ISHERO_EVT = eventNamed<[heroId: number]>('ADV9_EVT');
export const ISBOSS_EVT = eventNamed<[gridId: number]>('ADV10_EVT');
/** A cell has changed. */
export const SINGLE_EVT = eventNamed<[grid: AdvGridVo]>('ADV11_EVT');
export const MORRA_EVT = eventNamed<[offer: AdvMorraVo]>('ADV12_EVT');
export const MRARS_EVT = eventNamed<[own: number, other: number]>('ADV13_EVT');
export const BUY_EVT = eventNamed<[offer: AdvBatchBuyVo]>('ADV14_EVT');
export const KILLS_EVT = eventNamed<[kills: number, next: number, isAllTaken: boolean]>('ADV15_EVT');
/** Life and soul potions, merchant's tokens, and how many potions of each kind may still be used. */
export const ASSET_EVT = eventNamed<[life: number, soul: number, tokens: number, lifeLeft: number, soulLeft: number]>('ADV16_EVT');
export const BUFF_EVT = eventNamed<[buffs: AdvBuffVo[]]>('ADV17_EVT');
/** The player's answer, and the right one. */
export const ASRUI_EVT = eventNamed<[answer: number, right: number]>('ADV18_EVT');
/** Whether a reward for kills waits. */
export const MRED_EVT = eventNamed<[badge: { isRed: boolean }]>('ADV20_EVT');
export const TURN_EVT = eventNamed<[lottery: AdvLotteryVo]>('ADV21_EVT');
export const TURNIN_EVT = eventNamed<[position: number]>('ADV22_EVT');
export const RANK_EVT = eventNamed<[board: Answer<15001>]>('ADV24_EVT');
export const AWARD_EVT = eventNamed<[targets: { award: AdvTargetRow[]; info: AdvKillVo[] }]>('ADV25_EVT');
export const TARGET_EVT = eventNamed<[kills: AdvKillVo[]]>('ADV32_EVT');
/** A choice, a box, a talk. */
export const EVT1 = eventNamed<[talk: AdvTalkVo]>('e1');
export const EVT2 = eventNamed<[box: AdvBoxVo]>('e2');
export const EVT3 = eventNamed<[talk: AdvTalkVo]>('e3');
/** The treasure shop, and when it closes; and what was bought there. */
export const EVT4 = eventNamed<[shop: { data: { list: AdvGoods[] }; time: number }]>('e4');
export const EVT5 = eventNamed<[goodsId: number]>('e5');
/** The same of the mystic shop. */
export const EVT6 = eventNamed<[goodsId: number]>('e6');
export const EVT7 = eventNamed<[goods: AdvGoods[]]>('e7');
export const EVT8 = eventNamed<[purchase: AdvShopBuyVo]>('e8');
