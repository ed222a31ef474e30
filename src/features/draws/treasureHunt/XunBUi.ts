import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import { g } from '../../../core/g.ts';
import { bagChanged } from '../../../core/lists/BackpackConst.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { getTimeFormat } from '../../../core/utils/time.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import type { DrawCounter } from '../../shops/recharge/drawCounters.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { Landscape } from '../../../ui/parts/Landscape.ts';
import type { CustomTab } from '../../../ui/tabs/CustomTabs.ts';
import { Lamp } from './Lamp.ts';
import { isDue, LuckRewards } from './LuckRewards.ts';
import type { XunBInfoVo, XunBLuckVo } from './records.ts';
import { XunBBox } from './XunBBox.ts';
import {
  TREASURE_HUNT_LAYER_EVT, TREASURE_HUNT_OUTCOME_EVT, TREASURE_HUNT_STATE_EVT, TREASURE_HUNTS_TODAY_EVT, type TreasureTab, treasureTab,
} from './XunBConst.ts';

/** The layers, in the order of their tabs. */
const layers = [
  { key: 'yaolingwaiceng', tab: 'xunbao_tab_wc', name: '妖灵外层', times: 15, ticket: 1000100, ticketLabel: 'xb_w', count: '12', background: 'xb_ylwcBg' },
  { key: 'yaolingneiceng', tab: 'xunbao_tab_lc', name: '妖灵内层', times: 10, ticket: 1000090, ticketLabel: 'xb_n', count: '10', background: 'xb_ylncBg' },
];
/** Exploring once, and many times; for the limit of a day these count as so many in both layers. */
const [once, many] = [1, 2];
const mostAtOnce = 15;
/** What a ring costs before its time. */
const price = 30;
const mostLuck = 1000;
/** In ms: the lamp rests where it has stopped, and the boxes are gone while they are dealt. */
const [rest, dealing] = [1000, 100];

/** The treasure hunt: a lamp goes round eight boxes, and stops at what the player has found. */
export class XunBUi extends ViewUiBase {
  declare topGroup: Group;
  declare landscape: Landscape;
  declare tabBg: CustomImage;
  declare tabList: List;
  declare boxesGroup: Group;
  declare selectImg: Image;
  declare luckBar: ProgressBar;
  declare luckLabel: Label;
  declare recordGroup: Group;
  declare refreshBtn: Group;
  declare refreshImg: Image;
  declare refreshLabel: Label;
  declare dayLabel: Label;
  declare ownedLabel: Label;
  declare countLabel: Label;
  declare ticketImg0: Image;
  declare ticketImg1: Image;
  declare ticketImg2: Image;
  declare oneBtn: Button;
  declare multiBtn: Button;
  declare multiRed: Image;
  declare helpBtn: DisplayObject;
  declare shopBtn: DisplayObject;
  declare chanceBtn: DisplayObject;
  declare closeBtn: Button;
  private layer: TreasureTab = treasureTab.normal;
  private info?: XunBInfoVo;
  private counter?: DrawCounter;
  private numType = once;
  /** From a tap on until the lamp has stopped, or none will come. */
  private isExploring = false;
  private isSpinning = false;
  private isDealing = false;
  private luckRewards!: LuckRewards;
  private boxes: XunBBox[] = [];
  private readonly tabs = new ArrayCollection<CustomTab>();
  private readonly countdown = new Countdown();
  private readonly lamp = new Lamp(place => this.boxes[place - 1].light(this.selectImg));
  private pause = 0;

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.XunBCtrl;
    this.skinName = 'XunBSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addLoadIcon(this.tabBg, 'hero1/wj_tab_bg.png');
    this.tabs.source = layers.map(({ key: exData, tab: sourceUrl, name: nameStr }, index) =>
      ({ exData, sourceUrl, nameStr, isShowRed: false, isShowLine: !index, clickCb: this.chooseTab }));
    this.tabList.dataProvider = this.tabs;
    this.luckBar.maximum = mostLuck;
    this.luckRewards = new LuckRewards(this, this.topGroup, reward => this.tapReward(reward));
    this.boxes = Array.from({ length: 8 }, (_, index) => new XunBBox(this.boxesGroup.getChildByName(`box${index + 1}`) as Group));
    this.button(this.oneBtn, () => this.explore(once));
    this.button(this.multiBtn, () => this.explore(many));
    this.button(this.refreshBtn, this.refresh);
    this.button(this.helpBtn, () => g.TipsCtrl.showTipsByNum(9800));
    this.button(this.shopBtn, () => g.XunBCtrl.openShopUi());
    this.button(this.chanceBtn, () => g.XunBCtrl.showProUi(this.type));
    this.button(this.closeBtn, this.leave, EBtnSoundType.voice3);
    this.aDEvtLit(TREASURE_HUNTS_TODAY_EVT, event => this.showCounter(event.getData()), this);
    this.aDEvtLit(TREASURE_HUNT_LAYER_EVT, event => this.selectLayer(event.getData()), this);
    this.aDEvtLit(TREASURE_HUNT_STATE_EVT, event => this.showInfo(event.getData()), this);
    this.aDEvtLit(TREASURE_HUNT_OUTCOME_EVT, event => this.explored(event.getData()), this);
    g.BackpackCtrl.addEventListener(bagChanged, this.showTickets, this);
    this.lamp.step();
    this.lamp.stroll();
  }

  override onShow(): void {
    super.onShow();
    g.XunBCtrl.send30601();
    this.selectLayer(treasureTab.normal);
  }

  /** What was found already shows at once. */
  private leave() {
    if (this.isSpinning) this.showReward();
    this.onHide();
  }

  override onDestroy(): void {
    g.BackpackCtrl.removeEventListener(bagChanged, this.showTickets, this);
    this.lamp.stop();
    this.countdown.stop();
    g.Schedule.removeTimesCall(this.pause);
    disposeDataGroup(this.tabList);
    for (const one of [this.luckRewards, ...this.boxes]) one.destroy();
    super.onDestroy();
  }

  // ---- layers

  /** As the server counts them. */
  private get type(): number {
    return this.layer + 1;
  }

  private readonly chooseTab = (key: string) => {
    if (!this.isExploring) g.XunBCtrl.send30601();
    this.selectLayer(layers.findIndex(one => one.key === key) as TreasureTab);
  };

  /** Until the lamp has stopped, the layer stays. */
  private selectLayer(layer: TreasureTab) {
    if (this.isExploring && layer !== this.layer) g.ViewMgr.showTips('当前正在探秘');
    else this.layer = layer;
    this.tabList.selectedIndex = this.layer;
    const path = `assets/ui/treasure/${layers[this.layer].background}`;
    Object.assign(this.landscape, { picture: `${path}.jpg`, above: `${path}Up.jpg`, below: `${path}Down.jpg` });
    this.render();
  }

  private showInfo(info: XunBInfoVo) {
    this.info = info;
    [info.red1, info.red2].forEach((isShowRed, index) => {
      const tab = this.tabs.getItemAt(index)!;
      if (tab.isShowRed === isShowRed) return;
      tab.isShowRed = isShowRed;
      this.tabs.itemUpdated(tab);
    });
    this.selectLayer(this.layer);
  }

  // ---- what shows

  private get luck(): number {
    return (this.layer ? this.info?.adVal : this.info?.luckVal) ?? 0;
  }
  private get freeTime(): number {
    return (this.layer ? this.info?.advT : this.info?.luckT) ?? 0;
  }

  private render() {
    const { info } = this;
    if (!info) return;
    const { times, count, ticketLabel } = layers[this.layer];
    const ring = info.treList.find(({ type }) => type === this.type)?.itemList ?? [];
    this.boxes.forEach((box, index) => box.show(ring[index]));
    this.luckRewards.show(this.layer ? info.adLkList : info.lkList, this.luck);
    this.multiBtn.label = `     探秘${times}次`;
    this.countLabel.text = count;
    for (const image of [this.ticketImg0, this.ticketImg1, this.ticketImg2]) image.source = g.GlobalCtrl.getAssetsImgByLabel(ticketLabel);
    this.showTickets();
    this.luckLabel.text = `${this.luck}`;
    this.luckBar.value = this.luck;
    this.countdown.start(this.freeTime, left => this.showFreeTime(left));
    this.showRecords((this.layer ? info.adReList : info.reList).map(({ content }) => content));
  }

  private showTickets() {
    this.ownedLabel.text = `${g.PropsCtrl.getGoodsNumByBaseId(layers[this.layer].ticket)}`;
    this.multiRed.visible = g.XunBCtrl.checkCost(this.type);
  }

  private showFreeTime(left: number) {
    this.refreshLabel.text = `下次免费刷新：${getTimeFormat(left)}`;
    this.refreshImg.source = left ? 'xb_18' : 'xb_3';
  }

  private showRecords(lines: string[]) {
    this.recordGroup.removeChildren();
    (lines.length ? lines : ['此间尚无人寻得珍宝']).forEach((line, index) => {
      const label = this.recordGroup.addChild(Object.assign(new Label(), { style: 'newfontStyle2', size: 16, y: 25 * index + 4 }));
      HtmlUtil.setHtml(label, line);
    });
  }

  private showCounter(counter?: DrawCounter) {
    if (!counter) return;
    this.counter = counter;
    this.dayLabel.text = `${this.gLang(8301)}${counter.cur}/${counter.max}`;
  }

  // ---- taps

  /** Whether the player has to wait, which he is told. */
  private isBusy(): boolean {
    const reason = this.isExploring ? '当前正在探秘' : this.isDealing ? '刷新中......' : '';
    if (reason) g.ViewMgr.showTips(reason);
    return !!reason;
  }

  private tapReward(reward: XunBLuckVo) {
    if (this.isBusy()) return;
    if (isDue(reward, this.luck)) g.XunBCtrl.send30603(reward.id);
    else g.BackpackCtrl.showItemTips(reward.award, reward.propVo);
  }

  private refresh() {
    if (this.isBusy()) return;
    if (this.freeTime <= g.NetMgr.getTime()) return this.deal();
    if (g.RoleCtrl.getRoleInfo()!.gold < price) return g.ViewMgr.showTips('仙玉不足');
    g.AlertCtrl.confirm(this.gLang(9801), () => this.deal());
  }

  private deal() {
    this.isDealing = true;
    this.boxesGroup.visible = false;
    g.XunBCtrl.send30604(this.type);
    this.pause = g.Schedule.onceCall(dealing, () => {
      this.isDealing = false;
      this.boxesGroup.visible = true;
    });
  }

  // ---- exploring

  private explore(numType: number) {
    const { cur, max } = this.counter ?? { cur: 0, max: Infinity };
    if (numType === once ? cur >= max : cur > max - mostAtOnce) return g.ViewMgr.showLangTips(8302);
    if (this.isBusy()) return;
    this.isExploring = true;
    this.setButtons(false);
    this.numType = numType;
    g.XunBCtrl.startTreasure(this.type, numType);
  }

  private setButtons(areOn: boolean) {
    this.oneBtn.enabled = this.multiBtn.enabled = areOn;
  }

  /** The lamp goes to what was found. What the player finds from the popup of rewards on shows there. */
  private explored(outcome: number | 'fail') {
    if (!this.isExploring || this.isSpinning) return;
    const ring = this.info?.treList.find(({ type }) => type === this.type)?.itemList ?? [];
    const place = ring.findIndex(({ index }) => index === outcome) + 1;
    if (outcome === 'fail') return this.goOn();
    if (!place) {
      this.showReward();
      return this.goOn();
    }
    this.isSpinning = true;
    this.lamp.send(place, () => {
      this.showReward();
      this.isSpinning = false;
      this.pause = g.Schedule.onceCall(rest, this.goOn, this);
    });
  }

  private showReward() {
    g.XunBCtrl.showReward(this.type, this.numType);
  }

  private goOn() {
    this.isExploring = false;
    this.setButtons(true);
    this.lamp.stroll();
  }
}
