import { g } from '../../../core/g.ts';
import { update_role_attribute, update_role_data } from '../../../core/lists/GlobalConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { joined } from '../../../core/utils/join.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { int64 } from '../../../net/int64.ts';
import * as activity from './activity/operations.ts';
import * as aid from './aid/operations.ts';
import * as announcements from './announcements.ts';
import * as dungeon from './dungeon/operations.ts';
import { GuildModel } from './GuildModel.ts';
import * as management from './management.ts';
import * as membership from './membership.ts';
import * as openings from './openings.ts';
import * as skills from './skills/operations.ts';
import * as worship from './worship/operations.ts';

/** All that only members see. */
const memberViews = Object.values(ViewConst).filter(name =>
  /^(guild|gldWr|gldBs)/i.test(name) && name !== ViewConst.guildListUi && name !== ViewConst.guildCreateUi);

/** The player's guild, and how he finds one. */
export class GuildCtrl extends joined(CtrlBase<GuildModel>, activity, aid, announcements, dungeon, management, membership, openings, skills, worship) {
  override m_curModel = new GuildModel();
  /** Since play began, nobody has asked yet who applies to the guild. */
  init_send = true;
  /** The boss for which the line-up was opened last. */
  guildDungeonId = 0;
  /** How the last fight in the dungeon went. */
  m_isChallengeSuccess = false;
  m_hurt?: int64;

  get isChallengeSuccess(): boolean {
    return this.m_isChallengeSuccess;
  }

  get hurt(): int64 | undefined {
    return this.m_hurt;
  }

  override regNetLit(): void {
    const say = ({ msg }: { msg: string }) => g.GlobalCtrl.showErrorMsg(msg);
    this.aNetLit(18000, this.scmd18000);
    this.aNetLit(18001, this.scmd18001);
    this.aNetLit(18003, this.scmd18003);
    this.aNetLit(18004, this.scmd18004);
    this.aNetLit(18005, this.scmd18005);
    this.aNetLit(18006, this.scmd18006);
    for (const command of [18008, 18009, 18021] as const) this.aNetLit(command, this.onMemberManaged);
    this.aNetLit(18010, this.scmd18010);
    this.aNetLit(18012, this.scmd18012);
    this.aNetLit(18013, this.scmd18013);
    this.aNetLit(18014, this.scmd18014);
    this.aNetLit(18015, this.scmd18015);
    this.aNetLit(18019, this.scmd18019);
    this.aNetLit(18020, say);
    this.aNetLit(18022, this.scmd18022);
    this.aNetLit(18023, this.scmd18023);
    this.aNetLit(18027, this.scmd18027);
    this.aNetLit(18024, this.scmd18024);
    this.aNetLit(18025, record => this.m_curModel.scmd18025Handler(record));
    this.aNetLit(18026, this.scmd18026);
    this.aNetLit(18030, record => this.m_curModel.scmd18030Handler(record));
    this.aNetLit(18031, this.scmd18031);
    this.aNetLit(18032, this.scmd18032);
    this.aNetLit(18035, record => this.m_curModel.scmd18035Handler(record));
    this.aNetLit(18036, this.scmd18036);
    this.aNetLit(18037, this.scmd18037);
    this.aNetLit(18040, record => this.m_curModel.scmd18040Handler(record));
    this.aNetLit(18041, this.scmd18041);
    this.aNetLit(18042, this.scmd18042);
    this.aNetLit(18043, this.scmd18043);
    this.aNetLit(18044, this.scmd18044);
    this.aNetLit(18045, this.scmd18045);
    this.aNetLit(18046, say);
    this.aNetLit(18047, this.scmd18047);
    this.aNetLit(18048, this.scmd18048);
    this.aNetLit(18050, record => this.m_curModel.scmd18050Handler(record));
    this.aNetLit(18051, record => this.m_curModel.scmd18051Handler(record));
    this.aNetLit(18052, record => this.m_curModel.scmd18052Handler(record));
    this.aNetLit(18053, this.scmd18053);
    this.aNetLit(18054, say);
    this.aNetLit(18055, this.scmd18055);
    this.aNetLit(18056, say);
    this.aNetLit(18057, this.scmd18057);
    for (const command of [18058, 18059] as const) this.aNetLit(command, changes => this.m_curModel.changeDungeonRecord(changes));
    this.aNetLit(18099, say);
    g.RoleCtrl.addEventListener(update_role_attribute, this.attributeChanged, this);
    g.RoleCtrl.addEventListener(update_role_data, this.roleTold, this);
  }

  /** The guild, and all that its features keep. */
  override reqDataBeforeEnter(): void {
    for (const command of [18000, 18025, 18030, 18035, 18040, 18052] as const) this.snMsg(command);
  }

  override clearCtrlState(): void {
    this.init_send = true;
    this.m_curModel.clearCtrlState();
  }

  /** He may have lost his guild while the line was down. */
  private roleTold() {
    if (this.m_curModel.guildInfo && !g.RoleCtrl.getRoleInfo()?.isHasGuild) this.guildLost();
  }

  private attributeChanged(event: Notice<typeof update_role_attribute>) {
    const [field, value, before] = event.getDataArray();
    if (field === 'guild_id') {
      if (value.isEqualNum(0)) this.guildLost();
      else this.guildJoined();
    } else if (field === 'lev') {
      this.m_curModel.setGuildRed();
    } else if (field === 'contribution' && value > (before ?? 0)) {
      this.m_curModel.lookAtSkillsAgain();
    }
  }

  /** Who was looking for a guild enters its home; who is elsewhere stays there. */
  private guildJoined() {
    this.reqDataBeforeEnter();
    if (!g.ViewMgr.viewIsVisible(ViewConst.guildListUi)) return g.ViewMgr.showTips('您已加入宗门');
    this.closeView(ViewConst.guildListUi);
    this.openGuildMainFunc();
  }

  private guildLost() {
    for (const view of memberViews) this.closeView(view);
    this.m_curModel.forgetGuild();
    this.m_curModel.setGuildRed();
  }
}
