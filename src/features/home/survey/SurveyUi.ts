import type { Group } from '../../../engine/display/Group.ts';
import type { EditableText } from '../../../engine/text/EditableText.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { BagGAwItem } from '../../items/bag/BagGAwItem.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import type { Ask } from '../../../net/schema/index.ts';
import { optionsOf, SyDuoxItem, SyDxItem } from './options.ts';
import {
  EStatus, ETopic, EType, type Question, type Questionnaire, SURVEY_ACCEPTED_EVT, SURVEY_MULTIPLE_CHOICE_EVT, SURVEY_QUESTIONNAIRE_EVT,
  SURVEY_SINGLE_CHOICE_EVT,
} from './SyConst.ts';

/** So many options can be chosen at most. */
const mostChosen = 3;
/** Few options share the window's height; many are lower. */
const highestRow = 90;

/** The questionnaire: an invitation, its questions one by one, and the thanks for them. */
export class SurveyUi extends Popup {
  /** All of it. */
  declare cp1: Group;
  /** The invitation, and what accepts it. */
  declare cp3: Group;
  declare cp4: Button;
  /** One of the options is to be chosen: the question, what goes on, the options and what scrolls them. */
  declare cp5: Group;
  declare cp6: Label;
  declare cp7: Button;
  declare cp9: Group;
  declare cp8: Scroller;
  /** The same where several can be chosen. */
  declare cp10: Group;
  declare cp11: Label;
  declare cp12: Button;
  declare cp14: Group;
  declare cp13: Scroller;
  /** Words are asked for: the question, what goes on, and the words. */
  declare cp15: Group;
  declare cp16: Label;
  declare cp17: Button;
  declare cp18: EditableText;
  /** The thanks: the button that claims them, and the rewards. */
  declare cp19: Group;
  declare cp20: Button;
  declare cp22: Group;
  declare cp23: Button;
  private info?: Questionnaire;
  /** The questions that haven't shown yet, and the one that does. */
  private answer_list: Question[] = [];
  private answer_data?: Question;
  /** One answer for each question, even if the server has refused them. */
  private readonly commit_list = new Map<Question, Ask<11143>['list'][number]>();

  constructor() {
    super('SurveyUiSkin', g.SurveyCtrl, 'cp1');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { cp4, cp7, cp12, cp17, cp20, cp23 } = this;
    this.button(cp4, this.uptAnIf);
    this.button(cp7, () => this.answerBy(this.cp9));
    this.button(cp12, () => this.answerBy(this.cp14));
    this.button(cp17, this.answerInWords);
    this.button(cp20, () => g.SurveyCtrl.send11144());
    this.button(cp23, this.onHide);
    this.aDEvtLit(SURVEY_QUESTIONNAIRE_EVT, this.begin, this);
    this.aDEvtLit(SURVEY_ACCEPTED_EVT, this.thank, this);
    this.aDEvtLit(SURVEY_SINGLE_CHOICE_EVT, this.chooseOne, this);
    this.aDEvtLit(SURVEY_MULTIPLE_CHOICE_EVT, this.chooseMore, this);
  }

  override onShow(): void {
    super.onShow();
    g.SurveyCtrl.send11142();
  }

  override onDestroy(): void {
    super.onDestroy();
    for (const one of [this.cp9, this.cp14, this.cp22]) disposeDataGroup(one);
  }

  private begin(event: Notice<typeof SURVEY_QUESTIONNAIRE_EVT>) {
    this.info = event.getData();
    this.answer_list = [...this.info.ansList];
    this.commit_list.clear();
    const { status } = g.SurveyCtrl;
    if (status === EStatus.open) this.showPage(this.cp3);
    else if (status === EStatus.answered) this.thank();
  }

  private showPage(page: Group) {
    for (const one of [this.cp3, this.cp5, this.cp10, this.cp15, this.cp19]) one.visible = one === page;
  }

  // ---- questions

  /** Shows the next question; after the last one, the thanks. */
  private uptAnIf() {
    const question = this.answer_data = this.answer_list.shift();
    if (!question) return this.thank();
    for (const button of [this.cp7, this.cp12, this.cp17]) button.label = this.answer_list.length ? '下一题' : '提交';
    const { topicT, specificT, title } = question;
    const options = topicT === ETopic.options ? optionsOf(question.option) : [];
    if (!options.length) {
      this.cp16.text = title;
      this.cp18.text = '';
      this.showPage(this.cp15);
    } else if (specificT === EType.many) {
      this.cp11.text = title;
      this.offer(this.cp14, this.cp13, options.map(one => Object.assign(new SyDuoxItem(), { data: one })));
      this.showPage(this.cp10);
    } else {
      this.cp6.text = title;
      this.offer(this.cp9, this.cp8, options.map(one => Object.assign(new SyDxItem(), { data: one })));
      this.showPage(this.cp5);
    }
  }

  private offer(place: Group, scroller: Scroller, rows: (SyDxItem | SyDuoxItem)[]) {
    disposeDataGroup(place);
    const height = Math.min(highestRow, scroller.height / rows.length);
    for (const [index, row] of rows.entries()) {
      Object.assign(row, { y: height * index, height });
      place.addChild(row);
    }
    scroller.stopAnimation();
    scroller.scrollV = 0;
  }

  private chooseOne(event: Notice<typeof SURVEY_SINGLE_CHOICE_EVT>) {
    const id = event.getData();
    for (const row of rowsOf(this.cp9)) row.selected = row.data.id === id;
  }

  private chooseMore(event: Notice<typeof SURVEY_MULTIPLE_CHOICE_EVT>) {
    const id = event.getData();
    const rows = rowsOf(this.cp14);
    const row = rows.find(one => one.data.id === id);
    if (!row) return;
    if (!row.selected && rows.filter(one => one.selected).length >= mostChosen) g.GlobalCtrl.showErrorMsg('只能选择三个哦~');
    else row.selected = !row.selected;
  }

  // ---- answers

  private answerBy(options: Group) {
    const chosen = rowsOf(options).filter(one => one.selected).map(one => one.data.id);
    this.answer(chosen.join(','), '主公大人你还没选择答案呢~');
  }

  private answerInWords() {
    this.answer(this.cp18.text, '主公大人你还没填写答案呢~');
  }

  /** Goes on to the next question; all answers go out together. */
  private answer(option: string, reminder: string) {
    const question = this.answer_data!;
    if (question.must && !option) return g.GlobalCtrl.showErrorMsg(reminder);
    this.commit_list.set(question, { option_id: question.id, type: question.specificT, option });
    if (this.answer_list.length) this.uptAnIf();
    else g.SurveyCtrl.send11143([...this.commit_list.values()]);
  }

  // ---- thanks

  private thank() {
    disposeDataGroup(this.cp22);
    for (const [index, reward] of this.info!.rewards.entries()) {
      const cell = new BagGAwItem(reward);
      cell.setPos(118 * index + 68, 79);
      this.cp22.addChild(cell);
    }
    this.cp22.width = 118 * this.info!.rewards.length + 18;
    this.showPage(this.cp19);
  }
}

const rowsOf = (place: Group) => place.children as unknown as (SyDxItem | SyDuoxItem)[];
