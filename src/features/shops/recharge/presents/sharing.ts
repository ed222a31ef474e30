/** Operations of the presents' controller: the reward for who shows the game to a friend, once. */
import { g } from '../../../../core/g.ts';
import { SHARE_ADDRESS_EVT, SHARE_CARD_EVT, SHARE_STATE_EVT, shareState } from '../../../../core/lists/WelfareConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { osName } from '../../../../engine/page.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { PlayerHead } from '../../../../ui/heads/HeadSlot.ts';

/** What the picture that is shared tells of the player. */
export interface ShareCard {
  /** A code to scan, if the channel has one. */
  adQrUrl: string;
  headData?: PlayerHead & { vip_lev: number };
  sName: string;
  rName: string;
  lv: string;
}

/** What is asked of the server. */
const asks = { state: 1, shared: 2, reward: 3 };

/** In ms: so long the page stands before the game counts as shared, where it can't know better. */
const sharingTime = 5000;

function send31006(type: number) {
  g.WelfareCtrl.snMsg(31006, { type });
}

export function askShareState(): void {
  send31006(asks.state);
  g.WelfareCtrl.shareState = shareState.notShared;
}

export function rv31006({ res, msg, status }: Answer<31006>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  if (status === g.WelfareCtrl.shareState) return;
  g.WelfareCtrl.shareState = status;
  g.WelfareCtrl.sendEvent(SHARE_STATE_EVT, status);
}

/** A channel has told where the shared game leads, and its code to scan. */
export function updShareUrl(address: string, code: string): void {
  g.WelfareCtrl.shareLink = { address, code };
  g.WelfareCtrl.sendEvent(SHARE_ADDRESS_EVT, address, code);
}

/** The page shows. On Android the player leaves the game to share, and that counts when he comes back. */
export function adShareShow(): void {
  const { shareLink, shareState: state } = g.WelfareCtrl;
  if (shareLink) g.WelfareCtrl.sendEvent(SHARE_ADDRESS_EVT, shareLink.address, shareLink.code);
  g.WelfareCtrl.sendEvent(SHARE_STATE_EVT, state);
  send31006(asks.state);
  if (state !== shareState.notShared) return;
  if (osName() === 'Android') g.WelfareCtrl.isAwayToShare = true;
  else g.WelfareCtrl.shareTimer = g.Schedule.onceCall(sharingTime, () => send31006(asks.shared));
}

/** The game is in front again. */
export function seeAdGain(): void {
  if (!g.WelfareCtrl.isAwayToShare || osName() !== 'Android') return;
  g.WelfareCtrl.isAwayToShare = false;
  send31006(asks.shared);
}

/** The page is gone. */
export function clsAdShare(): void {
  g.Schedule.removeTimesCall(g.WelfareCtrl.shareTimer);
  g.WelfareCtrl.shareTimer = undefined;
  g.WelfareCtrl.isAwayToShare = false;
}

/** The page's button for the next step. */
export function exeState(): void {
  const { shareState: state } = g.WelfareCtrl;
  if (state === shareState.notShared) g.ViewMgr.showTips('请截图并切到QQ或微信分享，分享后即可领取丰厚奖励');
  else if (state === shareState.due) send31006(asks.reward);
}

export function copyAdUrl(): void {
  g.PlatformMgr.copyText(g.WelfareCtrl.shareLink?.address ?? '');
}

// ---- the picture to be shared

export function shareGame(): void {
  showAdInfo();
  g.ViewMgr.showTips('截图转发给好友一起体验游戏，尽享超多福利！');
}

export function showAdInfo(): void {
  const role = g.RoleCtrl.getRoleInfo();
  const { zone_name = '', name = '', vip_lev = 0, lev = 1 } = role ?? {};
  g.WelfareCtrl.showUpView(ViewConst.adInfo);
  g.WelfareCtrl.sendEvent(SHARE_CARD_EVT, {
    adQrUrl: g.WelfareCtrl.shareLink?.code ?? '', sName: `区服：${zone_name}`, rName: `角色名：${name}  V${vip_lev}`, lv: `等级：${lev}`,
    headData: role && { id: role.rid, level: lev, vip_lev, looks: role.looks },
  });
}

export function clsAdInfo(): void {
  g.WelfareCtrl.closeUpView(ViewConst.adInfo);
}
