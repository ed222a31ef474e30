import { g } from '../../../core/g.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { BASE_ID_REALM_RECRUIT_ID } from '../../../ui/item/PropsConst.ts';
import { getIHeroTipsDt, getTipsNetDt, type HeroTip } from '../../heroes/card/records.ts';
import { RECRUIT_SUCCESS_EVT, STIPS_EVT } from './GnrlConst.ts';

/** The general office, where heroes of a faction are summoned, and the card of a hero that others show. */
export class GnrlCtrl extends CtrlBase {
  override m_curModel = new ModelBase();
  /** The faction that was summoned last, and how often; 0 before. */
  sRlmId = 0;
  sRlmNum = 0;
  /** What the card shows. */
  private tips_data?: HeroTip;

  override regNetLit(): void {
    this.aNetLit(30301, this.recvSummoned);
  }

  override clearCtrlState(): void {
    this.sRlmId = this.sRlmNum = 0;
    this.tips_data = undefined;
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

  private recvSummoned({ res, msg }: Answer<30301>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    g.BackpackCtrl.showGenerEffectEndReward();
    this.sendEvent(RECRUIT_SUCCESS_EVT);
  }

  isEnoughRealmRecruit(count = 5): boolean {
    return g.PropsCtrl.getGoodsNumByBaseId(BASE_ID_REALM_RECRUIT_ID) >= count;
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
    if (this.tips_data) this.sendEvent(STIPS_EVT, this.tips_data);
  }
}
