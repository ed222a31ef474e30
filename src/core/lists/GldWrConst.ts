/** The war of the guilds: what its model tells, its badges, and its words. */
import type { GldWrAwardInfo, GldWrBase, GldWrCity, GldWrRank } from '../../features/guilds/war/records.ts';
import { eventNamed } from '../mvc/event.ts';

export const GUILD_WAR_STATE_EVT = eventNamed<[base: GldWrBase]>('GW0_EVT');
/** One by one. */
export const GUILD_WAR_CITIES_EVT = eventNamed<GldWrCity[]>('GW1_EVT');
/** A phase has run out, and the other one begins. */
export const GUILD_WAR_PHASE_EVT = eventNamed<[base: GldWrBase]>('GW2_EVT');
/** The city that was tapped, and the one that may be attacked. */
export const GUILD_WAR_CITY_EVT = eventNamed<[city: GldWrCity]>('GW3_EVT');
export const GUILD_WAR_TARGET_EVT = eventNamed<[city: GldWrCity]>('GW4_EVT');
/** Who has done how much in a city, and in all of them. */
export const GUILD_WAR_CITY_RANKING_EVT = eventNamed<[rank: GldWrRank]>('GW5_EVT');
export const GUILD_WAR_RANKING_EVT = eventNamed<[rank: GldWrRank]>('GW6_EVT');
export const GUILD_WAR_AWARDS_EVT = eventNamed<[awards: GldWrAwardInfo]>('GW7_EVT');
/** Carries how many seconds are left to take boxes. */
export const GUILD_WAR_BOX_TIME_EVT = eventNamed<[left: number]>('GW8_EVT');
/** Carries the player's server, and all that take part. */
export const GUILD_WAR_SERVERS_EVT = eventNamed<[servers: { sSerId: number; serIdLs: number[] }]>('GW12_EVT');

/** Badges of the older tree: cities can be attacked, a box waits, and either of them. The guild's badge and its home look at the last. */
export const GUILD_WAR_ATTACK_RED = 'GW9_EVT';
export const GUILD_WAR_BOX_RED = 'GW10_EVT';
export const GUILD_WAR_RED = 'GW11_EVT';

/** The map is asked for each time so many seconds have gone. */
export const TICK_SGC = 10;

/** Rankings of guilds and of players: in a city, and over all. */
export const ERkDt = { cGldType0: 0, cPsnType1: 1, aGldType2: 2, aPsnType3: 3 } as const;

/** By the kind of boxes less 1; all later kinds are like the last. */
export const BOXNAME = ['百宗伐逆冠军宝箱', '百宗伐逆亚军宝箱', '百宗伐逆季军宝箱', '百宗伐逆激励宝箱'] as const;
export const BOXNAME_2 = ['冠军', '亚军', '季军', '激励'] as const;
export const BOXIC_SGC = ['jt_pic_bx2', 'jt_pic_bx01', 'jt_pic_bx1', 'jt_pic_bx0'] as const;
