/** The pages of the friends' window. */
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { SkinName } from '../../../engine/ui/skins.ts';
import { g } from '../../../core/g.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { ChatChannel } from '../chat/MsgEumn.ts';
import { FRIEND_APPLICANTS_EVT, FRIEND_MAX_NUM, friendRelationType, FRIENDS_CHANGED_EVT, FRIENE_MAX_ENEMY } from './FriendConst.ts';

const { friend, black } = friendRelationType;

/** "仙友数量：3/100" */
export const countOfFriends = (): string => `仙友数量：${g.FriendCtrl.getFriendListByType(friend).length}/${FRIEND_MAX_NUM}`;

/** A list of players, and how many there are. A hidden page doesn't listen. */
abstract class PlayersPage<T> extends ViewUiBase {
  declare countLabel: Label;
  declare playerList: List;
  declare emptyGroup: Group;
  protected readonly players = new ArrayCollection<T>();

  constructor(skin: SkinName) {
    super();
    this.aSkCplLit();
    this.vCtrl = g.FriendCtrl;
    this.skinName = skin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.playerList.dataProvider = this.players;
  }

  override onShow(): void {
    super.onShow();
    this.remDELit(FRIENDS_CHANGED_EVT, this.refresh, this);
    this.aDEvtLit(FRIENDS_CHANGED_EVT, this.refresh, this);
    this.refresh();
  }

  override onHide(): void {
    this.remDELit(FRIENDS_CHANGED_EVT, this.refresh, this);
  }

  protected refresh(): void {
    this.players.source = this.listed();
    this.emptyGroup.visible = !this.players.length;
  }

  protected abstract listed(): T[];

  override onDestroy(): void {
    disposeDataGroup(this.playerList);
    super.onDestroy();
  }
}

/** The player's friends, and the presents that they send each other. */
export class FriendUi extends PlayersPage<unknown> {
  declare pointsLabel: Label;
  declare giveAllBtn: Button;
  declare giveAllRed: Image;
  declare deleteBtn: Button;
  declare addBtn: Button;

  constructor() {
    super('FriendUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bindRedType(RedType.friendHYRed, this.giveAllRed);
    this.button(this.giveAllBtn, () => g.FriendCtrl.getAndSendLove());
    this.button(this.deleteBtn, () => this.setDeleting(!g.FriendCtrl.scStatus));
    this.button(this.addBtn, () => g.FriendCtrl.openFriendAdd());
  }

  override onShow(): void {
    super.onShow();
    // Duels with friends are shared with this server.
    g.ChatCtrl.getCurlModel().curChannel = ChatChannel.World;
    g.FriendCtrl.send11801Msg();
  }

  override onHide(): void {
    super.onHide();
    this.setDeleting(false);
  }

  private setDeleting(isDeleting: boolean) {
    g.FriendCtrl.scStatus = isDeleting;
    this.deleteBtn.label = isDeleting ? '取消删除' : '删除好友';
    this.deleteBtn.skinName = isDeleting ? 'ButtonSkin' : 'PlainButtonSkin';
    this.players.refresh();
  }

  protected override listed() {
    return g.FriendCtrl.getFriendListByType(friend);
  }

  protected override refresh(): void {
    super.refresh();
    this.countLabel.text = countOfFriends();
    this.pointsLabel.text = `${g.RoleCtrl.getRoleInfo()?.energy ?? 0}`;
  }

  override onDestroy(): void {
    g.FriendCtrl.scStatus = false;
    super.onDestroy();
  }
}

/** Who wants to be a friend. */
export class FrApplyUi extends PlayersPage<unknown> {
  declare acceptBtn: Button;
  declare refuseBtn: Button;

  constructor() {
    super('FrApplyUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.acceptBtn, () => g.FriendCtrl.answerAll(1));
    this.button(this.refuseBtn, () => g.FriendCtrl.answerAll(0));
  }

  override onShow(): void {
    super.onShow();
    this.remDELit(FRIEND_APPLICANTS_EVT, this.refresh, this);
    this.aDEvtLit(FRIEND_APPLICANTS_EVT, this.refresh, this);
    g.FriendCtrl.send11811Msg();
  }

  override onHide(): void {
    super.onHide();
    this.remDELit(FRIEND_APPLICANTS_EVT, this.refresh, this);
  }

  protected override listed() {
    return [...g.FriendCtrl.apply_friend_list];
  }

  protected override refresh(): void {
    super.refresh();
    this.countLabel.text = countOfFriends();
  }
}

/** With whom the player wants to have nothing to do. */
export class FrEnemyUi extends PlayersPage<unknown> {
  constructor() {
    super('FrEnemyUiSkin');
  }

  protected override listed() {
    return g.FriendCtrl.getFriendListByType(black);
  }

  protected override refresh(): void {
    super.refresh();
    HtmlUtil.setHtml(this.countLabel, `黑名单数：${HtmlUtil.color(`${this.players.length}/${FRIENE_MAX_ENEMY}`, '#ffd76a')}`);
  }
}
