import { g } from '../../../../core/g.ts';
import { EItmGp } from '../../../../core/lists/BackpackConst.ts';
import { RESOLVE_QUESTION_EVT } from '../../../../core/lists/HeroConst.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { resolveKind, type ReturnedVo } from './records.ts';
import { HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { EWayType } from '../../../../ui/tips/TipsConst.ts';
import { ReturnsPopup } from './ReturnsPopup.ts';

/** Asks whether heroes or seals are to be resolved. */
export class HRlveRUi extends ReturnsPopup {
  private viewType = 0;

  constructor() {
    super('HRlveRUiSk', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goodsList.itemRenderer = HRlveRIt;
    this.aDEvtLit(RESOLVE_QUESTION_EVT, event => {
      const { viewType, titleName, desc, goodsLs } = event.getData();
      this.viewType = viewType;
      this.title = titleName;
      this.ask(desc, goodsLs);
    }, this);
  }

  protected agree(): void {
    if (this.viewType === resolveKind.seals) g.HeroCtrl.send20044();
    else g.HeroCtrl.send20012();
    this.onHide();
  }
}

/** Something that comes back. The count of a divine weapon is its level: it is one piece, whose tip tells all of it. */
export class HRlveRIt extends VRdBase<ReturnedVo | undefined> {
  protected readonly cell: ItemSlot;

  constructor() {
    super();
    this.skinName = 'GoodItemSkin';
    this.cell = this.hold(new ItemSlot(this));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { base_id, quantity, sbTipsData } = this.data;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    if (row?.group !== EItmGp.gp11) return this.cell.updateData(this.data, row);
    this.cell.updateData({ base_id }, row);
    if (!quantity) return;
    this.cell.setLevStr(`+${quantity}`);
    if (sbTipsData) this.cell.setSbTipsData(sbTipsData);
  }
}

/** A hero on a card who can be resolved: a tap chooses him, or takes that back. */
export class HRlveIt extends VRdBase<{ id: number; base_id: number } | undefined> {
  private readonly cell: HeroItemSlot;

  constructor() {
    super();
    this.skinName = 'HeroItemSlotSkin';
    this.cell = this.hold(Object.assign(new HeroItemSlot(this), { wayType: EWayType.resolve }));
  }

  protected override dataChanged(): void {
    this.cell.updateData(this.data);
    this.cell.setSelect(!!this.data && !this.cell.isLock && g.HeroCtrl.isResolveChoice(this.data.id));
  }
}
