import type { Group } from '../../../engine/display/Group.ts';
import { Ease } from '../../../engine/ease.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import { g } from '../../../core/g.ts';
import { EventName } from '../../../core/lists/EventName.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { Floating } from '../Floating.ts';
import { ENVELOPE_FLOATING_EVT } from './ChatHBConst.ts';

/** So far it floats above the lower edge. */
const height = 420;
/** Where it lies: whole, beside the buttons at the edge, and half behind the window's edge. It covers none of them. */
const [whole, folded] = [540, 678];

/** An envelope that floats over the city and the campaign while there are some, and shakes while one can be opened; it lies over no window. */
export class ChatHBUi extends Floating {
  declare area: Group;
  declare envelopeBtn: Group;
  /** What shakes. */
  declare envelope: Group;
  /** The player has dragged it elsewhere: there it stays. */
  private isPlaced = false;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.ChatHBCtrl;
    this.skinName = 'ChatHBUiSk';
    this.name = 'chatHBUi';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.envelopeBtn.y = g.GameWorld.winHeight - height;
    this.button(this.envelopeBtn, this.tapped);
    this.float(this.area, this.envelopeBtn, this.envelopeBtn);
    this.addSEvt('touchMove', () => this.isPlaced ||= this.isMoved);
    this.aDEvtLit(ENVELOPE_FLOATING_EVT, event => this.shake(event.getData()), this);
    this.addObjEvtLit(g.GlobalCtrl.getCurlModel(), EventName.SCREENS_CHANGED, this.makeWay, this);
    this.makeWay();
  }

  private makeWay() {
    this.visible = !g.ViewMgr.isGroundCovered;
  }

  private lieAt(x: number, ms = 0) {
    removeTweens(this.envelopeBtn);
    if (!this.isPlaced) tween(this.envelopeBtn).to({ x }, ms, Ease.sineOut);
  }

  private tapped() {
    if (this.isMoved) return;
    if (g.ViewMgr.viewIsVisible(ViewConst.chatHBMain)) g.ViewMgr.closeView(ViewConst.chatHBMain);
    else g.ChatHBCtrl.showMain();
    this.shake(false);
  }

  private shake(isShaking: boolean) {
    removeTweens(this.envelope);
    this.envelope.rotation = 0;
    this.lieAt(whole);
    if (!isShaking) return;
    tween(this.envelope, { loop: true }).to({ rotation: 15 }, 200).to({ rotation: -15 }, 200).to({ rotation: 15 }, 200).to({ rotation: 0 }, 100).wait(1000);
    tween(this.envelope).wait(4000).call(this.lieAt, this, folded, 300);
  }

  override onDestroy(): void {
    this.shake(false);
    removeTweens(this.envelopeBtn);
    super.onDestroy();
  }
}
