/** What ends a friendship, or keeps somebody away, is asked before. */
import { g } from '../../../core/g.ts';
import { escape } from '../../../core/text/HtmlUtil.ts';
import { alertType } from '../../../ui/notices/AlertConst.ts';
import type { Player } from './FriendCtrl.ts';

type Named = Player & { name: string };

const ask = (title: string, str: string, backFun: () => void) =>
  g.AlertCtrl.showAlert({ type: alertType.normal, title, str, backFun, isDesCenter: true });

export const askToPart = ({ name, id, platform, zone_id }: Named): void =>
  ask('删除好友', `断交后将无法私聊，并清空聊天记录，确认与${escape(name)}断交？`, () => g.FriendCtrl.send11807Msg(id, platform, zone_id));

export const askToBlock = ({ name, id, platform, zone_id }: Named): void =>
  ask('添加黑名单', `添加黑名单后将无法私聊，并清空聊天记录，确认将${escape(name)}添加到黑名单？`, () => g.FriendCtrl.send11806Msg(id, platform, zone_id));
