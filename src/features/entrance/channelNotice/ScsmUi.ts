import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { CHANNEL_NOTICE_EVT, type NoticePiece } from './ScsmCost.ts';

/** The channel's notice, to be read. */
export class ScsmUi extends Popup {
  declare itemScroll: Scroller;
  declare descList: List;
  declare okBtn: Button;
  private readonly pieces = new ArrayCollection<NoticePiece>();

  constructor() {
    super('ScsmUiSkin', g.ScsmCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.descList.dataProvider = this.pieces;
    this.button(this.okBtn, this.onHide);
    this.aDEvtLit(CHANNEL_NOTICE_EVT, this.show, this);
  }

  private show(event: Notice<typeof CHANNEL_NOTICE_EVT>) {
    this.pieces.source = event.getData();
    this.itemScroll.stopAnimation();
    this.itemScroll.scrollV = 0;
  }

  override onHide(): void {
    g.ScsmCtrl.closeScsmUi();
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.descList);
  }
}

/** A piece of it below its heading. */
export class ScsmDescItemRenderer extends VRdBase<NoticePiece | undefined> {
  declare titleTxt: Label;
  declare descTxt: Label;

  constructor() {
    super();
    this.skinName = 'ScsmDescItemRendererSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.titleTxt.text = this.data.title;
    HtmlUtil.setHtml(this.descTxt, this.data.desc);
  }
}
