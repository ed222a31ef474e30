import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { EffID, makeMyRoleHeadDataVo } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import { UPDATE_FIGHT_REWARD } from '../../../core/lists/BackpackConst.ts';
import * as FightConst from '../../../core/lists/FightConst.ts';
import { SOUND_WIN } from '../../../core/lists/LoadConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../core/utils/display.ts';
import { BagGAwItem } from '../../items/bag/BagGAwItem.ts';
import type { Award, BossResult, SuccessInfo } from '../fight/ends/successInfo.ts';
import type { GuideStep } from '../../home/guide/GuideCtrl.ts';
import type { FightRoleListVo } from '../../../net/schema/battles/fight.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import { RtSkill } from '../../../ui/heads/RtSkill.ts';
import { chatChannel, shareDuel, shareWord } from './duelShare.ts';
import { type Exits, exitsOfDungeon, exitsOfStage, goBack, goOn, leave } from './exits.ts';
import type { ExchangeResult } from './ExchangeResult.ts';
import type { GardenYield } from './GardenYield.ts';
import { opponentOf, ResultUi } from './ResultUi.ts';
import { edge, RewardRow } from './RewardRow.ts';

const { EFinghtExchangType: exchanges, ERoundFightType: kinds } = FightConst;

const exchangeNames = { [exchanges.qiecuo]: '切磋', [exchanges.guildJg]: '百宗伐逆', [exchanges.guildQd]: '百宗伐逆抢夺' };

/** What the result of a mode shows beside the rewards: the skin's state, and the line that names the mode. */
interface Page {
  section: 'stage' | 'mode' | 'guilds' | 'garden' | 'boss' | 'exchange';
  line: string;
  /** The kind of battle, where it needs no battle to be told of. */
  kind?: number;
  /** The damage done, where that counts. */
  harm?: string;
}

const harmOf = ({ hurt }: SuccessInfo) => hurt?.dataStr ?? '0';

/** Modes that differ only in what they are called, and in whether the damage counts: by the events that tell of them. */
const modes: [event: typeof FightConst.DEVIL_SEA_RESULT_EVT, page: (info: SuccessInfo) => Omit<Page, 'section'>][] = [
  [FightConst.ENDLESS_TRIAL_RESULT_EVT, info => ({ kind: kinds.endlessTrial, line: `当前关卡：${info.wanfaStr ?? opponentOf(info)}` })],
  [FightConst.UPDATE_GUILD_DUNGEON_SUCCESS_RESULT_EVT, info => ({ kind: kinds.guild, line: named(opponentOf(info)), harm: harmOf(info) })],
  [FightConst.RECRUIT_BOSS_RESULT_EVT, info => ({ kind: kinds.hyBs, line: named('修士挑战'), harm: harmOf(info) })],
  [FightConst.DEVIL_SEA_RESULT_EVT, info => ({ kind: kinds.devilsea, line: named(info.wanfaStr ?? ''), harm: harmOf(info) })],
];

/** A battle was won, or has counted at least: the best hero, what the battle has brought, and where to go from here. */
export class FightSuccessUi extends ResultUi {
  declare lvBar: ProgressBar;
  declare head: Group;
  declare lvText: Label;
  declare lvPrecentText: Label;
  /** What the campaign yields. */
  declare rewardList1: List;
  declare awardScroll: Scroller;
  declare awardGroup: Group;
  declare emptyAwardTip: Label;
  /** The damage done. */
  declare tongTianb: Label;
  declare lbGldHurt: Label;
  declare lbTgt: Label;
  declare spiritAnimalCon: GardenYield;
  declare exchangeCon: ExchangeResult;
  /** An activity's boss: the score, the difficulty reached, and by how much that has risen. */
  declare scoreLb: Label;
  declare difficultyLb: Label;
  declare difficultyUpLb: Label;
  declare sureBtn: Button;
  declare backWanFaBtn: Button;
  declare sureBtnCon: Group;
  declare backWanFaBtnCon: Group;
  declare nextLayerBtnCon: Group;
  declare nextLayerBtn: Button;
  declare wordBtnCon: Group;
  declare wordBtn: Button;
  /** What a step of the guide can point at to have the screen closed. */
  declare guideClose: Group;
  /** The sides of a duel, and the channel of the chat that it can be shown to. */
  private role_list: readonly FightRoleListVo[] = [];
  private curChannel = 0;
  private headSlot!: HeadSlot;
  private rewards!: RewardRow;

  constructor() {
    super(SOUND_WIN);
    this.skinName = 'FightSuccessUiSkin';
    this.showMask();
    this.setMaskClickFunc(() => leave(this.m_fightType));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.showTitle(EffID.EFF_1000073, EffID.EFF_1000074);
    this.headSlot = new HeadSlot(this.head, true);
    this.rewards = new RewardRow(this.awardScroll, this.awardGroup);
    this.awardScroll.bounces = false;
    this.answerTaps();
    this.followModes();
  }

  private answerTaps() {
    this.button(this.sureBtn, () => leave(this.m_fightType));
    this.button(this.backWanFaBtn, () => {
      goBack(this.m_fightType);
      this.close();
    });
    this.button(this.nextLayerBtn, () => {
      if (goOn(this.m_fightType)) this.close();
    });
    this.button(this.wordBtn, () => shareDuel(this.role_list, this.curChannel));
  }

  /** Each mode tells its result by an event of its own. */
  private followModes() {
    for (const [event, page] of modes) {
      this.aDEvtLit(event, notice => {
        const info = notice.getData();
        this.showResult(info, { section: 'mode', ...page(info) }, { hasBack: true });
      }, this);
    }
    this.aDEvtLit(FightConst.UPDATE_SUCCESS_RESULT_EVT, event => this.showStage(event.getData()), this);
    this.aDEvtLit(FightConst.UPDATE_EXPEDITION_SUCCESS_RESULT_EVT, event => this.showRun(event.getData()), this);
    this.aDEvtLit(FightConst.SPIRIT_GARDEN_RESULT_EVT, event => this.showGarden(event.getData()), this);
    this.aDEvtLit(FightConst.GUILD_WAR_RESULT_EVT, this.showGuildWar, this);
    this.aDEvtLit(FightConst.YEAR_BEAST_RESULT_EVT, event => this.showBoss(event.getData()), this);
    this.aDEvtLit(FightConst.DUEL_SIDES_EVT, event => this.role_list = event.getData(), this);
    this.aDEvtLit(FightConst.DUEL_RESULT_EVT, this.showExchange, this);
    g.BackpackCtrl.addEventListener(UPDATE_FIGHT_REWARD, this.showLateRewards, this);
  }

  override onShow(): void {
    super.onShow();
    const isTest = g.FightCtrl.m_roundFightData?.type === kinds.test;
    this.replayBtn.visible = isTest || g.HangupCtrl.checkGuideHookCanOutFight(false, false);
  }

  override onDestroy(): void {
    super.onDestroy();
    g.BackpackCtrl.getCurlModel().removeListenersOf(this);
    this.rewards.clear();
    this.headSlot.destroy();
    this.exchangeCon.destroy();
    disposeDataGroup(this.rewardList1);
  }

  // ---- the modes

  private showResult(info: SuccessInfo, page: Page, exits: Exits) {
    this.showPage(page);
    this.showHero(info);
    this.showAwards(info.awardsInfo, exits);
  }

  private showPage({ section, line, kind, harm }: Page) {
    if (kind !== undefined) this.exData = kind;
    // Most modes have nothing to tell above the rewards.
    this.currentState = section === 'mode' && !harm ? 'plain' : section;
    this.wanFaLb.text = line;
    this.tongTianb.text = harm ? `总伤害: ${harm}` : '';
    this.rewards.clear();
    this.showExits();
  }

  private showStage(info: SuccessInfo) {
    const { lv, curExp, maxExp } = info;
    this.showResult(info, { section: 'stage', line: named(opponentOf(info)) }, exitsOfStage(info));
    this.headSlot.updateData(makeMyRoleHeadDataVo());
    this.headSlot.setLevVisible(false);
    this.lvText.text = `等级:${lv}`;
    this.lvPrecentText.text = `经验:${curExp?.dataStr}/${maxExp?.dataStr}`;
    this.lvBar.value = Math.min(1, curExp!.dataNum / maxExp!.dataNum || 0) * this.lvBar.maximum;
    this.rewardList1.dataProvider = new ArrayCollection(g.HangupCtrl.getHanupInfoList(true));
  }

  /** Of dungeons, towers and explorations. */
  private showRun(info: SuccessInfo) {
    const line = named(this.m_fightType === kinds.maze ? '迷阵' : opponentOf(info));
    this.showResult(info, { section: 'mode', line }, exitsOfDungeon(this.m_fightType));
  }

  private showGarden(info: SuccessInfo) {
    this.spiritAnimalCon.show();
    this.showResult(info, { section: 'garden', kind: kinds.spiritAnimal_home_fight, line: named('豢兽园') }, { hasBack: true });
  }

  private showGuildWar(event: Notice<typeof FightConst.GUILD_WAR_RESULT_EVT>) {
    const [info, city] = event.getDataArray();
    this.lbGldHurt.text = `造成了总伤害:${harmOf(info)}`;
    this.lbTgt.text = city ? `您挑战了${city.cityName}修士` : '';
    this.showResult(info, { section: 'guilds', kind: kinds.gldWr, line: named('宗门大比') }, { hasBack: true });
  }

  private showExchange(event: Notice<typeof FightConst.DUEL_RESULT_EVT>) {
    const [kind, result, info = result as SuccessInfo] = event.getDataArray();
    this.showPage({ section: 'exchange', line: named(exchangeNames[kind]) });
    this.exchangeCon.show(kind, result);
    this.showHero(info);
    this.showExits({ hasSure: true });
    this.emptyAwardTip.visible = kind === exchanges.qiecuo;
    setVisibleAndLayout(this.wordBtnCon, kind === exchanges.qiecuo);
    this.curChannel = chatChannel();
    this.wordBtn.label = shareWord(this.curChannel);
  }

  private showBoss({ gSc, hDif, cDif, bfDts, bestHero }: BossResult) {
    this.showPage({ section: 'boss', kind: kinds.actBs, line: '' });
    this.showHero({ bestHero });
    this.showExits({ hasSure: true });
    this.scoreLb.text = `${gSc}`;
    this.difficultyLb.text = `${hDif}`;
    this.difficultyUpLb.text = cDif > 0 ? `提升${cDif}` : '';
    // The score is what it has brought.
    this.emptyAwardTip.visible = false;
    this.rewards.show(bfDts.map(({ config }, index) => Object.assign(new RtSkill(), {
      x: edge + 137 * (index % 4), y: 160 * Math.floor(index / 4), _sIc: `yearBeast/${config.buff_icon}.png`, _sName: config.skill_name,
    })));
  }

  // ---- rewards, and the ways from here

  /** The ways open when the player has seen what he got. */
  private showAwards(awards: Award[] | undefined, exits?: Exits) {
    if (awards) {
      this.rewards.show(awards.map(({ itemId, count }, index) => {
        const cell = new BagGAwItem({ base_id: itemId, num: count });
        cell.setPos(68 + 137 * index, 68);
        return cell;
      }), exits && (() => this.showExits({ hasSure: true, ...exits })));
    } else if (exits) {
      this.showExits({ hasSure: true, ...exits });
    }
    this.emptyAwardTip.visible = this.rewards.isEmpty;
  }

  /** The first rewards may come when the screen stands already. */
  private showLateRewards() {
    if (!this.rewards.isEmpty) return;
    this.exchangeCon.headGroup.visible = false;
    this.awardScroll.visible = true;
    this.showAwards(g.FightCtrl.getComAwardsInfoGroup());
  }

  private showExits({ hasSure = false, hasBack = false, hasNext = false }: Exits & { hasSure?: boolean } = {}) {
    setVisibleAndLayout(this.wordBtnCon, false);
    setVisibleAndLayout(this.sureBtnCon, hasSure);
    setVisibleAndLayout(this.backWanFaBtnCon, hasBack);
    setVisibleAndLayout(this.nextLayerBtnCon, hasNext);
  }

  /** While the guide leads, only as far as it allows. */
  protected override replay(): void {
    if (g.HangupCtrl.checkGuideHookCanOutFight()) super.replay();
  }

  // ---- the guide

  override guideProgress(step: GuideStep) {
    this.guideClose.visible = true;
    return super.guideProgress(step);
  }

  override onNextStep(step: GuideStep): void {
    this.guideClose.visible = false;
    leave(this.m_fightType);
    super.onNextStep(step);
  }
}

const named = (mode: string) => `当前玩法：${mode}`;
