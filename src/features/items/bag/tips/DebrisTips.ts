/*
 * Shows pieces and turns them into wholes. An event brings the record; setData stores it together
 * with the number needed for one whole, fills the tip and offers the buttons that fit, and the
 * taps read the stored values later. Where there is no recipe the number needed is 0, and that
 * alone rules out the bar, the details and the making.
 */
import type { Group } from '../../../../engine/display/Group.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { EItmGp, PIECES_TIP_EVT } from '../../../../core/lists/BackpackConst.ts';
import { setComponentGray, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import type { KnownItem } from '../../../../ui/item/ItemRecord.ts';
import type { ComHSliderBar } from '../../../../ui/parts/ComHSliderBar.ts';
import { EWayType } from '../../../../ui/tips/TipsConst.ts';
import { mostAtOnce } from '../popups/limits.ts';
import { BagTips } from './ItemTips.ts';

/** Pieces of no one hero: what they make isn't known before. */
const anyHero = 2;

/** Pieces of a hero or a mount: how many there are and are needed, and how many wholes to make of them. */
export class BagDbTipsUi extends BagTips {
  declare slider: ComHSliderBar;
  declare sliderGroup: Group;
  declare getWayBtn: Button;
  declare detailBtn: Button;
  declare compoundBtn: Button;
  private pieces!: KnownItem;
  private needed = 0;

  constructor() {
    super('BagDbTipsUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.onRecord(PIECES_TIP_EVT, this.setData);
    this.onTap(this.detailBtn, () => this.showWhole());
    this.onTap(this.compoundBtn, () => this.compound());
    this.onTap(this.getWayBtn, () => {
      g.GetWayCtrl.showGetWayUi(this.pieces);
      return false;
    });
  }

  private setData(pieces: KnownItem) {
    const { base_id, wayType, quantity = 0 } = pieces;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    if (!row) return;
    this.pieces = pieces;
    this.needed = g.BackpackCtrl.gHeroComb(base_id)?.num ?? 0;
    this.showItem(row);
    this.cell.updateData(pieces, row);
    this.countLabel.text = `拥有数量：${g.PropsCtrl.findGoodsNum(base_id)}${this.needed && `/${this.needed}`}`;
    // This also guards the division below, which would be by 0 for pieces without a recipe.
    const isOwn = !!this.needed && wayType === EWayType.backpack;
    const isKnown = row.group !== EItmGp.gp4 || row.type !== anyHero;
    setVisibleAndLayout(this.sliderGroup, isOwn);
    // With 95 pieces and 30 needed, floor(95 / 30) = 3 wholes can be made.
    if (isOwn) this.showCount(Math.min(mostAtOnce, Math.floor(quantity / this.needed)));
    // Details are offered for pieces in the bag and where no wayType is given, but not where the
    // result is open.
    this.offer(...[
      row.link && this.getWayBtn, this.needed && isKnown && (isOwn || wayType === undefined) && this.detailBtn, isOwn && this.compoundBtn,
    ].filter(one => !!one));
  }

  /** How many can be made. */
  private showCount(most: number) {
    this.slider.setMaxNum(most);
    // Starts at 1, or at 0 if the pieces don't suffice for a single whole.
    this.slider.setCurNum(Math.min(most, 1));
    setComponentGray(this.slider, most > 0);
  }

  private showWhole(): void | false {
    const { base_id } = this.pieces;
    // The button for this is offered only where needed isn't 0, so there is a recipe to read.
    const { hero_id } = g.BackpackCtrl.gHeroComb(base_id)!;
    if (hero_id) return g.HeroCtrl.opHeroHBMUi({ base_id: hero_id }, true, false);
    g.BackpackCtrl.opHrsTips(this.pieces);
    return false;
  }

  private compound(): void | false {
    const { base_id, quantity = 0 } = this.pieces;
    const num = this.slider.getCurNumber();
    // Too few pieces are reported before a count of 0: 20 out of 30 also leave the bar at 0, and
    // the player would be told to choose a number that can't be chosen.
    if (quantity < this.needed) {
      g.ViewMgr.showTips('数量不足');
      return false;
    }
    if (!num) {
      g.GlobalCtrl.showErrorMsg('请选择数量');
      return false;
    }
    // Pieces of group gp32 have a request of their own, with one id and a count; the other request
    // takes a list of such pairs.
    if (g.PropsCtrl.getItemDataConfigByBaseId(base_id)!.group === EItmGp.gp32) g.BackpackCtrl.sd17056(base_id, num);
    else g.BackpackCtrl.send17051([{ id: base_id, num }]);
  }
}
