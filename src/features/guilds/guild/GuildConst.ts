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

/** The guild's record is there, or has changed. */
export const SCMD_18000 = eventNamed('SCMD_18000');
export const SCMD_18001 = eventNamed<[members: Answer<18001>]>('SCMD_18001');
/** Carries the guilds to choose from, one by one. */
export const SCMD_18006 = eventNamed<GuildListVo[]>('SCMD_18006');
/** Carries who has applied. */
export const SCMD_18014 = eventNamed<[applicants: Answer<18014>]>('SCMD_18014');
export const SCMD_18025 = eventNamed<[activity: Answer<18025>]>('SCMD_18025');
export const SCMD_18027 = eventNamed<[growth: Answer<18027>]>('SCMD_18027');
export const SCMD_18030 = eventNamed('SCMD_18030');
/** No art was lit. */
export const SCMD_18031 = eventNamed('SCMD_18031');
export const SCMD_18035 = eventNamed<[worship: Answer<18035>]>('SCMD_18035');
export const SCMD_18040 = eventNamed('SCMD_18040');
/** A member calls for aid. */
export const SCMD_18045 = eventNamed('SCMD_18045');
/** Carries who has helped the player or was helped by him, and what others did for each other. */
export const SCMD_18047 = eventNamed<[records: { myList: AidEvent[]; otherList: AidEvent[] }]>('SCMD_18047');
/** The dungeon: its bosses, the one that was asked for, and the player's attempts. */
export const SCMD_18050 = eventNamed('SCMD_18050');
export const SCMD_18051 = eventNamed('SCMD_18051');
export const SCMD_18052 = eventNamed('SCMD_18052');
/** The player has inspired the guild. */
export const SCMD_18055 = eventNamed('SCMD_18055');
/** Carries what an attempt was bought for. */
export const SCMD_18057 = eventNamed<[purchase: number]>('SCMD_18057');
/** Carries the boss whose rewards by rank are to show. */
export const GUILD_EVT7 = eventNamed<[boss: number]>('GUILD_EVT7');
/** Carries the member on whom an officer wants to act. */
export const GUILD_EVT1 = eventNamed<[member: GuildMember]>('GUILD_EVT1');
/** Carries the place of the request for which the player chooses pieces. */
export const GUILD_EVT4 = eventNamed<[pos: number]>('GUILD_EVT4');
/** Carries the career whose arts may be forgotten, and all their levels together. */
export const GUILD_EVT5 = eventNamed<[choice: { career: number; level: number }]>('GUILD_EVT5');
/** The guild's badges were reckoned anew. */
export const GUILD_EVT8 = eventNamed('GUILD_EVT8');
/** Another number of letters was sent today. */
export const EVT1 = eventNamed('e1');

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
