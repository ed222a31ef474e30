import { g } from '../../../core/g.ts';

/** How many seconds more the party has to idle until the role reaches a level: 0 or less if what waits suffices; none if idling never does. */
export function idleTimeTo(level: number): number | undefined {
  const { m_curModel, m_curStageId, m_hgTime } = g.HangupCtrl;
  const rows = g.GuideCtrl.getCurlModel().getLevRewardConfig();
  const perSecond = (m_curModel.getStageHgInfo(m_curStageId)?.roleExp ?? 0) / 60;
  let missing = -(g.RoleCtrl.getRoleInfo()?.exp.dataNum ?? 0);
  for (let reached = g.RoleCtrl.getRoleLv(); reached < level; reached++) missing += rows?.[reached]?.exp ?? 0;
  return perSecond ? Math.floor(missing / perSecond) - m_hgTime : undefined;
}
