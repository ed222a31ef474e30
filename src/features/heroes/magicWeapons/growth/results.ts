/** What shows when a magic weapon has been activated, or has gained a star. */
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import { inTheDark } from '../../../../core/text/colours.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getDropOutItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import type { EffTitleView } from '../../../../ui/parts/EffTitleView.ts';
import { effectOfStar, gainOfStar } from '../words.ts';

/** What a weapon does with so many stars. */
function showStar(baseId: number, star: number, cell: ItemSlot, name: Label, effect: Label) {
  const row = g.HeroCtrl.getCurlModel().getMagicWeaponUpStarVoBy_BaseId_Star(baseId, star);
  cell.updateData({ base_id: baseId, star });
  name.style = getDropOutItemLbStyle(row?.color ?? 0);
  name.text = g.PropsCtrl.getItemNameByBaseId(baseId);
  effect.text = row ? effectOfStar(row) : '';
}

function showGain(baseId: number, star: number, label: Label) {
  const row = g.HeroCtrl.getCurlModel().getMagicWeaponUpStarVoBy_BaseId_Star(baseId, star);
  HtmlUtil.setHtml(label, row ? gainOfStar(row, inTheDark.green) : '');
}

/** A magic weapon, which is its extra data, has been activated. */
export class MagicWeaponActSuccessUi extends Popup {
  declare titleView: EffTitleView;
  declare goodItem: Group;
  declare nameLb: Label;
  declare gainLb: Label;
  declare effectLb: Label;
  private readonly cell: ItemSlot;

  constructor() {
    super('MagicWeaponActSuccessUiSkin', g.HeroCtrl);
    this.cell = new ItemSlot(this.goodItem, true);
  }

  override onShow(): void {
    super.onShow();
    this.titleView.playEff(EffID.EFF_1000043, EffID.EFF_1000044, false);
    showStar(this.exData, 0, this.cell, this.nameLb, this.effectLb);
    showGain(this.exData, 0, this.gainLb);
  }

  override onDestroy(): void {
    this.titleView.destroy();
    this.cell.destroy();
    super.onDestroy();
  }
}

/** It has gained a star. */
export class MagicWeaponUpSuccessUi extends Popup {
  declare titleView: EffTitleView;
  declare lastItem: Group;
  declare lastNameLb: Label;
  declare lastEffectLb: Label;
  declare crtItem: Group;
  declare crtNameLb: Label;
  declare crtEffectLb: Label;
  declare gainLb: Label;
  private readonly last: ItemSlot;
  private readonly crt: ItemSlot;

  constructor() {
    super('MagicWeaponUpSuccessUiSkin', g.HeroCtrl);
    this.last = new ItemSlot(this.lastItem, true);
    this.crt = new ItemSlot(this.crtItem, true);
  }

  override onShow(): void {
    super.onShow();
    this.titleView.playEff(EffID.EFF_1000031, EffID.EFF_1000032, false);
    const star = g.HeroCtrl.getMagicWeaponStar(this.exData);
    showStar(this.exData, star - 1, this.last, this.lastNameLb, this.lastEffectLb);
    showStar(this.exData, star, this.crt, this.crtNameLb, this.crtEffectLb);
    showGain(this.exData, star, this.gainLb);
  }

  override onDestroy(): void {
    this.titleView.destroy();
    this.last.destroy();
    this.crt.destroy();
    super.onDestroy();
  }
}
