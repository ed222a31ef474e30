import type { Label } from '../../../../engine/text/Label.ts';
import { callLater } from '../../../../engine/ticker.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { getRewardVoList } from '../../../../ui/item/rewards.ts';

type Level = ReturnType<typeof g.GuildCtrl.m_curModel.getGuildActiveAwardList>[number];

/** So many rows are added before the next picture. */
const rowsAtOnce = 2;

/** What each level of activity brings. */
export class GuildActiveAwardUi extends Popup {
  declare awardList: List;
  private waiting: Level[] = [];
  private readonly levels = new ArrayCollection<Level>();

  constructor() {
    super('GuildActiveAwardUiSkin', g.GuildCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.awardList.dataProvider = this.levels;
    this.waiting = g.GuildCtrl.m_curModel.getGuildActiveAwardList();
    this.addSome();
  }

  private addSome() {
    for (const level of this.waiting.splice(0, rowsAtOnce)) this.levels.addItem(level);
    if (this.waiting.length) callLater(this.addSome, this);
  }

  override onDestroy(): void {
    this.waiting = [];
    disposeDataGroup(this.awardList);
    super.onDestroy();
  }
}

export class GuildActiveAwardItemUi extends VRdBase<Level> {
  declare levLabel: Label;
  declare itemList: List;

  constructor() {
    super();
    this.skinName = 'GuildActiveAwardItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    HtmlUtil.setHtml(this.levLabel, `活跃达到<font color=#606D93> ${this.data.lev} </font>级领取`);
    this.itemList.dataProvider = new ArrayCollection(getRewardVoList(this.data.award));
  }

  override vRDestroy(): void {
    super.vRDestroy();
    disposeDataGroup(this.itemList);
  }
}
