import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import { Scroller } from '../../../engine/ui/Scroller.ts';
import type { CheckBox } from '../../../engine/ui/ToggleButton.ts';
import { g } from '../../../core/g.ts';
import { tabType } from '../../../core/lists/RechargeConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { NEW_DAY_EVT } from '../../../core/lists/GlobalConst.ts';
import { BASE_ID_REFRESH_GOODS, BASE_ID_TRAVEL } from '../../../ui/item/PropsConst.ts';
import { alertType } from '../../../ui/notices/AlertConst.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { PostRewardTaskItem } from './PostRewardTaskItem.ts';
import {
  BOUNTY_BOARD_EVT, BOUNTY_HEROES_BACK_EVT, BOUNTY_HEROES_SENT_EVT, BOUNTY_REWARD_TAKEN_EVT, type TravelBoard, type TravelTask,
} from './TravelConst.ts';

/** Points and free refreshes that suffice, and those that don't. */
const [enough, tooFew] = [0xa2fea4, 0xff6e52];
const helpText = 14001;
/** So many rows fade in one after another, in ms. */
const [mostFading, fadingDelay] = [9, 100];

/** The board of bounties. */
export class PostRewardMianUI extends Popup {
  declare bgImg: CustomImage;
  declare bar: ProgressBar;
  /** The player's points, and how many he can have. */
  declare lab1: Label;
  declare lab2: Label;
  /** His tokens for new bounties; what new ones cost; the free refreshes that are left. */
  declare lab3: Label;
  declare lab4: Label;
  declare lab5: Label;
  declare sxIcon: Image;
  declare taskList: List;
  declare emptyGroup: DisplayObject;
  /** Whether heroes are chosen by themselves. */
  declare btn_pq: CheckBox;
  declare btn_tip: Button;
  declare btn_vip: DisplayObject;
  declare btn_xs: DisplayObject;
  declare icon1: DisplayObject;
  declare btn_shuaxin: DisplayObject;
  /** Takes all rewards. */
  declare btn_lq: Button;
  declare btn_close: Button;
  private readonly tasks = new ArrayCollection<TravelTask>();

  constructor() {
    super('PostRewardMianUISkin', g.TravelCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Few enough to be built all, as they come in together.
    this.taskList.virtual = false;
    this.taskList.dataProvider = this.tasks;
    this.bar.maximum = g.TravelCtrl.getCurMaxTravelVal();
    this.lab2.text = `/${this.bar.maximum}`;
    this.btn_pq.selected = g.TravelCtrl.isAutomaticDispatch;
    this.addLoadIcon(this.bgImg, 'travel/xs_bg_y1.png');
    this.answerTaps();
    this.aDEvtLit(BOUNTY_BOARD_EVT, event => this.showBoard(event.getData()), this);
    this.aDEvtLit(BOUNTY_HEROES_SENT_EVT, this.showSent, this);
    this.aDEvtLit(BOUNTY_REWARD_TAKEN_EVT, this.removeTask, this);
    this.aDEvtLit(BOUNTY_HEROES_BACK_EVT, this.showClaimAll, this);
    g.DailyDungeonCtrl.addEventListener(NEW_DAY_EVT, this.askAgain, this);
    // Known already as a rule, it shows at once; the answer brings what is new.
    if (g.TravelCtrl.travelInfo) this.showBoard(g.TravelCtrl.travelInfo);
    this.askAgain();
  }

  private answerTaps() {
    this.button(this.btn_close, this.onHide);
    this.addObjEvtLit(this.btn_pq, 'change', () => g.TravelCtrl.isAutomaticDispatch = this.btn_pq.selected, this);
    this.button(this.btn_tip, () => g.TipsCtrl.showTipsByNum(helpText));
    this.button(this.btn_shuaxin, this.refresh);
    this.button(this.btn_vip, () => g.RechargeCtrl.showRechargeView(tabType.privilegeShop));
    this.button(this.btn_lq, () => g.TravelCtrl.send30205());
    this.button(this.btn_xs, () => explain(BASE_ID_TRAVEL, g.TravelCtrl.points));
    this.button(this.icon1, () => explain(BASE_ID_REFRESH_GOODS, g.PropsCtrl.findGoodsNum(BASE_ID_REFRESH_GOODS)));
  }

  private askAgain() {
    g.TravelCtrl.send30201();
  }

  /** Other bounties take the place of rare ones only when the player says so. */
  private refresh() {
    const refresh = () => g.TravelCtrl.send30204();
    if (!g.TravelCtrl.isShiShiUp() || !g.TravelCtrl.isShowRefresh) return refresh();
    const str = '当前存在稀有度较高的任务，是否继续刷新？';
    g.AlertCtrl.showAlert({ type: alertType.normal, title: '提示', str, isShowNoTips: true, backFun: (_, isTicked) => {
      g.TravelCtrl.isShowRefresh = !isTicked;
      refresh();
    } });
  }

  // ---- the board

  private showBoard({ event_list, left_ref_times }: TravelBoard) {
    this.showPrice(left_ref_times);
    const isKnown = event_list.map(({ id }) => id).join() === this.tasks.source.map(({ id }) => id).join();
    this.tasks.source = [...event_list];
    this.emptyGroup.visible = !event_list.length;
    // Where the same bounties hang as before, the player stays where he is.
    if (!isKnown) this.reveal();
    this.showClaimAll();
    this.showPoints();
  }

  private showPrice(freeTimes: number) {
    const tokens = g.PropsCtrl.findGoodsNum(BASE_ID_REFRESH_GOODS);
    this.lab3.text = `x${tokens}`;
    this.lab5.text = `${freeTimes}/2`;
    this.lab5.textColor = freeTimes ? enough : tooFew;
    setVisibleAndLayout(this.sxIcon, !freeTimes);
    this.sxIcon.source = tokens ? 'com_itemBg_shuaxinjuan' : 'tubiao_2';
    this.lab4.text = freeTimes ? '免费刷新' : tokens ? 'x1刷新' : 'x30刷新';
  }

  /** From the top, one row after the other. */
  private reveal() {
    if (this.taskList.parent instanceof Scroller) this.taskList.parent.scrollV = 0;
    this.validateNow();
    for (let place = 0; place < mostFading; place++) this.rowAt(place)?.appear(place * fadingDelay);
  }

  private rowAt(place: number) {
    return this.taskList.getRow(place) as PostRewardTaskItem | undefined;
  }

  private showSent(event: Notice<typeof BOUNTY_HEROES_SENT_EVT>) {
    const [, id, finish_time] = event.getDataArray();
    const place = this.tasks.source.findIndex(one => one.id === id);
    if (place >= 0) {
      this.tasks.replaceItemAt({ ...this.tasks.source[place], finish_time }, place);
      this.rowAt(place)?.appear();
    }
    this.showPoints();
  }

  private removeTask(event: Notice<typeof BOUNTY_REWARD_TAKEN_EVT>) {
    this.tasks.removeItemAt(this.tasks.source.findIndex(({ id }) => id === event.getData()));
    this.emptyGroup.visible = !this.tasks.length;
    this.showClaimAll();
  }

  private showClaimAll() {
    setVisibleAndLayout(this.btn_lq, this.tasks.source.some(one => g.TravelCtrl.isDone(one)));
  }

  private showPoints() {
    const { points } = g.TravelCtrl;
    this.bar.value = points;
    this.lab1.text = `${points}`;
    this.lab1.textColor = points >= (g.TravelCtrl.getRareConfigById(1)?.travel_value ?? 0) ? enough : tooFew;
  }

  override onDestroy(): void {
    g.DailyDungeonCtrl.removeEventListener(NEW_DAY_EVT, this.askAgain, this);
    disposeDataGroup(this.taskList);
    super.onDestroy();
  }
}

const explain = (base_id: number, quantity: number) =>
  g.BackpackCtrl.showItemTips({ base_id, quantity }, g.PropsCtrl.getItemDataConfigByBaseId(base_id));
