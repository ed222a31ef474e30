import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens } from '../../../../engine/tween.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { tweenMoveYLoop } from '../../../../core/utils/tweens.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { GUILD_AID_EVT, GUILD_AID_RECORDS_EVT } from '../GuildConst.ts';
import { GuildScreen, guildTab } from '../GuildScreen.ts';
import { aidTab } from './AidConst.ts';

const tabNames = ['我的求助', '宗门援助', '援助记录'];
const places = [1, 2];

/** Members ask each other for pieces of heroes: the player's own requests, those of others, and who has helped whom. */
export class GuildHelpUi extends GuildScreen {
  declare completeLabel: Label;
  declare boxImg: DisplayObject;
  declare boxMark: DisplayObject;
  declare callBtn: Button;
  declare countLabel: Label;
  declare requestList: List;
  declare emptyGroup: Group;
  declare myList: List;
  declare otherList: List;
  declare myEmpty: Label;
  declare otherEmpty: Label;
  private slots: ItemSlot[] = [];

  constructor() {
    super('GuildHelpUiSkin', tabNames.map((name, place) => guildTab(`zmyz_tab_${place}`, name)));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addObjEvtLit(this.tabList, 'itemTap', () => this.choose(this.tabList.selectedIndex), this);
    this.slots = places.map(pos => new ItemSlot(this.part<Group>(pos, 'item')));
    for (const pos of places) {
      this.button(this.part(pos, 'plusGroup'), () => g.GuildCtrl.openGuildHelpSelectUi(pos));
      this.button(this.part(pos, 'getBtn'), () => g.GuildCtrl.send18043Msg(pos));
    }
    this.button(this.boxImg, this.tapBox);
    this.button(this.callBtn, this.call);
    this.aDEvtLit(GUILD_AID_EVT, this.refresh, this);
    this.aDEvtLit(GUILD_AID_RECORDS_EVT, event => {
      const { myList, otherList } = event.getData();
      this.myList.dataProvider = new ArrayCollection(myList);
      this.otherList.dataProvider = new ArrayCollection(otherList);
      this.myEmpty.visible = !myList.length;
      this.otherEmpty.visible = !otherList.length;
    }, this);
    this.showTab();
  }

  override onShow(): void {
    super.onShow();
    g.GuildCtrl.send18040Msg();
  }

  private part<Part extends DisplayObject>(pos: number, name: string): Part {
    return (this.getChildByName(`request${pos}`) as Group).getChildByName(name) as Part;
  }

  private get model() {
    return g.GuildCtrl.m_curModel;
  }

  private refresh() {
    const { my_help_flag, member_help_flag } = this.model;
    this.tabs.source[aidTab.own].isShowRed = my_help_flag;
    this.tabs.source[aidTab.others].isShowRed = member_help_flag;
    this.tabs.refresh();
    this.showTab();
    if (this.model.guild_help_index === aidTab.records) g.GuildCtrl.send18047();
  }

  private choose(tab: number) {
    this.model.guild_help_index = tab;
    this.showTab();
    if (tab === aidTab.records) g.GuildCtrl.send18047();
  }

  private showTab() {
    const { guild_help_index: tab, scmd18040Data: record } = this.model;
    this.tabList.selectedIndex = tab;
    for (const index of tabNames.keys()) this.getChildByName(`tab${index}`)!.visible = index === tab;
    if (!record) return;
    if (tab === aidTab.own) this.showOwn();
    else if (tab === aidTab.others) this.showOthers();
  }

  // ---- the player's own requests

  private showOwn() {
    const complete = this.model.getCompleteData();
    const most = this.model.getHelpRequestNum();
    this.completeLabel.text = `今日已完成求援次数(${complete}/${most})`;
    removeTweens(this.boxMark);
    this.boxMark.y = 0;
    this.boxMark.visible = complete === most && !this.model.scmd18040Data!.is_final_reward;
    if (this.boxMark.visible) tweenMoveYLoop(this.boxMark, 10);
    for (const pos of places) this.showRequest(pos);
  }

  private showRequest(pos: number) {
    const request = this.model.getMyHelpData(pos);
    this.part(pos, 'plusGroup').visible = !request;
    this.part(pos, 'pieceGroup').visible = !!request;
    if (!request) return;
    const { base_id, be_count, max_count, reward_count } = request;
    this.slots[pos - 1].updateData({ base_id, quantity: 1 });
    this.part<Label>(pos, 'nameLabel').text = g.PropsCtrl.getItemDataConfigByBaseId(base_id)?.name ?? '';
    Object.assign(this.part<ProgressBar>(pos, 'bar'), { maximum: max_count, value: be_count });
    this.part<Label>(pos, 'receivedLabel').text = `收到援助：${be_count}/${max_count}`;
    const due = be_count - reward_count;
    const isOver = due <= 0 && be_count >= max_count;
    this.part(pos, 'waitLabel').visible = due <= 0 && !isOver;
    Object.assign(this.part<Label>(pos, 'dueLabel'), { visible: due > 0, text: `可领取:${due}` });
    const button = this.part<Button>(pos, 'getBtn');
    Object.assign(button, { visible: !isOver, enabled: due > 0 });
    setComponentGray(button, due > 0);
    this.part(pos, 'doneImg').visible = isOver;
  }

  private tapBox() {
    const record = this.model.scmd18040Data;
    if (!record) return;
    const isDue = !record.is_final_reward && this.model.getCompleteData() === this.model.getHelpRequestNum();
    if (isDue) g.GuildCtrl.send18044Msg();
    else g.GuildCtrl.openGuildHelpAwardUi();
  }

  private call() {
    if (!this.model.scmd18040Data) return;
    const requests = places.flatMap(pos => this.model.getMyHelpData(pos) ?? []);
    if (!requests.length) return g.ViewMgr.showTips('您还未进行求援');
    if (requests.filter(one => one.be_count === one.max_count).length === this.model.getHelpRequestNum()) return g.ViewMgr.showTips('您已完成所有求援');
    g.GuildCtrl.send18046();
  }

  // ---- those of others

  private showOthers() {
    const { list, count, max_count, vip_count, max_vip_count } = this.model.scmd18040Data!;
    this.requestList.dataProvider = new ArrayCollection([...list]);
    this.emptyGroup.visible = !list.length;
    this.countLabel.text = count < max_count
      ? `免费援助次数：${max_count - count}/${max_count}` : `仙玉援助次数：${max_vip_count - vip_count}/${max_vip_count}`;
  }

  override onDestroy(): void {
    removeTweens(this.boxMark);
    for (const slot of this.slots) slot.destroy();
    for (const list of [this.requestList, this.myList, this.otherList]) disposeDataGroup(list);
    super.onDestroy();
  }
}
