import { g } from '../../../core/g.ts';
import { EActType } from '../../../core/lists/NCityConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { format } from '../../../core/text/StringUtil.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { getGoodsNumByBaseId } from '../../../ui/item/owned.ts';
import { getRewardVo, type RewardVo } from '../../../ui/item/rewards.ts';
import {
  type DgnSlotVo, type DgnStateVo, DRAGON_VEIN_ACTIVATED_EVT, DRAGON_VEIN_DISMISSAL_EVT, DRAGON_VEIN_HERO_PLACED_EVT,
  DRAGON_VEIN_HEROES_EVT, DRAGON_VEIN_LEVEL_UP_EVT, DRAGON_VEIN_SLOTS_EVT, DRAGON_VEIN_STATE_EVT, SGC0, SGC1,
} from './DgnConst.ts';
import { DgnModel } from './DgnModel.ts';

const envoys = 6;
/** In ms after the show of the activation has begun: the state changes, and then the slots show. */
const [stateTime, slotsTime] = [850, 1600];
const texts = { openByItem: 8509, openByJade: 8510, endRest: 8511, notYet: 8512, highest: 8514 };

const emptyState = (): DgnStateVo => ({ lv: 0, mLv: 0, cSt: SGC0.fst, mCount: 0, ulCount: 0, count: 0, dgnCn: 0, costLs: [], lvRed: false, heroLs: [] });

const isPaid = ({ base_id, quantity }: RewardVo) => getGoodsNumByBaseId(base_id) >= quantity;
const rewardsOf = (prices: readonly string[] = []) => prices.flatMap(price => getRewardVo(price) ?? []);

/** The dragon vein: heroes in its slots have the level that the strongest have reached. */
export class DgnCtrl extends CtrlBase<DgnModel> {
  override m_curModel = new DgnModel();
  baseDt = emptyState();
  /** The slots, in their order. */
  putLs: DgnSlotVo[] = [];
  /** The slot that something is done with, the hero who is to stand there, and the faction of those to choose from: 0 all. */
  putDt?: DgnSlotVo = undefined;
  selHeroDt?: HeroVo = undefined;
  cSelType = 0;
  /** Something can be done. */
  dgnRed = false;
  /** The city's badge shows it. */
  private isLit = false;
  /** The steps of the activation's show that are still to come. */
  private waiting: number[] = [];

  override regNetLit(): void {
    this.aNetLit(12601, this.rv12601);
    this.aNetLit(12602, ({ envoy_list }) => {
      this.upHeroLs(envoy_list);
      this.sendEvent(DRAGON_VEIN_STATE_EVT, this.baseDt);
    });
    this.aNetLit(12603, ({ slot_hero_list }) => this.upPutLs(slot_hero_list));
    for (const command of [12604, 12607, 12609] as const) this.aNetLit(command, this.isGranted);
    this.aNetLit(12605, answer => {
      if (!this.isGranted(answer)) return;
      this.baseDt.lv = answer.dragon_level;
      this.gLvUpCost();
      this.sendEvent(DRAGON_VEIN_STATE_EVT, this.baseDt);
      this.sendEvent(DRAGON_VEIN_LEVEL_UP_EVT);
    });
    this.aNetLit(12606, answer => {
      if (this.isGranted(answer) && answer.hero_id) this.opLvRsl(answer.hero_id);
    });
    this.aNetLit(12608, answer => {
      if (!this.isGranted(answer)) return;
      this.baseDt.mCount++;
      this.baseDt.ulCount++;
      this.baseDt.dgnCn = getGoodsNumByBaseId(SGC1);
    });
  }

  override initBeforeData(): void {
    this.reqDataBeforeArr = [{ fun: this.exeMain, level: g.FunOpenCtrl.getFunOpenLev(FunOpenType.DGN) }];
  }

  override clearCtrlState(): void {
    this.endShow();
    this.beginAnew(new DgnCtrl() as this);
  }

  // ---- ways in

  opMain(): void {
    if (g.FunOpenCtrl.check(FunOpenType.DGN)) this.showView(ViewConst.dgnUi, ['dragon.json', 'dragon/lm_bg_bj1.jpg']);
  }

  /** The screen shows, or play begins. */
  exeMain(): void {
    this.snMsg(12601);
  }

  // ---- how it stands

  private rv12601(answer: Answer<12601>) {
    const { dragon_level: lv, max_dragon_level: mLv, active_status: cSt, slot_num: mCount, player_unlock_num: ulCount } = answer;
    const isActivated = g.ViewMgr.viewIsVisible(ViewConst.dgnUi) && this.baseDt.cSt === SGC0.sec0 && cSt === SGC0.sec1;
    this.baseDt = { ...emptyState(), lv, mLv, cSt, mCount, ulCount, dgnCn: getGoodsNumByBaseId(SGC1) };
    this.gLvUpCost();
    this.upHeroLs(answer.envoy_list);
    this.upPutLs(answer.slot_hero_list, isActivated);
  }

  private upHeroLs(list: Answer<12602>['envoy_list']) {
    this.baseDt.heroLs = Array.from({ length: envoys }, (_, place) => {
      const envoy = list.find(({ index }) => index === place + 1);
      return (envoy && g.HeroCtrl.getHeroDataByHeroId(envoy.hero_id)) ?? undefined;
    });
  }

  /** What the next level costs. */
  private gLvUpCost() {
    const { lv, mLv, cSt } = this.baseDt;
    this.baseDt.costLs = lv >= mLv || cSt !== SGC0.sec1 ? [] : rewardsOf(this.m_curModel.gCostConfig(lv)?.upgrade_loss);
    this.baseDt.lvRed = this.chkLvCost();
  }

  private chkLvCost(): boolean {
    const { costLs } = this.baseDt;
    return costLs.length > 0 && costLs.every(isPaid);
  }

  private upPutLs(list: Answer<12603>['slot_hero_list'], isRevealed = false) {
    const { cSt, mCount } = this.baseDt;
    const count = cSt === SGC0.sec1 ? this.m_curModel.gMax : this.m_curModel.gAMax;
    const now = g.NetMgr.getTime();
    this.putLs = Array.from({ length: count }, (_, place) => {
      const pos = place + 1;
      const slot = this.putLs[place] ?? { pos, oldLv: 0, eTime: 0, isCd: false };
      Object.assign(slot, { isLock: mCount < pos, isCLock: pos <= mCount + 1, isShow: !isRevealed || pos > envoys });
      const told = list.find(({ index }) => index === pos);
      if (told) Object.assign(slot, { heroDt: g.HeroCtrl.getHeroDataByHeroId(told.hero_id), oldLv: told.put_lev, eTime: told.cd, isCd: told.cd > now });
      return slot;
    });
    this.baseDt.count = this.putLs.filter(one => one.heroDt).length;
    this.chkDgnRed();
    this.endShow();
    if (!isRevealed) return this.tellSlots();
    this.sendEvent(DRAGON_VEIN_ACTIVATED_EVT);
    this.waiting = [
      g.Schedule.onceCall(stateTime, () => this.sendEvent(DRAGON_VEIN_STATE_EVT, this.baseDt)),
      g.Schedule.onceCall(slotsTime, () => this.sendEvent(DRAGON_VEIN_SLOTS_EVT, this.putLs, true)),
    ];
  }

  private tellSlots() {
    this.sendEvent(DRAGON_VEIN_STATE_EVT, this.baseDt);
    this.sendEvent(DRAGON_VEIN_SLOTS_EVT, this.putLs);
  }

  private endShow() {
    for (const step of this.waiting) g.Schedule.removeTimesCall(step);
    this.waiting = [];
  }

  // ---- badges

  /** What the player owns has changed, or the slots have. */
  chkDgnRed(): void {
    const canOpen = this.chkLockCost();
    for (const slot of this.putLs) slot.red = slot.isLock && slot.isCLock && canOpen;
    this.baseDt.lvRed = this.chkLvCost();
    this.dgnRed = this.putLs.some(one => one.red) || this.baseDt.lvRed;
    // Coins change all the time.
    const isLit = this.dgnRed && g.RoleCtrl.getRoleLv() >= g.FunOpenCtrl.getFunOpenLev(FunOpenType.DGN);
    if (isLit !== this.isLit) g.CityCtrl.setActBtnRed(EActType.dgn, isLit);
    this.isLit = isLit;
  }

  /** The next slot can be opened with what is in the bag. */
  private chkLockCost(): boolean {
    const [price] = rewardsOf(this.nextSlot?.dragon_loss);
    return !!price && isPaid(price);
  }

  private get nextSlot() {
    return this.m_curModel.gLockConfig(this.baseDt.ulCount + 1);
  }

  // ---- slots

  clkPutRd(slot: DgnSlotVo): void {
    if (!slot.isCLock) return this.shLang(texts.notYet);
    this.putDt = slot;
    if (slot.heroDt) this.showViewThen(ViewConst.dgnDmt, () => this.sendEvent(DRAGON_VEIN_DISMISSAL_EVT, slot));
    else if (slot.isLock) this.alertAct();
    else if (slot.isCd) this.alertCd();
    else this.showViewThen(ViewConst.dgnSel, () => this.sSelType(0));
  }

  /** Opens the next slot. */
  clkAddBtn(): void {
    const next = this.putLs.find(one => one.isLock && !one.heroDt);
    if (next) this.clkPutRd(next);
  }

  private alertAct() {
    const { nextSlot: price } = this;
    const [item] = rewardsOf(price?.dragon_loss);
    const [jade] = rewardsOf(price?.gold_loss);
    if (!item) return;
    this.ask(isPaid(item) ? texts.openByItem : texts.openByJade, [item.quantity, jade?.quantity ?? 0], 12608);
  }

  private alertCd() {
    const left = Math.ceil(this.putDt!.eTime - g.NetMgr.getTime());
    const [price] = rewardsOf(this.m_curModel.gTimeConfig(left)?.loss);
    if (price) this.ask(texts.endRest, [price.quantity], 12609);
  }

  private ask(text: number, values: number[], command: 12608 | 12609) {
    const { pos: index } = this.putDt!;
    g.AlertCtrl.confirm(format(this.gLang(text), ...values), () => this.snMsg(command, { index }));
  }

  /** A slot's rest may be over. */
  upTimeSt({ pos }: DgnSlotVo): void {
    const slot = this.putLs.find(one => one.pos === pos);
    if (!slot) return;
    slot.isCd = slot.eTime > g.NetMgr.getTime();
    this.sendEvent(DRAGON_VEIN_SLOTS_EVT, this.putLs);
  }

  // ---- heroes for a slot

  /** Shows those of a faction; 0: all. */
  sSelType(faction: number): void {
    this.selHeroDt = undefined;
    this.cSelType = faction;
    this.sendEvent(DRAGON_VEIN_HEROES_EVT, this.gHeroLs(faction));
  }

  /** All but envoys, and those who stand in slots. */
  gHeroLs(faction: number): HeroVo[] {
    const busy = new Set([...this.baseDt.heroLs, ...this.putLs.map(one => one.heroDt)].map(hero => hero?.id));
    return g.HeroCtrl.getHeroDataByRealm(faction).filter(({ id }) => !busy.has(id))
      .toSorted((one, other) => other.star - one.star || other.wakeLev - one.wakeLev || other.fc - one.fc);
  }

  /** A hero was tapped among them. */
  clkSel({ id }: { id?: number }): void {
    const heroes = this.gHeroLs(this.cSelType);
    this.selHeroDt = heroes.find(one => one.id === id);
    this.sendEvent(DRAGON_VEIN_HEROES_EVT, heroes);
  }

  resetPutDt(): void {
    this.putDt = this.selHeroDt = undefined;
  }

  private opLvRsl(hero: number) {
    this.showViewThen(ViewConst.dgnRslt, () => {
      const slot = this.putLs.find(one => one.heroDt?.id === hero);
      if (slot) this.sendEvent(DRAGON_VEIN_HERO_PLACED_EVT, slot);
    });
  }

  // ---- requests

  sd12604(): void {
    this.snMsg(12604);
  }

  sd12605(): void {
    if (this.baseDt.lv >= this.baseDt.mLv) this.shLang(texts.highest);
    else this.snMsg(12605);
  }

  sd12606(): void {
    if (this.putDt && this.selHeroDt) this.snMsg(12606, { index: this.putDt.pos, hero_id: this.selHeroDt.id });
  }

  sd12607(): void {
    if (this.putDt) this.snMsg(12607, { index: this.putDt.pos });
  }

  /** What its item is, and where it can be had. */
  opPath(): void {
    g.BackpackCtrl.showItemTips([], g.PropsCtrl.getItemDataConfigByBaseId(SGC1));
  }
}
