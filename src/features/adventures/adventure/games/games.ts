/** Operations of the adventure's controller: quizzes, lotteries, and rock-paper-scissors. */
import { g } from '../../../../core/g.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { BASE_ID_GOLD, BASE_ID_ICON } from '../../../../ui/item/PropsConst.ts';
import {
  ADVENTURE_LOTTERY_DRAWN_EVT, ADVENTURE_LOTTERY_EVT, ADVENTURE_QUIZ_ANSWER_EVT, ADVENTURE_QUIZ_EVT, MORRA_EVT, MORRA_RESULT_EVT,
  resources,
} from '../AdvConst.ts';
import type { AdvGridVo, AdvLotteryVo, AdvStakeVo } from '../records.ts';

/** In a quiz. */
const questions = 3;

export function regGames(): void {
  const { AdvCtrl } = g;
  AdvCtrl.aNetLit(11069, recvQuestion);
  AdvCtrl.aNetLit(11070, answer => AdvCtrl.isGranted(answer) && AdvCtrl.sendEvent(ADVENTURE_QUIZ_ANSWER_EVT, answer.answer, answer.real_answer));
  AdvCtrl.aNetLit(11074, answer => AdvCtrl.isGranted(answer) && AdvCtrl.sendEvent(MORRA_RESULT_EVT, answer.guess, answer.tar_guess));
  AdvCtrl.aNetLit(11091, ({ grid_id: id, lottery_list }) => openLtryUi({
    id, list: lottery_list.map(({ item_bid: baseId, pos, num }) => ({ baseId, pos, num })).sort((a, b) => a.pos - b.pos),
  }));
  AdvCtrl.aNetLit(11092, answer => AdvCtrl.isGranted(answer) && AdvCtrl.sendEvent(ADVENTURE_LOTTERY_DRAWN_EVT, answer.gain_pos));
}

// ---- the quiz

export function openAnsrUi(): void {
  g.AdvCtrl.closeEnterUi();
  g.AdvCtrl.showViewThen(ViewConst.adventureAnswerUi, () => send11069(), resources);
}

export function closeAnsrUi(): void {
  g.AdvCtrl.closeView(ViewConst.adventureAnswerUi);
}

/** Asks for the next question of a quiz: without a cell, of the one under way. */
export function send11069(grid_id: number = g.AdvCtrl.ansrGridId): void {
  g.AdvCtrl.snMsg(11069, { grid_id });
}

function recvQuestion({ grid_id: gridId, index, correct, desc, option1, option2, option3, option4, rule }: Answer<11069>) {
  g.AdvCtrl.canAnsr = true;
  g.AdvCtrl.sendEvent(ADVENTURE_QUIZ_EVT, {
    gridId, txt: desc, ansrLs: [option1, option2, option3, option4].map((text, place) => ({ gridId, baseId: Number(text), idx: place + 1 })),
    mIdx: questions, cIdx: index, aAward: getAnsrAwdLs(rule, questions), cAward: getAnsrAwdLs(rule, correct),
  });
}

/** Each question takes one answer. */
export function send11070(grid_id: number, answer: number): void {
  if (!g.AdvCtrl.canAnsr) return;
  g.AdvCtrl.canAnsr = false;
  g.AdvCtrl.snMsg(11070, { grid_id, answer });
}

/** What so many right answers bring, by a rule like "[{1,[{4,10000}]},{2,[{4,30000}]}]". */
export function getAnsrAwdLs(rule: string, count: number): { base_id: number; quantity: number }[] {
  const entry = [...rule.matchAll(/\{\s*(\d+)\s*,\s*\[([^\]]*)\]\s*\}/g)].find(one => Number(one[1]) === count);
  return [...entry?.[2].matchAll(/\{\s*(\d+)\s*,\s*(\d+)\s*\}/g) ?? []].map(one => ({ base_id: Number(one[1]), quantity: Number(one[2]) }));
}

// ---- the lottery

export function send11091(grid_id: number): void {
  g.AdvCtrl.snMsg(11091, { grid_id });
}

export function send11092(grid_id: number): void {
  g.AdvCtrl.snMsg(11092, { grid_id });
}

function openLtryUi(lottery: AdvLotteryVo): void {
  g.AdvCtrl.ltryDt = lottery;
  g.AdvCtrl.showViewThen(ViewConst.adventureLotteryUi, () => g.AdvCtrl.ltryDt && g.AdvCtrl.sendEvent(ADVENTURE_LOTTERY_EVT, g.AdvCtrl.ltryDt));
}

export function closeLtryUi(): void {
  g.AdvCtrl.ltryDt = undefined;
  g.AdvCtrl.closeView(ViewConst.adventureLotteryUi);
}

// ---- rock-paper-scissors

/** By the number of the bet; there is no bet 0. */
const stakes: AdvStakeVo[] = [
  { type: BASE_ID_ICON, value: 0 }, { type: BASE_ID_ICON, value: 50_000 }, { type: BASE_ID_ICON, value: 200_000 },
  { type: BASE_ID_GOLD, value: 50 }, { type: BASE_ID_GOLD, value: 200 },
];

export function openMorraUi({ id }: AdvGridVo): void {
  g.AdvCtrl.morraUiDt = { id, moneyArr: stakes };
  g.AdvCtrl.showViewThen(ViewConst.adventureMorraUi, () => g.AdvCtrl.morraUiDt && g.AdvCtrl.sendEvent(MORRA_EVT, g.AdvCtrl.morraUiDt), resources);
}

export function closeMorraUi(): void {
  g.AdvCtrl.closeView(ViewConst.adventureMorraUi);
}

export function send11074(grid_id: number, bet: number, guess: number): void {
  g.AdvCtrl.snMsg(11074, { grid_id, bet, guess });
}
