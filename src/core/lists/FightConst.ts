/** The vocabulary of round battles: their kinds, what their screens are told, and what the tables of skills, buffs and effects say. */
import type { BattleStats, CountColumn } from '../../features/battles/fight/ends/statistics.ts';
import type { BossResult, ExchangeValues, SuccessInfo } from '../../features/battles/fight/ends/successInfo.ts';
import type { FightRoleListVo } from '../../net/schema/battles/fight.ts';
import type { Answer } from '../../net/schema/index.ts';
import { eventNamed } from '../mvc/event.ts';

/** The kinds of battles, as a report tells its own. */
export const ERoundFightType = {
  /** Also what a result screen says that closes without a kind. */
  test: 0,
  hangup: 1,
  challenge: 2,
  dungeon: 3,
  guild: 4,
  endlessTrial: 5,
  expedition: 6,
  arena: 7,
  guildWar: 8,
  guildBoss: 9,
  guildBossSnatch: 10,
  warlords: 11,
  adventure: 12,
  fairyland_wei: 13,
  fairyland_shu: 14,
  fairyland_wu: 15,
  fairyland_qun: 16,
  warlordsKf: 17,
  kflol: 18,
  gldWr: 19,
  swd: 20,
  actBs: 21,
  maze: 22,
  dzrVd: 23,
  hyBs: 24,
  singCamp_wei: 25,
  singCamp_shu: 26,
  singCamp_wu: 27,
  singCamp_qun: 28,
  qmbg: 29,
  runningMan: 30,
  spiritAnimal_home_fight: 31,
  devilsea: 32,
  preView: 33,
  video: 99,
  share: 100,
  kflolVd: 101,
  xsFsn: 102,
  dzrfVd: 103,
  cstCd: 104,
  /** No battle. */
  none: 10000,
} as const;

/** The kinds of duels and of battles against a guild's boss, on their result screens. */
export const EFinghtExchangType = { qiecuo: 0, guildJg: 1, guildQd: 2 } as const;
export type FightExchangeType = (typeof EFinghtExchangType)[keyof typeof EFinghtExchangType];

// ---- what the result screens are told: each mode has an event of its own

/** The campaign was won; or any battle was lost. */
export const UPDATE_SUCCESS_RESULT_EVT = eventNamed<[info: SuccessInfo]>('UPDATE_SUCCESS_RESULT_EVT');
/** A battle against a guild's dungeon, the boss of the recruit events, a tower, dungeon or maze, the endless trial. */
export const UPDATE_GUILD_DUNGEON_SUCCESS_RESULT_EVT = eventNamed<[info: SuccessInfo]>('UPDATE_GUILD_DUNGEON_SUCCESS_RESULT_EVT');
export const RECRUIT_BOSS_RESULT_EVT = eventNamed<[info: SuccessInfo]>('UPDATE_HY_BOSS_RESULT_EVT');
export const UPDATE_EXPEDITION_SUCCESS_RESULT_EVT = eventNamed<[info: SuccessInfo]>('UPDATE_EXPEDITION_SUCCESS_RESULT_EVT');
export const ENDLESS_TRIAL_RESULT_EVT = eventNamed<[info: SuccessInfo]>('UPDATE_ET_SUCCESS_RESULT_EVT');
/** With the city that was attacked. */
export const GUILD_WAR_RESULT_EVT = eventNamed<[info: SuccessInfo, city?: { cityName: string }]>('FGT0_EVT');
export const YEAR_BEAST_RESULT_EVT = eventNamed<[result: BossResult]>('EVT0');
export const SPIRIT_GARDEN_RESULT_EVT = eventNamed<[info: SuccessInfo]>('SPIRIT_ANIMAL_TYPE_FIGHT');
export const DEVIL_SEA_RESULT_EVT = eventNamed<[info: SuccessInfo]>('DEVILSEA_TYPE_FIGHT');
/** Of duels, and of battles against a guild's boss. */
export const DUEL_SIDES_EVT = eventNamed<[sides: FightRoleListVo[]]>('SET_FIGHT_EXCHANG_END_EVT');
export const DUEL_RESULT_EVT =
  eventNamed<[kind: FightExchangeType, result: SuccessInfo | ExchangeValues, info?: SuccessInfo]>('SET_FIGHT_EXCHANG_TYPE');
/** The kind of a lost battle; and that it was one of the campaign. */
export const SET_FIGHT_FAIL_TYPE = eventNamed<[kind: number]>('SET_FIGHT_FAIL_TYPE');
export const CAMPAIGN_BATTLE_LOST_EVT = eventNamed('FIGHT_FAIL_START_TIME_EVT');
/** On the model of line-ups: who waits for the one that is being set. */
export const FIGHT_ENEMY_INFO_EVT = eventNamed<[enemies: Answer<14015>]>('FIGHT_ENEMY_INFO_EVT');
/** What each hero did, and which column of that is to show. */
export const BATTLE_STATISTICS_EVT = eventNamed<[stats: BattleStats]>('INIT_COUNT_UI_EVT');
export const BATTLE_STATISTICS_COLUMN_EVT = eventNamed<[column: CountColumn]>('SELECT_COUNT_EVT');

/** The battles that show what an offer brings. */
export const FightPreViewId = { NewFirstCharge: 1, MxAct: 2 } as const;

/** Up to these stages of the main line there is one battle speed, and up to the next two; from this VIP level on, three. */
export const SPEED_2_HOOK_ID = 11;
export const SPEED_3_HOOK_ID = 29;
export const SPEED_3_VIP_LEVEL = 4;

/** The kinds of skills. */
export const ESkillType = { none: 0, normal: 1, anger: 2, godPet: 4 } as const;

/** How a skill's damage is split over its blows: evenly, or with a share of its own for the last one. */
export const EFrameType = { almost: 1, maxLast: 2 } as const;

/** How a blow moves its target: not at all, back, up, both, or down where it stands. */
export const EShowType = { none: 0, fly: 1, air: 2, both: 3, local: 4 } as const;

/** How an effect is moved while it plays. */
export const EEftTweenType = { scale: 1, move: 2, rotate: 3 } as const;

/** Whether an effect plays once, or once for each target. */
export const EEftAtkType = { none: 0, single: 1 } as const;

/** What a buff does to the hero that carries it. */
export const EBuffActType = {
  none: 0, dizzy: 1, poison: 2, reduceHurt: 3, addHp: 4, benumb: 5, silent: 6, invincible: 7, burn: 8, freeCtl: 14,
  hpInvincible: 15, addHurt: 16, addRdcHurt: 17, unfreeCtl: 18, fightCtl: 20, weak: 21, adAtk: 22, exile: 23, link: 24, confuse: 26,
} as const;

const skillTypes: Record<number, string> = { [ESkillType.normal]: '普攻', [ESkillType.anger]: '技能', [ESkillType.godPet]: '神器' };

/** What a kind of skill is called; nothing for those that players don't tell apart. */
export function getSkillTypeStr(type: number): string | undefined {
  return skillTypes[type];
}
