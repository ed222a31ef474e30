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

export const ADVENTURE_FLOOR_EVT = eventNamed<[floor: AdvFloorVo]>('ADV1_EVT');
/** Before a run; with the hero who has joined or left. */
export const ADVENTURE_LINE_UP_EVT = eventNamed<[slots: (HeroVo | undefined)[], hero: HeroVo]>('ADV2_EVT');
export const ADVENTURE_QUIZ_EVT = eventNamed<[quiz: AdvQuizVo]>('ADV3_EVT');
export const ADVENTURE_RESULT_EVT = eventNamed<[items: AdvResultItemVo[]]>('ADV4_EVT');
export const ADVENTURE_GUARD_EVT = eventNamed<[fight: AdvFightVo]>('ADV5_EVT');
/** 1 for life, 2 for souls; for whom, how many there are and may be used, and who fights. */
export const ADVENTURE_POTION_EVT = eventNamed<[kind: number, targets: AdvUseTarget[], held: number, left: number, heroId: number]>('ADV6_EVT');
/** Who fights from now on. */
export const ADVENTURE_FIGHTER_EVT = eventNamed<[heroId: number, hero?: AdvHeroVo]>('ADV8_EVT');
/** Who is to get the potion. */
export const ADVENTURE_POTION_HERO_EVT = eventNamed<[heroId: number]>('ADV9_EVT');
export const ADVENTURE_POTION_GUARD_EVT = eventNamed<[gridId: number]>('ADV10_EVT');
export const ADVENTURE_CELL_CHANGED_EVT = eventNamed<[grid: AdvGridVo]>('ADV11_EVT');
export const MORRA_EVT = eventNamed<[offer: AdvMorraVo]>('ADV12_EVT');
export const MORRA_RESULT_EVT = eventNamed<[own: number, other: number]>('ADV13_EVT');
export const ADVENTURE_POTION_SALE_EVT = eventNamed<[offer: AdvBatchBuyVo]>('ADV14_EVT');
export const KILLS_EVT = eventNamed<[kills: number, next: number, isAllTaken: boolean]>('ADV15_EVT');
/** Life and soul potions, merchant's tokens, and how many potions of each kind may still be used. */
export const ADVENTURE_SUPPLIES_EVT = eventNamed<[life: number, soul: number, tokens: number, lifeLeft: number, soulLeft: number]>('ADV16_EVT');
export const ADVENTURE_BUFFS_EVT = eventNamed<[buffs: AdvBuffVo[]]>('ADV17_EVT');
/** The player's answer, and the right one. */
export const ADVENTURE_QUIZ_ANSWER_EVT = eventNamed<[answer: number, right: number]>('ADV18_EVT');
/** Whether a reward for kills waits. */
export const ADVENTURE_KILL_BADGE_EVT = eventNamed<[badge: { isRed: boolean }]>('ADV20_EVT');
export const ADVENTURE_LOTTERY_EVT = eventNamed<[lottery: AdvLotteryVo]>('ADV21_EVT');
export const ADVENTURE_LOTTERY_DRAWN_EVT = eventNamed<[position: number]>('ADV22_EVT');
export const ADVENTURE_RANKING_EVT = eventNamed<[board: Answer<15001>]>('ADV24_EVT');
export const ADVENTURE_KILL_TARGETS_EVT = eventNamed<[targets: { award: AdvTargetRow[]; info: AdvKillVo[] }]>('ADV25_EVT');
export const ADVENTURE_KILL_PROGRESS_EVT = eventNamed<[kills: AdvKillVo[]]>('ADV32_EVT');
export const ADVENTURE_CHOICE_EVT = eventNamed<[talk: AdvTalkVo]>('e1');
export const ADVENTURE_BOX_EVT = eventNamed<[box: AdvBoxVo]>('e2');
export const ADVENTURE_TALK_EVT = eventNamed<[talk: AdvTalkVo]>('e3');
/** With the time when it closes. */
export const ADVENTURE_TREASURE_SHOP_EVT = eventNamed<[shop: { data: { list: AdvGoods[] }; time: number }]>('e4');
export const ADVENTURE_TREASURE_BOUGHT_EVT = eventNamed<[goodsId: number]>('e5');
/** In the mystic shop. */
export const ADVENTURE_MYSTIC_BOUGHT_EVT = eventNamed<[goodsId: number]>('e6');
export const ADVENTURE_MYSTIC_SHOP_EVT = eventNamed<[goods: AdvGoods[]]>('e7');
export const ADVENTURE_PURCHASE_EVT = eventNamed<[purchase: AdvShopBuyVo]>('e8');
