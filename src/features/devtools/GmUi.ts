import type { BackpackModel } from '../items/bag/BackpackModel.ts';
import { g } from '../../core/g.ts';
import { disposeDataGroup } from '../../core/utils/display.ts';
import { timeLayout } from '../../core/utils/time.ts';
import { openFeature } from '../../core/view/openFeature.ts';
import { Popup } from '../../core/view/Popup.ts';
import { VRdBase } from '../../core/view/VRdBase.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { GameEvent } from '../../engine/events.ts';
import type { EditableText } from '../../engine/text/EditableText.ts';
import type { Label } from '../../engine/text/Label.ts';
import { ArrayCollection } from '../../engine/ui/ArrayCollection.ts';
import type { List, RowNotice } from '../../engine/ui/List.ts';
import * as StorageUtils from '../../core/utils/StorageUtils.ts';

/** So many of the last commands are kept. */
const longestHistory = 5;

/** What buttons write into the line. */
const drafts = {
  levBtn: '设等级 100',
  itemBtn: '获得物品 1000050 1',
  clearBagBtn: '清空纳戒',
  cybBtn: '充值 100',
  startTimeBtn: '设定开服时间 2025 2 7 10 0 0',
  setTimeBtn: '设服务器时间 2025 2 7 10 0 0',
  heroBtn: '激活修士 104010',
  heroStarBtn: '激活N星修士 104010 14',
  allHeroBtn: '激活全部修士',
  allHeroBtn1: '激活全部15星修士',
  btn0: '主线关卡跳关 3',
  btn1: '单位战斗 109999',
  btn3: '完成境界任务 1',
  btn4: '设置境界等级 1',
  btn5: '设置开服天数 2',
  btn8: '主线关卡增加挂机时间 36000',
  btn9: '增加任务进度 immortal_fate_data 1 10',
  btn10: '重置任务进度 immortal_fate_data',
};

/** What others do at once. */
const actions = {
  /** Stops the idle campaign, until the game is loaded anew. */
  btn2() {
    g.HangupCtrl.canPrepare = false;
    g.GlobalCtrl.showErrorMsg('停止挂机成功');
  },
  btn6: () => g.FunOpenCtrl.closeAllFunOpen(),
  btn7() {
    for (const id of [5000001, 5000002, 5000003, 5000004]) g.GmCtrl.send10110Msg(`获得物品 ${id} 1`);
  },
  kuafuBtn: () => openFeature('CFightCtrl', 'openCFight'),
};

/** The testers' console: a line to type into, with common commands at hand. */
export class GmUi extends Popup {
  declare m_curModel: BackpackModel;
  declare window: Group;
  declare inputLb: EditableText;
  declare sendBtn: DisplayObject;
  declare _list: List;
  /** Says that nothing was sent yet. */
  declare emptyLabel: Label;
  /** The zone's age and its clock. */
  declare _timeTxt: Label;
  private readonly history = new ArrayCollection<string>();

  constructor() {
    super('GmUiSkin', g.BackpackCtrl, 'window');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.inputLb.prompt = '输入GM命令';
    this._list.itemRenderer = GMTxt;
    this._list.dataProvider = this.history;
    this.addObjEvtLit(this._list, 'itemTap', ({ data }: GameEvent) => this.write((data as RowNotice).item), this);
    this.button(this.sendBtn, this.send);
    for (const [name, text] of Object.entries(drafts)) this.assign(name, () => this.write(text));
    for (const [name, act] of Object.entries(actions)) this.assign(name, act);
    g.Schedule.timesCall(1000, 0, this.showTime, this);
    this.showHistory();
    this.write(this.history.source.at(-1) ?? '');
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCallByCallback(this.showTime, this);
    disposeDataGroup(this._list);
    super.onDestroy();
  }

  private assign(button: string, act: () => void) {
    const part = (this as unknown as Record<string, DisplayObject>)[button];
    this.button(part, act);
  }

  private write(text: string) {
    this.inputLb.text = text;
  }

  private send() {
    const { text } = this.inputLb;
    g.GmCtrl.send10110Msg(text);
    g.ViewMgr.showTips('发送成功');
    this.remember(text);
  }

  private remember(text: string) {
    const before = this.m_curModel._gmTxt.filter(one => one !== text);
    this.m_curModel._gmTxt = [...before, text].slice(-longestHistory);
    StorageUtils.setItem('gmTxt', this.m_curModel._gmTxt);
    this.showHistory();
  }

  private showHistory() {
    this.history.source = this.m_curModel._gmTxt;
    this.emptyLabel.visible = !this.history.length;
  }

  private showTime() {
    this._timeTxt.text = `开服天数：${g.NetMgr.getTheServerDay()} 服务器时间：${timeLayout(g.NetMgr.getTime())}`;
  }
}

/** A command that was sent before; a long one shows its beginning. */
export class GMTxt extends VRdBase<string> {
  declare label: Label;

  constructor() {
    super();
    this.skinName = 'GMTxtSkin';
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.label.text = this.data?.length > 8 ? `${this.data.slice(0, 7)}......` : this.data;
  }
}
