/** The windows of the hall: the player's own battles, those that he keeps, and where one is shared. */
import { g } from '../../../core/g.ts';
import { disposeDataGroup, isWithin } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { EShare, EVT2, EVT6, EVT7, SGC5 } from './VdoConst.ts';
import { VideoRows } from './VideoRows.ts';

/** A list beside that of the hall's page, which is asked for again by whatever is done there. */
abstract class ListPopup extends Popup {
  declare emptyLabel: Label;

  /** The list in it. */
  protected abstract readonly list: List;

  override onDestroy(): void {
    disposeDataGroup(this.list);
    g.VdoCtrl.resetMainIdx();
    super.onDestroy();
  }
}

export class VdoRcrdUi extends ListPopup {
  declare cp0: Button;
  declare cp1: Scroller;
  declare cp2: List;

  constructor() {
    super('VdoRcrdUiSk', g.VdoCtrl, 'panel');
  }

  protected override get list(): List {
    return this.cp2;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.cp0, this.onHide);
    const rows = new VideoRows(this.cp1, this.cp2, this.emptyLabel);
    this.aDEvtLit(EVT6, event => rows.show(event.getData()), this);
  }
}

export class VdoClctUi extends ListPopup {
  /** How many he keeps. */
  declare cp0: Label;
  declare cp1: Button;
  declare cp2: Scroller;
  declare cp3: List;

  constructor() {
    super('VdoClctUiSk', g.VdoCtrl, 'panel');
  }

  protected override get list(): List {
    return this.cp3;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.cp1, this.onHide);
    const rows = new VideoRows(this.cp2, this.cp3, this.emptyLabel);
    this.aDEvtLit(EVT7, event => {
      const list = event.getData();
      rows.show(list);
      this.cp0.text = `收藏数:${list.rcrdLs.length}/${SGC5}`;
    }, this);
  }
}

/** A bubble beside the button by which a battle is shared: it asks where. */
export class VdoChat extends ViewUiBase {
  declare cp0: Button;
  declare cp1: Button;
  declare cp2: Button;
  declare cp20: Group;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.VdoCtrl;
    this.skinName = 'VdoChatSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const [button, target] of [[this.cp0, EShare.world], [this.cp1, EShare.guild], [this.cp2, EShare.cross]] as const) {
      this.button(button, () => {
        g.VdoCtrl.shareGame(target);
        this.onHide();
      });
    }
    this.aDEvtLit(EVT2, event => this.standAt(event.getData()), this);
    this.addSEvt('touchBegin', event => {
      if (!isWithin(event.target as DisplayObject, this.cp20)) this.onHide();
    });
  }

  /** Its lower right corner lies there. */
  private standAt(place: { x: number; y: number }) {
    const { x, y } = this.parent!.globalToLocal(place.x, place.y);
    Object.assign(this.cp20, { x: x - this.cp20.width, y: y - this.cp20.height });
  }
}
