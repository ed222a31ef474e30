import { g } from '../../../core/g.ts';
import { purchaseType } from '../../../core/lists/HeroConst.ts';
import { tabType as shopTab } from '../../../core/lists/ShopConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { joined } from '../../../core/utils/join.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { int64 } from '../../../net/int64.ts';
import { BattleChain } from '../../battles/fight/BattleChain.ts';
import * as KfLolConst from './KfLolConst.ts';
import { KfLolModel } from './KfLolModel.ts';
import * as legends from './legends/legends.ts';
import * as matching from './matches/matching.ts';
import * as results from './matches/results.ts';
import * as records from './records/records.ts';
import * as season from './season/season.ts';

const { EKfBtnIndex, tabType } = KfLolConst;

/** The ladder of seasons, on which players of all states climb by matches: 天道大比. */
export class KfLolCtrl extends joined(CtrlBase<KfLolModel>, season, matching, results, records, legends) {
  override m_curModel = new KfLolModel();
  /** The player's standing, as the server told it last. */
  scmd14301?: KfLolConst.LadderState;
  /** The search for an opponent opens again when the line-up closes. */
  backMathing = false;
  /** The season whose record shows. */
  selZJSea = 0;
  /** How the last match went, until it shows. */
  resultData?: KfLolConst.KfLolResultVo;
  /** The bouts of a match. */
  readonly bouts = new BattleChain<int64>(id => this.sendCVideo(id), () => this.showLadder());

  override regNetLit(): void {
    this.aNetLit(14301, this.rv14301);
    this.aNetLit(14303, this.rv14303);
    this.aNetLit(14304, this.rv14304);
    this.aNetLit(14306, this.rv14306);
    this.aNetLit(14307, this.rv14307);
    this.aNetLit(14308, this.rv14308);
    this.aNetLit(14309, this.rv14309);
    this.aNetLit(14314, this.rv14314);
    this.aNetLit(14315, this.rv14315);
    this.aNetLit(14316, this.rv14316);
    this.aNetLit(14317, this.rv14317);
    this.aNetLit(14318, this.rv14318);
    g.NetMgr.addUnheardListener(14318, () => [this.bouts, g.DzrCtrl.bouts].forEach(bouts => bouts.unheard()), this);
    // What these change is told anew by itself.
    for (const command of [14302, 14312, 14313, 14319] as const) this.aNetLit(command, this.isGranted);
  }

  override initBeforeData(): void {
    this.reqDataBeforeArr = [{ level: g.FunOpenCtrl.getFunOpenLev(FunOpenType.KFLOL), fun: this.send14301 }];
  }

  override clearCtrlState(): void {
    this.bouts.forget();
    this.beginAnew(new KfLolCtrl() as this, 'bouts');
  }

  override finishAutoConnect(): void {
    this.bouts.lineStands();
  }

  // ---- whether it is open

  /** 1 from its day on. */
  get kfLolStatus(): number {
    return g.GlobalCtrl.serverStatus?.kfdan_status ?? 0;
  }

  get showKfLol(): boolean {
    const level = g.FunOpenCtrl.getFunOpenLev(FunOpenType.KFLOL);
    return this.kfLolStatus === 1 && (g.GlobalCtrl.worldLev ?? 0) >= level && g.RoleCtrl.getRoleLv() >= level;
  }

  /** The player's tier, in words. */
  get myDanStr(): string | undefined {
    return this.scmd14301 ? this.getDanInfo(this.scmd14301.level)?.name : '无';
  }

  // ---- screens

  openKfLolUi(tab: KfLolConst.LadderTab = tabType.tabIndex_1): void {
    if (!this.showKfLol) return g.ViewMgr.showTips('暂未开启!');
    this.m_curModel.select_tab_index = tab;
    this.showView(ViewConst.kfLolUi, ['kfLol.json', 'kfLol/kf_bg_middle.jpg', 'kfLol/kf_bg_sjcq_middle.jpg', 'kfLol/kf_bg_tzjl_middle.jpg']);
  }

  clickBtn(index: number): void {
    if (index === EKfBtnIndex.battle) this.cliBattleHdr();
    if (index === EKfBtnIndex.desc) g.TipsCtrl.showTipsByNum(6001);
    if (index === EKfBtnIndex.zhanji) this.openKfZJUi();
    if (index === EKfBtnIndex.shop) g.ShopCtrl.openShopUi(shopTab.kfLol);
    if (index === EKfBtnIndex.reward) this.openKfReRankUi();
  }

  /** Sells one more match. */
  clickAddBtn(): void {
    const state = this.scmd14301;
    if (!state) return;
    if (state.left_buy_count <= 0) return g.ViewMgr.showTips('今日购买次数已经上限');
    const price = this.m_curModel.gBuyConCfg(state.today_buy_count + 1);
    if (price) g.HeroCtrl.openHeroBuyGirdUi({ type: purchaseType.match, money: price.gold, txt: '购买一次匹配次数？' });
    else g.ViewMgr.showTips('今日购买次数已满');
  }

  send14313(): void {
    this.snMsg(14313);
  }
}
