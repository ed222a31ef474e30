import type { DisplayObject, Point } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import { tabType as shopTab } from '../../../../core/lists/ShopConst.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { getTimeFormat2 } from '../../../../core/utils/time.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import type { DevilSeaGridAwardVo } from '../../../../net/schema/events/devilSea.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getRewardVo, type RewardVo } from '../../../../ui/item/rewards.ts';
import type { SmallIcon } from '../../../../ui/item/SmallIcon.ts';
import { AbsLayout } from '../../../../ui/parts/AbsLayout.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { rewardsOf } from '../../../goals/passes/steps.ts';
import { type FoundItem, isBoxDue, nextBox } from './board.ts';
import {
  DEVIL_SEA_BOARD_EVT, DEVIL_SEA_REWARD_CELLS_EVT, DEVIL_SEA_SEALS_UNDONE_EVT, treasureGridMaxNum, treasureRewardMaxNum, treasureStatus,
} from '../DevilSeaConst.ts';

const help = 22001;
/** So many seals are undone at once, if so many are left. */
const counts = [1, 5] as const;

/** A cell of the board. */
interface DevilSeaTreasureGridItemVo {
  gridId: number;
  isUnlock: boolean;
  items?: FoundItem[];
}

/** A reward beside the board; none before the server has told of it. */
interface DevilSeaTreasureRewardItemVo {
  awardVo?: DevilSeaGridAwardVo;
}

const idsTo = (last: number) => Array.from({ length: last }, (_, index) => index + 1);

/** Right of the rows, below the columns, and in the corner. */
export class DevilSeaTreasureLayout extends AbsLayout {
  protected override initItemPosArr(): void {
    const [side, across, down] = [5, 102, 105];
    const places = idsTo(side).map(place => place - 1);
    this.itemPosArr = [
      ...places.map((row): Point => ({ x: side * across, y: row * down })),
      ...places.map((column): Point => ({ x: column * across, y: side * down })),
      { x: side * across, y: side * down },
    ];
  }
}

/** The board: seals are undone for pearls, and full lines bring rewards. */
export class DevilSeaTreasureUi extends ViewUiBase {
  declare timeLabel: Label;
  declare helpBtn: DisplayObject;
  declare exchangeBtn: DisplayObject;
  declare exchangeRed: DisplayObject;
  /** The way to the next box. */
  declare boxBar: ProgressBar;
  declare boxLabel: Label;
  declare boxGroup: Group;
  declare boxRed: DisplayObject;
  declare gridList: List;
  declare rewardList: List;
  declare sealBtn1: Button;
  declare sealBtn5: Button;
  /** What these cost. */
  declare costIcon1: SmallIcon;
  declare costIcon5: SmallIcon;
  declare costLabel1: Label;
  declare costLabel5: Label;
  private readonly cells = new ArrayCollection<DevilSeaTreasureGridItemVo>();
  private readonly rewards = new ArrayCollection<DevilSeaTreasureRewardItemVo>();
  private readonly countdown = new Countdown();

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'DevilSeaTreasureUiSkin';
    this.vCtrl = g.DevilSeaCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.gridList, { itemRenderer: DevilSeaTreasureGridItem, dataProvider: this.cells });
    Object.assign(this.rewardList, { layout: new DevilSeaTreasureLayout(), itemRenderer: DevilSeaTreasureRewardItem, dataProvider: this.rewards });
    for (const count of counts) this.button(this[`sealBtn${count}`], () => this.unseal(count));
    this.button(this.boxGroup, openBox);
    this.button(this.helpBtn, () => g.TipsCtrl.showTipsByNum(help));
    this.button(this.exchangeBtn, () => g.DevilSeaCtrl.openDevilSeaTreasureExchangeUi(shopTab.DEVILSEA_TREASURE_EXCHAGNE));
    this.bindRedType(RedType.DevilSeaHallUi_treasure_box, this.boxRed);
    this.bindRedType(RedType.DevilSeaHallUi_treasure_exchange, this.exchangeRed);
    this.aDEvtLit(DEVIL_SEA_BOARD_EVT, this.refresh, this);
    this.aDEvtLit(DEVIL_SEA_SEALS_UNDONE_EVT, this.refresh, this);
    this.aDEvtLit(DEVIL_SEA_REWARD_CELLS_EVT, this.showRewards, this);
  }

  override onShow(): void {
    super.onShow();
    this.countdown.start(g.DevilSeaCtrl.activity?.close_time ?? 0, left =>
      HtmlUtil.setHtml(this.timeLabel, left ? `活动倒计时：<font color='#adfb79'>${getTimeFormat2(left)}</font>` : ''));
    this.refresh();
    g.DevilSeaCtrl.send19370();
  }

  private refresh() {
    this.cells.source = idsTo(treasureGridMaxNum).map(gridId =>
      ({ gridId, isUnlock: g.DevilSeaCtrl.getIsGridUnlock(gridId), items: g.DevilSeaCtrl.getGridUnlockItemsVo(gridId) }));
    for (const count of counts) {
      const { base_id, quantity } = this.priceOf(count);
      // Another board comes when all rewards of this one are taken.
      setVisibleAndLayout(this[`costIcon${count}`], quantity > 0);
      this[`costIcon${count}`].data = base_id;
      this[`costLabel${count}`].text = quantity ? `×${quantity}` : '领完奖励，再开新封';
      this[`sealBtn${count}`].label = `解封${Math.min(count, this.sealsLeft) || count}次`;
    }
    // The last seal needs but one button.
    setVisibleAndLayout(this.sealBtn5.parent!, this.sealsLeft !== 1);
    this.showBox();
    this.showRewards();
  }

  private showBox() {
    const box = nextBox();
    const { times } = g.DevilSeaCtrl;
    Object.assign(this.boxBar, { maximum: box?.num ?? 1, value: box ? times : 1 });
    this.boxLabel.text = box ? `${times}/${box.num}` : '已领完';
  }

  private showRewards() {
    this.rewards.source = idsTo(treasureRewardMaxNum).map(id => ({ awardVo: g.DevilSeaCtrl.getGridAwardVo(id) }));
  }

  private get sealsLeft() {
    return this.cells.source.filter(({ isUnlock }) => !isUnlock).length;
  }

  /** Fewer seals than are wanted cost only as much as they are. */
  private priceOf(count: number): Pick<RewardVo, 'base_id' | 'quantity'> {
    const { m_curModel, round } = g.DevilSeaCtrl;
    const { base_id, quantity } = getRewardVo(m_curModel.getDevilseaRoundCfgVo(round)?.consume[0]) ?? { base_id: 0, quantity: 0 };
    return { base_id, quantity: quantity * Math.min(count, this.sealsLeft) };
  }

  private unseal(count: number) {
    const { base_id, quantity } = this.priceOf(count);
    if (g.PropsCtrl.getGoodsNumByBaseId(base_id) < quantity) g.GetWayCtrl.showGetWayUi(base_id);
    else g.DevilSeaCtrl.send19371(count);
  }

  override onDestroy(): void {
    this.countdown.stop();
    for (const list of [this.gridList, this.rewardList]) disposeDataGroup(list);
    super.onDestroy();
  }
}

/** Opens the next box, or shows what will be in it. */
function openBox() {
  const box = nextBox();
  if (isBoxDue()) g.DevilSeaCtrl.send19373();
  else if (box) g.DevilSeaCtrl.openDevilSeaTreasureRewardPreviewUI(rewardsOf(box.gift));
  else g.ViewMgr.showTips('奖励已领完');
}

/** A cell: sealed, or with what lay in it. */
export class DevilSeaTreasureGridItem extends VRdBase<DevilSeaTreasureGridItemVo | undefined> {
  declare item: Group;
  declare coverImg: DisplayObject;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'DevilSeaTreasureGridItemSkin';
    this.slot = this.hold(Object.assign(new ItemSlot(this.item), { openGridEff: false }));
    this.slot.isShowQBg(false);
  }

  protected override dataChanged(): void {
    const { isUnlock = false, items: [found] = [] } = this.data ?? {};
    this.coverImg.visible = !isUnlock;
    this.slot.updateData(found && { base_id: found.base_id, quantity: found.num });
  }
}

/** A reward of the board: locked, to be taken, or taken. */
export class DevilSeaTreasureRewardItem extends VRdBase<DevilSeaTreasureRewardItemVo | undefined> {
  declare item: Group;
  declare tapGroup: Group;
  declare maskImg: DisplayObject;
  declare lockImg: DisplayObject;
  declare gotImg: DisplayObject;
  declare redImg: DisplayObject;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'DevilSeaTreasureRewardItemSkin';
    this.slot = this.hold(new ItemSlot(this.item, true));
    this.button(this.tapGroup, this.take);
  }

  protected override dataChanged(): void {
    const { state, items: [first] = [] } = this.data?.awardVo ?? {};
    this.slot.updateData(first && { base_id: first.base_id, quantity: first.num });
    const isDue = this.redImg.visible = state === treasureStatus.CAN_GET;
    this.gotImg.visible = state === treasureStatus.HAS_GET;
    this.lockImg.visible = state === treasureStatus.NOT_GET;
    this.maskImg.visible = this.gotImg.visible || this.lockImg.visible;
    this.slot.removeEff();
    if (isDue) this.slot.playEff(EffID.EFF_1000022);
  }

  private take() {
    const state = this.data?.awardVo?.state;
    if (state === treasureStatus.HAS_GET) g.ViewMgr.showTips('奖励已领取');
    else if (state === treasureStatus.CAN_GET) g.DevilSeaCtrl.send19372();
    else this.slot.itemClick();
  }
}
