import { g } from '../../../core/g.ts';
import { askAdmin } from '../../../core/http/adminRequests.ts';
import { printLogin } from '../../../core/log/Logger.ts';
import { capitalizeFirstLetter } from '../../../core/text/StringUtil.ts';
import { reportErrorsTo } from '../../../engine/warn.ts';
import type { int64 } from '../../../net/int64.ts';

/** What the operator counts to see where players give up. */
export const taskReport = { guide: 1, vip: 2, stage: 3 } as const;
type TaskReport = (typeof taskReport)[keyof typeof taskReport];

/** Tells the operator what went wrong, how far players come, and what they say. A report that is lost is lost. */
export class StatisticsMgr {
  /** What was reported last: it isn't repeated. */
  private lastErrorLog = '';

  constructor() {
    reportErrorsTo(text => this.reportErrorLog(text));
    if (typeof window === 'undefined') return;
    window.addEventListener('error', ({ error }) => this.reportErrorLog(error?.stack));
    window.addEventListener('unhandledrejection', ({ reason }) => this.reportErrorLog(reason?.stack));
  }

  reportErrorLog(text?: string): void {
    if (g.VersionController.isInside || !text || text === this.lastErrorLog) return;
    this.lastErrorLog = text;
    // Before the channel is known there is neither an account nor a role.
    const isKnown = g.LoadCtrl.isInitPlatform;
    const role = isKnown ? g.LoginCtrl.getPayRoleInfo() : undefined;
    printLogin('上报错误日志');
    askAdmin('/client/report_bug', {
      content: text,
      name: role?.roleName ?? 'unknown',
      platform: isKnown ? g.PlatformMgr.getPlatformName() : 'unknown',
      player_id: role?.roleId ?? 'unknown',
      server_id: role?.serverId ?? 'unknown',
      time: Date.now(),
      username: isKnown ? g.PlatformMgr.getAccount() : 'unknown',
    });
  }

  /** A guide has started, a task of a VIP rank was claimed, or a stage of the main line is reached. */
  reportTask(task_id: number, task_type: TaskReport): void {
    const role = g.LoginCtrl.getPayRoleInfo();
    if (!role) return;
    printLogin(`上报流失统计:${task_type},${task_id}`);
    askAdmin('/Client/player_task', {
      platform: g.PlatformMgr.getPlatformName(), player_id: role.roleId, server_id: role.serverId, task_id, task_type,
    });
  }

  /** Somebody has spoken on a channel; in private to one other player. */
  reportChat(channel: number, content: string, receiver?: int64): void {
    const role = g.LoginCtrl.getPayRoleInfo();
    if (!content || !role) return;
    printLogin(`上报聊天日志:${channel}`);
    askAdmin('/client/chat', {
      content, name: role.roleName ?? '', platform: capitalizeFirstLetter(g.PlatformMgr.getPlatformName()), player_id: role.roleId,
      server_id: role.serverId, time: Date.now(), to_player_id: receiver?.dataStr ?? '', type: channel,
      username: g.PlatformMgr.getAccount(),
    });
  }
}
