/** What the app or the mini-game host around the game may tell it. Whatever else arrives is no message. */
import * as PlatformConst from '../../../core/lists/PlatformConst.ts';
import { parseRecord } from '../../../core/utils/data.ts';

/** Reads a field; gives nothing for what isn't of its kind. */
type Kind<T> = (value: unknown) => T | undefined;

const flag: Kind<boolean> = value => [true, false, 1, 0].includes(value as boolean) ? !!value : undefined;
const text: Kind<string> = value => typeof value === 'string' || typeof value === 'number' ? `${value}` : undefined;
const number: Kind<number> = value => text(value)?.trim() && Number.isFinite(Number(value)) ? Number(value) : undefined;
const texts: Kind<string[]> = value => Array.isArray(value) && value.every(one => typeof one === 'string') ? value : undefined;

/** Who has logged in at the channel, and its proof. */
const loginRecord = { uid: text, token: text, channelId: text, timestamp: text, sign: text, sdkUid: text };

/** The messages by name, with their fields: each may be missing. */
const messages = {
  [PlatformConst.LOGIN_TYPE]: loginRecord,
  [PlatformConst.SWITCH_TYPE]: loginRecord,
  [PlatformConst.OUT_SWITCH_TYPE]: {},
  [PlatformConst.LOGOUT_TYPE]: {},
  [PlatformConst.QUIT_TYPE]: {},
  [PlatformConst.HOME_BACK_TYPE]: {},
  [PlatformConst.PAY_TYPE]: {},
  [PlatformConst.SWITCH_CLIENT_TYPE]: {},
  [PlatformConst.DEVICE_INFO_TYPE]: { channelId: text, deviceNum: text, channelType: text },
  /** The notch's height is a share of the screen's. */
  [PlatformConst.HAIR_SIZE_TYPE]: {
    height: number, isNormal: flag, url: text, packVer: text, isMicro: flag, appid: number, deepLinkURL: text,
  },
  [PlatformConst.DEEP_LINK]: { deepLinkURL: text },
  [PlatformConst.SEND_GUID_TYPE]: { guidId: text },
  [PlatformConst.GAME_HUB_DATA]: { joinTimeSec: number, likeCount: number, postCount: number },
  [PlatformConst.SHOW_TIPS]: { content: text },
  [PlatformConst.SHOW_HELP_TIPS]: { title: text, content: text },
  [PlatformConst.SHOW_HELP_TIPS_LIST]: { title: text, content: texts },
  [PlatformConst.UPDATE_PACKAGE_TYPE]: { code: number, params: text },
  [PlatformConst.CLEAR_DIR_TYPE]: { isSuccess: flag, isReload: flag },
};
type Messages = typeof messages;
export type MessageName = keyof Messages;

type Fields<F> = { [K in keyof F]?: F[K] extends Kind<infer T> ? T : never };
export type Message<N extends MessageName = MessageName> = { [K in N]: { evtName: K } & Fields<Messages[K]> }[N];
export type LoginRecord = Fields<typeof loginRecord>;
export type DeviceRecord = Fields<Messages['deviceInfo']>;

/** The message in a text; none if it isn't one, or has a field of another kind. Fields that no message of its name has are left out. */
export function readMessage(json: string): Message | undefined {
  const sent = parseRecord(json);
  if (typeof sent?.evtName !== 'string' || !Object.hasOwn(messages, sent.evtName)) return undefined;
  const message: Record<string, unknown> = { evtName: sent.evtName };
  for (const [field, kind] of Object.entries(messages[sent.evtName as MessageName]) as [string, Kind<unknown>][]) {
    const value = sent[field] ?? undefined;
    if (value === undefined) continue;
    message[field] = kind(value);
    if (message[field] === undefined) return undefined;
  }
  return message as Message;
}
