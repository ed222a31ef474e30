/** The vocabulary of guilds, and what their model tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';

export type GuildRecord = Answer<18000>;
export type GuildMember = Answer<18001>['members'][number];
export type GuildApplicant = Answer<18014>['list'][number];

/** Posts; who stands above a member has a part in leading the guild. */
export const Positions = { Member: 10, Elder: 60, ScoutLeader: 80, Leader: 100 } as const;
export type Position = (typeof Positions)[keyof typeof Positions];

export const PositionName: Readonly<Record<Position, string>> = {
  [Positions.Member]: '团员', [Positions.Elder]: '长老', [Positions.ScoutLeader]: '副掌门', [Positions.Leader]: '掌门',
};

/** The sheets of all the guild's screens. */
export const guildSheets = ['guild.json', 'guild3.json'] as const;

/** How players join: at once, or when an officer has accepted them. */
export const JoinType = { open: 1, approved: 2 } as const;

/** The numbers of settings: from which level, or for how many yuan, somebody may found; what a new name and an announcement cost. */
export const settings = { foundingLevel: 2, namePrice: 5, announcementPrice: 7, foundingCharge: 21 } as const;

/** Or its record has come. */
export const GUILD_CHANGED_EVT = eventNamed('SCMD_18000');
export const GUILD_MEMBERS_EVT = eventNamed<[members: Answer<18001>]>('SCMD_18001');
export const GUILDS_TO_JOIN_EVT = eventNamed<GuildListVo[]>('SCMD_18006');
export const GUILD_APPLICANTS_EVT = eventNamed<[applicants: Answer<18014>]>('SCMD_18014');
export const GUILD_ACTIVITY_EVT = eventNamed<[activity: Answer<18025>]>('SCMD_18025');
export const GUILD_GROWTH_EVT = eventNamed<[growth: Answer<18027>]>('SCMD_18027');
export const GUILD_ARTS_EVT = eventNamed('SCMD_18030');
export const GUILD_ART_NOT_LIT_EVT = eventNamed('SCMD_18031');
export const GUILD_WORSHIP_EVT = eventNamed<[worship: Answer<18035>]>('SCMD_18035');
export const GUILD_AID_EVT = eventNamed('SCMD_18040');
export const GUILD_AID_CALL_EVT = eventNamed('SCMD_18045');
/** Who has helped the player or was helped by him, and what others did for each other. */
export const GUILD_AID_RECORDS_EVT = eventNamed<[records: { myList: AidEvent[]; otherList: AidEvent[] }]>('SCMD_18047');
/** Which of its bosses have fallen, and which one stands now. */
export const GUILD_DUNGEON_EVT = eventNamed('SCMD_18050');
export const GUILD_DUNGEON_BOSS_EVT = eventNamed('SCMD_18051');
export const GUILD_DUNGEON_ATTEMPTS_EVT = eventNamed('SCMD_18052');
/** By the player. */
export const GUILD_INSPIRED_EVT = eventNamed('SCMD_18055');
/** Carries what an attempt was bought for. */
export const GUILD_DUNGEON_ATTEMPT_BOUGHT_EVT = eventNamed<[purchase: number]>('SCMD_18057');
/** Those of this boss are to show. */
export const GUILD_DUNGEON_RANK_REWARDS_EVT = eventNamed<[boss: number]>('GUILD_EVT7');
/** An officer wants to act on him. */
export const GUILD_MEMBER_MANAGED_EVT = eventNamed<[member: GuildMember]>('GUILD_EVT1');
/** Carries the place of the request for which the player chooses pieces. */
export const GUILD_AID_PLACE_EVT = eventNamed<[pos: number]>('GUILD_EVT4');
/** Carries the career whose arts may be forgotten, and all their levels together. */
export const GUILD_FORGET_ARTS_EVT = eventNamed<[choice: { career: number; level: number }]>('GUILD_EVT5');
export const GUILD_BADGES_EVT = eventNamed('GUILD_EVT8');
/** The guild's badge in the older tree: all that can light its house hangs below. */
export const GUILD_RED = 'GUILD_RED';
/** Another number of them was sent. */
export const GUILD_LETTERS_TODAY_EVT = eventNamed('e1');

/** A guild in the list, and its place there. */
export type GuildListVo = Answer<18006>['guild_list'][number] & { rank: number };

/** Somebody has given pieces to somebody; of the player's own records the other one is named, and type 1 is what the player gave. */
export interface AidEvent {
  time: number;
  name: string;
  name2: string;
  vip: number;
  vip2: number;
  type: number;
  baseId: number;
  num: number;
}
