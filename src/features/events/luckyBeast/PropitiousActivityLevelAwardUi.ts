/*
 * Lists the beast's treasures by level and lets the player take those that are due. Showing the
 * window asks for the beast's data, and the events that follow rebuild the rows from the model. A
 * row's button sends the request for its level; when the treasure is reported as taken, just that
 * row is replaced. The rows read run, join flag and rewards from the model too, not only from
 * their own data.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { compareUp } from '../../../core/utils/sorting.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { getRewardVoList } from '../../../ui/item/rewards.ts';
import { goalStatus } from '../activityHall/goals.ts';
import { LUCKY_BEAST_EVT, LUCKY_BEAST_GROWN_EVT, LUCKY_BEAST_TREASURE_TAKEN_EVT } from './PropitiousActivityConst.ts';

type Treasure = Answer<19060>['buy_list'][number];

/** What can be taken comes first, what was taken last. */
const order: number[] = [goalStatus.due, goalStatus.open, goalStatus.taken];

/** What each level of the beast brings. */
export class PropitiousActivityLevelAwardUi extends Popup {
  declare itemList: List;
  private readonly rows = new ArrayCollection<Treasure>();

  constructor() {
    super('PropitiousActivityLevelAwardSkin', g.PropitiousActivityCtrl, 'panel');
    this.itemList.dataProvider = this.rows;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The event may come before or after the window is built, so refresh also runs once below with
    // whatever the model already holds.
    for (const event of [LUCKY_BEAST_EVT, LUCKY_BEAST_GROWN_EVT]) this.aDEvtLit(event, this.refresh, this);
    this.aDEvtLit(LUCKY_BEAST_TREASURE_TAKEN_EVT, event => this.wasTaken(event.getData()), this);
    this.refresh();
  }

  override onShow(): void {
    super.onShow();
    g.PropitiousActivityCtrl.send19060();
  }

  private refresh() {
    const { buy_list = [] } = g.PropitiousActivityCtrl.getCurlModel().scmd19060Data ?? {};
    const byOrder = (one: Treasure, other: Treasure) => order.indexOf(one.treasure_status) - order.indexOf(other.treasure_status);
    // Entries of level 0 are left out. The filter makes a new array, so sorting doesn't disturb
    // the model's list. Sorting is stable, so levels stay ascending within a status: 1 taken, 2
    // open, 3 due, 4 due becomes 3, 4, 2, 1. A status missing from the order has index -1 and
    // would come before all.
    this.rows.source = buy_list.filter(({ lev }) => lev).sort(compareUp('lev')).sort(byOrder);
  }

  /** It stays where it is. */
  private wasTaken(lev: number) {
    // No sorting here, so the row doesn't jump away under the finger; the next refresh moves it to
    // the end. A level that isn't listed is ignored.
    const now = g.PropitiousActivityCtrl.getCurlModel().getScmd19060ItemData(lev);
    const place = this.rows.source.findIndex(one => one.lev === lev);
    if (now && place >= 0) this.rows.replaceItemAt(now, place);
  }

  override onDestroy(): void {
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }
}

/** The treasure of a level. */
export class PropitiousActivityLevelAwardItem extends VRdBase<Treasure | undefined> {
  declare levLab: Label;
  declare tabList: List;
  declare getBtn: Button;
  declare getImg: DisplayObject;
  declare redImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'PropitiousActivityLevelAwardItemSkin';
    // Reads the data at the moment of the tap, since the row may hold another level by then than
    // when it was built.
    this.button(this.getBtn, () => this.data && g.PropitiousActivityCtrl.send19065(this.data.lev));
  }

  protected override dataChanged(): void {
    const model = g.PropitiousActivityCtrl.getCurlModel();
    // The model's answer is needed as well, and it is undefined again once the model has been
    // cleared.
    if (!this.data || !model.scmd19060Data) return;
    const { lev, treasure_status: status } = this.data;
    const { unique_id, join_flag } = model.scmd19060Data;
    const isDue = status === goalStatus.due;
    this.levLab.text = `${lev}级`;
    this.getBtn.visible = status !== goalStatus.taken;
    this.getBtn.label = isDue ? '领取' : '未达成';
    this.getBtn.touchEnabled = isDue;
    setComponentGray(this.getBtn, isDue);
    this.getImg.visible = status === goalStatus.taken;
    // The red mark asks for more than the button does: the treasure must be due and join_flag must
    // be 1.
    this.redImg.visible = isDue && join_flag === 1;
    const rewards = getRewardVoList(model.getlevConfigByLev(unique_id, lev)?.award ?? []);
    // Each reward is wrapped in an array of its own, so every entry of the list is a list of one.
    // A level without a table row gives an empty list.
    this.tabList.dataProvider = new ArrayCollection(rewards.map(one => [one]));
  }

  override vRDestroy(): void {
    disposeDataGroup(this.tabList);
    super.vRDestroy();
  }
}
