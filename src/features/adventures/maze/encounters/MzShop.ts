import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { setComponentGray } from '../../../../core/utils/display.ts';
import { convertNumber } from '../../../../core/text/StringUtil.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { SmallIcon } from '../../../../ui/item/SmallIcon.ts';
import { EEvtOp, EEvtSt, MAZE_ENCOUNTER_STATE_EVT, MAZE_GOODS_EVT, type MzGoodsVo } from '../MzConst.ts';

/** A pedlar in the maze: whoever goes to him may buy, and goes on when he leaves. */
export class MzShop extends Popup {
  /** Each with its item, its name and its price. */
  declare goodsGp: Group;
  /** Why there is nothing to do: the player only looks from afar. */
  declare farLab: DisplayObject;
  declare useGp: DisplayObject;
  declare goBtn: DisplayObject;
  declare leaveBtn: DisplayObject;
  private goods: MzGoodsVo[] = [];
  private readonly cells: ItemSlot[];
  private isOpen = false;

  constructor() {
    super('MzShopSk', g.MzCtrl, 'panel');
    this.cells = this.entries.map(entry => new ItemSlot(entry.getChildByName('item') as Group));
  }

  private get entries(): Group[] {
    return this.goodsGp.children as Group[];
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const [place, entry] of this.entries.entries()) {
      this.button(part(entry, 'buyBtn'), () => {
        const good = this.goods[place];
        if (this.isOpen && good?.sNum) g.MzCtrl.altBuy(good);
      });
    }
    this.button(this.goBtn, () => {
      g.MzCtrl.sd20202(EEvtOp.shop);
      this.onHide();
    });
    this.button(this.leaveBtn, () => {
      g.MzCtrl.sd20205();
      this.onHide();
    });
    this.aDEvtLit(MAZE_ENCOUNTER_STATE_EVT, event => {
      const { isCanMv, evtSt } = event.getData();
      this.isOpen = isCanMv && evtSt === EEvtSt.seled;
      this.farLab.visible = !isCanMv && evtSt === EEvtSt.nSel;
      this.useGp.visible = isCanMv && evtSt === EEvtSt.nSel;
      this.leaveBtn.visible = this.isOpen;
      this.showGoods();
    }, this);
    this.aDEvtLit(MAZE_GOODS_EVT, event => {
      this.goods = event.getData();
      this.showGoods();
    }, this);
  }

  private showGoods() {
    for (const [place, entry] of this.entries.entries()) {
      const good = this.goods[place];
      entry.visible = !!good;
      if (good) this.showGood(entry, this.cells[place], good);
    }
  }

  private showGood(entry: Group, cell: ItemSlot, { id, iNum, config, dsc, sNum, costId, cNum }: MzGoodsVo) {
    cell.updateData({ base_id: id, quantity: iNum }, config);
    cell.setNum(iNum);
    part<Label>(entry, 'nameLab').text = config?.name ?? '';
    part(entry, 'cutGp').visible = dsc > 0;
    part<Label>(part<Group>(entry, 'cutGp'), 'cutLab').text = `${dsc}折`;
    part(entry, 'soldImg').visible = !sNum;
    const buyBtn = part<Button>(entry, 'buyBtn');
    setComponentGray(buyBtn, this.isOpen && sNum > 0, true);
    const priceGp = part<Group>(entry, 'priceGp');
    part<SmallIcon>(priceGp, 'costImg').data = costId;
    part<Label>(priceGp, 'costLab').text = convertNumber(cNum);
  }

  override onDestroy(): void {
    for (const cell of this.cells) cell.destroy();
    super.onDestroy();
  }
}

const part = <Part extends DisplayObject>(group: Group, name: string) => group.getChildByName(name) as Part;
