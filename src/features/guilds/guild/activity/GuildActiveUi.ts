import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import { g } from '../../../../core/g.ts';
import { tabType } from '../../../../core/lists/ShopConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { GETATTRNAME } from '../../../../core/role/AttrNameConst.ts';
import { inTheDark } from '../../../../core/text/colours.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { openFeature, way, type Way } from '../../../../core/view/openFeature.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getRewardVoList } from '../../../../ui/item/rewards.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { GUILD_ACTIVITY_EVT } from '../GuildConst.ts';
import { GuildScreen, guildTab } from '../GuildScreen.ts';
import type { GuildDeed } from './lookups.ts';

const green = (text: string | number) => HtmlUtil.color(text, '#59A039');
/** The same in the dark. */
const light = (text: string | number) => HtmlUtil.color(text, inTheDark.green);

/** The player's activity in his guild: what he does there earns it, and each level makes all his heroes stronger. */
export class GuildActiveUi extends GuildScreen {
  declare levLabel: Label;
  declare todayLabel: Label;
  declare weekLabel: Label;
  declare expBar: ProgressBar;
  declare expLabel: Label;
  declare nextGroup: Group;
  declare item1: Group;
  declare item2: Group;
  declare fullLabel: Label;
  declare hintLabel: Label;
  declare getBtn: Button;
  declare redImg: DisplayObject;
  declare previewBtn: DisplayObject;
  declare taskList: List;
  private slots: ItemSlot[] = [];

  constructor() {
    super('GuildActiveUiSkin', [guildTab('zm_tab_zmhy', '宗门活跃')]);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.slots = [this.item1, this.item2].map(group => new ItemSlot(group));
    this.button(this.getBtn, () => g.GuildCtrl.send18026Msg());
    this.button(this.previewBtn, () => g.GuildCtrl.openGuildActiveAwardUi());
    this.aDEvtLit(GUILD_ACTIVITY_EVT, this.refresh, this);
  }

  override onShow(): void {
    super.onShow();
    g.GuildCtrl.send18025Msg();
  }

  private refresh(event: Notice<typeof GUILD_ACTIVITY_EVT>) {
    const { lev, exp, daily_exp, week_exp } = event.getData();
    const model = g.GuildCtrl.m_curModel;
    const [row, next] = [model.getGuildActiveAttrInfo(lev), model.getGuildActiveAttrInfo(lev + 1)];
    if (!row) return;
    Object.assign(this.expBar, { maximum: row.exp, value: exp });
    this.expLabel.text = `${exp}/${row.exp}`;
    HtmlUtil.setHtml(this.levLabel, `Lv：${green(lev)}`);
    HtmlUtil.setHtml(this.todayLabel, `今日已获活跃：${light(daily_exp)}`);
    HtmlUtil.setHtml(this.weekLabel, `本周已获活跃：${light(week_exp)}`);

    // At the last level there is nothing more to claim.
    const isDue = exp >= row.exp;
    this.nextGroup.visible = !!next;
    this.fullLabel.visible = !next;
    this.getBtn.enabled = isDue;
    setComponentGray(this.getBtn, isDue);
    Object.assign(this.hintLabel, { visible: !isDue, text: `活跃等级${lev + 1}级领取` });
    this.redImg.visible = model.guild_active_flag;
    const rewards = getRewardVoList(next?.award);
    for (const [place, slot] of this.slots.entries()) slot.updateData(rewards[place]);

    for (const [place, [id, value]] of Object.entries(row.attr).entries()) {
      (this.getChildByName(`attrLabel${place}`) as Label).text = `${GETATTRNAME(Number(id))}：${value}`;
      (this.getChildByName(`addLabel${place}`) as Label).text = next ? `+${next.attr[id] - value}` : '';
    }
    this.taskList.dataProvider = new ArrayCollection([...model.getGuildActiveList()]);
  }

  override onDestroy(): void {
    for (const slot of this.slots) slot.destroy();
    disposeDataGroup(this.taskList);
    super.onDestroy();
  }
}

const [dungeon, worship] = [way('GuildCtrl', 'openGuildDungeonUi'), way('GuildCtrl', 'openGuildFeteUi')];

/** Where deeds are done, by their types. */
const deedWays: { readonly [type: string]: Way | undefined } = {
  1: dungeon, 2: way('GuildCtrl', 'openGuildSkillUi'), 3: dungeon, 4: way('ShopCtrl', 'openShopUi', tabType.Guild), 5: worship, 6: worship, 7: worship,
};

/** Whoever has worshipped today can't do so in another way. */
const isClosed = (type: string) =>
  deedWays[type] === worship && g.GuildCtrl.m_curModel.getGuildActiveList().some(one => deedWays[one.type] === worship && one.count > 0);

/** A deed that earns activity. */
export class GuildActiveItemUi extends VRdBase<GuildDeed> {
  declare content: Group;
  declare iconImg: CustomImage;
  declare descLabel: Label;
  declare countLabel: Label;
  declare valueLabel: Label;
  declare goBtn: Button;
  declare doneImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'GuildActiveItemSkin';
    this.button(this.goBtn, this.go);
  }

  private go() {
    const target = deedWays[this.data.type];
    if (!target) return;
    openFeature(...target);
    g.GuildCtrl.closeGuildActiveUi();
  }

  protected override dataChanged(): void {
    this.content.visible = !!this.data;
    if (!this.data) return;
    const { type, desc, count, limit, value } = this.data;
    this.descLabel.text = desc;
    HtmlUtil.setHtml(this.countLabel, `次数限制：<font color='#B98921'>${count}/${limit}</font>`);
    HtmlUtil.setHtml(this.valueLabel, `单次活跃：<font color='#B98921'>${value}</font>`);
    this.iconImg.loadRemoteIcon(`guildActive/${type}.png`);
    this.doneImg.visible = count === limit;
    this.goBtn.visible = count !== limit;
    const isOpen = !isClosed(type);
    this.goBtn.label = isOpen ? '前往' : '不可供奉';
    setComponentGray(this.goBtn, isOpen, true);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    this.iconImg.destroy();
  }
}
