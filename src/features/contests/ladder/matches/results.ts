/** Operations of the ladder's controller: a match was fought. Its bouts show one after another, and then what it has brought. */
import { g } from '../../../../core/g.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { int64 } from '../../../../net/int64.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { type KfLolChangeVo, type KfLolResultVo, LADDER_RESULT_EVT, tabType } from '../KfLolConst.ts';

/** So long the ladder shows before the result lies over it, in ms. */
const resultDelay = 100;

export function rv14306(answer: Answer<14306>): void {
  g.KfLolCtrl.resultData = resultOf(answer);
  g.KfLolCtrl.bouts.begin(answer.record_ids.map(({ id }) => id));
}

function resultOf(answer: Answer<14306>): KfLolResultVo {
  const { old_level, new_level, new_exp, new_point, adv_res_list, record_ids } = answer;
  const [before, after] = [old_level, new_level].map(g.KfLolCtrl.getDanInfo);
  return {
    type: answer.match_type, resultType: answer.result, danNum: old_level, danIconKey1: before?.prefix ?? 0, danName1: before?.name ?? '',
    danNum2: new_level, danIconKey2: after?.prefix ?? 0, danName2: after?.name ?? '',
    progress: new_exp, maxProgress: (after ?? before)?.need_exp ?? 0, lanProgress: answer.new_cache_exp,
    isShowProgress: !adv_res_list.length, resultList: adv_res_list.map(({ res }) => res),
    goodsList: answer.award.map(({ base_id, num: quantity }) => ({ base_id, quantity })),
    changeTxtList: [
      { keyStr: '段位经验', curValue: new_exp, changeValue: gainedIn(answer) },
      { keyStr: '精英积分', curValue: new_point, changeValue: new_point - answer.old_point },
    ],
    isWatched: record_ids.length > 0,
  };
}

/** Experience counts on from one tier into the next. */
function gainedIn({ old_level, new_level, old_exp, new_exp }: Answer<14306>): KfLolChangeVo['changeValue'] {
  const needed = (tier: number) => g.KfLolCtrl.getDanInfo(tier)?.need_exp ?? 0;
  if (old_level < new_level) return new_exp + needed(old_level) - old_exp;
  if (old_level > new_level) return new_exp - old_exp - needed(new_level);
  return new_exp - old_exp;
}

// ---- bouts

export const isStageEmpty = (): boolean => g.KfLolCtrl.bouts.isEmpty;

/** Asks for a bout, of the ladder or of the arena for several teams. */
export function sendCVideo(record_id: int64): void {
  g.KfLolCtrl.snMsg(14318, { record_id });
}

export function rv14318(answer: Answer<14318>): void {
  const isComing = g.KfLolCtrl.isGranted(answer);
  g.DzrCtrl.on14318(answer);
  g.KfLolCtrl.bouts.answered(isComing);
}

/** A bout has ended. One that was watched once more leads back to the ladder; who went elsewhere meanwhile stays there, and only sees the result. */
export function remainStage(): void {
  const { bouts } = g.KfLolCtrl;
  if (g.FightCtrl.isUnwatched) {
    bouts.forget();
    openSucUi();
  } else if (bouts.isOn) {
    bouts.goOn();
  } else {
    cliSucUiBackBtn();
  }
}

/** A record has ended. */
export function lookVdEnd(): void {
  if (g.FightCtrl.isUnwatched) return;
  g.MainCtrl.returnFromBattle();
  g.KfLolCtrl.openKfLolUi(tabType.tabIndex_3);
}

// ---- the result

/** There is no more to see. */
export function showLadder(): void {
  cliSucUiBackBtn();
  g.Schedule.timesCall(resultDelay, 1, openSucUi);
}

export function openSucUi(): void {
  const { KfLolCtrl } = g;
  const { resultData: result } = KfLolCtrl;
  if (!result) return;
  KfLolCtrl.resultData = undefined;
  g.FightCtrl.openResult(ViewConst.kfLolSucceedUi, () => KfLolCtrl.sendEvent(LADDER_RESULT_EVT, result), ['kfLol.json']);
}

export function closeSucUi(): void {
  g.KfLolCtrl.closeView(ViewConst.kfLolSucceedUi);
}

/** Back to the search for the next opponent. */
export function cliSucUiBackBtn(): void {
  closeSucUi();
  g.MainCtrl.returnFromBattle();
  g.KfLolCtrl.openKfLolUi();
  g.KfLolCtrl.opMatchUi();
}
