import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { color, escape, setHtml } from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import { ENVELOPE_SHARES_EVT } from './ChatHBConst.ts';
import type { Envelope } from './ChatHBCtrl.ts';
import { ChatHBII } from './rows.ts';

/** An envelope from inside: who gave it, and who has got how much. */
export class ChatHBInfoUi extends Popup {
  declare head: Group;
  declare titleLabel: Label;
  declare countLabel: Label;
  declare list: List;
  private readonly slot: HeadSlot;

  constructor() {
    super('ChatHBInfoSk', g.ChatHBCtrl, 'panel');
    this.slot = new HeadSlot(this.head);
    this.list.itemRenderer = ChatHBII;
    this.aDEvtLit(ENVELOPE_SHARES_EVT, event => this.show(event.getData()), this);
  }

  private show({ send_id: id, send_name, looks, get_list, total_num }: Envelope) {
    this.slot.updateData({ id, looks });
    setHtml(this.titleLabel, `来自${color(` ${escape(send_name)} `, '#942524')}的红包`);
    setHtml(this.countLabel, `已领取${color(` ${get_list.length}/${total_num} `, '#BBFB97')}个红包`);
    this.list.dataProvider = new ArrayCollection(get_list);
  }

  override onDestroy(): void {
    this.slot.destroy();
    disposeDataGroup(this.list);
    super.onDestroy();
  }
}
