import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Image } from '../../engine/display/Image.ts';
import { growFromMiddle } from '../../engine/display/press.ts';
import { Ease } from '../../engine/ease.ts';
import type { Label } from '../../engine/text/Label.ts';
import { removeTweens, tween } from '../../engine/tween.ts';
import { Component } from '../../engine/ui/Component.ts';
import { is, UIComponentClass } from '../registry.ts';
import { g } from '../g.ts';
import { SOUND_BARRAGECLOSE } from '../lists/LoadConst.ts';
import * as HtmlUtil from '../text/HtmlUtil.ts';
import { addTapLit } from '../utils/listeners.ts';
import { Attachments } from './Attachments.ts';

/** How long a screen opens and closes, in ms, and how long its mask fades. */
const openTime = 500;
const maskTime = 400;

/** The root of every screen: its name, its size, the mask behind it, and how it opens and closes. */
export class ViewBase extends Component {
  /** Children are found by the member that holds them first, however deep they stand. */
  openGetChildByKey = true;
  /** The size from which it opens. */
  m_curScale = 0;
  m_needTween = true;
  /** By which the screen manager knows it; pages within other screens have none. */
  m_viewName = '';
  /** What whoever opened it gave along. */
  exData?: any;
  /** The part that moves when the screen opens and closes; without one it does both at once. */
  tween_object?: DisplayObject;
  /** It is opening, or closing. */
  m_isShowTweenning = false;
  m_isHideTweenning = false;
  m_maskImage?: Image;
  protected readonly attached = new Attachments();
  declare panelSkin?: DisplayObject & { title?: string };

  override getChildByName(name: string): DisplayObject | null {
    const member = this.openGetChildByKey && (this as unknown as Record<string, unknown>)[name];
    return is(member, UIComponentClass) ? member as DisplayObject : super.getChildByName(name);
  }

  // ---- size

  /** Its skin stands: it takes the size of the window. */
  skinLoadComplete(): void {
    this.resize(g.GameWorld.winWidth, g.GameWorld.winHeight);
  }

  /** Covers a window of this size, and scales about its middle. */
  resize(width: number, height: number): void {
    Object.assign(this, { width, height, anchorOffsetX: width / 2, anchorOffsetY: height / 2, x: width / 2, y: height / 2 });
  }

  // ---- the mask behind it

  /** Darkens what lies below. It stops touches only once it has a tap function, or is told to. */
  showMask(dark = true): void {
    const mask = this.m_maskImage ??= this.addChildAt(Object.assign(new Image(), {
      touchEnabled: false, left: 0, right: 0, top: 0, bottom: 0, scale9Grid: [5, 5, 5, 5], alpha: 0,
    }), 0);
    mask.source = dark ? 'sys_mask_hei' : 'maskbg';
    mask.visible = true;
    this.fadeMask(1, openTime);
  }

  private fadeMask(alpha: number, time: number) {
    if (!this.m_maskImage) return;
    removeTweens(this.m_maskImage);
    tween(this.m_maskImage).to({ alpha }, time, Ease.backInOut);
  }

  setMaskVisible(visible: boolean): void {
    if (this.m_maskImage) this.m_maskImage.visible = visible;
  }

  setMaskTouchEnable(enabled: boolean): void {
    if (this.m_maskImage) this.m_maskImage.touchEnabled = enabled;
  }

  /** What a tap beside the window does: it closes the screen, unless another function is given. */
  setMaskClickFunc(fun?: (() => void) | null, owner: ViewBase = this): void {
    this.setMaskTouchEnable(true);
    addTapLit(this.m_maskImage, fun ? () => {
      fun.call(owner);
      owner.maskClickFuncCall();
    } : this.onCLickMaskImg, owner);
  }

  maskClickFuncCall(): void {
    g.SoundMgr.playSound(SOUND_BARRAGECLOSE);
  }

  onCLickMaskImg(): void {
    if (this.m_isShowTweenning) return;
    this.maskClickFuncCall();
    this.onHide();
  }

  // ---- opening and closing

  setIsNeedTween(needed: boolean): void {
    this.m_needTween = needed;
  }

  setTweenObject(object: DisplayObject): void {
    this.tween_object = object;
  }

  /** It shows: for the first time, or again. */
  onShow(): void {
    if (this.tween_object) this.showTween();
  }

  showTween(): void {
    const one = this.tween_object!;
    this.reSetTweenParam();
    this.m_isShowTweenning = true;
    tween(one).to({ scaleX: 1, scaleY: 1, alpha: 1 }, openTime, Ease.backInOut).call(this.showTweenEndFunc, this);
    // It may have been closing.
    this.fadeMask(1, openTime);
  }

  /** As it stands before it opens. */
  reSetTweenParam(): void {
    const one = this.tween_object!;
    removeTweens(one);
    this.m_isHideTweenning = false;
    this.enabled = true;
    // Its size may hang on the layout.
    this.validateNow();
    growFromMiddle(one);
    this.m_curScale = 0;
    Object.assign(one, { scaleX: this.m_curScale, scaleY: this.m_curScale, alpha: 0 });
  }

  showTweenEndFunc(): void {
    this.m_isShowTweenning = false;
    this.tweenShowCallBack();
  }

  /** It has opened. */
  tweenShowCallBack(): void {}

  /** Closes it: at once, or when its part has gone. */
  onHide(): void {
    if (this.tween_object) this.showBackTween();
    else this.callBackFunc();
  }

  showBackTween(): void {
    if (this.m_isHideTweenning) return;
    const one = this.tween_object!;
    removeTweens(one);
    this.m_isShowTweenning = false;
    this.uncover();
    this.m_isHideTweenning = true;
    // Taps go to what it uncovers.
    this.enabled = false;
    tween(one).to({ scaleX: 0.5, scaleY: 0.5, alpha: 0 }, openTime, Ease.backInOut).call(this.callBackFunc, this);
    this.fadeMask(0, maskTime);
  }

  /** Taps that it took go to what lies below from now on. */
  private uncover() {
    if (this.enabled && this.m_maskImage?.touchEnabled) g.GameWorld.worldStage?.touches.uncover();
  }

  callBackFunc(): void {
    this.m_isHideTweenning = false;
    this.closeBackFunc();
  }

  /** Closes it without any movement. */
  closeBackFunc(): void {
    g.ViewMgr.closeView(this.m_viewName);
  }

  /** It is over: nothing of it may go on. */
  onDestroy(): void {
    this.uncover();
    if (this.tween_object) removeTweens(this.tween_object);
    if (this.m_maskImage) removeTweens(this.m_maskImage);
    this.attached.unbindReds();
  }

  /** A badge shows while a key of the red-dot tree is lit. */
  bindRedType(type: string | number, badge: DisplayObject | undefined): void {
    if (badge) this.attached.bindRed(type, badge);
  }

  // ---- texts

  gLang(key: string | number): string {
    return g.GameConfig.getLang(key);
  }

  /** Shows the text whose key is the label's name. */
  setLang(label: Label | undefined, isRich = true): void {
    if (label) this.setLangByKey(label, label.name, isRich);
  }

  /** Shows the text of a key, as markup or as it is. */
  setLangByKey(label: Label | undefined, key: string | number, isRich = true): void {
    if (!label || !key) return;
    if (isRich) HtmlUtil.setHtml(label, this.gLang(key));
    else label.text = this.gLang(key);
  }

  /** The window's title. */
  set title(text: string) {
    if (this.panelSkin) this.panelSkin.title = text;
  }
}
