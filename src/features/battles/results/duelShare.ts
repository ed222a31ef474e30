/** A won duel is shown to others: as a line in the chat that plays its record. */
import { ask, g, tell } from '../../../core/g.ts';
import type { FightRoleListVo } from '../../../net/schema/battles/fight.ts';
import type { int64 } from '../../../net/int64.ts';
import { shareToken, speakingLevel } from '../../social/chat/tokens.ts';

/** The channels of the chat that duels are shown to. */
export const channels = { World: 1, Guild: 4, MixWorld: 8 } as const;

/** The channel that the chat showed last, as far as duels are shown to it: that of all servers, or else the server's own. */
export function chatChannel(): number {
  const chat = tell('ChatCtrl', 'getCurlModel') as { curChannel: number } | undefined;
  return chat?.curChannel === channels.MixWorld ? channels.MixWorld : channels.World;
}

export const shareWord = (channel: number): string => channel === channels.MixWorld ? '跨服分享' : '世界分享';

/** Nothing without a record of the duel. */
export function shareDuel([first, second]: readonly FightRoleListVo[], channel: number): void {
  const record = ask('FriendCtrl', 'qieCuoRecordId') as int64 | undefined;
  if (!record || !second) return;
  if (channel === channels.World && g.RoleCtrl.getRoleLv() < speakingLevel) return g.ViewMgr.showTips(`${speakingLevel}级开启世界聊天`);
  tell('ChatCtrl', 'Send10400', channel, shareToken('qiecuo_share', record.dataStr, first.name, second.name));
  g.ViewMgr.showTips('分享成功');
}
