import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import { Ease } from '../../../../engine/ease.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { bagChanged } from '../../../../core/lists/BackpackConst.ts';
import { EResHttpItemType } from '../../../../core/lists/NResMgrConst.ts';
import * as StringUtil from '../../../../core/text/StringUtil.ts';
import { setComponentGray } from '../../../../core/utils/display.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { AnimationNode } from '../../../../res/AnimationNode.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { BASE_ID_ARROW } from '../../../../ui/item/PropsConst.ts';
import { EventPage } from '../../halls/EventPage.ts';
import { ARCHERY_ARROWS_BOUGHT_EVT, ARCHERY_SHOT_EVT, ARCHERY_TARGETS_EVT } from '../SwingGiftConst.ts';
import { costOfShot, priceOfArrow, rulesOf } from './table.ts';

/** The archer draws his bow; light leaps from prize to prize. */
const [archerEffect, lightEffect] = [1000244, 1000245];
const sounds = { shot: 'ui/bowShot', light: 'ui/leapingLight', hit: 'ui/arrowHit' };
/** Places in the page: where the arrow leaves the bow and the sight; where the mark waits; how the arrow comes down upon a prize. */
const places = { bow: { x: 37, y: 875 }, away: { x: 759, y: 388 }, mark: { x: 360, y: 716 }, hit: { x: 142, y: -50 }, fall: { x: 421, y: -1152 } };

/** Nine prizes on a board: each arrow hits one of them. */
export class SwingGiftArrowUi extends EventPage {
  declare helpBtn: DisplayObject;
  declare recordBtn: DisplayObject;
  declare arrowLab: Label;
  // ---- the shot
  declare shootGroup: Group;
  declare shootBtn: Button;
  declare costGroup: DisplayObject;
  declare costLab: Label;
  declare freeRed: DisplayObject;
  // ---- what moves
  declare archer: DisplayObject;
  declare showGroup: Group;
  declare firstArrow: DisplayObject;
  declare secondArrow: DisplayObject;
  declare aim: DisplayObject;
  private readonly prizes: ItemSlot[];
  private readonly archerPlayer = this.effect(archerEffect, { x: 50, y: 1010 });
  private readonly lightPlayer = this.effect(lightEffect, { x: 360, y: 720, scaleX: 2, scaleY: 2 });
  private isPlaying = false;

  constructor(activity: number) {
    super('SwingGiftArrowSkin', g.SwingGiftCtrl, activity);
    this.prizes = Array.from({ length: 9 }, (_, index) => new ItemSlot(this.cell(index).getChildByName('item') as Group));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const one of [this.firstArrow, this.secondArrow, this.aim]) one.visible = false;
    this.button(this.helpBtn, () => this.record && g.TipsCtrl.showStringTips({ title: '箭无虚发', str: rulesOf(this.record.unique_id) }));
    this.button(this.recordBtn, () => this.record && !this.isPlaying && this.watch(this.record.record_id));
    this.button(this.shootGroup, this.shoot);
    this.aDEvtLit(ARCHERY_TARGETS_EVT, this.refresh, this);
    this.aDEvtLit(ARCHERY_SHOT_EVT, event => this.play(event.getData()), this);
    this.aDEvtLit(ARCHERY_ARROWS_BOUGHT_EVT, () => g.SwingGiftCtrl.send19086(), this);
    g.BackpackCtrl.addEventListener(bagChanged, this.countArrows, this);
    this.refresh();
  }

  override onShow(): void {
    super.onShow();
    g.SwingGiftCtrl.send19085(this.activity);
  }

  private get record(): Answer<19085> | undefined {
    return g.SwingGiftCtrl.getCurlModel().scmd19085Data;
  }

  private cell(index: number): Group {
    return this.getChildByName(`item${index}`) as Group;
  }

  // ---- what is known

  /** An arrow on its way doesn't tell yet what it will hit. */
  private refresh() {
    const { record } = this;
    if (!record || this.isPlaying) return;
    for (const { index, base_id, num, status } of record.turntable_items) {
      this.prizes[index].updateData({ base_id, quantity: num, is_show_one: false });
      this.prizes[index].setGray(!status);
      this.cell(index).getChildByName('gou')!.visible = status === 1;
    }
    this.countTo(record.end_time);
    this.showShot(record);
  }

  private showShot({ unique_id, total, max }: Answer<19085>) {
    const isOver = total === max;
    const cost = costOfShot(unique_id, total + 1);
    setComponentGray(this.shootGroup, !isOver);
    this.shootGroup.touchEnabled = this.shootGroup.touchChildren = !isOver;
    this.shootBtn.label = isOver ? '本期完结' : cost ? '射箭' : '免费射箭';
    this.costGroup.visible = !isOver && !!cost;
    this.costLab.text = cost ? StringUtil.format('[0]射一发', cost) : '';
    this.countArrows();
  }

  /** With the time the mark goes, too. */
  protected override tellTime(left: string): void {
    super.tellTime(left);
    this.countArrows();
  }

  private countArrows() {
    const owned = g.PropsCtrl.findGoodsNum(BASE_ID_ARROW);
    this.arrowLab.text = `${owned}`;
    if (!this.record) return;
    const { unique_id, total, end_time } = this.record;
    this.freeRed.visible = end_time > g.NetMgr.getTime() && (costOfShot(unique_id, total + 1) ?? Infinity) <= owned;
  }

  // ---- taps

  /** Who has too few arrows is asked whether he buys them. */
  private shoot() {
    const { record } = this;
    if (this.isPlaying || g.NetMgr.waitsFor(19086)) return g.ViewMgr.showTips('射箭进行中！');
    if (!record) return;
    const { unique_id, total, max } = record;
    if (total === max) return g.ViewMgr.showTips('射箭次数已满');
    const missing = (costOfShot(unique_id, total + 1) ?? 0) - g.PropsCtrl.findGoodsNum(BASE_ID_ARROW);
    if (missing <= 0) return g.SwingGiftCtrl.send19086();
    g.AlertCtrl.confirm(StringUtil.format('是否花费[0]仙玉购买[1]个雕翎箭?', priceOfArrow(unique_id) * missing, missing), () => g.SwingGiftCtrl.send19087(missing));
  }

  // ---- the shot is shown

  private play({ index }: Answer<19086>) {
    const { x, y } = this.cell(index);
    const end = { x: x + places.hit.x, y: y + places.hit.y };
    this.isPlaying = true;
    this.archer.visible = false;
    tween(this.archer).wait(1440).set({ visible: true });
    this.archerPlayer.playAni();
    g.SoundMgr.playSound(sounds.shot);
    // Each begins when the one before has come to its end.
    tween(this.firstArrow).set(places.bow).wait(800).set({ visible: true }).to(places.away, 300).set({ visible: false, ...places.bow }).call(() => {
      this.lightPlayer.playAni();
      g.SoundMgr.playSound(sounds.light);
    });
    tween(this.aim).set(places.mark).wait(2900).set({ visible: true }).to({ x, y }, 300, Ease.sineOut);
    tween(this.secondArrow).set({ x: end.x + places.fall.x, y: end.y + places.fall.y }).wait(3200).set({ visible: true })
      .call(() => g.SoundMgr.playSound(sounds.hit)).to(end, 800, Ease.sineIn).wait(500).call(this.finish, this);
  }

  private effect(id: number, place: Partial<AnimationNode>): AnimationNode {
    return Object.assign(this.showGroup.addChild(g.GlobalCtrl.getAnimation(id, EResHttpItemType.uiEft)), place);
  }

  /** What the arrow has hit is the player's. */
  private finish() {
    this.isPlaying = false;
    for (const one of [this.firstArrow, this.secondArrow, this.aim]) one.visible = false;
    g.BackpackCtrl.showArrowEndReward();
    this.refresh();
  }

  override onDestroy(): void {
    for (const one of [this.archer, this.firstArrow, this.secondArrow, this.aim]) removeTweens(one);
    // Who leaves while it flies sees at once what it hits; who leaves play sees nothing.
    if (this.isPlaying && this.record) g.BackpackCtrl.showArrowEndReward();
    g.BackpackCtrl.removeEventListener(bagChanged, this.countArrows, this);
    for (const one of this.prizes) one.destroy();
    super.onDestroy();
  }
}
