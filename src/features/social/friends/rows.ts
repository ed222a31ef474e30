/** The rows of the friends' window and of its popup: players, and what can be done about them. */
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { TextStyleName } from '../../../engine/text/styles.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import { lookOf, lookType } from '../../../core/lists/SettingConst.ts';
import { setReamLevLab } from '../../../core/UiUtil.ts';
import { setComponentGray } from '../../../core/utils/display.ts';
import type { FriendInfo } from '../../../net/schema/social/friends.ts';
import { PlayerRow } from '../PlayerRow.ts';
import { askToPart } from './asking.ts';
import { type Applicant, type Player, presents } from './FriendCtrl.ts';

/** What all of these lists tell of a player. */
export type Listed = Player & Pick<FriendInfo, 'name' | 'lev' | 'fc' | 'online' | 'looks'> & { online_time?: number; realm_lev?: number };

/** The styles of names: the first one, and one more for each VIP rank. */
const [firstName, ranks] = [147, 12];

abstract class ListedRow<T extends Listed> extends PlayerRow<T> {
  declare realmLabel: Label;

  protected override dataChanged(): void {
    if (!this.data) return;
    const { name, fc, online, looks, realm_lev = 0 } = this.data;
    this.showPlayer(this.data, name, fc, online ? undefined : this.absence(this.data));
    this.nameLabel.style = `newfontStyle${firstName + Math.min(lookOf(looks, lookType.vip) ?? 0, ranks)}` as TextStyleName;
    setReamLevLab(this.realmLabel, realm_lev);
    this.draw(this.data);
  }

  protected absence({ online_time = 0 }: T): string {
    return g.FriendCtrl.getFriendLeaveTime(online_time);
  }

  protected draw(_player: T): void {}
}

/** A friend. */
export class FrListIRdr extends ListedRow<FriendInfo> {
  declare takeBtn: Group;
  declare giveBtn: Group;
  declare talkBtn: Group;
  declare deleteBtn: Button;

  constructor() {
    super('FrListIRdrSkin');
    this.button(this.takeBtn, () => this.data && g.FriendCtrl.send11813Msg([this.data]));
    this.button(this.giveBtn, () => this.data && g.FriendCtrl.send11812Msg([this.data]));
    this.button(this.talkBtn, () => this.data && g.FriendCtrl.talkTo(this.data));
    this.button(this.deleteBtn, () => this.data && askToPart(this.data));
  }

  protected override draw({ energy_give_status, energy_accept_status }: FriendInfo): void {
    const { scStatus: isDeleting } = g.FriendCtrl;
    this.deleteBtn.visible = isDeleting;
    this.giveBtn.visible = this.talkBtn.visible = !isDeleting;
    this.takeBtn.visible = !isDeleting && energy_accept_status > 0;
    setComponentGray(this.giveBtn, energy_give_status !== 1, true);
    setComponentGray(this.takeBtn, energy_accept_status === presents.waits, true);
  }
}

/** Somebody who wants to be a friend. */
export class FrAppListIRdr extends ListedRow<Applicant> {
  declare refuseBtn: Button;
  declare acceptBtn: Button;

  constructor() {
    super('FrAppListIRdrSkin');
    this.button(this.refuseBtn, () => this.answer(0));
    this.button(this.acceptBtn, () => this.answer(1));
  }

  private answer(flag: number) {
    if (!this.data) return;
    const { name, id, platform, zone_id } = this.data;
    g.FriendCtrl.send11805Msg(flag, name, id, platform, zone_id);
  }
}

/** Somebody on the black list. */
export class FrEneListIRdr extends ListedRow<FriendInfo> {
  declare removeBtn: Button;

  constructor() {
    super('FrEneListIRdrSkin');
    this.button(this.removeBtn, () => this.data && g.FriendCtrl.send11807Msg(this.data.id, this.data.platform, this.data.zone_id));
  }
}

/** Somebody who might become a friend. */
export class FrAddIRdr extends ListedRow<Listed> {
  declare applyBtn: Button;
  declare appliedImg: Image;

  constructor() {
    super('FrAddIRdrSkin');
    this.button(this.applyBtn, () => this.data && g.FriendCtrl.send11804Msg(this.data.id, this.data.platform, this.data.zone_id));
  }

  protected override absence(): string {
    return '离线';
  }

  protected override draw({ id }: Listed): void {
    this.appliedImg.visible = g.FriendCtrl.getTjFriAppState(id);
    this.applyBtn.visible = !this.appliedImg.visible;
  }
}
