/** Operations of the ladder's controller: who were the best of a season. */
import { g } from '../../../../core/g.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import * as KfLolConst from '../KfLolConst.ts';

/** The titles of the first, the next two, and the next three. */
const titleOf = (place: number) => place === 1 ? 3000103 : place <= 3 ? 3000210 : 3000409;

/** Asks who they were in an area. */
export function send14317(season_id: number, area_id: number): void {
  g.KfLolCtrl.snMsg(14317, { season_id, area_id });
}

export function rv14317({ season_id: seasonNum, area_id: seasonZone, rank_list }: Answer<14317>): void {
  const { KfLolCtrl } = g;
  const area = KfLolCtrl.m_curModel.gSeaInfoCfg(seasonZone);
  if (!area || !KfLolCtrl.scmd14301) return;
  KfLolCtrl.sendEvent(KfLolConst.LADDER_LEGENDS_EVT, {
    seasonNum, seasonZone, seasonZoneName: area.name, minSeasonNum: 1, maxSeasonNum: KfLolCtrl.scmd14301.season_id,
    stageDataList: rank_list.map(({ name, zone_id, fc: power, looks }, index) => ({ name, zone_id, power, looks, designationBaseId: titleOf(index + 1) })),
  });
}

/** The areas of a season. */
export function opSeaListUi(season_id: number): void {
  g.KfLolCtrl.showViewThen(ViewConst.kfSeasonListUi, () => g.KfLolCtrl.snMsg(14316, { season_id }), ['kfLol.json']);
}

export function clSeaListUi(): void {
  g.KfLolCtrl.closeView(ViewConst.kfSeasonListUi);
}

export function rv14316({ season_id: seasonNum, max_area_id }: Answer<14316>): void {
  const areas = Array.from({ length: max_area_id }, (_, index) => index + 1);
  g.KfLolCtrl.sendEvent(KfLolConst.LADDER_AREAS_EVT, areas.flatMap(seasonZone => {
    const area = g.KfLolCtrl.m_curModel.gSeaInfoCfg(seasonZone);
    return area ? { seasonNum, seasonZone, seasonZoneName: area.name } : [];
  }));
}
