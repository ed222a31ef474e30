import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { activityStatus } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import { format } from '../../../core/text/StringUtil.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { timeLeft } from '../../../core/utils/time.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { RtSkill } from '../../../ui/heads/RtSkill.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { StandingHero } from '../../heroes/hero/figures/StandingHero.ts';
import { type BeastState, type BuffSlot, ESel, YEAR_BEAST_EVT } from './ActBsConst.ts';

/** With more slots than these something is below. */
const slotsInSight = 4;

/** The beast, what makes it stronger, and how far the player's score has come. */
export class ActBsUi extends ViewUiBase {
  declare beast: StandingHero;
  declare timeLab: Label;
  // ---- the slots for buffs
  declare slotScroller: Scroller;
  declare slotList: List;
  declare upArrow: DisplayObject;
  declare downArrow: DisplayObject;
  declare skillGroup: Group;
  // ---- the next box
  declare boxGroup: Group;
  declare boxImg: CustomImage;
  declare boxShine: DisplayObject;
  declare boxRed: DisplayObject;
  declare boxName: Label;
  declare boxBar: ProgressBar;
  declare boxProgress: Label;
  declare allTaken: Label;
  // ---- figures
  declare difficultyLab: Label;
  declare strengthLab: Label;
  declare scoreLab: Label;
  declare baseLab: Label;
  declare moreLab: Label;
  declare fightsLab: Label;
  declare purchasesLab: Label;
  declare rankBtn: DisplayObject;
  declare rewardsBtn: DisplayObject;
  declare helpBtn: DisplayObject;
  declare fightBtn: Button;
  declare fightRed: DisplayObject;
  declare buyBtn: DisplayObject;
  declare closeBtn: DisplayObject;
  private baseDt?: BeastState;
  private timer = 0;
  private skills: RtSkill[] = [];

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.ActBsCtrl;
    this.skinName = 'ActBsUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { ActBsCtrl: ctrl } = g;
    this.beast.hero = ctrl.m_curModel.gModId;
    this.button(this.closeBtn, this.onHide, EBtnSoundType.voice3);
    this.button(this.rankBtn, () => ctrl.opRank());
    this.button(this.rewardsBtn, () => ctrl.send19207());
    this.button(this.helpBtn, () => ctrl.opHelp());
    this.button(this.fightBtn, () => ctrl.chanllenge());
    this.button(this.buyBtn, () => ctrl.addNums());
    this.button(this.boxGroup, () => ctrl.opAwBox());
    for (const arrow of [this.upArrow, this.downArrow]) tween(arrow, { loop: true }).to({ alpha: 0 }, 1000).to({ alpha: 1 }, 1000);
    this.addObjEvtLit(this.slotScroller, 'scrollEnd', () => this.checkArrows(), this);
    this.aDEvtLit(YEAR_BEAST_EVT, event => this.show(event.getData()), this);
    this.timer = g.Schedule.timesCall(1000, 0, this.showTime, this);
    if (ctrl.bsDt) this.show(ctrl.bsDt);
  }

  override onDestroy(): void {
    for (const one of [this.boxImg, this.upArrow, this.downArrow]) removeTweens(one);
    g.Schedule.removeTimesCall(this.timer);
    for (const one of this.skills) one.destroy();
    disposeDataGroup(this.slotList);
    super.onDestroy();
  }

  private show(state: BeastState) {
    this.baseDt = state;
    this.slotList.dataProvider = new ArrayCollection(state.bfDts);
    if (state.bfDts.length > slotsInSight) this.checkArrows();
    this.showFigures(state);
    this.showSkills(state);
    this.showBox(state);
    this.showTime();
  }

  private showFigures({ hDif, bfDif, aSc, resFC, maxFC, resBC, baseSc, bfSc }: BeastState) {
    const say = (label: Label, key: number, value: number | string) => label.text = format(this.gLang(key), value);
    say(this.difficultyLab, 524, hDif);
    say(this.strengthLab, 525, bfDif);
    say(this.baseLab, 526, baseSc);
    say(this.fightsLab, 529, `${resFC}/${maxFC}`);
    say(this.purchasesLab, 530, resBC);
    this.scoreLab.text = `累计积分：${aSc}`;
    this.fightRed.visible = resFC > 0;
    this.moreLab.text = bfSc ? `+${bfSc}` : '';
  }

  /** They stay what they are. */
  private showSkills({ skCfgs }: BeastState) {
    if (this.skills.length) return;
    this.skills = skCfgs.map(({ id, icon, name = '' }) => Object.assign(new RtSkill(), {
      _sIc: `skill/${icon}.png`, _isSLock: false, _sName: name, _sClkCB: () => g.ActBsCtrl.opSkTips(id),
    }));
    for (const one of this.skills) this.skillGroup.addChild(one);
  }

  private showTime() {
    if (!this.baseDt) return;
    const { aSt, eTime } = this.baseDt;
    this.timeLab.text = aSt === activityStatus.open ? timeLeft(eTime - g.NetMgr.getTime()) : '结算中';
  }

  // ---- the next box

  private showBox({ cAwCfg, nAwCfg, aSc, isGot }: BeastState) {
    this.boxGroup.visible = this.boxBar.visible = this.boxProgress.visible = !!nAwCfg;
    this.allTaken.visible = !nAwCfg;
    this.boxRed.visible = isGot;
    this.shake(isGot);
    if (!nAwCfg) return;
    const from = cAwCfg?.score_condition ?? 0;
    Object.assign(this.boxBar, { maximum: nAwCfg.score_condition - from, value: aSc - from });
    this.boxProgress.text = format(this.gLang(550), `${aSc}/${nAwCfg.score_condition}`);
    this.boxName.text = `${nAwCfg.box_name}Lv.${nAwCfg.box_type}`;
    this.boxImg.loadRemoteIcon(`yearBeast/${nAwCfg.box_icon}.png`);
  }

  /** It waits to be opened. */
  private shake(isDue: boolean) {
    if (isDue === this.boxShine.visible) return;
    this.boxShine.visible = isDue;
    removeTweens(this.boxImg);
    this.boxImg.rotation = 0;
    if (isDue) {
      tween(this.boxImg, { loop: true }).to({ rotation: 15 }, 200).to({ rotation: -15 }, 200).to({ rotation: 15 }, 200).to({ rotation: 0 }, 100).wait(1000);
    }
  }

  /** More slots lie above, or below. */
  private checkArrows() {
    this.slotScroller.validateNow();
    const { scrollV, contentHeight, height } = this.slotScroller;
    this.upArrow.visible = scrollV > 0;
    this.downArrow.visible = scrollV < contentHeight - height;
  }
}

/** A slot for a buff: it offers those of its group. */
export class ActBsSkRd extends VRdBase<BuffSlot | undefined> {
  declare iconGroup: Group;
  declare cancelBtn: DisplayObject;
  private readonly cell: RtSkill;

  constructor() {
    super();
    this.skinName = 'ActBsSkRdSk';
    this.cell = this.hold(this.iconGroup.addChild(new RtSkill()));
    this.cell._sClkCB = () => {
      this.cell.sLAction();
      g.ActBsCtrl.opBf(this.data);
    };
    this.button(this.cancelBtn, this.drop);
  }

  protected override dataChanged(): void {
    const { config, id, isUL } = this.data ?? {};
    if (!config) return;
    this.cell._sIc = `yearBeast/${config.buff_icon}.png`;
    this.cell._isSLock = !isUL;
    if (id) this.showCell(true, `Lv.${config.buff_lev}`, config.effect_abb || config.skill_name);
    else this.showCell(false, '', isUL ? '未选择' : format(g.ActBsCtrl.gLang(531), config.unlock_lev));
    this.cell._isAddIc = !id && !!isUL;
  }

  private showCell(isChosen: boolean, level: string, name: string) {
    Object.assign(this.cell, { _sIcGary: isChosen, _sLv: level, _sName: name, _sStyle: isChosen ? 'newfontStyle77' : 'newfontStyle72' });
    this.cancelBtn.visible = isChosen;
  }

  /** It shows at once; the server's word follows. */
  private drop() {
    this.showCell(false, '', '未选择');
    if (this.data) g.ActBsCtrl.send19202(ESel.del, this.data.id);
  }
}
