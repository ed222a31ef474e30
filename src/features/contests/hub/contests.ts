/** The contests that the hub leads to: what each brings, when it runs, and how one gets there. */
import type { EventDispatcher } from '../../../engine/events.ts';
import { g } from '../../../core/g.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { getRewardListByReward, getRewardVoList, type RewardVo } from '../../../ui/item/rewards.ts';
import { ARENA_FREE_CHALLENGES_EVT, EArenaType } from '../arena/ArenaConst.ts';
import { IFightType } from '../crossFight/CFConst.ts';
import { LADDER_STANDING_EVT } from '../ladder/KfLolConst.ts';
import { SWORD_ARENA_STANDING_EVT } from '../swordArena/SwdConst.ts';
import { THREE_TEAMS_BADGES_EVT } from '../threeTeams/DzrConst.ts';
import type { TournamentCtrl } from '../tournament/TournamentCtrl.ts';
import { TOURNAMENT_STATE_EVT } from '../tournament/WarlordsConst.ts';

type Rewards = (RewardVo | null)[];

export interface Contest {
  /** Its part in the hub's skin. */
  part: string;
  picture: string;
  funId: number;
  /** It is fought between servers: only where enough of them stand together. */
  isGroupReady?(): boolean;
  needServerLab?: boolean;
  /** Nobody can enter it yet. */
  isPingBi?: boolean;
  getPreview?(): Rewards;
  isRed?(): boolean;
  /** Who tells that something has changed, and by which event. */
  model?(): EventDispatcher;
  event?: string;
  /** 0 while it runs, -1 if it has no time; otherwise when it begins, or ends. The arena writes its own time. */
  getOpenTime?(): number;
  /** Whether it begins at such a moment, rather than ends. */
  isStart?(time: number): boolean;
  /** What it says while it has no time. */
  getRule?(): string;
  open?(): void;
}

/** What both tournaments have in common; `preview` names the setting with their prizes. */
const tournament = (ctrl: () => TournamentCtrl, preview: string) => ({
  model: () => ctrl().m_curModel, event: TOURNAMENT_STATE_EVT, getPreview: () => getRewardVoList(ctrl().m_curModel.getConf(preview)),
  getOpenTime: () => ctrl().m_curModel.getOpenTime(), isStart: () => true, open: () => ctrl().openWarMainUi(),
});

/** The row of the ladder's settings that names its prizes. */
const ladderPreview = 15;

export const contests: readonly Contest[] = [
  {
    part: 'dxtItem', picture: 'dfc_bg_003', funId: FunOpenType.ARENA, model: () => g.ArenaCtrl.m_curModel, event: ARENA_FREE_CHALLENGES_EVT,
    getPreview: () => getRewardVoList(g.ArenaCtrl.getArenaBaseCofVo<string[]>(EArenaType.arena_reward_show)?.val),
    isRed: () => g.ArenaCtrl.isShowRed(), open: () => g.ArenaCtrl.opAnUi(),
  },
  {
    part: 'warlordsItem', picture: 'dfc_bg_004', funId: FunOpenType.QUN_XIAN_DUO_KUI, getRule: () => '开服三天后每周二、四开启',
    ...tournament(() => g.WarlordsCtrl, 'warlords_cfg_preview'),
  },
  {
    part: 'kfWarlordsItem', picture: 'dfc_bg_005', funId: FunOpenType.KF_WARLORDS, getRule: () => '开服三天后每周六开启',
    ...tournament(() => g.WarlordsKfCtrl, 'kfwarlords_cfg_preview'), isGroupReady: () => !!g.GlobalCtrl.crossWarlords, needServerLab: true,
  },
  {
    part: 'swdItem', picture: 'dfc_bg_007', funId: FunOpenType.SWD, isGroupReady: () => g.SwdCtrl.opSwd, model: () => g.SwdCtrl.m_curModel, event: SWORD_ARENA_STANDING_EVT,
    getPreview: () => getRewardVoList(g.SwdCtrl.m_curModel.getConf('kf_arena_preview')), isRed: () => g.SwdCtrl.isShowRed(),
    getOpenTime: () => g.SwdCtrl.getOpenTime(), isStart: time => g.SwdCtrl.bsDt?.next_time === time,
    getRule: () => g.CFightCtrl.getOpenTips(IFightType.swd), open: () => g.SwdCtrl.opMain(),
  },
  {
    part: 'kfLolItem', picture: 'dfc_bg_006', funId: FunOpenType.KFLOL, isGroupReady: () => !!g.KfLolCtrl.kfLolStatus,
    model: () => g.KfLolCtrl.m_curModel, event: LADDER_STANDING_EVT,
    // Without their numbers.
    getPreview: () => getRewardListByReward(g.KfLolCtrl.m_curModel.gDConValue<string>(ladderPreview)?.val).map(one => one && { ...one, quantity: 0 }),
    isRed: () => g.KfLolCtrl.getKfLolRed(), getOpenTime: () => g.KfLolCtrl.getOpenTime(),
    isStart: time => g.KfLolCtrl.getLolMainInfo()?.season_start_time === time, getRule: () => '未开启', open: () => g.KfLolCtrl.openKfLolUi(),
  },
  {
    part: 'dzrItem', picture: 'dfc_bg_009', funId: FunOpenType.DZR, event: THREE_TEAMS_BADGES_EVT, model: () => g.DzrCtrl.m_curModel, isRed: () => g.DzrCtrl.dzrRed,
    getOpenTime: () => g.DzrCtrl.getOpenTime(), isStart: () => !g.DzrCtrl.mainDt?.status, getRule: () => '每周二、四、六开启', open: () => g.DzrCtrl.opDzrUi(),
  },
  { part: 'temp3', picture: 'dfc_bg_008', funId: FunOpenType.DIVINE_WAR, isPingBi: true },
];
