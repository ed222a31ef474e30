/** The windows over the aid screen. */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getRewardVo } from '../../../../ui/item/rewards.ts';
import { GUILD_AID_PLACE_EVT } from '../GuildConst.ts';
import { aidSettings } from './AidConst.ts';

const places = [1, 2, 3, 4];
const settingOf = (key: number) => `${g.GuildCtrl.m_curModel.getGuildCfgVal(key)}`;

/** Lets the player choose the pieces for which he asks. */
export class GuildHelpSelectUi extends Popup {
  declare checkGroup: Group;
  declare checkImg: DisplayObject;
  declare okBtn: Button;
  private readonly slots: ItemSlot[];
  /** Where the request will stand. */
  private pos = 1;
  private pieces: number[] = [];
  private chosen = 0;

  constructor() {
    super('GuildHelpSelectUiSkin', g.GuildCtrl, 'panel');
    this.slots = places.map(place => new ItemSlot(this.part(place, 'item') as Group, true));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const place of places) this.button(this.getChildByName(`piece${place}`)!, () => this.choose(place));
    this.button(this.checkGroup, () => this.checkImg.visible = !this.checkImg.visible);
    this.button(this.okBtn, this.ask);
    this.aDEvtLit(GUILD_AID_PLACE_EVT, event => this.pos = event.getData(), this);
  }

  private part(place: number, name: string): DisplayObject {
    return (this.getChildByName(`piece${place}`) as Group).getChildByName(name)!;
  }

  override onShow(): void {
    super.onShow();
    this.pieces = settingOf(aidSettings.pieces).replace('[', '').replace(']', '').split(',').map(Number);
    for (const place of places) {
      const base_id = this.pieces[place - 1];
      this.getChildByName(`piece${place}`)!.visible = !!base_id;
      this.slots[place - 1].updateData(base_id ? { base_id, quantity: 1 } : undefined);
      this.part(place, 'lockImg').visible = g.GuildCtrl.m_curModel.getIsBeHelp(base_id);
    }
    this.choose(0);
  }

  /** Who has asked for them today can't do so again. */
  private choose(place: number) {
    const baseId = this.pieces[place - 1] ?? 0;
    this.chosen = g.GuildCtrl.m_curModel.getIsBeHelp(baseId) ? 0 : baseId;
    for (const one of places) this.part(one, 'tickImg').visible = !!this.chosen && one === place;
  }

  private ask() {
    if (!this.chosen) return g.ViewMgr.showTips('请选择需要援助的碎片');
    g.GuildCtrl.send18041Msg(this.pos, this.chosen);
    if (this.checkImg.visible) g.GuildCtrl.send18046();
  }

  override onDestroy(): void {
    for (const slot of this.slots) slot.destroy();
    super.onDestroy();
  }
}

/** What waits when all requests of the day are filled. */
export class GuildHelpAwardUi extends Popup {
  declare item1: Group;
  declare item2: Group;
  declare okBtn: Button;
  private readonly slots: ItemSlot[];

  constructor() {
    super('GuildHelpAwardUiSkin', g.GuildCtrl, 'panel');
    this.slots = [this.item1, this.item2].map(group => new ItemSlot(group, true));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.okBtn, this.onHide);
  }

  override onShow(): void {
    super.onShow();
    const rewards = settingOf(aidSettings.award).split('},{').map(text => getRewardVo(text.replace(/[[\]{}]/g, '')));
    for (const [place, slot] of this.slots.entries()) slot.updateData(rewards[place]);
  }

  override onDestroy(): void {
    for (const slot of this.slots) slot.destroy();
    super.onDestroy();
  }
}
