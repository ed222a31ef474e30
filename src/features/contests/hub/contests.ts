/** The contests that the hub leads to: what each brings, when it runs, and how one gets there. */
import type { EventDispatcher } from '../../../engine/events.ts';
import { ask, g, tell } from '../../../core/g.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { getRewardListByReward, getRewardVoList, type RewardVo } from '../../../ui/item/rewards.ts';
import { CHALLENGE_BTN_EVT, EArenaType } from '../arena/ArenaConst.ts';
import { IFightType } from '../crossFight/CFConst.ts';
import { EVT0 } from '../swordArena/SwdConst.ts';

type Rewards = (RewardVo | null)[];

/** What the hub asks of a contest's model. */
interface ContestModel extends EventDispatcher {
  getConf(name: string): string[] | null;
  /** 0 while it runs, -1 if it has no time; otherwise when it begins, or ends. */
  getOpenTime(): number;
}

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
  model?(): EventDispatcher | undefined;
  event?: string;
  /** As `getOpenTime` of a contest's model; the arena writes its own time. */
  getOpenTime?(): number;
  /** Whether it begins at such a moment, rather than ends. */
  isStart?(time: number): boolean;
  /** What it says while it has no time. */
  getRule?(): string;
  open?(): void;
}

const isStart = () => true;
const warlords = () => tell('WarlordsCtrl', 'getCurlModel') as ContestModel | undefined;
const kfWarlords = () => tell('WarlordsKfCtrl', 'getCurlModel') as ContestModel | undefined;
const ladder = () => tell('KfLolCtrl', 'getCurlModel') as (EventDispatcher & { gDConValue(key: number): { val: string } | undefined }) | undefined;

/** The row of the ladder's settings that names its prizes. */
const ladderPreview = 15;

export const contests: Contest[] = [
  {
    part: 'dxtItem', picture: 'dfc_bg_003', funId: FunOpenType.ARENA, event: CHALLENGE_BTN_EVT, model: () => g.ArenaCtrl.m_curModel,
    getPreview: () => getRewardVoList(g.ArenaCtrl.getArenaBaseCofVo<string[]>(EArenaType.arena_reward_show)?.val),
    isRed: () => g.ArenaCtrl.isShowRed(), open: () => g.ArenaCtrl.opAnUi(),
  },
  {
    part: 'warlordsItem', picture: 'dfc_bg_004', funId: FunOpenType.QUN_XIAN_DUO_KUI, event: 'S14241_EVT', model: warlords,
    getPreview: () => getRewardVoList(warlords()?.getConf('warlords_cfg_preview')), getOpenTime: () => warlords()?.getOpenTime() ?? -1, isStart,
    getRule: () => '开服三天后每周二、四开启', open: () => tell('WarlordsCtrl', 'openWarMainUi'),
  },
  {
    part: 'kfWarlordsItem', picture: 'dfc_bg_005', funId: FunOpenType.KF_WARLORDS, event: 'S14241_EVT', model: kfWarlords,
    isGroupReady: () => !!g.GlobalCtrl.crossWarlords, needServerLab: true,
    getPreview: () => getRewardVoList(kfWarlords()?.getConf('kfwarlords_cfg_preview')), getOpenTime: () => kfWarlords()?.getOpenTime() ?? -1, isStart,
    getRule: () => '开服三天后每周六开启', open: () => tell('WarlordsKfCtrl', 'openWarMainUi'),
  },
  {
    part: 'swdItem', picture: 'dfc_bg_007', funId: FunOpenType.SWD, event: EVT0, model: () => g.SwdCtrl.m_curModel, isGroupReady: () => g.SwdCtrl.opSwd,
    getPreview: () => getRewardVoList(g.SwdCtrl.m_curModel.getConf('kf_arena_preview')), isRed: () => g.SwdCtrl.isShowRed(),
    getOpenTime: () => g.SwdCtrl.getOpenTime(), isStart: time => g.SwdCtrl.bsDt?.next_time === time,
    getRule: () => g.CFightCtrl.getOpenTips(IFightType.swd), open: () => g.SwdCtrl.opMain(),
  },
  {
    part: 'kfLolItem', picture: 'dfc_bg_006', funId: FunOpenType.KFLOL, event: 'SCMD_14301', model: ladder,
    isGroupReady: () => !!ask('KfLolCtrl', 'kfLolStatus'),
    // Without their numbers.
    getPreview: () => getRewardListByReward(ladder()?.gDConValue(ladderPreview)?.val).map(one => one && { ...one, quantity: 0 }),
    isRed: () => !!tell('KfLolCtrl', 'getKfLolRed'), getOpenTime: () => tell('KfLolCtrl', 'getOpenTime') as number | undefined ?? -1,
    isStart: time => (tell('KfLolCtrl', 'getLolMainInfo') as { season_start_time: number } | undefined)?.season_start_time === time,
    getRule: () => '未开启', open: () => tell('KfLolCtrl', 'openKfLolUi'),
  },
  { part: 'temp3', picture: 'dfc_bg_008', funId: FunOpenType.DIVINE_WAR, isPingBi: true },
];
