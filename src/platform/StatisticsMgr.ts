import { g } from '../core/g.ts';
import { askAdmin } from '../core/http/adminRequests.ts';

/** Tells the operator what went wrong. A report that is lost is lost. */
export class StatisticsMgr {
  /** What was reported last: it isn't repeated. */
  private lastErrorLog = '';

  constructor() {
    if (typeof window !== 'undefined') {
      window.addEventListener('error', ({ error }) => error?.stack && this.reportErrorLog(error.stack));
    }
  }

  reportErrorLog(text: string): void {
    if (!text || text === this.lastErrorLog) return;
    this.lastErrorLog = text;
    const role = g.RoleCtrl.getRoleInfo();
    askAdmin('/client/report_bug', {
      content: text,
      name: role?.name ?? 'unknown',
      platform: g.GameConfig.getDynamicValue('platformEx') ?? 'unknown',
      player_id: role?.rid?.dataStr ?? 'unknown',
      server_id: role?.zone_id ?? 'unknown',
      time: Date.now(),
      username: role?.account ?? 'unknown',
    });
  }
}
