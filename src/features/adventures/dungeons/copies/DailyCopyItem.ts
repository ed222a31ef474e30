import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { embattleType } from '../../../../core/lists/EmbattleConst.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { buyType, getDungeonDiffStr, getEmbattleSecTypeByDungeonType } from '../DailyDungeonConst.ts';
import type { KnownDungeon } from '../DailyDungeonModel.ts';
import { rewardsNow, showReward, type ShownReward } from '../rewards.ts';
import type { ListedDungeon } from '../states.ts';

/** A dungeon, and what its kind allows today. */
export interface CopyNode {
  dungeonNodeData: ListedDungeon;
  /** The one that is to be fought next, and the one that is swept. */
  challengeId: number;
  saodangId: number;
  /** Free sweeps that are left, and how many can still be bought. */
  mainFeiNum: number;
  purchasesLeft: number;
}

/** The path winds: dungeons stand at its right and left by turns. */
const [right, left] = [402, 18];

/** A daily dungeon on the path: fought once, from then on it is swept. */
export class DailyCopyItem extends VRdBase<CopyNode> {
  declare item: Group;
  /** The path to the next one. */
  declare xian: Image;
  declare diffImag: Image;
  declare difficulty1: Label;
  declare levTxt1: Label;
  declare zlTxt1: Label;
  declare tipTxt1: DisplayObject;
  declare rewardScroll: Scroller;
  declare rewardList: List;
  declare btn_tz1: Button;
  declare btn_sd1: Button;
  declare btn_not: Button;
  declare passImg: DisplayObject;
  declare maskImg: DisplayObject;
  private shown = 0;

  constructor() {
    super();
    this.skinName = 'DailyCopyItemSkin';
    this.button(this.btn_tz1, this.challenge);
    this.button(this.btn_sd1, this.sweep);
    setComponentGray(this.btn_not, false);
  }

  private get row(): KnownDungeon {
    return this.data.dungeonNodeData.dungeon_baseVo as KnownDungeon;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { dungeonNodeData: { dungeon_id, is_pass }, challengeId, saodangId, mainFeiNum, purchasesLeft } = this.data;
    const isSwept = dungeon_id === saodangId;
    const isNext = dungeon_id === challengeId && !isSwept;
    this.showFacts();
    this.btn_tz1.visible = isNext;
    this.btn_sd1.visible = isSwept;
    this.zlTxt1.visible = isNext || isSwept;
    this.btn_not.visible = this.tipTxt1.visible = !is_pass && !isNext;
    this.passImg.visible = this.maskImg.visible = is_pass && !isSwept;
    setComponentGray(this.btn_sd1, mainFeiNum > 0 || purchasesLeft > 0, true);
    this.showRewards(is_pass);
    const isOdd = this.itemIndex % 2 === 0;
    this.item.x = isOdd ? right : left;
    this.xian.scaleX = isOdd ? 1 : -1;
  }

  private showFacts() {
    const { fc, diff = 0, diff_lv } = this.row;
    this.zlTxt1.text = `推荐战力:${fc}`;
    this.levTxt1.text = `${diff_lv}`;
    this.difficulty1.text = getDungeonDiffStr(diff);
    this.diffImag.source = `ui_nandu_0${diff}`;
  }

  private showRewards(isPassed: boolean) {
    const { id } = this.row;
    this.rewardList.dataProvider = new ArrayCollection(rewardsNow(this.row, isPassed));
    if (id !== this.shown) this.rewardScroll.scrollH = 0;
    this.shown = id;
  }

  private challenge() {
    g.DailyDungeonCtrl.sRMFightData(this.row.id);
    g.EmbattleCtrl.openEmbattle(embattleType.base, getEmbattleSecTypeByDungeonType(this.row.type));
  }

  private sweep() {
    const { id, type } = this.row;
    const { DailyDungeonCtrl: dungeons } = g;
    if (this.data.mainFeiNum > 0) return dungeons.send11005(id);
    dungeons.setSaoDanCopyId(id);
    if (dungeons.isOpenSDTip) dungeons.send11007(id, type, buyType.saodang);
    else dungeons.opendailyCopySDTips(type);
  }

  override vRDestroy(): void {
    disposeDataGroup(this.rewardList);
    super.vRDestroy();
  }
}

/** Something that a dungeon brings, perhaps only the first time. */
export class DailyCopyAwardItem extends VRdBase<ShownReward> {
  declare goodsItem: Group;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'DailyCopyAwardItemSkin';
    this.slot = this.hold(new ItemSlot(this.goodsItem));
  }

  protected override dataChanged(): void {
    showReward(this.slot, this.data.reward);
    this.slot.setFirstAward(this.data.isFirst);
  }
}
