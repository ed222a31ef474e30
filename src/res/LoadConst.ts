/** Carries how much of the game's files has come, in percent. */
export const UPDATE_PROGRESS_EVENT = 'UPDATE_PROGRESS_EVENT';
/** The game's files can't be had: the player may try again. */
export const loadFailedEvent = 'loadFailed';

/** The sounds of the screens: they are there from the first play on. */
export const PRE_LOAD_SOUND_GROUP = [
  'ui/btnclick', 'ui/battleBegins', 'ui/win', 'ui/fail', 'ui/gainsound1', 'ui/normalAdvanced', 'ui/normalUpgrade',
  'ui/obtainSpiritStones', 'ui/playerLevelUpgrade', 'ui/viewclick', 'ui/wearUniversal', 'ui/pageClose', 'ui/barrageClose',
];
