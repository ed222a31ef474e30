/** The screen of red envelopes: those that are handed out, and who had luck. */
import type { Group } from '../../../engine/display/Group.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List, RowNotice } from '../../../engine/ui/List.ts';
import type { RadioButton } from '../../../engine/ui/RadioButton.ts';
import type { SkinName } from '../../../engine/ui/skins.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { filling, Pages } from '../../../core/view/Pages.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { ENVELOPE_LIST_EVT, ENVELOPE_LUCK_EVT, ENVELOPE_PAGE_EVT, envelopeStatus, IHBType, leftOf } from './ChatHBConst.ts';
import type { EnvelopeList, EnvelopeSummary, Luck } from './ChatHBCtrl.ts';
import { ChatHBItem, ChatHBNI } from './rows.ts';

export class ChatHBMainUi extends Popup {
  declare tab0: RadioButton;
  declare tab1: RadioButton;
  declare pageGroup: Group;
  private readonly pages = new Pages(() => this.pageGroup, page => filling(page ? new ChatHBNoticeUi() : new ChatHBListUi()));

  constructor() {
    super('ChatHBMainSk', g.ChatHBCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const [page, tab] of [this.tab0, this.tab1].entries()) this.addObjEvtLit(tab, 'change', () => g.ChatHBCtrl.showMain(page), this);
    this.aDEvtLit(ENVELOPE_PAGE_EVT, event => this.show(event.getData()), this);
  }

  private show(page: number) {
    this.pages.select(page);
    (page ? this.tab1 : this.tab0).selected = true;
  }

  /** The page that shows. */
  get page(): ViewUiBase | undefined {
    return this.pages.get(Number(this.tab1.selected));
  }

  override onDestroy(): void {
    this.pages.destroy();
    super.onDestroy();
  }
}

abstract class Page<T> extends ViewUiBase {
  declare list: List;
  declare emptyGroup: Group;
  private readonly rows = new ArrayCollection<T>();

  constructor(skin: SkinName, row: List['itemRenderer']) {
    super();
    this.vCtrl = g.ChatHBCtrl;
    this.skinName = skin;
    this.list.itemRenderer = row;
    this.list.dataProvider = this.rows;
  }

  protected fill(rows: readonly T[]): void {
    this.rows.source = [...rows];
    this.emptyGroup.visible = !rows.length;
    this.list.visible = rows.length > 0;
  }

  override onDestroy(): void {
    disposeDataGroup(this.list);
    super.onDestroy();
  }
}

/** What is said of kinds that can't be opened any more today. */
const usedUp: Record<number, string | undefined> = {
  [IHBType.back]: '今日回归红包次数已领完，明天再来吧', [IHBType.anniversary]: '今日周年红包次数已领完，明天再来吧',
};

/** The envelopes: a tap opens one, or tells who had what is gone. */
class ChatHBListUi extends Page<EnvelopeSummary> {
  private leftDts: EnvelopeList['leftDts'] = [];

  constructor() {
    super('ChatHBLSk', ChatHBItem);
    this.aDEvtLit(ENVELOPE_LIST_EVT, event => {
      const { datas, leftDts } = event.getData();
      this.leftDts = leftDts;
      this.fill(datas);
    }, this);
    this.addObjEvtLit(this.list, 'itemTap', ({ data }) => this.open((data as RowNotice).item), this);
  }

  private open({ id, status, type, item_type }: EnvelopeSummary) {
    if (status !== envelopeStatus.open) return g.ChatHBCtrl.send31700(id);
    const words = usedUp[item_type];
    if (words && (leftOf(this.leftDts, item_type) ?? 1) <= 0) g.ViewMgr.showTips(words);
    else g.ChatHBCtrl.send31702(id, type);
  }
}

/** The luck list. */
class ChatHBNoticeUi extends Page<Luck> {
  constructor() {
    super('ChatHBNSk', ChatHBNI);
    this.aDEvtLit(ENVELOPE_LUCK_EVT, event => this.fill(event.getData()), this);
  }
}
