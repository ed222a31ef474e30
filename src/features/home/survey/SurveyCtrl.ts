/*
 * Holds whether the questionnaire is offered and passes its messages between server and view. The
 * answer to 11141 sets the state and has the city update its button; 11142 brings the questions,
 * which go out as an event in the view's field names; 11143 hands in the answers and 11144 claims
 * the reward. The questions and choices themselves aren't stored here.
 */
import { g } from '../../../core/g.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer, Ask } from '../../../net/schema/index.ts';
import { EStatus, SURVEY_ACCEPTED_EVT, SURVEY_MULTIPLE_CHOICE_EVT, SURVEY_QUESTIONNAIRE_EVT, SURVEY_SINGLE_CHOICE_EVT } from './SyConst.ts';

/** Carries the events of the questionnaire. */
export class SurveyModel extends ModelBase {}

/** The questionnaire that the operator runs: whether there is one, its questions, the answers, and the reward. */
export class SurveyCtrl extends CtrlBase<SurveyModel> {
  override m_curModel = new SurveyModel();
  /** An `EStatus`, as the server told it last. */
  status: number = EStatus.open;
  /** Whether the city leads to it. */
  openStatus = false;

  override regNetLit(): void {
    this.aNetLit(11141, this.sd11141Hdr);
    this.aNetLit(11142, this.sd11142Hdr);
    this.aNetLit(11143, this.sd11143Hdr);
    this.aNetLit(11144, this.sd11144Hdr);
  }

  override reqDataBeforeEnter(): void {
    this.send11141();
  }

  /**
   * Goes back to the starting values, so one role's state doesn't show for the next before 11141
   * is answered.
   */
  override clearCtrlState(): void {
    this.status = EStatus.open;
    this.openStatus = false;
  }

  showSurveyView(): void {
    this.showView(ViewConst.surveyUi, ['survey.json']);
  }

  closeSurveyView(): void {
    this.closeView(ViewConst.surveyUi);
  }

  // ---- the server

  send11141(): void {
    this.snMsg(11141);
  }

  private sd11141Hdr({ open, status }: Answer<11141>) {
    this.status = status;
    // Both have to hold: with open at 1 but the status finished, the city doesn't lead here. It is
    // set before the city redraws its button, which follows at once.
    this.openStatus = open === 1 && status !== EStatus.finished;
    g.CityCtrl.showSurveyBtn();
  }

  send11142(): void {
    this.snMsg(11142);
  }

  private sd11142Hdr({ start_time, end_time, answer_list, ...questionnaire }: Answer<11142>) {
    // Renames the fields that the view knows by other names and passes the rest through unchanged.
    const ansList = answer_list.map(({ topic_type, specific_type, option_list, ...question }) =>
      ({ ...question, topicT: topic_type, specificT: specific_type, options: option_list }));
    this.sendEvent(SURVEY_QUESTIONNAIRE_EVT, { ...questionnaire, sTime: start_time, eTime: end_time, ansList });
  }

  send11143(list: Ask<11143>['list']): void {
    this.snMsg(11143, { list });
  }

  private sd11143Hdr({ res, msg }: Answer<11143>) {
    if (res) this.sendEvent(SURVEY_ACCEPTED_EVT);
    else g.GlobalCtrl.showErrorMsg(msg);
  }

  /** Claims the reward. */
  send11144(): void {
    this.snMsg(11144);
  }

  private sd11144Hdr({ res, msg }: Answer<11144>) {
    // A refused claim shows the message and leaves the view open, so the player can try again.
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    this.closeSurveyView();
    // Asks for the state again, so that the city's button follows what the claim changed.
    this.send11141();
  }

  // ---- taps on options

  seSingle(id: string): void {
    // The tap goes out as an event with the option's id; whoever listens keeps the choice.
    this.sendEvent(SURVEY_SINGLE_CHOICE_EVT, id);
  }

  seMany(id: string): void {
    this.sendEvent(SURVEY_MULTIPLE_CHOICE_EVT, id);
  }
}
