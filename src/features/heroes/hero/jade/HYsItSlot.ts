import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { rUiClkEft, uRUiClkEft } from '../../../../core/utils/clickEffect.ts';
import { setVisibleAndLayout } from '../../../../core/utils/display.ts';
import type { HYsItSlotVo } from './jade.ts';
import { YsItemSlot } from '../../../../ui/heads/YsItemSlot.ts';
import { IconCell } from '../../../../ui/parts/IconCell.ts';
import { EYsWType } from '../../../../ui/tips/TipsConst.ts';

/** A hero's place for jade, and what he wears there. */
export class HYsItSlot extends IconCell {
  ItDt?: HYsItSlotVo;
  private jade?: YsItemSlot;

  constructor(view: Group, noTap = false, readonly ItPos = 0) {
    super(view, '', noTap ? undefined : view.getChildByName('itemGp'));
    const body = this.part('itemGp');
    if (!noTap && body) rUiClkEft(body);
    this.sRed(false);
  }

  updateData(slot: HYsItSlotVo): void {
    this.sRed(false);
    this.ItDt = slot;
    const { isOp, itemDt, desc, style, pos } = slot;
    this.showPart('lock', !isOp);
    const text = this.part<Label>('txt')!;
    text.text = desc;
    if (style) text.style = style;
    setVisibleAndLayout(text, !!desc);
    this.jade ??= new YsItemSlot(this.part<Group>('item'), true);
    this.jade.updateData(itemDt);
    if (!itemDt) this.jade.setNormalBg();
    const isEmpty = isOp && !itemDt;
    this.showPart('nameLb', isEmpty);
    if (isEmpty) this.setText('nameLb', g.HeroCtrl.ysPosName(pos));
  }

  /** There is something better for it, or what is worn there can be strengthened. */
  sRed(isShown: boolean): void {
    this.showPart('red', isShown);
  }

  override itemClick(): void {
    if (!this.ItDt?.isOp) return;
    const { itemDt, heroId, pos } = this.ItDt;
    if (itemDt) g.TipsCtrl.sYsTips(g.TipsCtrl.gYsTipsDt(itemDt.baseId, itemDt.exa, EYsWType.hero));
    else g.HeroCtrl.opGhYs(heroId, pos);
  }

  override destroy(): void {
    const body = this.part('itemGp');
    if (body) uRUiClkEft(body);
    this.jade?.destroy();
    super.destroy();
  }
}
