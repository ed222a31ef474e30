/*
 * Lays out one jade record on the panel. The record comes with JADE_TIP_EVT; setData keeps it and
 * fills the item, level, power and lines from it. The button handlers read the kept record when
 * they are tapped, so they act on the jade that was shown last. Each line of the list is drawn by
 * YsTxtItRen, in the colour that the line brings.
 */
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/display/Image.ts';
import type { Label } from '../../engine/text/Label.ts';
import { ArrayCollection } from '../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../engine/ui/Button.ts';
import type { List } from '../../engine/ui/List.ts';
import type { Panel } from '../../engine/ui/Panel.ts';
import type { Scroller } from '../../engine/ui/Scroller.ts';
import { g } from '../../core/g.ts';
import * as HtmlUtil from '../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../core/utils/display.ts';
import { VRdBase } from '../../core/view/VRdBase.ts';
import { ItemSlot } from '../item/ItemSlot.ts';
import { EysType, YSTYPE_SGC } from '../item/PropsConst.ts';
import { GearTips } from './GearTips.ts';
import type { JadeTip } from './records/jade.ts';
import { comingColor, type TipLine } from './records/words.ts';
import { EYsWType, JADE_TIP_EVT } from './TipsConst.ts';

/** A jade, and what it does at each level. */
export class YsTips extends GearTips {
  declare groundImg: Image;
  declare itemCell: Group;
  declare typeLabel: Label;
  declare powerLabel: Label;
  declare descPanel: Panel;
  declare scroller: Scroller;
  declare descList: List;
  declare downBtn: Button;
  declare changeBtn: Button;
  declare strengBtn: Button;
  declare changeRed: Image;
  declare strengRed: Image;
  /**
   * Set by setData alone. Until the first record has come, the `jade` getter has nothing to read
   * from.
   */
  private m_itemData!: JadeTip;
  private cell!: ItemSlot;

  constructor() {
    super('YsTipsSk');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cell = new ItemSlot(this.itemCell, true);
    this.cell.isShowNum = false;
    this.descList.itemRenderer = YsTxtItRen;
    this.onRecord(JADE_TIP_EVT, this.setData);
    this.onTap(this.strengBtn, () => this.jade ? g.HeroCtrl.opHYsQhUi(this.jade.hero_id!, this.jade.id!) : false);
    this.onTap(this.changeBtn, () => g.TipsCtrl.cYsGhBtn(this.m_itemData));
    this.onTap(this.downBtn, () => this.jade ? g.HeroCtrl.send20051(this.jade.pos!) : false);
  }

  /**
   * Null when only the kind of jade is known. The handlers and the red marks test for that before
   * they read its hero or place.
   */
  private get jade() {
    return this.m_itemData.ysDt;
  }

  private setData(record: JadeTip) {
    // The record is kept before `jade` is read on the next line; the other way round the getter
    // would still give the jade shown before.
    const { baseDt, lev, power, descLs, wType } = this.m_itemData = record;
    const { jade } = this;
    this.showItem(baseDt);
    // It lies on a round disc of its own.
    this.groundImg.source = `sys_icon_ysbg${baseDt.color + 1}`;
    // An empty list stands for "no item", so that the cell shows only the row of the table.
    this.cell.updateData(jade ?? [], baseDt);
    this.cell.isShowQBg(false);
    this.cell.setStarNum(lev);
    this.typeLabel.text = `类型：${YSTYPE_SGC[baseDt.type]}`;
    HtmlUtil.setHtml(this.powerLabel, `战力：<font color='#FFE955'>${power}</font>`);
    this.descPanel.title = baseDt.type > EysType.yst4 ? '禁制技能' : '禁制属性';
    this.descList.dataProvider = new ArrayCollection(descLs);
    const isWorn = wType === EYsWType.hero;
    // Only a jade opened as a hero's gets buttons. For the others the call names none, and the
    // list may grow to 435 instead of 372.
    this.offer(...isWorn ? [this.downBtn, this.changeBtn, this.strengBtn] : []);
    this.scroller.maxHeight = isWorn ? 372 : 435;
    // Both marks need an owned jade. Without one they go dark, also when the panel showed a marked
    // jade before.
    this.changeRed.visible = !!jade && !!g.HeroCtrl.gBestYs(jade.pos!, jade);
    this.strengRed.visible = !!jade && g.HeroCtrl.gYsQhRed(jade.pos!, jade);
  }

  /**
   * The cell was made by hand in childrenCreated, so it is released by hand here.
   */
  override onDestroy(): void {
    super.onDestroy();
    this.cell.destroy();
    disposeDataGroup(this.descList);
  }
}

/** What a jade or a mount does at one of its levels. */
export class YsTxtItRen extends VRdBase<TipLine> {
  declare txtLabel: Label;

  constructor() {
    super();
    this.skinName = 'YsTxtItSk';
  }

  protected override dataChanged(): void {
    // Without data the line keeps its last text and colour.
    if (!this.data) return;
    this.txtLabel.text = this.data.txt;
    this.txtLabel.textColor = this.data.color ?? comingColor;
  }
}
