import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/text/Label.ts';
import type { Scroller } from '../../engine/ui/Scroller.ts';
import type { SkinName } from '../../engine/ui/skins.ts';
import { g } from '../../core/g.ts';
import type { CtrlBase } from '../../core/mvc/CtrlBase.ts';
import type { Carried, EventWith } from '../../core/mvc/event.ts';
import { setVisibleAndLayout } from '../../core/utils/display.ts';
import { Popup } from '../../core/view/Popup.ts';
import type { ItemRow } from '../item/PropsCtrl.ts';
import type { TipCard } from './TipCard.ts';

/** The base of tips that show a piece of gear, with what can be done with it. */
export abstract class GearTips extends Popup {
  declare mainCon: TipCard;
  declare desLb: Label;
  /** Of tips that offer something to do. */
  declare buttonGroup?: Group;
  /** Holds what may be too long for the card. */
  declare scroller?: Scroller;

  constructor(skin: SkinName, ctrl: CtrlBase<any> = g.TipsCtrl, panel?: string) {
    super(skin, ctrl, panel);
  }

  protected showItem(row: ItemRow): void {
    this.mainCon.showItem(row);
    this.desLb.text = row.desc;
    if (this.scroller) this.scroller.scrollV = 0;
  }

  /** Calls the handler with what the controller tells of the item. */
  protected onRecord<Event extends EventWith>(event: Event, handler: (...values: Carried<Event>) => void): void {
    this.aDEvtLit(event, notice => handler.apply(this, notice.getDataArray() as Carried<Event>), this);
  }

  /** What a button does before the tip closes; it stays open if that answers false. */
  protected onTap(button: DisplayObject, action: () => void | false): void {
    this.button(button, () => action() !== false && this.onHide());
  }

  /** Only these of its buttons show; without any the card is shorter. */
  protected offer(...offered: DisplayObject[]): void {
    for (const one of this.buttonGroup?.children ?? []) setVisibleAndLayout(one, offered.includes(one));
    setVisibleAndLayout(this.buttonGroup, offered.length > 0);
  }
}
