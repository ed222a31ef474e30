/*
 * Lets the player pick the three weapons of which one is to be guaranteed. The picks live in the
 * recruit controller: rows toggle them there, and an event brings the new count back to the popup.
 * They start as a copy of the choice in force and are dropped on closing, so leaving without
 * confirming changes nothing.
 */
import { g } from '../../../../core/g.ts';
import { MAGIC_WEAPON_POOL_CHOICE_EVT } from '../../../../core/lists/RecruitConst.ts';
import { ChoiceRow } from '../ChoiceRow.ts';
import { ChoiceUi } from '../ChoiceUi.ts';
import type { SeekPoolRow } from '../RecruitModel.ts';
import {
  chosenCount, currentPeriod, dealFaBaoItem_ids, isCheckFaBao, resetFaBaoItem_ids, setDefautFaBaoItem_ids, setFaBaoOption,
} from './choice.ts';

/** A weapon that can be one of the three. */
export class RecruitFaBaoSelectItem extends ChoiceRow<SeekPoolRow> {
  protected override dataChanged(): void {
    if (this.data) this.draw(this.data.items[0], isCheckFaBao(this.data.id));
  }

  protected toggle({ id }: SeekPoolRow): void {
    dealFaBaoItem_ids(id);
  }

  protected explain(baseId: number): void {
    if (g.PropsCtrl.getMagicWeaponSubType(baseId)) g.BackpackCtrl.openItemTipsUi(baseId, false);
  }
}

/** The player chooses three weapons, of which one is to be certain. */
export class RecruitFaBaoSelectUi extends ChoiceUi<SeekPoolRow> {
  constructor() {
    super('RecruitFaBaoSelectUi', 'RecruitFaBaoSelectUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.itemRenderer = RecruitFaBaoSelectItem;
    this.aDEvtLit(MAGIC_WEAPON_POOL_CHOICE_EVT, event => this.showCount(event.getData(), chosenCount), this);
  }

  override onShow(): void {
    super.onShow();
    // Must come before the rows are filled, since each row asks the controller whether it is
    // picked.
    setDefautFaBaoItem_ids();
    const period = currentPeriod();
    this.offers.source = period ? g.RecruitCtrl.getCurlModel().getMagicWeaponSeekPool(period.optional_pool) : [];
    // Loading the picks sends no event, so the first count is shown by hand.
    this.showCount(g.RecruitCtrl.faBaoItem_ids.length, chosenCount);
  }

  override onDestroy(): void {
    super.onDestroy();
    resetFaBaoItem_ids();
  }

  protected confirm(): void {
    if (g.RecruitCtrl.faBaoItem_ids.length < chosenCount) return g.ViewMgr.showTips('请选择3个法宝');
    g.RecruitCtrl.cur_faBao_opt_type = 1;
    // Option 0 means the player's own three, so the ids matter here.
    setFaBaoOption(0, g.RecruitCtrl.faBaoItem_ids);
  }
}
