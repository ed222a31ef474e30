import { g } from '../../../core/g.ts';
import { ECjType } from '../../../core/lists/RechargeConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { joined } from '../../../core/utils/join.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { getIHeroTipsDt, getTipsNetDt, type HeroTip } from '../../heroes/card/records.ts';
import {
  HERO_CARD_EVT, OFFICE_PAGE_EVT, OFFICE_SUMMONS_TODAY_EVT, officePage, RECRUIT_SUCCESS_EVT, SHOW_ODDS_EVT, ZXLID_SGC,
} from './GnrlConst.ts';
import * as goods from './goods.ts';
import { type Chance, groupByStar, type OddsGroup } from './odds.ts';
import * as swaps from './swaps.ts';

interface ChanceRow {
  realm: number;
  item_id: number;
  number: number;
  tex: number;
}

export class GnrlModel extends ModelBase {
  /** What a summons can bring from a faction. */
  getProCfg(realm: number): Chance[] {
    return Object.values(this.gConfData<Record<string, ChanceRow>>('general_data_json', 5) ?? {}).filter(row => row.realm === realm)
      .map(({ item_id: bId, number: num, tex: probability }) => ({ bId, num, probability }));
  }
}

const { recvDecided, recvSwapInfo, recvSwapped, ...swapping } = swaps;

/** The general office, where heroes of a faction are summoned and swapped, and the card of a hero that others show. */
export class GnrlCtrl extends joined(CtrlBase<GnrlModel>, swapping, goods) {
  override m_curModel = new GnrlModel();
  /** The faction that was summoned last, and how often; 0 before. */
  sRlmId = 0;
  sRlmNum = 0;
  /** The page on which the screen opens. */
  sPage: number = officePage.summon;
  /** Somebody waits to be kept or refused. */
  isSave = false;
  /** What the card shows. */
  private tips_data?: HeroTip;

  override regNetLit(): void {
    this.aNetLit(30301, this.recvSummoned);
    this.aNetLit(30302, recvSwapInfo);
    this.aNetLit(30303, recvSwapped);
    for (const decided of [30304, 30305] as const) this.aNetLit(decided, recvDecided);
  }

  override clearCtrlState(): void {
    this.sRlmId = this.sRlmNum = this.sPage = 0;
    this.isSave = false;
    this.tips_data = undefined;
  }

  // ---- screens

  openMainUi(page: number = officePage.summon): void {
    if (!g.FunOpenCtrl.check(FunOpenType.JIANG_JUN_FU)) return;
    this.sPage = page;
    const back = 'generalOffice/jjf_bg_zhaohuan';
    this.showView(ViewConst.gnrlMain, ['generalOffice.json', ...['', '_shang', '_xia'].map(part => `${back}${part}.jpg`)]);
  }

  exeMainUi(): void {
    this.sendEvent(OFFICE_PAGE_EVT, this.sPage);
    this.upDayNums();
  }

  closeMainUi(): void {
    this.closeView(ViewConst.gnrlMain);
  }

  /** Tells how many were summoned today. */
  upDayNums(): void {
    this.sendEvent(OFFICE_SUMMONS_TODAY_EVT, g.RechargeCtrl.getCjInfo(ECjType.jjf));
  }

  openProUi(realm: number): void {
    if (realm) this.openOdds(groupByStar(this.m_curModel.getProCfg(realm)));
  }

  /** What any draw can bring, and how often. */
  openOdds(groups: OddsGroup[]): void {
    this.showViewThen(ViewConst.gnrlPro, () => this.sendEvent(SHOW_ODDS_EVT, groups));
  }

  clkHelp(): void {
    g.ETCtrl.opETdescUi([
      { title: '招贤纳士说明', desc: this.gLang('office_summon') },
      { title: '修士置换说明', desc: this.gLang('office_swap') },
    ]);
  }

  // ---- summoning

  send30301(realm_id: number, count: number): void {
    this.sRlmId = realm_id;
    this.sRlmNum = count;
    this.snMsg(30301, { realm_id, count });
  }

  /** The same once more. */
  clickAgain(): void {
    if (this.sRlmId && this.sRlmNum) this.send30301(this.sRlmId, this.sRlmNum);
  }

  private recvSummoned(answer: Answer<30301>) {
    if (!this.isGranted(answer)) return;
    g.BackpackCtrl.showGenerEffectEndReward();
    this.sendEvent(RECRUIT_SUCCESS_EVT);
  }

  isEnoughRealmRecruit(count = 5): boolean {
    return g.PropsCtrl.getGoodsNumByBaseId(ZXLID_SGC) >= count;
  }

  // ---- cards of heroes

  getTipsNetDt = getTipsNetDt;
  getIHeroTipsDt = getIHeroTipsDt;

  openHeroTips(card: HeroTip | null | undefined): void {
    if (!card) return;
    this.tips_data = card;
    this.showView(ViewConst.heroTips, ['hero.json']);
  }

  /** The card stands. */
  exeHeroTips(): void {
    if (this.tips_data) this.sendEvent(HERO_CARD_EVT, this.tips_data);
  }
}
