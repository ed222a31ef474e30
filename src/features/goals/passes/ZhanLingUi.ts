import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { removeTweens } from '../../../engine/tween.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import { BATTLE_PASS_CHANGED_EVT, BATTLE_PASS_VALUE_EVT, ZhanLingType } from '../../../core/lists/RechargeConst.ts';
import { setReamLevLab } from '../../../core/UiUtil.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup, setComponentGray, setVisibleAndLayout } from '../../../core/utils/display.ts';
import { convertActivityTime } from '../../../core/utils/time.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import type { PassRewardRow, PassTermRow } from '../../shops/recharge/battlePasses/battlePassRows.ts';
import { getRewardVo } from '../../../ui/item/rewards.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { Landscape } from '../../../ui/parts/Landscape.ts';
import type { CustomTab } from '../../../ui/tabs/CustomTabs.ts';
import { scrollToRow } from './scrolling.ts';
import type { PassReward, ZhanLingGridItem } from './ZhanLingGridItem.ts';

const { zhanLingType_1: ofRealm, zhanLingType_2: ofMerit } = ZhanLingType;

/** What a pass counts, where that is a number. */
const countNames: Record<number, string | undefined> = { [ZhanLingType.zhanLingType_2]: '战勋', [ZhanLingType.zhanLingType_3]: '积分' };

/** The rules of a pass whose row names none. */
const usualHelp = 13001;

const pictures = 'assets/ui/zhanling';

interface TermTab extends CustomTab {
  exData: number;
}

/** A battle pass whose terms follow each other: what each step brings to all, and to those who have paid. Another screen may extend it. */
export class ZhanLingUi extends ViewUiBase {
  /** Which pass, and the term that shows. */
  declare exData: { type: number; term_id: number };
  /** All but the bar below. */
  declare pageGp?: Group;
  declare tabList: List;
  declare itemList: List;
  declare itemScroller: Scroller;
  declare landscape?: Landscape;
  declare titleImg: CustomImage;
  /** How far the player is; and what is counted. */
  declare valueLb: Label;
  declare cp5: Label;
  declare buyBtn: Button;
  declare tipsBtn: Group;
  declare onekeyBtn: Button;
  declare closeBtn?: Button;
  private readonly tabs = new ArrayCollection<TermTab>();
  protected readonly countdown = new Countdown();

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = this.getSkinName();
    this.vCtrl = g.RechargeCtrl;
  }

  /** Asked while it is made. */
  protected getSkinName(): string {
    return 'ZhanLingUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    if (this.pageGp) this.pageGp.top = g.GameWorld.haireHeight;
    this.tabList.dataProvider = this.tabs;
    this.itemList.itemRenderer = ZhanLingItem;
    this.addObjEvtLit(this.tabList, 'itemTap', this.onListClick, this);
    this.button(this.buyBtn, () => g.RechargeCtrl.sActiveUi(this.type, this.term));
    this.button(this.tipsBtn, () => g.TipsCtrl.showTipsByNum(this.termRow?.tips_num ?? usualHelp));
    this.button(this.onekeyBtn, () => g.RechargeCtrl.send12322(this.type, this.term));
    this.button(this.closeBtn, this.onHide, EBtnSoundType.voice3);
    this.aDEvtLit(BATTLE_PASS_CHANGED_EVT, event => event.getData() === this.type && this.updateView(), this);
    this.aDEvtLit(BATTLE_PASS_VALUE_EVT, event => event.getData() === this.type && this.updateZhanLingValue(), this);
  }

  protected get type(): number {
    return this.exData.type;
  }

  protected get term(): number {
    return this.exData.term_id;
  }

  private get termRow(): PassTermRow | undefined {
    return g.RechargeCtrl.m_curModel.getZlConfigByTypeAndTermId(this.type, this.term);
  }

  override onShow(): void {
    const path = `assets/ui/zhanling/zhanLing_${this.type}`;
    if (this.landscape) Object.assign(this.landscape, { picture: `${path}.jpg`, above: `${path}Up.jpg`, below: `${path}Down.jpg` });
    this.isMainUp = this.type === ofMerit;
    this.currentState = this.isMainUp ? 'underBar' : '';
    if (this.isMainUp) this.goBelowBar();
    super.onShow();
    this.updateView();
    g.RechargeCtrl.send12321(this.type);
  }

  /** The main bar keeps the whole screen clear of a notch. */
  private goBelowBar() {
    if (this.pageGp) this.pageGp.top = 0;
    this.skinLoadComplete();
  }

  /** The server has told how the player stands. */
  protected updateView(): void {
    this.initTabList();
    this.updateZhanLingValue();
    this.updateTabList();
  }

  /** Only his value has changed. */
  protected updateZhanLingValue(): void {
    this.updateProgressLb();
    this.updateListInfo();
  }

  // ---- terms

  /** Those that have begun. The one that was asked for is chosen, as long as there is one. */
  protected initTabList(): void {
    const { RechargeCtrl } = g;
    if (!RechargeCtrl.getZlNetVoByType(this.type)) return;
    const current = RechargeCtrl.getCruTermId(this.type);
    this.tabs.source = RechargeCtrl.m_curModel.getZlTypeList(this.type).filter(({ term_id }) => term_id <= current)
      .map(({ term_id: exData, tab_icon: sourceUrl, name: nameStr }) => ({ exData, sourceUrl, nameStr }));
    const place = this.tabs.source.findIndex(({ exData }) => exData === this.term);
    this.tabList.selectedIndex = place < 0 ? this.tabs.length - 1 : place;
  }

  /** Their badges. */
  protected updateTabList(): void {
    for (const tab of this.tabs.source) tab.isShowRed = g.RechargeCtrl.isShowTermRedByTermId(this.type, tab.exData);
    this.tabs.refresh();
  }

  protected onListClick(): void {
    this.updateListInfo();
  }

  // ---- what the chosen one holds

  protected updateProgressLb(): void {
    const { type } = this;
    if (!g.RechargeCtrl.getZlNetVoByType(type)) return;
    const value = g.RechargeCtrl.getZlVal(type);
    if (type === ofRealm) {
      setReamLevLab(this.valueLb, value);
      this.valueLb.text = `境界：${this.valueLb.text}`;
    }
    this.cp5.text = type === ofRealm ? '境界' : countNames[type] ? `${countNames[type]}：${value}` : '';
  }

  protected updateListInfo(): void {
    const tab = this.tabList.selectedItem as TermTab | undefined;
    if (!tab) return;
    const { RechargeCtrl } = g;
    const { type } = this;
    const term = this.exData.term_id = tab.exData;
    const row = this.termRow;
    this.titleImg.visible = !!row?.titleImg;
    if (row?.titleImg) this.addLoadIcon(this.titleImg, `${pictures}/zl_title_${type}_${term}.png`, true);
    if (!row) return;
    this.checkTime(!!row.checkTime, term);
    this.checkMoney(row.charge_id, term);
    const isDue = RechargeCtrl.isShowTermRedByTermId(type, term);
    setComponentGray(this.onekeyBtn, isDue, true);
    const steps = RechargeCtrl.m_curModel.getZlRewardTermList(type, term);
    if (!steps.length) return;
    this.itemList.dataProvider = new ArrayCollection(steps);
    scrollToRow(this.itemScroller, RechargeCtrl.countCanGetAward(type, term), steps.length);
  }

  /** The way to the paid side, until it is bought. */
  protected checkMoney(chargeId: number, term: number): void {
    const product = g.GlobalCtrl.getCurlModel().getChargeData(chargeId);
    setVisibleAndLayout(this.buyBtn, !g.RechargeCtrl.isBuyTermById(this.type, term));
    if (product) this.buyBtn.label = `￥${product.price}`;
  }

  /** A term that ends tells how long it still takes. */
  protected checkTime(mayEnd: boolean, term: number): void {
    this.countdown.stop();
    if (mayEnd) this.countdown.start(g.RechargeCtrl.getTermNetVo(this.type, term)?.expire_time ?? 0, left => this.timerFunc(left));
  }

  protected timerFunc(left: number): void {
    this.valueLb.text = left ? `活动剩余：${convertActivityTime(left)}` : '活动已结束';
  }

  override onDestroy(): void {
    this.countdown.stop();
    removeTweens(this.itemScroller);
    for (const list of [this.itemList, this.tabList]) disposeDataGroup(list);
    super.onDestroy();
  }
}

/** A step of the pass: it only shows how things stand, one button takes all. */
class ZhanLingItem extends VRdBase<PassRewardRow | undefined> {
  declare numBg: Image;
  /** What has to be reached: a number, or a realm. */
  declare cp3: Label;
  declare realmLab: Label;
  /** Its part of the bar; and what all get, and who has paid. */
  declare cp2: Image;
  declare cp1: ZhanLingGridItem;
  declare list: List;

  constructor() {
    super();
    this.skinName = 'ZhanLingItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, type, term_id, val, general_award, advanced_award = [] } = this.data;
    const { RechargeCtrl } = g;
    this.cp3.visible = type !== ofRealm;
    this.cp3.text = `${val}`;
    this.realmLab.visible = type === ofRealm;
    if (type === ofRealm) setReamLevLab(this.realmLab, val);
    this.numBg.source = RechargeCtrl.getZlVal(type) >= val ? 'jj_com_bg_08' : 'jj_com_bg_09';
    this.cp2.height = this.height * RechargeCtrl.getReiki_progress(id, type);
    const canTake = RechargeCtrl.isCanNormalIdRewardByTermId(type, term_id, id);
    this.cp1.data = {
      base_data: getRewardVo(general_award[0]), term_id, isHasGet: RechargeCtrl.isGetNormalIdRewardByTermId(type, term_id, id),
      isShowEff: canTake, isShowRed: canTake, isShowLock: false,
    };
    const canTakeMore = RechargeCtrl.isCanAdvancedIdRewardByTermId(type, term_id, id);
    this.list.dataProvider = new ArrayCollection(advanced_award.map((award): PassReward => ({
      base_data: getRewardVo(award), term_id, isHasGet: RechargeCtrl.isGetAdvancedIdRewardByTermId(type, term_id, id),
      isShowEff: canTakeMore, isShowRed: canTakeMore, isShowLock: !RechargeCtrl.isBuyTermById(type, term_id),
    })));
  }

  override vRDestroy(): void {
    super.vRDestroy();
    this.cp1.vRDestroy();
    disposeDataGroup(this.list);
  }
}
