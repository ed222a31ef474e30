import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { FilterButtons } from '../../../heroes/hero/filters/FilterButtons.ts';
import type { HeroVo } from '../../../heroes/hero/roster/HeroVo.ts';
import { HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import { EItemType, EWayType } from '../../../../ui/tips/TipsConst.ts';
import { ADVENTURE_LINE_UP_EVT } from '../AdvConst.ts';

const places = 6;

/** A cell whose tap lets a hero join the others, or leave them. */
const cellOf = (view: Group, isShowName: boolean): HeroItemSlot => {
  const slot = Object.assign(new HeroItemSlot(view), { wayType: EWayType.adventureHero, itemType: EItemType.itemType, isShowName });
  slot.updateData();
  return slot;
};

/** The player chooses the heroes of a run, once. */
export class AdvHeroMainUi extends Popup {
  declare scroller: Scroller;
  declare heroList: List;
  declare filterBtn: Group;
  declare tabGroup: Group;
  declare outGroup: Group;
  declare powerLabel: Label;
  declare buzhenBtn: Button;
  declare enterBtn: Button;
  private readonly buttons: FilterButtons;
  private readonly slots: AdvHeroOutFightItem[];
  private readonly rows = new ArrayCollection<HeroVo>();

  constructor() {
    super('AdvHeroMainUiSk', g.AdvCtrl);
    this.buttons = new FilterButtons([0, 1, 2, 3, 4].map(i => this.tabGroup.getChildByName(`item${i}`) as Group));
    this.slots = Array.from({ length: places }, (_, i) => new AdvHeroOutFightItem(this.outGroup.getChildByName(`item${i}`) as Group));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.heroList.itemRenderer = AdvHeroItemRndr;
    this.heroList.dataProvider = this.rows;
    for (const [index, button] of this.buttons.all.entries()) this.button(button, () => index !== this.buttons.chosen && this.choose(index));
    this.button(this.filterBtn, () => this.begin(this.buttons.filterType ? 0 : 1));
    this.button(this.buzhenBtn, () => g.AdvCtrl.clkAtBattle(this.buttons.chosen, this.buttons.filterType));
    this.button(this.enterBtn, () => g.AdvCtrl.send11065());
    this.aDEvtLit(ADVENTURE_LINE_UP_EVT, event => {
      const [slots, hero] = event.getDataArray();
      this.showLineUp(slots);
      this.rows.itemUpdated(hero);
    }, this);
    this.begin(0);
  }

  /** 0: by faction, 1: by career. */
  private begin(filter: number) {
    this.buttons.show(filter);
    this.choose(0);
  }

  private choose(tab: number) {
    this.buttons.choose(tab);
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
    this.rows.source = g.AdvCtrl.getDtByRlm(tab, this.buttons.filterType);
  }

  private showLineUp(heroes: (HeroVo | undefined)[]) {
    for (const [index, slot] of this.slots.entries()) slot.updateData(heroes[index]);
    this.powerLabel.text = `${heroes.reduce((sum, hero) => sum + (hero?.fc ?? 0), 0)}`;
  }

  override onHide(): void {
    g.AdvCtrl.closeHeroMainUi();
  }

  override onDestroy(): void {
    for (const one of this.slots) one.destroy();
    disposeDataGroup(this.heroList);
    super.onDestroy();
  }
}

/** One of the player's heroes: ticked if he goes. */
export class AdvHeroItemRndr extends VRdBase<HeroVo | undefined> {
  declare item: Group;
  private readonly slot: HeroItemSlot;

  constructor() {
    super();
    this.skinName = 'AdvHeroItemRndrSk';
    this.slot = this.hold(cellOf(this.item, true));
  }

  protected override dataChanged(): void {
    this.slot.updateData(this.data);
    this.slot.setSelect(!!this.data && g.AdvCtrl.chkIsChsFgtLs(this.data));
  }
}

/** A place of the line-up. */
class AdvHeroOutFightItem {
  private readonly slot: HeroItemSlot;
  private readonly ground: DisplayObject;

  constructor(view: Group) {
    this.slot = cellOf(view.getChildByName('itemCom') as Group, false);
    this.ground = view.getChildByName('bgImg')!;
    this.updateData();
  }

  updateData(hero?: HeroVo): void {
    this.slot.updateData(hero);
    this.ground.visible = !hero;
  }

  destroy(): void {
    this.slot.destroy();
  }
}
