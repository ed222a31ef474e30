import { g } from '../../../core/g.ts';
import {
  CHAT_BUBBLES_CHANGED_EVT, FIGURE_WORN_EVT, FIGURES_LISTED_EVT, HEAD_BORDERS_CHANGED_EVT, HEAD_WORN_EVT, HEADS_LISTED_EVT,
  LOOK_GAINED_EVT, TITLES_CHANGED_EVT,
} from '../../../core/lists/SettingConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import type { Carried, EventWith } from '../../../core/mvc/event.ts';
import { compareUp } from '../../../core/utils/sorting.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { SettingModel } from './SettingModel.ts';

/** Which looks the player has, and putting them on: titles, head borders, heads, figures and chat bubbles. */
export class Looks extends CtrlBase<SettingModel> {
  override m_curModel = new SettingModel();

  override regNetLit(): void {
    const model = this.m_curModel;
    for (const command of [12201, 12202] as const) this.aNetLit(command, looks => g.RoleCtrl.updateLookInfo(looks));

    this.aNetLit(12211, list => this.keep({ scmd12211Data: list }, TITLES_CHANGED_EVT, true));
    this.onGranted(12212, id => this.takenOff(id, model.scmd12211Data, TITLES_CHANGED_EVT));
    this.onGranted(12213, (id, msg) => {
      g.GlobalCtrl.showErrorMsg(msg);
      this.putOn(id, model.scmd12211Data, TITLES_CHANGED_EVT);
    });
    this.aNetLit(12214, this.recvNewTitle);

    this.aNetLit(12221, list => this.keep({ scmd12221Data: list }, HEAD_BORDERS_CHANGED_EVT, true));
    this.onGranted(12222, id => this.takenOff(id, model.scmd12221Data, HEAD_BORDERS_CHANGED_EVT));
    this.onGranted(12223, id => this.putOn(id, model.scmd12221Data, HEAD_BORDERS_CHANGED_EVT));
    // Whoever shows the borders asks for all of them.
    this.aNetLit(12224, () => this.sendEvent(LOOK_GAINED_EVT));

    this.aNetLit(12231, list => this.keep({ scmd12231Data: list }, HEADS_LISTED_EVT));
    this.onGranted(12232, id => this.changed(id, model.scmd12231Data, HEAD_WORN_EVT));
    this.aNetLit(12241, list => this.keep({ scmd12241Data: list }, FIGURES_LISTED_EVT));
    this.onGranted(12242, id => this.changed(id, model.scmd12241Data, FIGURE_WORN_EVT));

    this.aNetLit(12251, this.recvBubbles);
    this.aNetLit(12252, this.recvNewBubble);
    this.aNetLit(12253, this.recvBubble);
  }

  override clearCtrlState(): void {
    this.m_curModel.forgetLooks();
  }

  // ---- requests: for the lists, and to put something on

  send12211(): void {
    this.snMsg(12211);
  }
  send12213(id: number): void {
    this.snMsg(12213, { id });
  }

  send12221(): void {
    this.snMsg(12221);
  }
  send12223(id: number): void {
    this.snMsg(12223, { id });
  }

  send12231(): void {
    this.snMsg(12231);
  }
  send12232(id: number): void {
    this.snMsg(12232, { id });
  }

  send12241(): void {
    this.snMsg(12241);
  }
  send12242(id: number): void {
    this.snMsg(12242, { id });
  }

  send12251(): void {
    this.snMsg(12251);
  }
  send12253(id: number): void {
    this.snMsg(12253, { id });
  }

  // ---- answers

  /** The server agrees to a change; what it refuses, it gives a reason for. */
  private onGranted(command: 12212 | 12213 | 12222 | 12223 | 12232 | 12242, change: (id: number, msg: string) => void) {
    this.aNetLit(command, ({ res, msg, id }) => res ? change(id, msg) : g.GlobalCtrl.showErrorMsg(msg));
  }

  private keep<Event extends EventWith>(list: Partial<SettingModel>, event: Event, ...values: Carried<Event>) {
    Object.assign(this.m_curModel, list);
    this.sendEvent(event, ...values);
  }

  // ---- titles and head borders: each knows whether it is worn

  private takenOff(id: number, list: Answer<12211> | undefined, event: EventWith<[isListedAnew: boolean]>) {
    if (!list) return;
    for (const one of list.arr) if (one.id === id) one.state = 0;
    this.sendEvent(event, false);
  }

  private putOn(id: number, list: Answer<12211> | undefined, event: EventWith<[isListedAnew: boolean]>) {
    if (!list) return;
    for (const one of list.arr) one.state = Number(one.id === id);
    this.sendEvent(event, false);
  }

  private recvNewTitle({ id, time }: Answer<12214>) {
    const { scmd12211Data: list } = this.m_curModel;
    this.sendEvent(LOOK_GAINED_EVT);
    if (!list) return;
    add(list.arr, { id, time, state: 0 });
    this.sendEvent(TITLES_CHANGED_EVT, false);
  }

  // ---- heads and figures: their lists know which one is worn

  private changed(id: number, list: { cur_id: number } | undefined, event: EventWith<[id: number]>) {
    if (list) list.cur_id = id;
    this.sendEvent(event, id);
  }

  // ---- chat bubbles

  private recvBubbles(list: Answer<12251>) {
    list.arr.sort(compareUp('id'));
    this.m_curModel.scmd12251Data = list;
    this.tellBubbles(true);
  }

  private recvNewBubble(bubble: Answer<12252>) {
    const { scmd12251Data: list } = this.m_curModel;
    this.sendEvent(LOOK_GAINED_EVT);
    if (!list) return;
    add(list.arr, bubble);
    this.tellBubbles(false);
  }

  private recvBubble({ res, msg, id }: Answer<12253>) {
    const { scmd12251Data: list } = this.m_curModel;
    if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
    if (!list) return;
    list.wear_id = id;
    this.tellBubbles(false);
  }

  /** The one that is worn is chosen again. */
  private tellBubbles(isListedAnew: boolean) {
    const model = this.m_curModel;
    model.choose_bubbleId = model.current_bubbleId;
    this.sendEvent(CHAT_BUBBLES_CHANGED_EVT, model.scmd12251Data, isListedAnew);
  }
}

/** One that the player has already only lasts longer. */
function add<Look extends { id: number; time: number }>(list: Look[], look: Look) {
  const present = list.find(({ id }) => id === look.id);
  if (present) present.time = look.time;
  else list.push(look);
}
