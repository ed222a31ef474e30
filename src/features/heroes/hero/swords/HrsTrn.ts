import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import { ETrnOp, SWORD_LEVEL_EVT, SWORD_STAR_EVT, SWORD_TRAINING_BADGES_EVT, WORN_SWORDS_EVT } from '../../../../core/lists/HeroConst.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { convertNumber } from '../../../../core/text/StringUtil.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { HrsCostVo, HrsStarVo, HrsTrnLvVo, SwordEntry } from './records.ts';
import { BagGAwIRen3 } from '../../../../ui/item/rows.ts';
import type { MiddleStar } from '../../../../ui/parts/MiddleStar.ts';
import { playOnce } from '../../../../ui/parts/playOnce.ts';
import type { CustomTab } from '../../../../ui/tabs/CustomTabs.ts';
import { HrsUpLevelItem, HSCItRen } from './trainingRows.ts';

/** Colours of a cost on each tab: what the player has if that is too little, or if it suffices, and what is needed. */
const costColors = {
  [ETrnOp.op0]: ['#CF5949', '#667091', '#667091'],
  [ETrnOp.op1]: ['#ce4848', '#448822', '#6f462c'],
} as const;

/** How large the cells of costs are. */
const costScale = .8;

/** Trains the flying swords that heroes wear: level by level, and star by star. */
export class HrsTrn extends Popup {
  declare swordList: List;
  declare tabList: List;
  declare levelPage: Group;
  declare levelLabel: Label;
  declare nextLevelLabel: Label;
  declare attrList: List;
  declare starPage: Group;
  declare starTitle: Label;
  declare starScroller: Scroller;
  declare nowStars: MiddleStar;
  declare nextStars: MiddleStar;
  /** What stars add: to attack and life now and next, and to the rest. */
  declare addLabel1: Label;
  declare addLabel2: Label;
  declare addLabel3: Label;
  declare addLabel4: Label;
  declare skillLabel: Label;
  declare cost1: Group;
  declare cost2: Group;
  declare costLabel1: Label;
  declare costLabel2: Label;
  declare upBtn: Button;
  declare upRed: DisplayObject;
  declare fullImg: Image;
  declare effectGroup: Group;
  private tab: 0 | 1 = ETrnOp.op0;
  private costs: { place: Group; cell: BagGAwIRen3; label: Label }[] = [];
  private readonly swords = new ArrayCollection<SwordEntry>();
  private readonly tabs = new ArrayCollection<CustomTab>([
    { nameStr: '升级', skinName: 'ComTabSkin105', exData: ETrnOp.op0, clickCb: tab => this.select(tab) },
    { nameStr: '升星', skinName: 'ComTabSkin106', exData: ETrnOp.op1, clickCb: tab => this.select(tab) },
  ]);

  constructor() {
    super('HrsTrnSk', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.swordList.itemRenderer = HSCItRen;
    this.swordList.dataProvider = this.swords;
    this.attrList.itemRenderer = HrsUpLevelItem;
    this.tabList.dataProvider = this.tabs;
    this.costs = ([[this.cost1, this.costLabel1], [this.cost2, this.costLabel2]] as const).map(([place, label]) => {
      const cell = Object.assign(new BagGAwIRen3(), { scaleX: costScale, scaleY: costScale });
      (place.getChildByName('cell') as Group).addChild(cell);
      return { place, cell, label };
    });
    this.button(this.upBtn, () => this.tab === ETrnOp.op0 ? g.HeroCtrl.sd20059() : g.HeroCtrl.sd20060());
    this.aDEvtLit(WORN_SWORDS_EVT, event => this.swords.source = event.getData(), this);
    this.aDEvtLit(SWORD_TRAINING_BADGES_EVT, event => {
      event.getDataArray().forEach((isRed, tab) => this.tabs.getItemAt(tab)!.isShowRed = isRed);
      this.tabs.refresh();
      this.tabList.selectedIndex = this.tab;
    }, this);
    this.aDEvtLit(SWORD_LEVEL_EVT, event => this.showLevel(...event.getDataArray() as [HrsTrnLvVo, boolean]), this);
    this.aDEvtLit(SWORD_STAR_EVT, event => this.showStar(...event.getDataArray() as [HrsStarVo, number, boolean]), this);
    this.select(ETrnOp.op0);
  }

  private select(tab: 0 | 1) {
    this.tab = tab;
    this.tabList.selectedIndex = tab;
    this.levelPage.visible = tab === ETrnOp.op0;
    this.starPage.visible = tab === ETrnOp.op1;
    this.upBtn.label = tab === ETrnOp.op0 ? '升 级' : '升 星';
    g.HeroCtrl.sTrnIdx(tab);
  }

  private showLevel({ lev, max_lev, attr_list, cost_list, showEff }: HrsTrnLvVo, isRed: boolean) {
    const isFull = lev >= max_lev;
    this.levelLabel.text = `${lev}/${max_lev}`;
    this.nextLevelLabel.text = isFull ? '已达上限' : `${lev + 1}/${max_lev}`;
    this.attrList.dataProvider = new ArrayCollection(attr_list);
    this.offer(isFull, isRed, 'com_lb_yimanji', cost_list);
    if (!showEff) return;
    disposeDataGroup(this.effectGroup);
    playOnce(this.effectGroup, EffID.EFF_1000150);
  }

  private showStar({ star, nextStar, addStr1, addStr2, addStr3, addStr4, skillDesc, costList }: HrsStarVo, most: number, isRed: boolean) {
    this.starScroller.stopAnimation();
    this.starScroller.scrollV = 0;
    this.starTitle.text = star ? '星级：' : '星级：0星';
    this.nowStars.starNum = star;
    this.nextStars.starNum = nextStar;
    [addStr1, addStr2, addStr3, addStr4].forEach((text, index) => [this.addLabel1, this.addLabel2, this.addLabel3, this.addLabel4][index].text = text);
    this.skillLabel.text = skillDesc;
    this.offer(star >= most, isRed, 'com_lb_yimanxingi', costList);
  }

  /** Below both pages: the next step and what it costs, or that there is none. */
  private offer(isFull: boolean, isRed: boolean, full: string, costs: HrsCostVo[]) {
    this.upBtn.visible = !isFull;
    this.fullImg.visible = isFull;
    this.fullImg.source = full;
    this.upRed.visible = !isFull && isRed;
    const [few, enough, needed] = costColors[this.tab];
    this.costs.forEach(({ place, cell, label }, index) => {
      const cost = costs[index];
      setVisibleAndLayout(place, !!cost);
      if (!cost) return;
      const { base_id, curNum, needNum } = cost;
      cell.updateData([], g.PropsCtrl.getItemDataConfigByBaseId(base_id));
      const write = (count: number, color: string) => `<font color=${color} size=24>${convertNumber(count, 1)}</font>`;
      setHtml(label, `${write(curNum, curNum < needNum ? few : enough)}/${write(needNum, needed)}`);
    });
  }

  override onDestroy(): void {
    for (const { cell } of this.costs) cell.destroy();
    for (const one of [this.swordList, this.tabList, this.attrList, this.effectGroup]) disposeDataGroup(one);
    super.onDestroy();
  }
}
