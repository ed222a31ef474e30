import type { Group } from '../../../engine/display/Group.ts';
import { growFromMiddle } from '../../../engine/display/press.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer.ts';
import type { List } from '../../../engine/ui/List.ts';
import { EffID } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { EffTitleView } from '../../../ui/parts/EffTitleView.ts';
import { GUIDE_LEVEL_UP_EVT } from './GuideConst.ts';
import type { FunctionRow } from './GuideModel.ts';

/** In ms: how the panel opens, and when it closes by itself. */
const times = { open: 200, close: 5000 };

/** A function that the new level opens, or one to come. */
export class GuideRoleLevUpItem extends ItemRenderer {
  declare cp0: CustomImage;
  declare cp1: Label;
  declare cp3: Label;

  constructor() {
    super();
    this.skinName = 'GuideRoleLevUpItemSkin';
  }

  protected override dataChanged(): void {
    const row = this.data as FunctionRow;
    this.cp1.text = row.function;
    this.cp3.text = openingOf(row);
    this.cp0.loadRemoteIcon(`openfunction/${row.id}.png`);
  }

  override destroy(): void {
    this.cp0.destroy();
    super.destroy();
  }
}

/** Some wait for a stage, or for the server's day, when their level is there. */
function openingOf({ id, open_lv }: FunctionRow): string {
  if (g.RoleCtrl.getRoleLv() < open_lv) return `${open_lv}级开启`;
  if (g.FunOpenCtrl.check(id, false)) return '已开启';
  const { open_day, main_guard } = g.FunOpenCtrl.getCurlModel().getFunOpenBaseVo(id)!;
  return open_day > g.NetMgr.getTheServerDay() ? `开服第${open_day}天开启` : `主线${main_guard}关开启`;
}

/** The role has reached a new level: what that brings, and what it opens. */
export class GuideRoleLevUpUi extends Popup {
  /** Holds the panel, and what to do below it. */
  declare frame: Group;
  /** The panel. */
  declare cp0: Group;
  declare cp6: Label;
  declare cp10: Group;
  /** The functions: their area, and their list. */
  declare cp7: Group;
  declare cp15: List;
  /** They show when the panel has opened. */
  declare cp12: Group;
  declare cp13: Group;
  declare effTitleView: EffTitleView;
  private slot!: ItemSlot;
  private closing = 0;

  constructor() {
    super('GuideRoleLevUpUiSkin', g.GuideCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    g.SoundMgr.playSound('ui/playerLevelUpgrade');
    this.slot = new ItemSlot(this.cp10);
    this.cp15.itemRenderer = GuideRoleLevUpItem;
    this.cp7.visible = this.cp12.visible = this.cp13.visible = false;
    for (const part of [this.cp0, this.cp13]) this.addVTapLit(part, this.onHide);
    this.aDEvtLit(GUIDE_LEVEL_UP_EVT, this.tellLevel, this);
    this.closing = g.Schedule.onceCall(times.close, this.onHide, this);
  }

  /** All lies in its place before the panel grows: while it is flat, nothing may move up. */
  private unfold() {
    this.validateNow();
    const { frame, cp0 } = this;
    frame.height = frame.measuredHeight;
    growFromMiddle(cp0);
    cp0.scaleY = 0;
    tween(cp0).to({ scaleY: 1 }, times.open).call(this.opened, this);
  }

  private opened() {
    this.effTitleView.playEff(EffID.EFF_1000053, EffID.EFF_1000054, false);
    this.cp12.visible = this.cp13.visible = true;
  }

  private tellLevel(event: Notice<typeof GUIDE_LEVEL_UP_EVT>) {
    const [[{ itemId, count }], functions, , level] = event.getDataArray();
    this.cp6.text = `${level}`;
    setVisibleAndLayout(this.cp7, functions.length > 0);
    this.cp15.dataProvider = new ArrayCollection(functions);
    this.slot.updateData({ base_id: itemId, quantity: count });
    this.unfold();
  }

  override onHide(): void {
    g.GuideCtrl.closeGuideRoleLevUi();
  }

  override onDestroy(): void {
    super.onDestroy();
    removeTweens(this.cp0);
    g.Schedule.removeTimesCall(this.closing);
    disposeDataGroup(this.cp15);
    this.slot.destroy();
    this.effTitleView.destroy();
  }
}
