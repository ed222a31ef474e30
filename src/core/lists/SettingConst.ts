/** The keys of the settings that the server keeps. */
export const SET_RFSCALE = 'rfScale';
export const SET_MUSIC = 'music';
export const SET_SOUND = 'sound';

/** The kinds of looks that a role has. */
export const lookType = { head: 1, headBorder: 2, figure: 3, title: 4, vip: 5, bubble: 6, back: 7 } as const;

/** The tabs of the settings: who the player is, and how he looks. */
export const tabType = { Info: 0, ChangeLook: 1 } as const;

/** The pages of the second tab. */
export const changeLookType = { Figure: 0, Head: 1, HeadBorder: 2, Title: 3, Bubble: 4 } as const;

/** The settings have come, and say whether there is music. */
export const UPDATE_SETTING_MUSIC = 'UPDATE_SETTING_MUSIC';
/** The same for sounds. */
export const UPDATE_SETTING_SOUND = 'UPDATE_SETTING_SOUND';
