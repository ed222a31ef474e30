/** The channels that the game comes by, what is said to them, and where their services are. */
import { g } from '../g.ts';
import { publicInterfaceKey } from '../http/signing.ts';

// ---- the ids of the channels

/** None is configured. */
export const NONE_PF = 'none';
/** Our own edition: it asks for no password, and no channel stands behind it. */
export const INSIDE_PF = 'inside';
export const RELEASE = 'release';
export const GL_DEFAULT_PF = RELEASE;
/** Leads an administrator straight to a zone. */
export const ADMIN_PF = 'admin';
/** The edition that authorities look at. */
export const PLIMO_RADEVI_PF = 'radevi';
export const PLIMO_AUDIT_PF = 'plimoaudit';
export const PLIMO_TEST_PF = 'plimotest';
/** The main channels. */
export const PLIMO_PF = 'plimo';
export const PLIMO_PF2 = 'plimo2';
export const PLIMO_Emulator = 'vqemulator';
/** An alliance of stores. */
export const PLIMO_VANTORO = 'vqvantoro';
export const PLIMO_IOS = 'vqios';
/** A game inside a social platform. */
export const PLIMO_WEIXIN = 'vqwx';
/** The web edition of a video platform. */
export const PLIMO_TXVIDEO_H5 = 'zirerara5';
/** A game inside a platform of short videos. */
export const PLIMO_TIKTOK = 'vqtiktok';

// ---- the names of the messages to and from the app around the game

export const LOGIN_TYPE = 'login';
export const PAY_TYPE = 'pay';
export const LOGOUT_TYPE = 'logout';
export const SWITCH_TYPE = 'switchAccount';
export const OUT_SWITCH_TYPE = 'outSwitch';
export const QUIT_TYPE = 'quit';
export const SUBMIT_TYPE = 'submitRoleInfo';
export const GAME_QUIT_TYPE = 'gameQuit';
export const ACTIVE_DEVICE_TYPE = 'activeDevice';
export const DEVICE_INFO_TYPE = 'deviceInfo';
export const UPDATE_PACKAGE_TYPE = 'updateZip';
export const HOME_BACK_TYPE = 'homeBack';
export const HAIR_SIZE_TYPE = 'hairSize';
export const SWITCH_CLIENT_TYPE = 'switchClient';
export const CLEAR_DIR_TYPE = 'clearDir';
export const OTHER_INFO_TYPE = 'otherInfo';
export const SEND_GUID_TYPE = 'sendGuid';
export const INIT_JS_DONE = 'initJsDone';
export const SWITCH_GAME_URL = 'switchGameUrl';
export const SHOW_AGE_TIPS = 'showAgeTips';
export const USER_POLICY_DETAIL = 'userPolicyDetail';
export const SHOW_TIPS = 'SHOW_TIPS';
export const SHOW_HELP_TIPS = 'SHOW_HELP_TIPS';
export const SHOW_HELP_TIPS_LIST = 'SHOW_HELP_TIPS_LIST';
export const DEEP_LINK = 'DEEP_LINK';
/** How the player takes part in the game's hub on a social platform. */
export const GAME_HUB_DATA = 'GAME_HUB_DATA';

// ---- reports

/** The steps of a new player's way into the game. */
export const ESyNewStep = { sdkLogin: 1, reqServerList: 2, connectServer: 3, createRole: 4, enterGame: 5 } as const;
export type NewStep = (typeof ESyNewStep)[keyof typeof ESyNewStep];

/** On what occasion a channel is told of the role. */
export const ESubmitType = { selectServer: 1, createRole: 2, login: 3, upgrade: 4, exit: 5, service: 6 } as const;
export type SubmitType = (typeof ESubmitType)[keyof typeof ESubmitType];

/** What a channel is told of the role. */
export interface RoleReportVo {
  serverId: string;
  serverName: string;
  roleId: string;
  roleName: string;
  roleLv: string;
  roleVip: string;
  /** In seconds. */
  roleCreateTime: number;
}

// ---- keys and addresses: settings of the build

/** Harmless ones, for our own editions. */
const publicKeys = { interfaceKey: publicInterfaceKey, gameKey: 'immortal-peaks-game-key' };

const keyOf = (setting: keyof typeof publicKeys): string => g.GameConfig.getDynamicValue(setting) || publicKeys[setting];

/** Signs what is asked of the operator's service. */
export const getInterfaceKey = (): string => keyOf('interfaceKey');
/** Signs what is told to a channel's login. */
export const getGameKey = (): string => keyOf('gameKey');

/** A setting that is an address: one for all channels, or one by channel and "default" for the others. */
function addressOf(setting: string, platform: string): string {
  if (!platform) return '';
  const addresses = g.GameConfig.getDynamicValue(setting) ?? '';
  return typeof addresses === 'string' ? addresses : addresses[platform] ?? addresses.default ?? '';
}

/** Where the operator's service is; without a setting it's the page's own server. */
export const getAdminUrl = (platform: string): string => addressOf('adminUrl', platform);

/** Where the files of the game are. */
export const getGameUrl = (platform: string): string => addressOf('gameUrl', platform);

export const getPatchUrl = (platform: string): string => `${getGameUrl(platform)}/patch/`;
