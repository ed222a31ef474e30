import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import { g } from '../../../../core/g.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { MoneyButton } from '../../../../ui/item/MoneyButton.ts';
import { getRewardVo, getRewardVoList } from '../../../../ui/item/rewards.ts';
import { GUILD_WORSHIP_EVT } from '../GuildConst.ts';
import { GuildScreen, guildTab } from '../GuildScreen.ts';
import { worshipPlaces } from './WorshipConst.ts';

const help = 1005;
const closed = '不可供奉';
const cells = ['item1', 'item2'];

/** The ancestral hall: once a day each member worships, and all of it together opens boxes. */
export class GuildFeteUi extends GuildScreen {
  declare progressLabel: Label;
  declare progressBar: ProgressBar;
  declare helpBtn: DisplayObject;
  /** By worship level, and by box: two cells each. */
  private readonly gains = new Map<number, ItemSlot[]>();
  private readonly boxes = new Map<number, ItemSlot[]>();
  private worship?: Answer<18035>;

  constructor() {
    super('GuildFeteUiSkin', [guildTab('xxt_tab_icon', '祖师堂')]);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const place of worshipPlaces) {
      this.gains.set(place, this.slotsIn(`level${place}`, false));
      this.boxes.set(place, this.slotsIn(`box${place}`, true));
      this.priceButton(place).label = closed;
      this.button(this.priceButton(place), () => g.GuildCtrl.send18036Msg(place));
      for (const [cell, slot] of this.boxes.get(place)!.entries()) this.button(this.part(`box${place}`, cells[cell]), () => this.tapBox(place, slot));
    }
    this.button(this.helpBtn, () => g.TipsCtrl.showTipsByNum(help));
    this.aDEvtLit(GUILD_WORSHIP_EVT, event => this.show(event.getData()), this);
  }

  override onShow(): void {
    super.onShow();
    g.GuildCtrl.send18035Msg();
  }

  private part<Part extends DisplayObject>(group: string, name: string): Part {
    return (this.getChildByName(group) as Group).getChildByName(name) as Part;
  }

  private priceButton(level: number): MoneyButton {
    return this.part(`level${level}`, 'priceBtn');
  }

  private slotsIn(group: string, noTap: boolean): ItemSlot[] {
    return cells.map(name => new ItemSlot(this.part<Group>(group, name), noTap));
  }

  private show(worship: Answer<18035>) {
    this.worship = worship;
    const { fate_num } = worship;
    this.progressLabel.text = `今日供奉进度：${fate_num}`;
    Object.assign(this.progressBar, { maximum: g.GuildCtrl.m_curModel.getGuildAwardConfig(worshipPlaces.at(-1)!).count, value: fate_num });
    for (const place of worshipPlaces) {
      this.showLevel(place, worship);
      this.showBox(place, worship);
    }
  }

  /** One worship a day: then the other ways are closed. */
  private showLevel(level: number, { fate_type }: Answer<18035>) {
    const { contribution, guild_exp, loss } = g.GuildCtrl.m_curModel.getGuildLevelConfig(level);
    const price = getRewardVo(loss[0]);
    const isDone = fate_type === level;
    const button = this.priceButton(level);
    button.visible = !isDone;
    this.part(`level${level}`, 'yiwancheng').visible = isDone;
    button.isGray = !!fate_type && !isDone;
    button.imgType = fate_type ? 0 : price?.base_id ?? 0;
    button.label = fate_type ? closed : `${price?.quantity ?? 0}`;
    const [first, second] = this.gains.get(level)!;
    first.updateData(getRewardVo(`contribution,${contribution},1`));
    second.updateData(getRewardVo(`guild_exp,${guild_exp},1`));
  }

  private showBox(box: number, worship: Answer<18035>) {
    const { count, award } = g.GuildCtrl.m_curModel.getGuildAwardConfig(box);
    this.part<Label>(`box${box}`, 'countLabel').text = `${count}`;
    this.part(`box${box}`, 'redImg').visible = g.GuildCtrl.m_curModel.isWorshipBoxDue(worship, box);
    const rewards = getRewardVoList(award);
    for (const [place, slot] of this.boxes.get(box)!.entries()) {
      slot.updateData(rewards[place]);
      slot.setGetStatus(isOpened(worship, count));
    }
  }

  private tapBox(box: number, slot: ItemSlot) {
    const { count } = g.GuildCtrl.m_curModel.getGuildAwardConfig(box);
    if (!this.worship || isOpened(this.worship, count)) return;
    if (this.worship.fate_num >= count) g.GuildCtrl.send18037Msg(count);
    else slot.clickItemHandler();
  }

  override onDestroy(): void {
    for (const slot of [...this.gains.values(), ...this.boxes.values()].flat()) slot.destroy();
    super.onDestroy();
  }
}

const isOpened = ({ raward_list }: Answer<18035>, count: number) => raward_list.some(({ num }) => num === count);
