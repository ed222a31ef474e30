import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { startTick, stopTick } from '../../../engine/ticker.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { EffID } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import { ERoundFightType as kinds, UPDATE_SUCCESS_RESULT_EVT } from '../../../core/lists/FightConst.ts';
import { SOUND_FAIL } from '../../../core/lists/LoadConst.ts';
import { funcGroup, type MainFunc } from '../../../core/lists/MainConst.ts';
import { setVisibleAndLayout } from '../../../core/utils/display.ts';
import type { SuccessInfo } from '../fight/ends/successInfo.ts';
import { opponentOf, ResultUi } from './ResultUi.ts';

/** The modes that don't go by the name of who was fought. */
const names: Record<number, string | undefined> = { [kinds.maze]: '迷阵', [kinds.challenge]: '切磋', [kinds.adventure]: '古神之地', [kinds.endlessTrial]: '守卫四派' };

const training = { tab: funcGroup.lilian, label: '返回历练' };
/** The tabs to which modes lead back; from the others there is only the way out. */
const returns: Record<number, { tab: MainFunc; label: string } | undefined> = {
  [kinds.hangup]: { tab: funcGroup.fight, label: '返回征战' }, [kinds.dungeon]: training, [kinds.runningMan]: training,
  [kinds.spiritAnimal_home_fight]: { tab: funcGroup.zhuzhen, label: '返回助阵' },
};

/** A button follows the one before by so much, in ms. */
const buttonTime = 100;

/** A battle was lost: who has fought best nevertheless, and how to grow stronger. */
export class FightFailUi extends ResultUi {
  declare remainLabel: Label;
  /** The ways to grow stronger. */
  declare btnCon: Group;
  declare recruitBtn: Group;
  declare trainBtn: Group;
  declare equipBtn: Group;
  declare hangUpBtn: Group;
  declare downBtnCon: Group;
  declare sureBtn: Button;
  declare backWanFaBtn: Button;
  /** Until it closes by itself, and when that was counted last, in ms. */
  private m_remainTime = 0;
  private m_startTime = 0;

  constructor() {
    super(SOUND_FAIL);
    this.skinName = 'FightFailUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.showTitle(EffID.EFF_1000075, EffID.EFF_1000076);
    const { FightCtrl } = g;
    this.button(this.recruitBtn, () => FightCtrl.showRecruitView());
    for (const one of [this.trainBtn, this.equipBtn]) this.button(one, () => FightCtrl.showHeroView());
    this.button(this.hangUpBtn, () => FightCtrl.showQuickView());
    this.button(this.sureBtn, this.close);
    this.button(this.backWanFaBtn, this.goBack);
    this.aDEvtLit(UPDATE_SUCCESS_RESULT_EVT, event => this.showResult(event.getData()), this);
  }

  private showResult(info: SuccessInfo) {
    this.wanFaLb.text = `当前玩法：${names[this.m_fightType] ?? opponentOf(info)}`;
    const way = returns[this.m_fightType];
    setVisibleAndLayout(this.backWanFaBtn, !!way);
    this.backWanFaBtn.label = way?.label ?? '';
    this.showHero(info);
    removeTweens(this);
    const buttons = [...this.btnCon.children, this.downBtnCon];
    for (const one of buttons) one.visible = false;
    const steps = tween(this);
    for (const one of buttons) steps.call(() => one.visible = true).wait(buttonTime);
  }

  /** What the lost battle makes the player wish for is offered as soon as the tab is there. */
  private goBack() {
    g.GlobalCtrl.isFailChangeCityTabIng = true;
    g.MainCtrl.selectMainFunc(returns[this.m_fightType]!.tab);
    this.close();
  }

  /** Gifts that come after a defeat have waited for that. */
  protected override close(): void {
    g.FightCtrl.closeFightFailui();
  }

  /** Has it close by itself after so many ms. No battle asks for that. */
  startCountdown(time: number): void {
    this.m_remainTime = time;
    this.m_startTime = 0;
    startTick(this.countDown, this);
  }

  private countDown(now: number) {
    this.m_remainTime -= now - (this.m_startTime || now);
    this.m_startTime = now;
    this.remainLabel.text = `${Math.ceil(this.m_remainTime / 1000)}秒后关闭`;
    if (this.m_remainTime <= 0) g.FightCtrl.closeFightResultView();
  }

  override onDestroy(): void {
    super.onDestroy();
    removeTweens(this);
    stopTick(this.countDown, this);
    if (!g.GlobalCtrl.isFailChangeCityTabIng) g.GlobalCtrl.checkShowFailView(`${this.m_fightType}`);
  }
}
