import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Panel } from '../../../../engine/ui/Panel.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import { HIBarSlot } from '../../../../ui/heads/HIBarSlot.ts';
import { EItemType, EWayType } from '../../../../ui/tips/TipsConst.ts';
import { EEvtOp, EEvtSt, EEvtTp, MAZE_ENCOUNTER_STATE_EVT, MAZE_GUARDS_EVT, type MzFightVo, SGC99 } from '../MzConst.ts';

/** The guards of a cell, and what is left of them. */
export class MzStFight extends Popup {
  declare frame: Panel;
  declare headGp: Group;
  declare nameLab: Label;
  declare fightLab: Label;
  declare itemList: List;
  declare noteLab: Label;
  /** Why there is nothing to do: the player only looks from afar. */
  declare farLab: DisplayObject;
  declare goBtn: DisplayObject;
  declare fightBtn: DisplayObject;
  private head!: HeadSlot;
  private heroes: HIBarSlot[] = [];

  constructor() {
    super('MzStFightSk', g.MzCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.head = new HeadSlot(this.headGp, true);
    this.heroes = [1, 2, 3, 4, 5, 6].map(place => {
      const cell = new HIBarSlot((this as unknown as Record<string, Group>)[`heroSlot${place}`]);
      cell.setWayType(EWayType.mzTips);
      cell.setItemType(EItemType.itemType);
      cell.updateData();
      return cell;
    });
    this.noteLab.text = this.gLang(7732);
    this.button(this.goBtn, () => {
      g.MzCtrl.sd20202(EEvtOp.fight);
      this.onHide();
    });
    this.button(this.fightBtn, () => {
      g.MzCtrl.opBtle();
      this.onHide();
    });
    this.aDEvtLit(MAZE_GUARDS_EVT, event => this.show(event.getData()), this);
    this.aDEvtLit(MAZE_ENCOUNTER_STATE_EVT, event => {
      const { isCanMv, evtSt } = event.getData();
      this.farLab.visible = !isCanMv && evtSt === EEvtSt.nSel;
      this.goBtn.visible = isCanMv && evtSt === EEvtSt.nSel;
      this.fightBtn.visible = isCanMv && evtSt === EEvtSt.seled;
    }, this);
  }

  private show({ name, fight, head, heroLs, itemLs, evtTp }: MzFightVo) {
    this.head.updateData(head);
    this.nameLab.text = name;
    this.fightLab.text = `战力：${fight}`;
    // Red warns of who is stronger.
    this.fightLab.style = fight > (g.RoleCtrl.getRoleInfo()?.fc ?? 0) ? 'newfontStyle31' : 'newfontStyle15';
    for (const [place, cell] of this.heroes.entries()) cell.updateData(heroLs[place]);
    this.itemList.dataProvider = new ArrayCollection(itemLs);
    if (!itemLs.length) return;
    this.frame.title = SGC99[evtTp] ?? '';
    this.noteLab.visible = evtTp === EEvtTp.type10;
  }

  override onDestroy(): void {
    for (const one of [this.head, ...this.heroes]) one.destroy();
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }
}
