import { g, isThere } from '../../core/g.ts';
import { FLOATING_ITEM_EVT } from '../../core/lists/BackpackConst.ts';
import { FLOATING_TEXT_EVT } from '../../core/lists/MainConst.ts';
import type { Notice } from '../../core/mvc/event.ts';
import * as HtmlUtil from '../../core/text/HtmlUtil.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Ease } from '../../engine/ease.ts';
import type { Label } from '../../engine/text/Label.ts';
import { removeTweens, tween } from '../../engine/tween.ts';
import { Component } from '../../engine/ui/Component.ts';
import { BagItemDropOutNode, type ItemDrop } from './BagItemDropOutNode.ts';

/** In ms: between two texts, and how long one stays and fades. */
const textTimes = { pace: 400, push: 300, stay: 1500, fade: 500 };
/** Between two items, how long the earlier ones make room, one comes in and rises, and when on its way it begins to fade. */
const dropTimes = { pace: 200, push: 120, enter: 260, rise: 1300, stay: 800, fade: 500 };
const dropRise = 110;
/** Until the layer closes after the last of both. */
const closeDelay = 2000;

/** One text, on a ground as wide as it needs. */
export class MainStrTips extends Component {
  declare tweenGroup: Group;
  declare lblTips: Label;

  constructor(text: string) {
    super();
    this.skinName = 'MainStrTipsSkin';
    HtmlUtil.setHtml(this.lblTips, text);
  }
}

/**
 * Short messages that float up and vanish by themselves: texts, and items that were gained. Those of a kind come one after
 * another and push the earlier ones up. The layer goes when none is left.
 */
export class FloatTips extends Component {
  declare dropOutGroup: Group;
  declare strGroup: Group;
  /** Items that wait, and those that show, the oldest first. */
  private readonly m_tipsGroup: ItemDrop[] = [];
  private m_tipsNodeGroup: BagItemDropOutNode[] = [];
  /** The same of texts. */
  private readonly m_strTipsGroup: string[] = [];
  private m_strTipsNodeGroup: MainStrTips[] = [];
  /** No item, or no text, waits: the next one shows at once. */
  private isBegan = true;
  private isStrBegan = true;
  /** The call that closes the layer. */
  private timer = 0;

  constructor() {
    super();
    Object.assign(this, { skinName: 'floatTipsSkin', touchEnabled: false, touchChildren: false });
    // At the login the bag's room may still be on its way; nothing is gained there.
    if (isThere('BackpackCtrl')) g.BackpackCtrl.addEventListener(FLOATING_ITEM_EVT, this.showItemTips, this);
    g.MainCtrl.addEventListener(FLOATING_TEXT_EVT, this.showStrTips, this);
    this.addEventListener('removedFromStage', this.end, this);
  }

  private showItemTips(event: Notice<typeof FLOATING_ITEM_EVT>) {
    this.m_tipsGroup.push(event.getData());
    this.stayOpen();
    if (this.isBegan) this.releaseDrop();
  }

  private showStrTips(event: Notice<typeof FLOATING_TEXT_EVT>) {
    const text = event.getData();
    // Whoever answers thirty applicants at once needn't read the same thirty times.
    if (!this.m_strTipsGroup.includes(text)) this.m_strTipsGroup.push(text);
    this.stayOpen();
    if (this.isStrBegan) this.releaseText();
  }

  private stayOpen() {
    const { winWidth: width, winHeight: height } = g.GameWorld;
    Object.assign(this, { width, height });
    g.Schedule.removeTimesCall(this.timer);
  }

  /** Shows the item that has waited longest. */
  private releaseDrop() {
    const drop = this.m_tipsGroup.shift();
    this.isBegan = !drop;
    if (!drop) return this.closeWhenIdle();
    g.Schedule.onceCall(dropTimes.pace, this.releaseDrop, this);
    const node = this.dropOutGroup.addChild(Object.assign(new BagItemDropOutNode(drop), { horizontalCenter: 0 }));
    node.init();
    this.m_tipsNodeGroup.push(node);
    // The node itself rises; what makes room is the part within it.
    pushUp(this.m_tipsNodeGroup.map(one => one.tweenGroup), dropTimes.push);
    tween(node.tweenGroup).to({ scaleX: 1, scaleY: 1, alpha: 1 }, dropTimes.enter, Ease.backOut).call(this.rise, this, node);
  }

  private rise(node: BagItemDropOutNode) {
    tween(node).to({ y: -dropRise }, dropTimes.rise, Ease.sineOut).call(this.removeOldestDrop, this);
    tween(node).wait(dropTimes.stay).to({ alpha: 0.2 }, dropTimes.fade);
  }

  private removeOldestDrop() {
    const node = this.m_tipsNodeGroup.shift()!;
    removeTweens(node.tweenGroup);
    node.removeFromParent();
    node.onDestroy();
  }

  /** Shows the text that has waited longest. */
  private releaseText() {
    const text = this.m_strTipsGroup.shift();
    this.isStrBegan = text === undefined;
    if (text === undefined) return this.closeWhenIdle();
    g.Schedule.onceCall(textTimes.pace, this.releaseText, this);
    const tip = this.strGroup.addChild(Object.assign(new MainStrTips(text), { horizontalCenter: 0 }));
    this.m_strTipsNodeGroup.push(tip);
    pushUp(this.m_strTipsNodeGroup, textTimes.push);
    tween(tip.tweenGroup).wait(textTimes.stay).to({ alpha: 0 }, textTimes.fade).call(() => {
      tip.removeFromParent();
      this.m_strTipsNodeGroup.shift();
    });
  }

  private closeWhenIdle() {
    if (this.isBegan && this.isStrBegan) this.timer = g.Schedule.onceCall(closeDelay, () => g.ViewMgr.closeTips());
  }

  private end() {
    g.Schedule.removeTimesCall(this.timer);
    g.Schedule.removeTimesCallByCallback(this.releaseDrop, this);
    g.Schedule.removeTimesCallByCallback(this.releaseText, this);
    if (isThere('BackpackCtrl')) g.BackpackCtrl.removeEventListener(FLOATING_ITEM_EVT, this.showItemTips, this);
    g.MainCtrl.removeEventListener(FLOATING_TEXT_EVT, this.showStrTips, this);
  }
}

/** The newest moves up by one line, and the others make room. */
function pushUp(shown: (Component | Group)[], ms: number) {
  let y = 0;
  for (const one of shown.toReversed()) tween(one).to({ y: y -= one.height }, ms);
}
