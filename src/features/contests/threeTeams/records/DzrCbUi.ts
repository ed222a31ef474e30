import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { dateOf, timeLayout } from '../../../../core/utils/time.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import { type RecordVo, THREE_TEAMS_RECORDS_EVT } from '../DzrConst.ts';

/** Whom the player has challenged, and who has challenged him. */
export class DzrCbUi extends Popup {
  declare recordList: List;
  declare emptyTips: DisplayObject;

  constructor() {
    super('DzrCbUiSk', g.DzrCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(THREE_TEAMS_RECORDS_EVT, event => {
      const records = event.getData();
      this.recordList.dataProvider = new ArrayCollection(records);
      this.emptyTips.visible = !records.length;
    }, this);
  }

  override onHide(): void {
    g.DzrCtrl.cCbUi();
  }

  override onDestroy(): void {
    disposeDataGroup(this.recordList);
    super.onDestroy();
  }
}

/** What a row tells of each of the two. */
type Side = [head: Group, zone: Label, name: Label, points: Label, level: Label, result: Image, arrow: Image, change: Label];

/** By how it went for the player, from 1: an attack won or lost, a defence won or lost. */
const stamps = ['sys_art_1cg', 'sys_art_2sb2', 'sys_art_1cg2', 'sys_art_2sb'];

/** A match: who has challenged stands at the left. */
export class DzrCbItem extends VRdBase<RecordVo | undefined> {
  declare cp14: DisplayObject;
  declare cp15: Label;
  declare cp18: Image;
  private readonly sides: Side[];
  private readonly heads: HeadSlot[];

  constructor() {
    super();
    this.skinName = 'DzrCbItSk';
    this.sides = [[0, 2, 3, 4, 5, 6, 7, 8], [1, 10, 11, 12, 13, 9, 17, 16]].map(parts => parts.map(part => (this as unknown as Record<string, Side[number]>)[`cp${part}`]) as Side);
    this.heads = this.sides.map(([head]) => this.hold(new HeadSlot(head, true)));
    this.button(this.cp14, () => this.data && g.DzrCtrl.sd31810(this.data.id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.cp15.text = `${dateOf(this.data.time)} ${timeLayout(this.data.time, true, false)}`;
    this.cp18.source = stamps[this.data.result - 1];
    this.sides.forEach((side, index) => this.showSide(index, side));
  }

  private showSide(index: number, [, zone, name, points, level, result, arrow, change]: Side) {
    const one = this.data!.role_list[index];
    if (!one) return;
    const hasWon = one.result === 1;
    this.heads[index].updateData({ looks: one.looks }, false);
    zone.text = one.zone_id ? `【S${one.zone_id}】` : '';
    name.text = one.name;
    points.text = `积分：${one.point}`;
    level.text = `${one.lev}级`;
    result.source = hasWon ? 'lt_icon_1sheng' : 'lt_icon_2bai';
    arrow.visible = one.change_point !== 0;
    arrow.source = hasWon ? 'sys_icon_1shang' : 'sys_icon_2shang';
    change.text = one.change_point ? `${hasWon ? '+' : '-'}${Math.abs(one.change_point)}` : '';
    change.style = hasWon ? 'newfontStyle45' : 'newfontStyle24';
  }
}
