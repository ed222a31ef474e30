/** Operations of the idle campaign: what was earned shows, and its icons fly to where they are counted. */
import { g } from '../../../core/g.ts';
import { getTimeFormat } from '../../../core/utils/time.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { BASE_ID_EXP, BASE_ID_GOLD, BASE_ID_ICON, BASE_ID_TRAVEL } from '../../../ui/item/PropsConst.ts';
import { BOUNTY_POINT_LANDED_EVT, CAMPAIGN_GAINS_EVT, CAMPAIGN_GAINS_FLY_EVT } from './HangupConst.ts';
import type { GainRecord, Reward, ShownReward } from './records.ts';

/** What was earned by idling, not at once. */
const collected = 1;

/** Their icons fly: to the top bar, and to the bounties. */
const toTopBar: number[] = [BASE_ID_EXP, BASE_ID_GOLD, BASE_ID_ICON];
const flying = [...toTopBar, BASE_ID_TRAVEL];

/** Shows what was earned. What was collected shows only beside the campaign's screen. */
export function updateGainView({ type, res, list }: Answer<14106>): void {
  if (type === collected && !g.ViewMgr.viewIsVisible(ViewConst.hangupUi)) return;
  const awardsInfo = list.map(({ base_id: itemId, num: count }) => ({ itemId, count }));
  if (type === collected) letFly(awardsInfo);
  const { lev: lv, exp: curExp, exp_max: maxExp } = g.RoleCtrl.getRoleInfo()!;
  const { m_hgCurExp: lastCurExp, m_hgMaxExp } = g.HangupCtrl;
  const record: GainRecord = {
    lv, curExp, maxExp, lastCurExp, lastMaxExp: maxExp.dataNum > m_hgMaxExp ? m_hgMaxExp : 0,
    timeContent: getTimeFormat(res), awardsInfo: awardsInfo.length ? withRows(awardsInfo) : undefined,
  };
  g.GuideCtrl.closeGuideUi();
  g.HangupCtrl.showViewThen(ViewConst.hgGainUi, () => g.HangupCtrl.sendEvent(CAMPAIGN_GAINS_EVT, record));
}

/** Rewards as cells show them. */
export function withRows(rewards: readonly Reward[]): ShownReward[] {
  return rewards.map(one => ({ ...one, data: g.PropsCtrl.getItemDataConfigByBaseId(one.itemId) }));
}

// ---- the icons that fly

function letFly(rewards: Reward[]) {
  if (rewards.length) g.HangupCtrl.tvlItms = rewards.filter(one => flying.includes(one.itemId)).slice(0, flying.length);
}

/** The gains have been seen: their icons set off, if what counts them shows. */
export function showTvlEft(): void {
  const { tvlItms } = g.HangupCtrl;
  if (tvlItms.length && g.ViewMgr.viewIsVisible(ViewConst.hangupUi)) g.HangupCtrl.showViewThen(ViewConst.hgGainEftUi, () => g.HangupCtrl.sendEvent(CAMPAIGN_GAINS_FLY_EVT, tvlItms));
}

export function resetTvlDt(): void {
  g.HangupCtrl.tvlItms = [];
}

/** An icon has landed: what counts it swells. */
export function opTvlEnd(baseId: number): void {
  if (toTopBar.includes(baseId)) g.MainCtrl.sendTvlEft(baseId);
  else if (baseId === BASE_ID_TRAVEL) g.HangupCtrl.sendEvent(BOUNTY_POINT_LANDED_EVT);
}
