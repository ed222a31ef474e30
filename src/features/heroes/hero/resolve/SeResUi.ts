import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { Component } from '../../../../engine/ui/Component.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import type { BagItemVo } from '../../../items/bag/BackpackCtrl.ts';
import { g } from '../../../../core/g.ts';
import {
  RESOLVABLE_SEALS_EVT, RESOLVE_SEAL_ADDED_EVT, RESOLVE_SEAL_REMOVED_EVT, SEAL_RESOLVE_RETURNS_EVT, SEALS_RESOLVED_EVT,
} from '../../../../core/lists/HeroConst.ts';
import { color, link, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import { FilterButtons } from '../filters/FilterButtons.ts';
import type { ReturnedVo } from './records.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { SeResRdr } from '../seals/SeResRdr.ts';
import { chosenColour } from './HRlveUi.ts';

/** Where the cells of the preview stand: the middle of the first, the way to the next, and the room behind the last. */
const [firstX, step, middleY, behind] = [68.5, 130, 68, 68];

/** Seals of the bag that the player resolves: he marks them one by one, or all of some kinds at once. */
export class SeResUi extends PageBase {
  declare sealList: List;
  declare sealScroller: Scroller;
  /** How many there are, how many are chosen, and what is said while none is. */
  declare countLabel: Label;
  declare chosenLabel: Label;
  declare promptGroup: Group;
  declare previewGroup: Group;
  declare previewScroller: Scroller;
  declare previewRow: Group;
  declare emptyGroup: Group;
  declare emptyLabel: Label;
  declare item0: Group;
  declare item1: Group;
  declare item2: Group;
  declare item3: Group;
  declare item4: Group;
  declare quickBtn: Button;
  declare resolveBtn: Button;
  private readonly seals = new ArrayCollection<BagItemVo>();
  private factions!: FilterButtons;
  private cells: ItemSlot[] = [];

  constructor() {
    super();
    this.vCtrl = g.HeroCtrl;
    this.skinName = 'SeResUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.sealList.itemRenderer = SeResRdr;
    this.sealList.dataProvider = this.seals;
    this.factions = new FilterButtons([this.item0, this.item1, this.item2, this.item3, this.item4]);
    this.factions.show(0);
    this.factions.all.forEach((button, index) => this.button(button, () => this.selectFaction(index)));
    this.button(this.resolveBtn, () => g.HeroCtrl.openSeResReUi());
    this.button(this.quickBtn, () => g.HeroCtrl.openSealKSFJUi());
    setHtml(this.emptyLabel, `当前没有可分解的秘宝\n${color(link('前往获取'), '#2D8948')}`);
    this.addObjEvtLit(this.emptyLabel, 'link', () => openFeature('DailyDungeonCtrl', 'openFaMainUi'), this);
  }

  override onShow(): void {
    super.onShow();
    this.removeAllDataListener();
    this.aDEvtLit(RESOLVABLE_SEALS_EVT, event => this.showSeals(event.getData()), this);
    this.aDEvtLit(SEAL_RESOLVE_RETURNS_EVT, event => this.preview(event.getData()), this);
    this.aDEvtLit(SEALS_RESOLVED_EVT, this.resolved, this);
    this.aDEvtLit(RESOLVE_SEAL_ADDED_EVT, () => g.HeroCtrl.getResRew(), this);
    this.aDEvtLit(RESOLVE_SEAL_REMOVED_EVT, () => g.HeroCtrl.getResRew(), this);
    this.selectFaction(0);
    g.HeroCtrl.getResRew();
  }

  override onHide(): void {
    this.removeAllDataListener();
  }

  override onDestroy(): void {
    g.HeroCtrl.clearSReList();
    this.clearPreview();
    disposeDataGroup(this.sealList);
    super.onDestroy();
    g.HeroCtrl.showRwd();
  }

  // ---- the seals

  private selectFaction(index: number) {
    this.factions.choose(index);
    g.HeroCtrl.getReSealData(index);
  }

  private showSeals(seals: BagItemVo[]) {
    this.emptyGroup.visible = !seals.length;
    this.countLabel.text = `可分解秘宝：${seals.length}`;
    this.sealScroller.stopAnimation();
    this.sealScroller.scrollV = 0;
    this.seals.source = seals;
  }

  // ---- the choice: what the controller holds counts, however it came there

  private preview(returned: ReturnedVo[] | null) {
    for (const row of this.sealList.children) (row as SeResRdr).update();
    setHtml(this.chosenLabel, `已放入秘宝：${color(`${g.HeroCtrl.resSealList.length}`, chosenColour)}`);
    this.previewGroup.visible = !!returned;
    this.promptGroup.visible = !returned;
    this.clearPreview();
    this.cells = (returned ?? []).map((one, index) => {
      const place = Object.assign(new Component(), { skinName: 'GoodItemSkin', anchorOffsetX: 50, anchorOffsetY: 50, x: firstX + step * index, y: middleY });
      this.previewRow.addChild(place);
      this.previewRow.width = place.x + behind;
      const cell = new ItemSlot(place);
      cell.updateData(one, one.base_data);
      cell.setTween();
      return cell;
    });
    this.previewScroller.stopAnimation();
    this.previewScroller.scrollH = 0;
  }

  private clearPreview() {
    for (const cell of this.cells) cell.destroy();
    this.cells = [];
    this.previewRow.removeChildren();
  }

  /** They are gone: all that are left show, and the reward, which has waited for that. */
  private resolved() {
    g.HeroCtrl.clearSReList();
    this.selectFaction(0);
    g.HeroCtrl.getResRew();
    g.HeroCtrl.showRwd();
  }
}
