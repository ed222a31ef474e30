/** The vocabulary of the chat, and what its model tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { ChatData } from './ChatData.ts';

/** Where something is said. Some are only for the server's notices, and some have no tab. */
export const ChatChannel = {
  Mix: 0, World: 1, Team: 2, Scene: 3, Guild: 4, Private: 5, Bubble: 6, Danmaku: 7, MixWorld: 8, Group: 9, TeamStatic: 10, Personage: 11,
  Trumpet: 12, Recruit: 13, Province: 14, XIANYUAN: 15, Hearsay: 100, System: 101, Answer: 102,
} as const;

/** What the channels are called, by their numbers. */
export const ChatChannelName: Record<number, string | undefined> = {
  0: '综合', 1: '世界', 2: '队伍', 3: '场景', 4: '宗门', 5: '私聊', 7: '弹幕', 8: '跨服', 9: '群聊', 10: '固队', 11: '个人', 12: '传音', 13: '招募',
  14: '同省', 15: '仙缘', 100: '传闻', 101: '系统', 102: '抢答',
};

/** What a line looks like: a player's has his head and a bubble. */
export const ChatShowType = { Normal: 1, System: 2 } as const;

/** Kinds of notices: the tables tell where each shows, but for these. */
export const NoticeType = { Float: 1, Confirm: 2, FloatAndSystem: 3, ChuanwenII: 5, Danmaku: 9, RollNotice: 11 } as const;

/** The room that a face takes in a line: most are as wide as high. */
export const FACE_WIDTH = 45;
export const FACE_HEIGHT = 45;

/** After a silence of so many seconds a line tells the time above it. */
export const interval_time = 300_000;

// ---- events

/** Somebody has said something. */
export const SHOW_MESSAGE = eventNamed<[line: ChatData]>('SHOW_MESSAGE');
/** A partner of private talks is gone; the player has chosen another one; partners or their marks have changed. */
export const CHAT_PARTNER_GONE_EVT = eventNamed('PRIVATE_EVT1');
export const CHAT_PARTNER_CHOSEN_EVT = eventNamed('PRIVATE_EVT2');
export const CHAT_PARTNERS_EVT = eventNamed('PRIVATE_EVT3');
export const CHAT_FACE_CHOSEN_EVT = eventNamed<[faceId: number]>('CHAT_EVT3');
export const CHAT_UNREAD_EVT = eventNamed('CHAT_EVT4');
/** The gear that can be shown, and a piece of it that the server has kept for that. */
export const CHAT_GEAR_EVT = eventNamed<[gear: Answer<10415>['eqm_list']]>('SCMD_10415');
export const CHAT_GEAR_KEPT_EVT = eventNamed<[kept: Answer<10416>]>('SCMD_10416');
