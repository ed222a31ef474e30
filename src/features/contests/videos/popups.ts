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
import type { SkinName } from '../../../engine/ui/skins.ts';
import { EShare, SGC5, VIDEO_KEPT_LIST_EVT, VIDEO_OWN_LIST_EVT, VIDEO_SHARE_PLACE_EVT } from './VdoConst.ts';
import { VideoRows } from './VideoRows.ts';

/** A list beside that of the hall's page, whose number comes back when it closes. */
abstract class ListPopup extends Popup {
  declare emptyLabel: DisplayObject;

  /** @param first the number of its cross: the scroller has the next one, and the list the one after that. */
  constructor(skin: SkinName, private readonly event: typeof VIDEO_OWN_LIST_EVT, private readonly first: number) {
    super(skin, g.VdoCtrl, 'panel');
  }

  private part<Part extends DisplayObject>(place: number): Part {
    return this.getChildByName(`cp${this.first + place}`) as Part;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.part(0), this.onHide);
    const rows = new VideoRows(this.part(1), this.part(2), this.emptyLabel);
    this.aDEvtLit(this.event, event => {
      rows.show(event.getData());
      this.shown(event.getData().rcrdLs.length);
    }, this);
  }

  protected shown(_count: number): void {}

  override onDestroy(): void {
    disposeDataGroup(this.part<List>(2));
    g.VdoCtrl.resetMainIdx();
    super.onDestroy();
  }
}

/** The player's own battles. */
export class VdoRcrdUi extends ListPopup {
  constructor() {
    super('VdoRcrdUiSk', VIDEO_OWN_LIST_EVT, 0);
  }
}

/** Those that he keeps. */
export class VdoClctUi extends ListPopup {
  declare cp0: Label;

  constructor() {
    super('VdoClctUiSk', VIDEO_KEPT_LIST_EVT, 1);
  }

  protected override shown(count: number): void {
    this.cp0.text = `收藏数:${count}/${SGC5}`;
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
    this.aDEvtLit(VIDEO_SHARE_PLACE_EVT, event => this.standAt(event.getData()), this);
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
