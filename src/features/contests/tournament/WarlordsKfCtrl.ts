import { g } from '../../../core/g.ts';
import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { RankListItemVo } from '../rankings/records.ts';
import { crossEdition } from './editions.ts';
import { type ContestState, fullName } from './records.ts';
import { TournamentCtrl } from './TournamentCtrl.ts';
import { contestStatus } from './WarlordsConst.ts';

/** Players give their support to a player, and in two more lists to a zone. */
const [ofPlayers, ofZones, ofMoreZones] = [0, 1, 2];

/** 乾坤大会, the tournament between servers. */
export class WarlordsKfCtrl extends TournamentCtrl {
  protected override readonly buttonTexts = { [contestStatus.runs]: '角逐中', [contestStatus.over]: '冠军之路', [contestStatus.announced]: '可竞猜' };

  constructor() {
    super(crossEdition);
  }

  override regNetLit(): void {
    super.regNetLit();
    const model = this.m_curModel;
    this.aNetLit(14285, list => model.setSupport(ofPlayers, list));
    this.aNetLit(14286, list => model.setSupport(ofZones, list));
    this.aNetLit(14287, list => model.setSupport(ofMoreZones, list));
    this.aNetLit(14288, this.recvRanking);
    this.aNetLit(14289, answer => {
      if (this.isGranted(answer)) model.setSupported(ofPlayers, one => 'role_id' in one && one.role_id.isEqual(answer.role_id));
    });
    this.aNetLit(14290, answer => this.supported(ofZones, answer));
    this.aNetLit(14291, answer => this.supported(ofMoreZones, answer));
    this.aNetLit(14292, this.isGranted);
  }

  protected override showButton(state: ContestState): void {
    super.showButton(state);
    if (state.status === contestStatus.announced) for (const command of [14285, 14286, 14287] as const) this.snMsg(command);
  }

  private supported(list: number, answer: Answer<14290>) {
    if (this.isGranted(answer)) this.m_curModel.setSupported(list, one => 'zone_aid' in one && one.zone_aid === answer.zone_aid);
  }

  protected override play(record_id: int64): void {
    if (g.FightCtrl.gCanFight(1)) this.snMsg(14292, { record_id });
  }

  // ---- the ranking

  override showRanking(): void {
    if (!g.GuideCtrl.isGuideIng) this.snMsg(14288);
  }

  private recvRanking({ list }: Answer<14288>) {
    const role = g.RoleCtrl.getRoleInfo();
    const own = list.find(({ role_id }) => role?.rid.isEqual(role_id));
    const rows = list.map((one): RankListItemVo => ({
      rank: one.pos, zoneId: one.zone_id, name: fullName(one), val2: one.fc, heroHeadData: { id: one.role_id, level: one.lev, looks: one.looks },
    }));
    g.RankCtrl.showRankListPopUi2([{ isMy: true, rank: own?.pos, val2: own?.fc ?? role?.fc }, rows]);
  }
}
