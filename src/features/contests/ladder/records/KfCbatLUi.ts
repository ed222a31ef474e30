import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { RadioButton } from '../../../../engine/ui/RadioButton.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { dateOf } from '../../../../core/utils/time.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { type KfLolLogVo, LADDER_MATCH_LOG_EVT } from '../KfLolConst.ts';

/** The player's latest matches, by their contests. */
export class KfCbatLUi extends PageBase {
  /** The player's tier. */
  declare cp1: Label;
  declare danImg: CustomImage;
  declare tabBtn0: RadioButton;
  declare tabBtn1: RadioButton;
  declare cp2: Scroller;
  declare cp3: List;
  declare emptyTips: DisplayObject;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.KfLolCtrl;
    this.skinName = 'KfCbLUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addObjEvtLit(this.tabBtn0.group, 'change', this.showContest, this);
    this.aDEvtLit(LADDER_MATCH_LOG_EVT, event => {
      const { danName, danIconKey, list } = event.getData();
      this.cp1.text = `当前段位: ${danName}`;
      this.addLoadIcon(this.danImg, `kflol/kf_icon_dwx${danIconKey}.png`);
      this.cp3.dataProvider = new ArrayCollection(list);
      this.emptyTips.visible = !list.length;
    }, this);
  }

  override onShow(): void {
    super.onShow();
    this.tabBtn0.selected = true;
    this.showContest();
  }

  private showContest() {
    this.cp2.scrollV = 0;
    g.KfLolCtrl.gKfCbLogData(Number(this.tabBtn1.selected) + 1);
  }

  override onDestroy(): void {
    disposeDataGroup(this.cp3);
    super.onDestroy();
  }
}

/** What a row tells of each of the two: head, tier and its emblem, name, rank, level, and how it went. */
type Side = [head: Group, tier: Label, name: Label, emblem: CustomImage, rank: Label, level: Label, result: Image];

/** A match: the player, and his opponent at the right. */
export class KfCbatLIRdr extends VRdBase<KfLolLogVo | undefined> {
  /** Leads to its bouts. */
  declare cp0: DisplayObject;
  declare cp1: Label;
  /** By their order in `Side`, but the last: the player's begin at 11, the other's at 21. */
  private readonly sides: Side[];
  private readonly heads: HeadSlot[];

  constructor() {
    super();
    this.skinName = 'KfCbLIRdrSk';
    this.sides = [10, 20].map(first => [1, 2, 3, 4, 5, 6, 8].map(part => this.getChildByName(`cp${first + part}`)) as unknown as Side);
    this.heads = this.sides.map(([head]) => this.hold(new HeadSlot(head, true)));
    this.button(this.cp0, () => this.data && g.KfLolCtrl.send14308(this.data.type, this.data.id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.cp1.text = dateOf(this.data.time);
    this.sides.forEach((side, index) => this.showSide(index, side));
  }

  private showSide(index: number, [, tier, name, emblem, rank, level, result]: Side) {
    const one = this.data!.role_list[index];
    if (!one) return;
    const row = g.KfLolCtrl.getDanInfo(one.level);
    this.heads[index].updateData({ looks: one.looks }, false);
    name.text = `[S${one.zone_id}]${one.name}`;
    level.text = `等级: ${one.lev}`;
    rank.text = `排行: ${one.rank || '未上榜'}`;
    tier.text = row?.name ?? '';
    emblem.loadRemoteIcon(`kflol/kf_icon_dws${row?.prefix ?? 1}.png`);
    result.source = one.result === 1 ? 'kfdws_result1' : 'kfdws_result2';
  }
}
