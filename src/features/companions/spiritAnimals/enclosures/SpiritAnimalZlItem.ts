/*
 * Draws one step of the pass: its number, its piece of the bar, the free reward and the paid ones.
 * All states are asked from the controller whenever the row is set, by term and step, and nothing
 * is kept here, so a row has to be set again to show a claim.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { toRewardList } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { PassReward, ZhanLingGridItem } from '../../../goals/passes/ZhanLingGridItem.ts';
import type { GardenRewardRow } from '../rows.ts';

/** A step of the garden's battle pass, with its part of the bar that runs through all rows. It only shows: one button claims all. */
export class SpiritAnimalZlItem extends VRdBase<GardenRewardRow> {
  declare numLb: Label;
  /** Lies under it: of jade once that is reached. */
  declare numBg: Image;
  declare progressImg: DisplayObject;
  declare normalItem: ZhanLingGridItem;
  declare advList: List;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalZlItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { SpiritAnimalCtrl: ctrl } = g;
    const { id, term_id, num } = this.data;
    this.numLb.text = `${num}`;
    // Reaching the number exactly is enough: a step at 100 changes its background with 100 energy.
    this.numBg.source = ctrl.reiki_val >= num ? 'jj_com_bg_08' : 'jj_com_bg_09';
    // The progress of this step is a share of the row's height, so 0.5 fills half of it, and the
    // pieces of successive rows join into one bar.
    this.progressImg.height = ctrl.getReiki_progress(id) * this.height;
    // The free side shows a single reward, the first, or null if the row has none. It never shows
    // a lock, since it needs no purchase.
    this.normalItem.data = {
      base_data: toRewardList(this.data, 'general_award')?.[0] ?? null, term_id, isShowLock: false,
      isHasGet: ctrl.isGetNormalIdRewardByTermId(term_id, id), isShowEff: ctrl.isCanNormalIdRewardByTermId(term_id, id),
    };
    // Claimed, claimable and locked hold for the paid side of a step as a whole, so all its
    // rewards share one set of flags and differ only in base_data.
    const paid = {
      term_id, isHasGet: ctrl.isGetAdvancedIdRewardByTermId(term_id, id), isShowEff: ctrl.isCanAdvancedIdRewardByTermId(term_id, id),
      isShowLock: !ctrl.isBuyTermById(term_id),
    };
    this.advList.dataProvider = new ArrayCollection((toRewardList(this.data, 'advanced_award') ?? []).map((base_data): PassReward => ({ ...paid, base_data })));
  }

  override vRDestroy(): void {
    // The list and the reward cell are released before the base class takes the item apart.
    disposeDataGroup(this.advList);
    this.normalItem.vRDestroy();
    super.vRDestroy();
  }
}
