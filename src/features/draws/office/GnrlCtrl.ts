import { g } from '../../../core/g.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { BASE_ID_REALM_RECRUIT_ID } from '../../../ui/item/PropsConst.ts';
import { RECRUIT_SUCCESS_EVT } from './GnrlConst.ts';

/** A hero as its card tells of it. */
export interface HeroTip {
  base_id: number;
  star: number;
  stage: number;
  lev: number;
}

/** The general office, where heroes of a faction are summoned, and the card of a hero that others show. */
export class GnrlCtrl extends CtrlBase {
  override m_curModel = new ModelBase();
  /** The faction that was summoned last, and how often; 0 before. */
  sRlmId = 0;
  sRlmNum = 0;

  override regNetLit(): void {
    this.aNetLit(30301, this.recvSummoned);
  }

  override clearCtrlState(): void {
    this.sRlmId = this.sRlmNum = 0;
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

  /** The card of a hero that nobody owns; null for what is no hero. */
  getIHeroTipsDt(hero: HeroTip, _isPreview = true): HeroTip | null {
    return g.HeroCtrl.getHeroBaseByBaseId(hero.base_id) ? hero : null;
  }

  openHeroTips(hero: HeroTip | null | undefined): void {
    if (hero) this.showView(ViewConst.heroTips, [], hero);
  }
}
