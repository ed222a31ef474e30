import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { embattleHelpType, embattleType } from '../../../core/lists/EmbattleConst.ts';
import { BATTLE_PASS_CHANGED_EVT, BATTLE_PASS_VALUE_EVT, ZhanLingType } from '../../../core/lists/RechargeConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { RankType } from '../../contests/rankings/RankConst.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { getRewardVoList } from '../../../ui/item/rewards.ts';
import { alertType } from '../../../ui/notices/AlertConst.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { showOnlyTab } from '../../../ui/tabs/onlyTab.ts';
import {
  EState, PassGuanRed, TRIAL_BADGES_EVT, TRIAL_HELPER_RED, TRIAL_RANKING_EVT, TRIAL_STAGE_CHANGED_EVT, TRIAL_START_RED, TRIAL_STATE_EVT,
} from './ETConst.ts';
import type { TrialState } from './run.ts';

/** Its battle pass has one term. */
const [pass, term] = [ZhanLingType.zhanLingType_2, 1];
const rules = 9601;

/** The trial without end: where a run begins, who came furthest, and what waits for the first clear of a stage. */
export class ETMainUi extends ViewUiBase {
  // ---- the run
  declare startLabel: Label;
  declare dayLabel: Label;
  declare fightBtn: Button;
  declare againBtn: Button;
  declare startRed: DisplayObject;
  // ---- first clears
  declare item: Group;
  declare titleLabel: Label;
  declare maxIdLabel: Label;
  declare leftGroup: Group;
  declare leftLabel: Label;
  declare getBtn: Button;
  declare getRedImg: DisplayObject;
  // ---- the board
  declare rankItem0: Group;
  declare rankItem1: Group;
  declare rankItem2: Group;
  declare myRankLabel: Label;
  declare rankAwardGp: Group;
  declare rankAwards: Group;
  declare rankAward0: Group;
  declare rankAward1: Group;
  declare noAwardLabel: Label;
  declare rankBtn: DisplayObject;
  declare awardBtn: DisplayObject;
  // ---- ways
  declare helpBtn: Group;
  declare helpRed: DisplayObject;
  declare zlGp: Group;
  declare zlRed: DisplayObject;
  declare tipsBtn: Group;
  declare tabBg: CustomImage;
  declare tabList: List;
  declare backBtn: Button;
  private readonly firstClear: ItemSlot;
  private readonly rankRewards: ItemSlot[];

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.ETCtrl;
    this.skinName = 'ETMainUiSk';
    this.firstClear = new ItemSlot(this.item);
    this.rankRewards = [this.rankAward0, this.rankAward1].map(view => new ItemSlot(view));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { ETCtrl, GameConfig, RankCtrl, RechargeCtrl, TipsCtrl } = g;
    showOnlyTab(this, 'swsp_tab_swsp', '守卫四派');
    this.rankAwardGp.visible = false;
    this.rankBtn.visible = !GameConfig.iosAudit;
    this.zlGp.visible = !GameConfig.isShieldCharge;

    this.button(this.fightBtn, () => g.FightCtrl.gCanFight() && this.begin());
    this.button(this.againBtn, this.askAgain);
    this.button(this.getBtn, () => ETCtrl.sd11032(ETCtrl.nextReward()?.id ?? 0));
    this.button(this.rankBtn, () => RankCtrl.showRankListUi(RankType.endlessTrial));
    this.button(this.awardBtn, () => ETCtrl.opETRankSys());
    this.button(this.helpBtn, () => ETCtrl.opEThelpSysUi());
    this.button(this.zlGp, () => RechargeCtrl.openZhanLingUi(pass, term));
    this.button(this.tipsBtn, () => TipsCtrl.showTipsByNum(rules));
    this.button(this.backBtn, () => ETCtrl.clsElessTUi(), EBtnSoundType.voice3);

    this.aDEvtLit(TRIAL_STATE_EVT, event => this.showRun(event.getData()), this);
    this.aDEvtLit(TRIAL_STAGE_CHANGED_EVT, this.showFirstClear, this);
    this.aDEvtLit(TRIAL_RANKING_EVT, this.showBoard, this);
    this.aDEvtLit(TRIAL_BADGES_EVT, this.showReds, this);
    for (const event of [BATTLE_PASS_CHANGED_EVT, BATTLE_PASS_VALUE_EVT])
      this.addObjEvtLit(RechargeCtrl.getCurlModel(), event, this.showPassRed, this);
    this.showReds();
    this.showPassRed();
    ETCtrl.gETRankData();
  }

  override onShow(): void {
    super.onShow();
    g.RechargeCtrl.send12321(pass);
  }

  override onDestroy(): void {
    for (const slot of [this.firstClear, ...this.rankRewards]) slot.destroy();
    disposeDataGroup(this.tabList);
    super.onDestroy();
  }

  // ---- the run

  private showRun({ sId, status, maxNums }: TrialState) {
    const name = g.ETCtrl.m_curModel.getTriaGuanKa(sId)?.name;
    if (name) this.startLabel.text = `从${name}开始`;
    if (status !== EState.fighting) {
      this.fightBtn.visible = status === EState.ready;
      this.againBtn.visible = status === EState.end;
      this.dayLabel.text = status === EState.end ? `今日已通${maxNums}关` : '';
    }
    this.showFirstClear();
  }

  private begin() {
    g.EmbattleCtrl.openEmbattle(embattleType.trial);
  }

  private askAgain() {
    g.AlertCtrl.showAlert({
      type: alertType.normal, title: '重新开始', str: '是否重新开始挑战？', leftName: '取消', rightName: '确定', backFun: () => this.begin(),
    });
  }

  // ---- first clears

  private showFirstClear() {
    const { endLsData: state, m_curModel: tables } = g.ETCtrl;
    if (!state) return;
    const next = g.ETCtrl.nextReward();
    const shown = next ?? tables.stageRewards.at(-1);
    if (!shown) return;
    const { maxId } = state;
    this.firstClear.updateData(getRewardVoList(shown.award)[0]);
    this.titleLabel.text = `首通奖励(${tables.getTriaGuanKa(shown.id)?.name})`;
    this.maxIdLabel.text = `${maxId}`;
    this.leftGroup.visible = !!next && next.id > maxId;
    this.leftLabel.text = `${shown.id - maxId}`;
    this.getBtn.visible = !this.leftGroup.visible;
    this.getBtn.enabled = !!next;
    this.getBtn.label = next ? '领取' : '已领完';
  }

  // ---- the board

  private showBoard(event: Notice<typeof TRIAL_RANKING_EVT>) {
    const [leaders, rank] = event.getDataArray();
    for (const [place, part] of [this.rankItem0, this.rankItem1, this.rankItem2].entries()) {
      const leader = leaders[place];
      const texts = {
        rankLabel: leader && `${leader.rank}:`, nameLabel: leader?.name, numLabel: leader && `${leader.num}层`, emptyLabel: leader ? '' : '虚位以待',
      };
      for (const [name, text] of Object.entries(texts)) (part.getChildByName(name) as Label).text = text ?? '';
    }
    this.myRankLabel.text = `我的排名：${rank}`;
    const rewards = getRewardVoList(g.ETCtrl.m_curModel.bandOf(rank)?.award ?? []);
    this.rankAwardGp.visible = true;
    this.rankAwards.visible = rewards.length > 0;
    this.noAwardLabel.visible = !rewards.length;
    for (const [place, slot] of this.rankRewards.entries()) slot.updateData(rewards[place]);
  }

  // ---- badges

  private showReds() {
    const isLit = (name: string) => g.RedCtrl.getRedDotIsShow(name);
    this.helpRed.visible = isLit(TRIAL_HELPER_RED + embattleHelpType.emdless);
    this.startRed.visible = isLit(TRIAL_START_RED);
    this.getRedImg.visible = isLit(PassGuanRed);
  }

  private showPassRed() {
    this.zlRed.visible = g.RechargeCtrl.isShowTermRedByTermId(pass, term);
  }
}
