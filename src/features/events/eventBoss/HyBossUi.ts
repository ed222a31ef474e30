import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { embattleSecType, embattleType } from '../../../core/lists/EmbattleConst.ts';
import { color, setHtml } from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { StandingHero } from '../../heroes/hero/figures/StandingHero.ts';
import { EventPage } from '../halls/EventPage.ts';
import { EVENT_BOSS_CHALLENGE_BOUGHT_EVT, EVENT_BOSS_EVT, EVENT_BOSS_SCORE_EVT } from '../recruitEvents/SwingGiftConst.ts';

/** The boss of an event: what he may bring, and how often he can still be fought. */
export class HyBossUi extends EventPage {
  declare boss: StandingHero;
  declare nameLab: Label;
  declare awardList: List;
  declare scoreLab: Label;
  declare fightsLab: Label;
  declare purchasesLab: Label;
  declare fightBtn: Button;
  declare buyBtn: DisplayObject;
  declare shopBtn: DisplayObject;
  declare helpBtn: DisplayObject;

  constructor(activity: number) {
    super('HyBossSkin', g.SwingGiftCtrl, activity);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.fightBtn, this.fight);
    this.button(this.buyBtn, this.buy);
    this.button(this.shopBtn, () => g.SwingGiftCtrl.openHyBossShopMainUi());
    this.button(this.helpBtn, () => this.info && g.TipsCtrl.showStringTips({ title: '魏将来袭', str: this.info.desc }));
    this.addObjEvtLit(this.boss, 'tap', this.look, this);
    this.aDEvtLit(EVENT_BOSS_EVT, this.refresh, this);
    this.aDEvtLit(EVENT_BOSS_CHALLENGE_BOUGHT_EVT, event => this.showLeft(event.getData()), this);
    this.aDEvtLit(EVENT_BOSS_SCORE_EVT, event => this.scoreLab.text = `${event.getData()}`, this);
    this.refresh();
  }

  override onShow(): void {
    super.onShow();
    g.SwingGiftCtrl.send19313();
  }

  override onDestroy(): void {
    disposeDataGroup(this.awardList);
    super.onDestroy();
  }

  private get info(): Answer<19313> | undefined {
    return g.SwingGiftCtrl.getCurlModel().scmd19313Data;
  }

  private refresh() {
    const { info } = this;
    if (!info) return;
    this.awardList.dataProvider = new ArrayCollection(info.award.map(({ base_id, num: quantity }) => ({ base_id, quantity })));
    this.scoreLab.text = `${info.score}`;
    this.showLeft(info);
    this.countTo(info.end_time);
    const isOn = info.end_time > g.NetMgr.getTime();
    for (const one of [this.fightBtn, this.buyBtn]) setComponentGray(one, isOn, true);
    // A figure from before stays.
    if (info.boss_show_id) this.boss.hero = info.boss_show_id;
    this.nameLab.text = g.HeroCtrl.getHeroBaseByBaseId(info.boss_show_id)?.name ?? '';
  }

  private showLeft({ remain_enter_num, remain_buy_num }: Pick<Answer<19315>, 'remain_enter_num' | 'remain_buy_num'>) {
    setHtml(this.fightsLab, `剩余挑战次数: ${color(remain_enter_num, '#BBFB97')}`);
    setHtml(this.purchasesLab, `剩余购买次数: ${color(remain_buy_num, '#BBFB97')}`);
  }

  private fight() {
    const { info } = this;
    if (!info) return;
    if (info.remain_enter_num <= 0) return info.remain_buy_num > 0 ? this.offer(info) : say('剩余可购买次数不足');
    if (g.FightCtrl.gCanFight()) g.EmbattleCtrl.openEmbattle(embattleType.actBs, embattleSecType.hyBoss);
  }

  private buy() {
    const { info } = this;
    if (!info) return;
    if (info.remain_buy_num <= 0) return say('剩余可购买次数不足');
    if (info.remain_enter_num >= info.fight_max_num) return say('挑战次数已达上限');
    this.offer(info);
  }

  private offer({ cost_num }: Answer<19313>) {
    g.AlertCtrl.confirm(`是否消耗${cost_num}仙玉购买一次挑战次数？`, () => g.SwingGiftCtrl.send19315());
  }

  /** He is a hero like others: the handbook knows him. */
  private look() {
    const { boss_show_id: id = 0 } = this.info ?? {};
    const row = g.HeroCtrl.getHeroBaseByBaseId(id);
    if (row) g.HeroCtrl.opHeroHBMUi(g.HeroCtrl.getHeroInfoDataByParam(id, row.star));
  }
}

const say = (text: string) => g.GlobalCtrl.showErrorMsg(text);
