import { g } from '../../../core/g.ts';
import {
  GUILD_WAR_ATTACK_RED, GUILD_WAR_BOX_RED, GUILD_WAR_CITIES_EVT, GUILD_WAR_PHASE_EVT, GUILD_WAR_RED, GUILD_WAR_SERVERS_EVT,
  GUILD_WAR_STATE_EVT,
} from '../../../core/lists/GldWrConst.ts';
import { update_role_attribute } from '../../../core/lists/GlobalConst.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { joined } from '../../../core/utils/join.ts';
import { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import * as awards from './awards.ts';
import { GldWrModel } from './GldWrModel.ts';
import * as openings from './openings.ts';
import * as rankings from './rankings.ts';
import type { GldWrBase, GldWrCity, GldWrRank } from './records.ts';

/** From this day of the server on the client asks for the war by itself. */
const firstDay = 3;

/** The war of the guilds over ten cities. */
export class GldWrCtrl extends joined(CtrlBase<GldWrModel>, awards, openings, rankings) {
  override m_curModel = new GldWrModel();
  /** None before the server has told it. */
  wrBaseDt?: GldWrBase;
  /** By their ids. */
  cityLs: GldWrCity[] = [];
  /** The place of the city that was looked at last; -1 none. */
  cityIdx = -1;
  awardInfo = awards.noAwards();
  /** The player joined his guild before the attacks began. */
  isEnter = true;
  /** The rewards by rank open as soon as the guild's rank is known. */
  isRw = false;
  /** The map opens with the city that was looked at last. */
  bOpenCityInfo = false;
  /** Rankings of the city that is open, and over all. */
  cGldInfo?: GldWrRank;
  cPsnInfo?: GldWrRank;
  aGldInfo?: GldWrRank;
  aPsnInfo?: GldWrRank;
  private hurt = new int64(0, 0);

  /** The damage of the last attack. */
  get _hurt(): int64 {
    return this.hurt;
  }

  override regNetLit(): void {
    this.aNetLit(18125, this.recvBase);
    this.aNetLit(18126, this.recvCities);
    this.aNetLit(18127, this.recvCityGuilds);
    this.aNetLit(18128, this.recvCityPlayers);
    this.aNetLit(18129, this.recvGuilds);
    this.aNetLit(18130, this.recvPlayers);
    this.aNetLit(18131, this.recvBoxes);
    this.aNetLit(18132, this.recvBoxTaken);
    this.aNetLit(18133, answer => {
      if (this.isDone(answer)) this.hurt = answer.damage;
    });
    this.aNetLit(18134, this.recvFlags);
    this.aNetLit(18135, ({ my_zone_id, zone_list }) => {
      if (zone_list.length) this.sendEvent(GUILD_WAR_SERVERS_EVT, { sSerId: my_zone_id, serIdLs: zone_list.map(({ zone_id }) => zone_id) });
    });
    g.RoleCtrl.addEventListener(update_role_attribute, event => {
      if (event.getDataArray()[0] === 'guild_id') this.guildChanged();
    }, this);
  }

  override reqDataBeforeEnter(): void {
    if (g.NetMgr.getTheServerDay() < firstDay) return;
    for (const command of [18125, 18126, 18131, 18134] as const) this.snMsg(command);
  }

  /** The days without war are over for who has played on since then. */
  override newDay(): void {
    if (!this.wrBaseDt) this.reqDataBeforeEnter();
  }

  override clearCtrlState(): void {
    this.clearRankDt();
    this.clearAward();
    this.wrBaseDt = undefined;
    this.cityLs = [];
  }

  /** What belongs to the guild is told anew. */
  private guildChanged() {
    this.clearRankDt();
    this.clearAward();
    this.reqDataBeforeEnter();
  }

  /** Whether the server has done what it was asked; if not, the player reads why. */
  isDone({ code, msg }: { code: number; msg: string }): boolean {
    if (!code) g.GlobalCtrl.showErrorMsg(msg);
    return !!code;
  }

  // ---- the state of the war

  send18125(): void {
    this.snMsg(18125);
  }

  getWrBaseDt(): GldWrBase | undefined {
    return this.wrBaseDt;
  }

  isKf(): boolean {
    return !!this.wrBaseDt?.isKf;
  }

  getAttacksLeft(): number {
    const { maxNums = 0, doneNums = 0 } = this.wrBaseDt ?? {};
    return maxNums - doneNums;
  }

  private recvBase(answer: Answer<18125>) {
    if (!this.isDone(answer)) return;
    const { is_cls, status, challenge_stime: sTime, challenge_etime: eTime, box_etime: awrdTime, challenge_times: doneNums } = answer;
    const base = this.wrBaseDt = {
      isKf: is_cls === 1, isOpen: status === 1, sTime, eTime, awrdTime, doneNums, maxNums: this.m_curModel.getGlbConfigs()?.role_times.value ?? 0,
    };
    const button = EActivityId.guideWar;
    if (base.isOpen) {
      g.CityCtrl.addAcivityBtn(button);
      g.CityCtrl.setAcivityBtnTime(button, eTime, 'gldwr');
    } else {
      g.CityCtrl.delAcivityBtn(button);
    }
    const canAttack = !!g.RoleCtrl.getRoleInfo()?.isHasGuild && base.isOpen && this.getAttacksLeft() > 0;
    g.RedCtrl.setRedDotState(GUILD_WAR_ATTACK_RED, GUILD_WAR_RED, canAttack);
    g.GuildCtrl.m_curModel.setGuildRed();
    g.CityCtrl.setAcivityBtnRed(button, canAttack);
    this.sendEvent(GUILD_WAR_STATE_EVT, base);
    this.setGldwrIcon();
  }

  private recvFlags({ has_box, is_before }: Answer<18134>) {
    g.RedCtrl.setRedDotState(GUILD_WAR_BOX_RED, GUILD_WAR_RED, has_box === 1);
    this.isEnter = is_before === 1;
    if (!this.isEnter) g.RedCtrl.setRedDotState(GUILD_WAR_ATTACK_RED, GUILD_WAR_RED, false);
    g.GuildCtrl.m_curModel.setGuildRed();
  }

  /** The city's button shows who fights. */
  setGldwrIcon(): void {
    if (this.wrBaseDt?.isOpen) g.CityCtrl.setGldwrIcon(this.isKf());
  }

  /** A phase has run out: the other one shows until the server tells more. */
  resetStatus(): void {
    if (!this.wrBaseDt) return;
    this.wrBaseDt.isOpen = !this.wrBaseDt.isOpen;
    this.sendEvent(GUILD_WAR_PHASE_EVT, this.wrBaseDt);
    this.send18125();
    // Who holds the cities now holds them to the end.
    this.send18126();
    this.send18134();
  }

  // ---- cities

  send18126(): void {
    this.snMsg(18126);
  }

  private recvCities(answer: Answer<18126>) {
    if (!this.isDone(answer) || !answer.city_occupy.length) return;
    const own = g.RoleCtrl.getRoleInfo()?.guild_id;
    this.cityLs = answer.city_occupy.map(({ city_id, guild_id, guild_name, combat_id, zone_id }): GldWrCity => ({
      cityId: city_id, cityIcon: this.m_curModel.getCityIcon(city_id), gldId: guild_id, gldName: guild_name, combatId: combat_id, serId: zone_id,
      isSelf: !guild_id.isEqualNum(0) && !!own?.isEqual(guild_id),
    })).toSorted((one, other) => one.cityId - other.cityId);
    this.sendEvent(GUILD_WAR_CITIES_EVT, ...this.cityLs);
  }

  /** The city that was looked at last, or the one at a place of the map. */
  getCityDt(index = this.cityIdx): GldWrCity | undefined {
    const city = this.cityLs[index];
    if (city) {
      city.cityName ??= this.m_curModel.getCityName(city.cityId);
      city.combatLs ??= g.RoleCtrl.getCurlModel().getUnitHeroConfig(city.combatId) ?? [];
    }
    return city;
  }

  /** Whom the line-up is set against; 0 nobody. */
  getChallengeUnitId(): number {
    return this.getCityDt()?.cityId ?? 0;
  }
}
