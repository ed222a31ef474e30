import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import { demoShield } from '../../../core/lists/GlobalConst.ts';
import { FUNCTION_LEVEL_REACHED_EVT } from '../../../core/role/FunOpenConst.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { GuideStep } from '../../home/guide/GuideCtrl.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { IType, TRAINING_BADGES_EVT, TRAINING_MODES_EVT, type TrainingRow } from './EpncConst.ts';

/** The modes that a guide's step can name: its path begins so. */
const guided: Partial<Record<string, number>> = { RunningManUi: IType.ggzj, DailyCopyUi: IType.daily, swjz: IType.swjz };
/** A demonstration shows no more modes. */
const shieldedRows = 2;

/** The training hub: all modes in which a team is tried, apart from the campaign. */
export class EpncUi extends ViewUiBase {
  declare itemScroll: Scroller;
  declare goodsList: List;
  private readonly rows = new ArrayCollection<TrainingRow>();

  constructor() {
    super();
    this.isMainUp = this.isMainDown = true;
    this.aSkCplLit();
    this.vCtrl = g.EpncCtrl;
    this.skinName = 'EpncUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goodsList.dataProvider = this.rows;
    // A guide expects the modes where they stand at first.
    if (!g.GuideCtrl.isGuideIng) this.itemScroll.scrollV = g.EpncCtrl.scrollV;
    this.aDEvtLit(TRAINING_MODES_EVT, event => this.showRows(event.getData()), this);
    this.aDEvtLit(TRAINING_BADGES_EVT, this.showReds, this);
    g.FunOpenCtrl.addEventListener(FUNCTION_LEVEL_REACHED_EVT, g.EpncCtrl.chkEpncRed, g.EpncCtrl);
  }

  override onDestroy(): void {
    // Whoever plays next begins at the top.
    if (g.RoleCtrl.getRoleInfo()) g.EpncCtrl.scrollV = this.itemScroll.scrollV;
    g.FunOpenCtrl.removeEventListener(FUNCTION_LEVEL_REACHED_EVT, g.EpncCtrl.chkEpncRed, g.EpncCtrl);
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }

  private showRows(rows: TrainingRow[]) {
    this.rows.source = demoShield ? rows.slice(0, shieldedRows) : rows;
    if (this.guideData1) this.guideProgress(this.guideData1);
  }

  private showReds() {
    for (const index of this.rows.source.keys()) (this.goodsList.getRow(index) as EpncRndr | undefined)?.showRed();
  }

  /** A step names the mode that it points at; until its row is there it waits. */
  override guideProgress(step: GuideStep): DisplayObject | undefined {
    this.guideData1 = step;
    if (this.m_isShowTweenning || !this.isLoadOver1) return undefined;
    this.validateNow();
    const type = guided[step.targetPath.split('_')[0]];
    const row = this.goodsList.getRow(this.rows.source.findIndex(one => one.type === type));
    const target = row && g.GuideCtrl.getTarget(step, row, true);
    return target && this.pointAt(target, step);
  }
}

/** A mode: what it is and brings, or when it opens. */
export class EpncRndr extends VRdBase<TrainingRow> {
  declare group: DisplayObject;
  declare bgImg: CustomImage;
  declare descGroup: DisplayObject;
  declare descLabel: Label;
  declare list: List;
  declare noGroup: DisplayObject;
  declare openLevLabel: Label;
  declare timeLabel: Label;
  declare redImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'EpncRndrSk';
    this.button(this.group, () => g.EpncCtrl.clickItem(this.data));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { bgImg, desc, isOpen, show } = this.data;
    this.bgImg.source = `resource/assets/icon/experience/${bgImg}${isOpen ? '' : '_no'}.png`;
    HtmlUtil.setHtml(this.descLabel, desc);
    this.list.dataProvider = new ArrayCollection(show);
    this.descGroup.visible = isOpen;
    this.noGroup.visible = !isOpen;
    this.showConditions();
    this.showRed();
  }

  /** What is still missing. */
  private showConditions() {
    const row = g.FunOpenCtrl.getCurlModel().getFunOpenBaseVo(this.data.function_open_id);
    setVisibleAndLayout(this.timeLabel, !!row && row.open_day > g.NetMgr.getTheServerDay());
    if (!row) return;
    const bright = (number: number) => HtmlUtil.color(number, 'D4FFA1');
    const hasLevel = g.RoleCtrl.getRoleLv() >= row.role_level;
    const isStageMissing = row.main_guard > 0 && hasLevel;
    setVisibleAndLayout(this.openLevLabel, !hasLevel || isStageMissing);
    HtmlUtil.setHtml(this.openLevLabel, isStageMissing ? `主线通关第${bright(row.main_guard)}关开放` : `主角${bright(row.role_level)}级开放`);
    HtmlUtil.setHtml(this.timeLabel, `开服第${bright(row.open_day)}天开放`);
  }

  showRed(): void {
    const { type, isOpen } = this.data;
    const isHelpDue = type === IType.ggzj && g.DailyDungeonCtrl.ScRed;
    this.redImg.visible = isOpen && (g.EpncCtrl.getRedByType(type) || !!isHelpDue);
  }

  override vRDestroy(): void {
    disposeDataGroup(this.list);
    super.vRDestroy();
  }
}
