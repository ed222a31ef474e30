import type { DisplayObject } from '../../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../../engine/display/Group.ts';
import type { Label } from '../../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../../engine/ui/Button.ts';
import type { List } from '../../../../../engine/ui/List.ts';
import { g } from '../../../../../core/g.ts';
import { GOD_ANIMAL_BADGES_EVT, GOD_ANIMAL_PIECES_EVT, GOD_ANIMALS_OWNED_EVT } from '../../GAConst.ts';
import { color, setHtml } from '../../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../../core/utils/display.ts';
import { PageBase } from '../../../../../core/view/PageBase.ts';
import { SystemBaseWin } from '../../../../../core/view/SystemBaseWin.ts';
import { VRdBase } from '../../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../../ui/item/PropsConst.ts';
import type { GodAnimalVo, PieceVo } from '../../records.ts';
import { enough, short } from '../colours.ts';
import { GALsRndr } from './GALsRndr.ts';

/** The player's artefacts. */
export class GAMyLs extends PageBase {
  declare goodsList: List;
  declare emptyGroup: DisplayObject;
  private readonly owned = new ArrayCollection<GodAnimalVo>();

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.GACtrl;
    this.skinName = 'GAMyLsSk';
    this.goodsList.itemRenderer = GALsRndr;
    this.goodsList.dataProvider = this.owned;
    this.button(this.emptyGroup, () => {
      g.GACtrl.closeGALsSysUi();
      g.GACtrl.showLtUi();
    });
    this.aDEvtLit(GOD_ANIMALS_OWNED_EVT, event => {
      this.owned.source = event.getData().dtLs;
      this.emptyGroup.visible = !this.owned.length;
    }, this);
  }

  override onShow(): void {
    super.onShow();
    g.GACtrl.getMyLsDt();
  }

  override onDestroy(): void {
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }
}

/** Pieces of one kind: enough of them become an artefact. */
export class GADebRndr extends VRdBase<PieceVo | undefined> {
  declare goodsItem: Group;
  declare btn: Button;
  declare nameLabel: Label;
  declare numLabel: Label;
  declare red: DisplayObject;
  private readonly cell: ItemSlot;

  constructor() {
    super();
    this.touchChildren = true;
    this.skinName = 'GADebRndrSk';
    this.cell = this.hold(new ItemSlot(this.goodsItem, true));
    this.button(this.btn, this.combine);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { base_id, num, needNum } = this.data;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    Object.assign(this.nameLabel, { text: row?.name ?? '', style: getItemLbStyle(row?.color ?? 1) });
    this.cell.updateData({ base_id }, row);
    setHtml(this.numLabel, `数量：${color(num, num < needNum ? short : enough)}/${needNum}`);
    this.red.visible = num >= needNum;
  }

  /** Who has enough for several says how many he wants. */
  private combine() {
    if (!this.data) return;
    const { base_id, num, needNum, itemData } = this.data;
    if (num < needNum) g.GlobalCtrl.showErrorMsg('碎片不足');
    else if (num < 2 * needNum) g.BackpackCtrl.send17055(base_id, 1);
    else g.BackpackCtrl.sDbCompUi(itemData);
  }
}

/** The pieces that he has. */
export class GADebLs extends PageBase {
  declare goodsList: List;
  declare emptyGroup: DisplayObject;
  private readonly pieces = new ArrayCollection<PieceVo>();

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.GACtrl;
    this.skinName = 'GADebLsSk';
    this.goodsList.itemRenderer = GADebRndr;
    this.goodsList.dataProvider = this.pieces;
    this.aDEvtLit(GOD_ANIMAL_PIECES_EVT, event => {
      this.pieces.source = event.getData();
      this.emptyGroup.visible = !this.pieces.length;
    }, this);
  }

  override onShow(): void {
    super.onShow();
    g.GACtrl.getDebLsDt();
  }

  override onDestroy(): void {
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }
}

const [width, height] = [612, 1040];
const piecesTab = 1;

/** All artefacts of the player, and what may become one. */
export class GALsSysUi extends SystemBaseWin {
  constructor() {
    super();
    this.setSize(width, height);
    this.vCtrl = g.GACtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTitle('神器');
    this.addTabGroup(['神器', '神器碎片'], [GAMyLs, GADebLs]);
    this.selectTab(0);
    this.aDEvtLit(GOD_ANIMAL_BADGES_EVT, this.checkRed, this);
    this.checkRed();
  }

  private checkRed() {
    this.setTagRedIsVisible(piecesTab, g.GACtrl.redDt.my_red);
  }
}
