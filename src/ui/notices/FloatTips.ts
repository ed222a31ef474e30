import { g } from '../../core/g.ts';
import { STR_FLOAT_TIPS_EVT } from '../../core/lists/MainConst.ts';
import type { NotifyViewEvent } from '../../core/mvc/NotifyViewEvent.ts';
import * as HtmlUtil from '../../core/text/HtmlUtil.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/text/Label.ts';
import { tween } from '../../engine/tween.ts';
import { Component } from '../../engine/ui/Component.ts';

/** In ms: between two texts; how long one stays and fades; until the layer closes after the last one. */
const pace = 400;
const stay = 1500;
const fade = 500;
const closeDelay = 2000;

/** One text, on a ground as wide as it needs. */
export class MainStrTips extends Component {
  declare tweenGroup: Group;
  declare strLabel: Label;

  constructor(text: string) {
    super();
    this.skinName = 'MainStrTipsSkin';
    HtmlUtil.setHtml(this.strLabel, text);
  }
}

/** Short messages that float up one after another, and vanish by themselves. The layer goes when none is left. */
export class FloatTips extends Component {
  declare strGroup: Group;
  /** Texts that wait, and those that show, the oldest first. */
  private readonly m_strTipsGroup: string[] = [];
  private m_strTipsNodeGroup: MainStrTips[] = [];
  /** The call that shows the next text, or closes the layer. */
  private next = 0;
  private isStrBegan = true;

  constructor() {
    super();
    Object.assign(this, { skinName: 'floatTipsSkin', touchEnabled: false, touchChildren: false });
    g.MainCtrl.addEventListener(STR_FLOAT_TIPS_EVT, this.showStrTips, this);
    this.addEventListener('removedFromStage', this.end, this);
  }

  private showStrTips(event: NotifyViewEvent) {
    const { winWidth: width, winHeight: height } = g.GameWorld;
    Object.assign(this, { width, height });
    this.m_strTipsGroup.push(event.getData());
    if (!this.isStrBegan) return;
    this.isStrBegan = false;
    g.Schedule.removeTimesCall(this.next);
    this.release();
  }

  /** Shows the text that has waited longest; those before it make room. */
  private release() {
    const text = this.m_strTipsGroup.shift();
    this.isStrBegan = text === undefined;
    this.next = text === undefined ? g.Schedule.onceCall(closeDelay, this.close, this) : g.Schedule.onceCall(pace, this.release, this);
    if (text === undefined) return;
    const tip = this.strGroup.addChild(Object.assign(new MainStrTips(text), { horizontalCenter: 0 }));
    this.m_strTipsNodeGroup.push(tip);
    let y = 0;
    for (const one of this.m_strTipsNodeGroup.toReversed()) tween(one).to({ y: y -= one.height }, 300);
    tween(tip.tweenGroup).wait(stay).to({ alpha: 0 }, fade).call(() => {
      tip.removeFromParent();
      this.m_strTipsNodeGroup.shift();
    });
  }

  private close() {
    g.ViewMgr.closeTips();
  }

  private end() {
    g.Schedule.removeTimesCall(this.next);
    g.MainCtrl.removeEventListener(STR_FLOAT_TIPS_EVT, this.showStrTips, this);
  }
}
