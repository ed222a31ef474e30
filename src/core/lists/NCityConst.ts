/** What the home city has buttons for. */
import { EffID } from '../global/ComCt.ts';
import type { ActivityButton } from '../../features/home/city/activities/ActivityButtons.ts';
import type { RedEnvelope, Reminder } from '../../features/home/city/CityCtrl.ts';
import { eventNamed } from '../mvc/event.ts';

/** The activities that come and go, by the key of their button's row. */
export const EActivityId = {
  rechargeGroup: 1, welfareGroup: 2, LimitedTimeActivities: 3, sevenDays: 4, sevenDayTarget: 5, premiumFund: 6, LimitedTimeGift: 7,
  luckyRoulette: 8, dailyRecharge: 9, firstCharge: 10, guideWar: 11, noobActivities: 12, wangzhe: 13, warlords: 14, autumnGift: 15,
  zhanling1: 16, zhanling2: 17, zhanling3: 18, zhongqiuActivity: 19, propitiousActivity: 20, propitiousMoney: 21, singDrinking: 22,
  crossWarlords: 23, jingShop: 24, xrscAct: 25, songliGif: 26, sfGift: 27, actBs: 28, eightDays: 29, oneGif: 30, rfmGif: 31, xsFsn: 32,
  dbGift: 33, qmbg: 34, backRwd: 35, halfGift: 36, day: 37, rechargerank: 38, themeGift_1: 39, themeGift_2: 40, themeGift_3: 41,
  themeGift_4: 42, themeGift_5: 43, themeGift_6: 44, newAct: 45, wxGameHub: 46, tmqc1: 47, tmqc2: 48, voucherrebate: 49,
  dailyUpStar: 50, superVip: 51, voucherwheel: 52, newfirstCharge: 53, devilsea: 54, addDesktop: 55,
} as const;

/** The buildings, by which their badges are told too; later numbers have badges only. */
export const EFuncType = {
  recruit: 1, spiritAnimal: 2, arena: 3, shop: 4, guild: 5, combEquip: 6, heroresolve: 7, heroFuse: 8, market: 9, adventure: 10,
  warlords: 11, crossFight: 12, generalOffice: 13, key12: 14,
} as const;
export type FuncType = (typeof EFuncType)[keyof typeof EFuncType];

/** The round buttons at the foot, and what has only a badge there. */
export const EActType = {
  friend: 1, email: 2, rank: 3, achieveact: 4, recommondBattle: 5, godAnimal: 6, video: 7, dgn: 8, bag: 9, task: 10, kefu: 11, chat: 12,
  xunbao: 13,
} as const;
export type ActType = (typeof EActType)[keyof typeof EActType];

/** The badges of the city by name: all hang below the first, which lights the city's tab. */
export const CITY_SYSTEM_RED_MAIN = 'CITY_SYSTEM_RED_MAIN';
/** Followed by the activity's id. */
export const CITY_SYSTEM_RED_ACTIVITY_BTN_ = 'CITY_SYSTEM_RED_ACTIVITY_BTN_';
/** Followed by an `EFuncType`. */
export const CITY_SYSTEM_RED_FUNC_BTN_ = 'CITY_SYSTEM_RED_FUNC_BTN_';
/** Followed by an `EActType`. */
export const CITY_SYSTEM_RED_ACT_BTN_ = 'CITY_SYSTEM_RED_ACT_BTN_';
/** The red envelope's. */
export const CITY_HB_RED = 'CITY_HB_RED';

/** The two animations that live in the city's landscape. */
export const CITY_EFFECT_CONST = [EffID.EFF_1000317, EffID.EFF_1000318] as const;

// ---- what the city's model tells

/** Carries the buttons of activities that show, in their order. */
export const SHOW_ACTIVITY_BTN_EVT = eventNamed<[buttons: ActivityButton[]]>('SHOW_ACTIVITY_BTN_EVT');
/** Each carries the button of an activity that has changed: its countdown, its caption, its badge. */
export const SET_ACTIVITY_BTN_TIME_EVT = eventNamed<[button: ActivityButton]>('SET_ACTIVITY_BTN_TIME_EVT');
export const SET_ACTIVITY_BTN_DESC_EVT = eventNamed<[button: ActivityButton]>('SET_ACTIVITY_BTN_DESC_EVT');
export const SET_ACTIVITY_BTN_RED_EVT = eventNamed<[button: ActivityButton]>('SET_ACTIVITY_BTN_RED_EVT');
/** Carries an `EActType`, and whether its badge shows. */
export const CITY_FOOT_BUTTON_RED_EVT = eventNamed<[type: ActType, isRed: boolean]>('UPDATE_RED_EVT');
/** The same with an `EFuncType`. */
export const CITY_BUILDING_RED_EVT = eventNamed<[type: FuncType, isRed: boolean]>('UPDATE_CITY_RED_EVT');
/** Others train in the court: base ids of heroes, the foremost first. */
export const TRAINEES_EVT = eventNamed<[heroes: readonly number[]]>('TRAINEES_EVT');
/** The city has opened: what moves in it may start. */
export const SHOW_EFFECT_EVT = eventNamed('SHOW_EFFECT_EVT');
/** Whether its button shows, and whether that has a badge. */
export const CITY_RED_ENVELOPE_EVT = eventNamed<[envelope: RedEnvelope, isShown: boolean, isRed: boolean]>('SCMD_19229');
/** To the popup that has just opened. */
export const CITY_RED_ENVELOPE_OPENED_EVT = eventNamed<[envelope?: RedEnvelope]>('HB_INIT_EVT');
/** Carries whether the city leads to the questionnaire. */
export const SHOW_SURVEY_BTN_EVT = eventNamed<[isShown: boolean]>('SHOW_SURVEY_BTN_EVT');
export const SHOW_CHANNEL_NOTICE_BUTTON_EVT = eventNamed<[isShown: boolean]>('SHOW_SCSM_BTN_EVT');
export const CITY_GUILD_WAR_SCOPE_EVT = eventNamed<[isAcrossServers: boolean]>('GICON_EVT');
export const CITY_REMINDERS_EVT = eventNamed<[reminders: Reminder[]]>('e1');
