import { g } from '../../../core/g.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { getRewardVoList } from '../../../ui/item/rewards.ts';
import * as GldBsConst from './GldBsConst.ts';
import { GldBsModel, type RankBand } from './GldBsModel.ts';
import { isFightLeft } from './phases.ts';

const help = 1015;
const sheets = ['guild.json'];
/** From which level of a player, and day of the server, something waits there. */
const [leastLevel, firstDay] = [18, 2];

type Target = Answer<31205>['snatch_list'][number];

/** The great boss, which all guilds strike in the morning; in the afternoon players snatch the score from each other. */
export class GldBsCtrl extends CtrlBase<GldBsModel> {
  override m_curModel = new GldBsModel();
  /** The player can still fight, as the server last told. */
  private m_red = false;
  /** From whom he is about to snatch. */
  private m_qd_id?: int64;
  /** The answers to his last fights, until their results close. */
  private m_scmd31204?: Answer<31204>;
  private m_scmd31206?: Answer<31206>;

  override regNetLit(): void {
    this.aNetLit(31201, this.recvInfo);
    this.aNetLit(31202, this.recvGuilds);
    this.aNetLit(31203, this.recvPlayers);
    this.aNetLit(31204, this.recvAttack);
    this.aNetLit(31205, this.recvTargets);
    this.aNetLit(31206, this.recvSnatch);
    this.aNetLit(31207, this.recvGuildRewards);
    this.aNetLit(31208, this.recvOwnRewards);
    this.aNetLit(31209, snatch => this.sendEvent(GldBsConst.GREAT_BOSS_LINE_ADDED_EVT, lineOfSnatch(snatch)));
    this.aNetLit(31210, ({ list }) => this.sendEvent(GldBsConst.GREAT_BOSS_LINES_EVT, list.map(lineOfSnatch)));
    this.aNetLit(31211, ({ list }) => this.sendEvent(GldBsConst.GREAT_BOSS_LINES_EVT, list.map(lineOfDamage)));
    this.aNetLit(31212, blow => this.sendEvent(GldBsConst.GREAT_BOSS_LINE_ADDED_EVT, lineOfDamage(blow)));
    this.aNetLit(31213, this.recvRecords);
  }

  override reqDataBeforeEnter(): void {
    this.send31201();
  }

  override clearCtrlState(): void {
    this.m_red = false;
    this.m_qd_id = this.m_scmd31204 = this.m_scmd31206 = undefined;
  }

  // ---- requests

  send31201(): void {
    this.snMsg(31201);
  }

  send31202(): void {
    this.snMsg(31202);
  }

  send31203(): void {
    this.snMsg(31203);
  }

  send31204(): void {
    this.snMsg(31204);
  }

  send31205(): void {
    this.snMsg(31205);
  }

  send31206(id: int64): void {
    this.snMsg(31206, { id });
  }

  send31207(): void {
    this.snMsg(31207);
  }

  send31208(): void {
    this.snMsg(31208);
  }

  send31210(): void {
    this.snMsg(31210);
  }

  send31211(): void {
    this.snMsg(31211);
  }

  send31213(): void {
    this.snMsg(31213);
  }

  // ---- screens

  openGldBsUi(): void {
    const role = g.RoleCtrl.getRoleInfo();
    if (!role) return;
    if (role.isHasGuild) this.showView(ViewConst.gldBsUi, sheets);
    else g.GlobalCtrl.showErrorMsg('尚未加入宗门');
  }

  /** The screen has been created. */
  exeGldBsUi(): void {
    this.send31201();
  }

  closeGldBsUi(): void {
    this.closeView(ViewConst.gldBsUi);
  }

  openScUi(): void {
    this.showViewThen(ViewConst.gldBsScUi, () => this.send31205(), sheets);
  }

  openRwrdUi(): void {
    this.showView(ViewConst.gldBsRwrdUi, sheets);
  }

  openRcrdUi(): void {
    this.showViewThen(ViewConst.gldBsRcrdUi, () => this.send31213(), sheets);
  }

  clkHelp(): void {
    g.TipsCtrl.showTipsByNum(help);
  }

  // ---- the day

  private recvInfo(answer: Answer<31201>) {
    const info: GldBsConst.GldBsInfoVo = {
      fgId: answer.figure_id, tzSTime: answer.challenge_stime, tzETime: answer.challenge_etime, qdSTime: answer.snatch_stime,
      qdETime: answer.snatch_etime, tzNums: answer.boss_times, qdNums: answer.snatch_times, nextTzTime: answer.next_boss_time,
      nextQdTime: answer.next_snatch_time,
    };
    this.sendEvent(GldBsConst.GREAT_BOSS_DAY_EVT, info);
    this.updateRed(info);
  }

  updateRed(info: GldBsConst.GldBsInfoVo): void {
    this.m_red = isFightLeft(info);
    g.EpncCtrl.chkEpncRed();
    g.GuildCtrl.m_curModel.setGuildRed();
  }

  /** Whether a fight waits for the player; one without a guild couldn't put that out. */
  getRed(): boolean {
    const role = g.RoleCtrl.getRoleInfo();
    return this.m_red && !!role?.isHasGuild && role.lev >= leastLevel && g.NetMgr.getTheServerDay() >= firstDay;
  }

  // ---- rankings and what they bring

  private recvGuilds({ rank_list, self_guild_nth, self_guild_score, num, name }: Answer<31202>) {
    this.sendEvent(GldBsConst.GREAT_BOSS_RANKING_EVT, {
      isSingle: false, rank: self_guild_nth, score: self_guild_score.dataNum, name: num > 0 ? name : '',
      rankLs: rank_list.map(one => ({ isSingle: false, name: one.name, rank: one.nth, score: one.score.dataNum, roleNum: one.num })),
    });
  }

  private recvPlayers({ rank_list, self_nth, self_boss_score, self_snatch_score }: Answer<31203>) {
    this.sendEvent(GldBsConst.GREAT_BOSS_RANKING_EVT, {
      isSingle: true, ...ownPlace(self_nth, self_boss_score, self_snatch_score),
      rankLs: rank_list.map(({ name, nth, vip_lev, boss_score, snatch_score }) =>
        ({ isSingle: true, name, rank: nth, vipLv: vip_lev, score: boss_score.dataNum + snatch_score.dataNum })),
    });
  }

  private recvGuildRewards({ world_lv, unit_id, self_guild_nth }: Answer<31207>) {
    const bands = this.m_curModel.getGroupRankReward.filter(row =>
      row.world_lev_lower <= world_lv && world_lv <= row.world_lev_upper && row.unit_id === unit_id);
    this.tellRewards(bands, self_guild_nth, false);
  }

  private recvOwnRewards({ self_nth }: Answer<31208>) {
    this.tellRewards(this.m_curModel.getSingleRankReward, self_nth, true);
  }

  private tellRewards(bands: RankBand[], rank: number, isSingle: boolean) {
    const rows = bands.map(({ lower, upper, award }) => ({ isSingle, minRank: lower, maxRank: upper, goodsLs: getRewardVoList(award) }));
    const reached = rows.filter(({ minRank, maxRank }) => minRank <= rank && rank <= maxRank);
    const place = reached.length ? rank : 0;
    this.sendEvent(GldBsConst.GREAT_BOSS_REWARDS_EVT, { rows, own: { isSingle, minRank: place, maxRank: place, goodsLs: reached.flatMap(({ goodsLs }) => goodsLs) } });
  }

  // ---- the attack on the boss

  /** Its line-up is saved. */
  jgHandler(): void {
    if (g.FightCtrl.gCanFight()) this.send31204();
  }

  private recvAttack(answer: Answer<31204>) {
    if (!answer.res) return g.GlobalCtrl.showErrorMsg(answer.msg);
    this.m_scmd31204 = answer;
    g.MainCtrl.selectMainFunc(funcGroup.fight);
  }

  get31204Data(): Answer<31204> | undefined {
    return this.m_scmd31204;
  }

  clear31204Data(): void {
    this.m_scmd31204 = undefined;
  }

  // ---- snatching

  private recvTargets({ snatch_list, self_nth, self_boss_score, self_snatch_score }: Answer<31205>) {
    this.sendEvent(GldBsConst.GREAT_BOSS_TARGETS_EVT, { list: snatch_list.map(targetOf), ...ownPlace(self_nth, self_boss_score, self_snatch_score) });
  }

  setQdId(id: int64): void {
    this.m_qd_id = id;
  }

  getQdId(): int64 | undefined {
    return this.m_qd_id;
  }

  /** Its line-up is saved. */
  qdHandler(): void {
    const id = this.m_qd_id;
    this.m_qd_id = undefined;
    if (id && g.FightCtrl.gCanFight()) this.send31206(id);
    else this.chooseAgain();
  }

  /** Nothing came of it: the line-up would lead nowhere, and gives way to the targets as they are now. */
  private chooseAgain() {
    if (!g.ViewMgr.viewIsVisible(ViewConst.embattleUi)) return;
    this.closeView(ViewConst.embattleUi);
    this.openScUi();
  }

  private recvSnatch(answer: Answer<31206>) {
    if (!answer.res) {
      g.GlobalCtrl.showErrorMsg(answer.msg);
      return this.chooseAgain();
    }
    this.m_scmd31206 = answer;
    g.MainCtrl.selectMainFunc(funcGroup.fight);
  }

  get31206Data(): Answer<31206> | undefined {
    return this.m_scmd31206;
  }

  clear31206Data(): void {
    this.m_scmd31206 = undefined;
  }

  private recvRecords({ log_list }: Answer<31213>) {
    this.sendEvent(GldBsConst.GREAT_BOSS_SNATCH_LOG_EVT, log_list.map(({ month, day, day_log_list }) => ({
      month, day, logLs: day_log_list.map(({ log_type, name, vip, score, time }) => ({ logType: log_type, name, vip, score: score.dataNum, time })),
    })));
  }
}

const ownPlace = (rank: number, bossScore: int64, snatchScore: int64) =>
  ({ rank, score: bossScore.dataNum + snatchScore.dataNum, name: g.RoleCtrl.getRoleInfo()?.name ?? '' });

function targetOf({ pos_list, hero_list, ...one }: Target): GldBsConst.GldBsTargetVo {
  const heroLs = [1, 2, 3, 4, 5, 6].map(place => {
    const standing = pos_list.find(({ pos }) => pos === place);
    const hero = standing && hero_list.find(({ id }) => id === standing.id);
    return hero ? g.HeroCtrl.get20001Data(hero, false) : null;
  });
  return {
    id: one.id, vipLv: one.vip_lev, name: one.name, bsScore: one.boss_score.dataNum, qdScore: one.snatch_score.dataNum, nth: one.nth,
    realm_lev: one.realm_lev, power: one.fc, guildName: one.guild_name, heroLs,
  };
}

const lineOfSnatch = ({ result, name, name2, score }: Answer<31209>) =>
  result === 1 ? `${name2}被${name}抢走${score.dataNum}积分` : `${name}技不如人，抢夺${name2}失败`;

const lineOfDamage = ({ name, damage }: Answer<31212>) => `${name}在百宗伐逆中造成了${damage.dataNum}伤害`;
