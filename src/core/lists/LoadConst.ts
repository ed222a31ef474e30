/** What the loading of the game tells, and what it fetches beforehand. */
import { EffID } from '../global/ComCt.ts';
import { eventNamed } from '../mvc/event.ts';

/** Carries how much of the game's files has come, in percent. */
export const UPDATE_PROGRESS_EVENT = eventNamed<[percent: number]>('UPDATE_PROGRESS_EVENT');
/** The game's files can't be had: the player may try again. */
export const loadFailedEvent = eventNamed('loadFailed');

// ---- the sounds of the screens

/** A button is pressed, one that leads to a page, one that closes it; a popup is closed by a tap beside it. */
export const SOUND_BTNCLICK = 'ui/btnclick';
export const SOUND_VIEWCLICK = 'ui/viewclick';
export const SOUND_PAGECLOSE = 'ui/pageClose';
export const SOUND_BARRAGECLOSE = 'ui/barrageClose';
export const SOUND_BATTLEBEGINS = 'ui/battleBegins';
export const SOUND_WIN = 'ui/win';
export const SOUND_FAIL = 'ui/fail';
/** Awards pop up. */
export const SOUND_GAINSOUND1 = 'ui/gainsound1';
/** A coin is given. */
export const SOUND_COIN = 'ui/coin';
/** A new hero steps before the player. */
export const SOUND_NEWCOMER = 'ui/newcomer';
/** A hero is promoted, or rises by a level. */
export const SOUND_NORMALADVANCED = 'ui/normalAdvanced';
export const SOUND_NORMALUPGRADE = 'ui/normalUpgrade';
/** The awards of the idle campaign are collected. */
export const SOUND_OBTAINSPIRITSTONES = 'ui/obtainSpiritStones';
export const SOUND_PLAYERLEVELUPGRADE = 'ui/playerLevelUpgrade';
/** A hero puts equipment on. */
export const SOUND_WEARUNIVERSAL = 'ui/wearUniversal';

/** They are there from the first play on. */
export const PRE_LOAD_SOUND_GROUP = [
  SOUND_BTNCLICK, SOUND_BATTLEBEGINS, SOUND_WIN, SOUND_FAIL, SOUND_GAINSOUND1, SOUND_NORMALADVANCED, SOUND_NORMALUPGRADE,
  SOUND_OBTAINSPIRITSTONES, SOUND_PLAYERLEVELUPGRADE, SOUND_VIEWCLICK, SOUND_WEARUNIVERSAL, SOUND_PAGECLOSE, SOUND_BARRAGECLOSE,
];

/** They go round while the line is taken up again: by then nothing can be fetched. */
export const RECONNECT_ANI_ID_GROUP = [900010, 1000082];

/** The twelve effects of a recruitment, the start of a battle, and of a chapter of the idle campaign: kept for good. */
export const PRE_LOAD_ANI_ID_GROUP = [
  ...Array.from({ length: 12 }, (_, index) => EffID.EFF_100006304 + index), EffID.EFF_100000201, EffID.EFF_1000087,
];
