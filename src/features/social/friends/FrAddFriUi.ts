import type { Group } from '../../../engine/display/Group.ts';
import type { EditableText } from '../../../engine/text/EditableText.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { FRIEND_APPLICATION_SENT_EVT, FRIEND_FOUND_EVT, FRIENDS_SUGGESTED_EVT } from './FriendConst.ts';
import { countOfFriends } from './pages.ts';
import type { Listed } from './rows.ts';

/** Finds new friends: by name, or among those whom the server suggests. */
export class FrAddFriUi extends Popup {
  declare nameInput: EditableText;
  declare searchBtn: Button;
  declare countLabel: Label;
  declare playerList: List;
  declare emptyGroup: Group;
  declare refreshBtn: Button;
  declare applyAllBtn: Button;
  private readonly players = new ArrayCollection<Listed>();

  constructor() {
    super('FrAddFriUiSkin', g.FriendCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.playerList.dataProvider = this.players;
    this.button(this.searchBtn, this.search);
    this.button(this.refreshBtn, () => g.FriendCtrl.send11810Msg());
    this.button(this.applyAllBtn, () => {
      for (const { id, platform, zone_id } of this.players.source) g.FriendCtrl.send11804Msg(id, platform, zone_id);
    });
    this.aDEvtLit(FRIEND_FOUND_EVT, event => this.show([event.getData()]), this);
    this.aDEvtLit(FRIENDS_SUGGESTED_EVT, event => this.show(event.getData()), this);
    this.aDEvtLit(FRIEND_APPLICATION_SENT_EVT, () => this.players.refresh(), this);
  }

  override onShow(): void {
    super.onShow();
    g.FriendCtrl.send11810Msg();
  }

  private search() {
    const name = this.nameInput.text.trim();
    if (name) g.FriendCtrl.send11808Msg(name);
    else g.ViewMgr.showTips('请输入玩家名字');
  }

  private show(players: Listed[]) {
    g.FriendCtrl.initTJFriAppState(players);
    this.players.source = players;
    this.emptyGroup.visible = !players.length;
    this.countLabel.text = countOfFriends();
  }

  override onHide(): void {
    g.FriendCtrl.closeFriendAdd();
  }

  override onDestroy(): void {
    disposeDataGroup(this.playerList);
    super.onDestroy();
  }
}
