/** The draws that favour one hero: what their pages, results and popups need to know of them. */
import { g } from '../../../../core/g.ts';
import type { EventWith } from '../../../../core/mvc/event.ts';
import { ECjType } from '../../../../core/lists/RechargeConst.ts';
import { ERecruitType, EShowType, type RecruitType } from '../../../../core/lists/RecruitConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { int64 } from '../../../../net/int64.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { BASE_ID_HERO_RECRUIT_ID, BASE_ID_RAIN_WINE } from '../../../../ui/item/PropsConst.ts';
import type { DrawTable } from '../../halls/draws/DrawTable.ts';
import { costOf, type EventDraw } from '../../halls/draws/EventDraw.ts';
import { getModel } from '../standing.ts';
import {
  FAVOURED_HERO_CHOSEN_EVT, FAVOURED_HERO_DRAW_EVT, FAVOURED_HERO_DRAWS_TODAY_EVT, FAVOURED_HERO_STAGES_EVT, FAVOURED_HEROES_DRAWN_EVT,
  FEAST_DRAW_EVT, FEAST_DRAWS_TODAY_EVT, FEAST_HEROES_DRAWN_EVT, FEAST_STAGES_EVT, NEW_HERO_DRAW_EVT, NEW_HERO_DRAWS_TODAY_EVT,
  NEW_HERO_STAGES_EVT, NEW_HEROES_DRAWN_EVT,
} from '../SwingGiftConst.ts';

/**
 * Describes a draw with a favoured hero as one record, so that pages, results and popups can serve
 * three draws without knowing which one they have. Texts, pictures and events are fixed values,
 * while whatever depends on the model or the controller is a function and is looked up when
 * called. A page asks, draws and claims through the record, and the answers come back by way of
 * the model and the listed events. A result finds its draw again by its type.
 */
export interface HeroDraw extends EventDraw {
  type: RecruitType;
  /** Its draws of a day are counted by this. */
  counter: number;
  /** Its title, among the pictures; and the landscape where the hero stands. */
  title: string;
  scene: string;
  /**
   * A function, because these records are built once when the module loads, while the model's
   * content comes and changes later.
   */
  table: () => DrawTable;
  /**
   * Undefined until the first answer to ask has arrived; readers must allow for that.
   */
  record: () => Answer<19036> | Answer<19078> | Answer<19340> | undefined;
  /** A battle with who is promised. */
  battle: () => int64 | undefined;
  /** What tells that it has changed; and its counter. */
  changes: EventWith<any>[];
  /**
   * The three counter events share the feast's type, so a page can listen to any of them with the
   * same handler.
   */
  counted: typeof FEAST_DRAWS_TODAY_EVT;
  /** Shows who has come. */
  result: string;
  /**
   * The feast alone passes the activity on; the other two ignore it, as their requests carry no
   * id.
   */
  ask: (activity: number) => void;
  claim: (stage: number) => void;
  showInfo: () => void;
  showStages: () => void;
}

export const feast: HeroDraw = {
  name: '群贤宴', title: 'feast_title', scene: 'swingGift/jq_bg_tyjy', token: BASE_ID_HERO_RECRUIT_ID, tokenIcon: 'tubiao_25',
  type: ERecruitType.swingGift, way: EShowType.heroRecruit, counter: ECjType.xszm, result: ViewConst.swingGiftEffectUi,
  changes: [FEAST_DRAW_EVT, FEAST_HEROES_DRAWN_EVT, FEAST_STAGES_EVT], counted: FEAST_DRAWS_TODAY_EVT,
  table: () => getModel().recruits,
  record: () => getModel().scmd19036Data,
  battle: () => getModel().scmd19036Data?.record_id,
  // The answer's unique_id picks the run from the table. Before the first answer run is given
  // undefined.
  row: () => getModel().recruits.run(getModel().scmd19036Data?.unique_id),
  ask: activity => g.SwingGiftCtrl.send19036(activity),
  send: times => g.SwingGiftCtrl.send19037(times),
  // Answered by 19039, which brings the new stages itself.
  claim: stage => g.SwingGiftCtrl.send19039(stage),
  showInfo: () => g.SwingGiftCtrl.showHeroRecruitAwardInfoUi(),
  showStages: () => g.SwingGiftCtrl.showHeroRecruitAwardUi(),
};

/** New heroes are introduced. */
export const newcomers: HeroDraw = {
  name: '新秀招募', title: 'newcomers_title', scene: 'swingGift/jq_bg_tyjy', token: BASE_ID_RAIN_WINE, tokenIcon: 'tubiao_37',
  type: ERecruitType.swingGiftNew, way: EShowType.heroRecruitNew, counter: ECjType.xjzm, result: ViewConst.swingGiftEffectNewUi,
  changes: [NEW_HERO_DRAW_EVT, NEW_HEROES_DRAWN_EVT, NEW_HERO_STAGES_EVT], counted: NEW_HERO_DRAWS_TODAY_EVT,
  table: () => getModel().newRecruits,
  record: () => getModel().scmd19078Data,
  // The battle belongs to the record as a whole here, as with the feast, since the player has no
  // say in who is promised.
  battle: () => getModel().scmd19078Data?.record_id,
  row: () => getModel().newRecruits.run(getModel().scmd19078Data?.unique_id),
  ask: () => g.SwingGiftCtrl.send19078(),
  // Shares its token and its result popup with the festival's draw, so neither can tell the two
  // apart; the type has to.
  send: times => g.SwingGiftCtrl.send19079(times),
  claim: stage => g.SwingGiftCtrl.send19080(stage),
  showInfo: () => g.SwingGiftCtrl.showHeroRecruitAwardInfoNewUi(),
  showStages: () => g.SwingGiftCtrl.showHeroRecruitAwardNewUi(),
};

/** The player himself chooses who is promised. */
export const chosen: HeroDraw = {
  name: '新将招募', title: 'festival_title_chosenRecruit', scene: 'midAutumnActivity/dd_bg_qlyy', token: BASE_ID_RAIN_WINE, tokenIcon: 'tubiao_37',
  type: ERecruitType.xjRecruit, way: EShowType.xjRecruit, counter: ECjType.xbxjzm, result: ViewConst.swingGiftEffectNewUi,
  changes: [FAVOURED_HERO_DRAW_EVT, FAVOURED_HEROES_DRAWN_EVT, FAVOURED_HERO_STAGES_EVT, FAVOURED_HERO_CHOSEN_EVT], counted: FAVOURED_HERO_DRAWS_TODAY_EVT,
  table: () => getModel().chosenRecruits,
  record: () => getModel().scmd19340Data,
  // Taken from the favoured hero and not from the record, so another choice means another battle.
  // That is why the choice is among this draw's changes.
  battle: () => getModel().favoured?.record_id,
  // The run still depends on the record's unique_id and not on the hero chosen.
  row: () => getModel().chosenRecruits.run(getModel().scmd19340Data?.unique_id),
  ask: () => g.SwingGiftCtrl.send19340(),
  send: times => g.SwingGiftCtrl.send19341(times),
  // The answer 19343 says only whether it was granted; the stages follow in 19344.
  claim: stage => g.SwingGiftCtrl.send19343(stage),
  showInfo: () => g.SwingGiftCtrl.showXjInfoUi(),
  showStages: () => g.SwingGiftCtrl.showXjAwardUi(),
};

/** By the kind that a result names. */
export const heroDraws: Partial<Record<RecruitType, HeroDraw>> = { [feast.type]: feast, [newcomers.type]: newcomers, [chosen.type]: chosen };

/** Shows who has come, and what the same would cost now. */
export function showGuests(draw: HeroDraw, { times, hero_list }: Pick<Answer<19037>, 'times' | 'hero_list'>): void {
  // Priced for the same number of draws as just made, at the moment the result is shown. After a
  // draw paid with the last token, the price offered can therefore be in gold.
  const cost = costOf(draw, times);
  // Without a cost the empty value itself is passed on in place of an offer. Otherwise recruitType
  // names the draw to repeat, which the popup's own name cannot do.
  g.RecruitCtrl.showGainHeroEffect(draw.result, hero_list, cost && { ...cost, count: times, recruitType: draw.type, isPoint: false });
}
