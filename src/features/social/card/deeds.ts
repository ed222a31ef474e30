/** What can be done about another player, by the buttons of his card. */
import { g } from '../../../core/g.ts';
import type { PlayerCard } from '../../../core/role/playerCard.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { alertType } from '../../../ui/notices/AlertConst.ts';
import { ChatChannel } from '../chat/MsgEumn.ts';
import { askToBlock, askToPart } from '../friends/asking.ts';
import { friendRelationType, RoleSmallIconType } from '../friends/FriendConst.ts';
import { teamDeed } from '../teams/XianYuanConst.ts';

const { friend, black } = friendRelationType;
const { Inform, AddBlack, DelBlack, AddFri, DelFri, PK, JCXY } = RoleSmallIconType;

export interface Deed {
  type: number;
  icon: string;
  name: string;
  /** Answers whether the card closes. */
  act(): boolean;
}

/** Who may report others. */
const reportLevel = 20;

function report({ id: roleId, name: roleName }: PlayerCard): boolean {
  const isAllowed = g.RoleCtrl.getRoleLv() >= reportLevel;
  if (isAllowed) g.SettingCtrl.openRoleInformUi({ roleId, roleName });
  else g.ViewMgr.showTips(`${reportLevel}级开放举报功能`);
  return isAllowed;
}

/** Players of other servers can't be friends: the card leaves that out while the chat shows what all servers say. */
function isAbroad(): boolean {
  const { viewIsOpen, curChannel } = g.ChatCtrl.getCurlModel();
  return viewIsOpen && curChannel === ChatChannel.MixWorld && !g.ViewMgr.viewIsVisible(ViewConst.friendSystemUi);
}

/** Those that make sense, in their order. */
export function deedsFor(player: PlayerCard): Deed[] {
  const { id, platform, zone_id, friendType } = player;
  const { FriendCtrl } = g;
  const deed = (type: number, icon: string, name: string, act: () => unknown): Deed => ({ type, icon, name, act: () => act() !== false });
  const relations = isAbroad() ? [] : [
    friendType === friend ? deed(DelFri, 'hy_icon_shanchu', '断交', () => askToPart(player))
      : deed(AddFri, 'hy_icon_tianjiahaoyou', '加好友', () => FriendCtrl.send11804Msg(id, platform, zone_id)),
    friendType === black ? deed(DelBlack, 'hy_icon_quxiaolahei', '移出', () => FriendCtrl.send11807Msg(id, platform, zone_id))
      : deed(AddBlack, 'hy_icon_lahei', '拉黑', () => askToBlock(player)),
  ];
  const isMate = g.XianYuanCtrl.checkRoleIsMyMember(id, zone_id);
  return [
    deed(Inform, 'hy_icon_jubao', '举报', () => report(player)),
    ...relations,
    deed(PK, 'hy_icon_qiecuo', '切磋', () => FriendCtrl.send14030Msg(id)),
    ...isMate ? [deed(JCXY, 'xy_icon_jcxy', '解缘', () => g.AlertCtrl.showAlert({
      type: alertType.normal, title: '解除仙缘', str: '是否确定解除仙缘？', backFun: () => g.XianYuanCtrl.send32104(teamDeed.part),
    }))] : [],
  ];
}
