/*
 * Fills a popup from one event: an offer brings the next stage, the buffs to choose from and the
 * heroes of the run. The window spreads it over a label, a list and six fixed places, each wrapped
 * in an `ETEmItem`. `ETBfRndr` draws a buff and passes the chosen id to the controller.
 */
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { HeroItemSlot } from '../../../ui/heads/HeroItemSlot.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { EItemType, EWayType } from '../../../ui/tips/TipsConst.ts';
import { type Offer, type OfferedBuff, TRIAL_BUFF_OFFER_EVT } from './ETConst.ts';

/** Before the next stages the player chooses a buff, and sees how his heroes are. */
export class ETBfUi extends Popup {
  /**
   * `declare` creates no field, so nothing overwrites the parts that the skin has put here by the
   * time `super` returns.
   */
  declare stageLabel: Label;
  declare buffList: List;
  declare item1: Group;
  declare item2: Group;
  declare item3: Group;
  declare item4: Group;
  declare item5: Group;
  declare item6: Group;
  private readonly heroes: ETEmItem[];

  constructor() {
    super('ETBfUiSk', g.ETCtrl, 'panel');
    this.heroes = [this.item1, this.item2, this.item3, this.item4, this.item5, this.item6].map(part => new ETEmItem(part));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(TRIAL_BUFF_OFFER_EVT, this.showOffer, this);
  }

  private showOffer(event: Notice<typeof TRIAL_BUFF_OFFER_EVT>) {
    const { eId, bfLs, heroList } = event.getData();
    this.stageLabel.text = g.ETCtrl.m_curModel.getTriaGuanKa(eId)?.name ?? '';
    // An offer without buffs leaves the former list standing.
    if (bfLs.length) this.buffList.dataProvider = new ArrayCollection(bfLs);
    // Goes by places, not by heroes: a place beyond the end of the list gets undefined and hides.
    for (const [place, part] of this.heroes.entries()) part.show(heroList[place]);
  }

  override onDestroy(): void {
    disposeDataGroup(this.buffList);
    for (const part of this.heroes) part.destroy();
    super.onDestroy();
  }
}

/** A hero of the run, and the life that he has left. */
class ETEmItem {
  private readonly cell: HeroItemSlot;
  private readonly bar: ProgressBar;

  constructor(private readonly view: Group) {
    // The casts check nothing, so these names have to match the skin's children.
    const inside = view.getChildByName('itemGroup') as Group;
    this.bar = inside.getChildByName('progress') as ProgressBar;
    this.cell = Object.assign(new HeroItemSlot(inside.getChildByName('item') as Group, true), {
      itemType: EItemType.itemType, isShowName: false, wayType: EWayType.trial,
    });
    view.visible = false;
  }

  show(hero: Offer['heroList'][number] | undefined): void {
    this.view.visible = !!hero;
    // The cell is emptied as well as hidden, so the former hero doesn't linger in it.
    if (!hero) return this.cell.updateData();
    this.cell.updateData({ ...hero, wakeLev: hero.wake_lev });
    this.cell.setDie(!hero.hp);
    // Assigned in the order written: the new range stands before the value is set. 400 of 1000
    // fills two fifths.
    Object.assign(this.bar, { minimum: 0, maximum: hero.hp_max, value: hero.hp });
  }

  destroy(): void {
    this.cell.destroy();
  }
}

/** One of the buffs. */
export class ETBfRndr extends VRdBase<OfferedBuff> {
  declare iconImg: CustomImage;
  declare nameLabel: Label;
  declare descLabel: Label;
  declare sureBtn: Button;

  constructor() {
    super();
    this.skinName = 'ETBfRndrSk';
    // `this.data` is read at the tap, so a row that has been given another buff sends that one's
    // id.
    this.button(this.sureBtn, () => g.ETCtrl.choiceBuffId(this.data.id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    // A buff without a table row keeps its icon and can still be chosen, since both need just the
    // id; its texts stay empty.
    const { id, bBuff } = this.data;
    HtmlUtil.setHtml(this.nameLabel, bBuff?.name ?? '');
    HtmlUtil.setHtml(this.descLabel, bBuff?.desc ?? '');
    this.iconImg.loadRemoteIcon(`buff/${id}.png`);
  }

  override vRDestroy(): void {
    this.iconImg.destroy();
    super.vRDestroy();
  }
}
