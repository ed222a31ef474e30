import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import { type KfLolLegendListVo, LADDER_LEGENDS_EVT } from '../KfLolConst.ts';
import type { KfSeaStaIt } from './KfSeaStaIt.ts';

/** The six best of a season in an area. */
export class KfSeaUi extends PageBase {
  /** The season and its area; the ways to the seasons before and after it, and to other areas. */
  declare cp3: Label;
  declare cp1: DisplayObject;
  declare cp2: DisplayObject;
  declare cp4: DisplayObject;
  private slots: KfSeaStaIt[] = [];
  private legends?: KfLolLegendListVo;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.KfLolCtrl;
    this.skinName = 'KfSUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.slots = [1, 2, 3, 4, 5, 6].map(rank => (this as unknown as Record<string, KfSeaStaIt>)[`item${rank}`]);
    this.slots.forEach((slot, index) => slot.updateData(index + 1));
    this.button(this.cp1, () => this.turn(-1));
    this.button(this.cp2, () => this.turn(1));
    this.button(this.cp4, () => this.legends && g.KfLolCtrl.opSeaListUi(this.legends.seasonNum));
    this.aDEvtLit(LADDER_LEGENDS_EVT, event => this.showLegends(event.getData()), this);
  }

  /** The last season that is over. */
  override onShow(): void {
    super.onShow();
    const state = g.KfLolCtrl.getLolMainInfo();
    if (state) g.KfLolCtrl.send14317(Math.max(1, state.season_id - 1), state.area_id);
  }

  private turn(step: number) {
    if (this.legends) g.KfLolCtrl.send14317(this.legends.seasonNum + step, this.legends.seasonZone);
  }

  private showLegends(legends: KfLolLegendListVo) {
    const { seasonNum, seasonZoneName, minSeasonNum, maxSeasonNum, stageDataList } = this.legends = legends;
    this.slots.forEach((slot, index) => slot.updateData(index + 1, stageDataList[index]));
    this.cp1.visible = seasonNum > minSeasonNum;
    this.cp2.visible = seasonNum < maxSeasonNum;
    this.cp3.text = `第${seasonNum}赛季 ${seasonZoneName}`;
  }

  override onDestroy(): void {
    for (const slot of this.slots) slot.destroy();
    super.onDestroy();
  }
}
