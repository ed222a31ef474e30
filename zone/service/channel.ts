/** What stands for a channel here: its page, which opens the game with the player's login in the address. */
import settings from '../../resource/config/global/DynamicConfig.json' with { type: 'json' };
import type { Service } from '../server/http.ts';
import { isProven, proofOf } from '../server/proofs.ts';
import type { Zone } from '../zone.ts';

/** Who plays when the address doesn't say. */
const usualPlayer = '云中鹤';

/** Their players don't come by such a page. */
const pageless = ['', 'none', 'inside', 'admin'];

type Login = Partial<Record<'appid' | 'time' | 'userid' | 'openid' | 'sign', string | number>>;

const factsOf = ({ appid = '', time = '', userid = '', openid = '' }: Login) => ['login', appid, time, userid, openid];
const isLogin = (zone: Zone, login: Login) => isProven(zone, `${login.sign}`, ...factsOf(login));

/** Where the page sends whoever opens a channel's edition without a login: the same address with one. Nothing for all others. */
export function addressWithLogin({ pathname, searchParams }: URL, zone: () => Zone): string | undefined {
  const options = Object.fromEntries(searchParams);
  const platform = settings.platformEx === 'inside' && options.platform || settings.platformEx;
  if (!['/', '/index.html'].includes(pathname) || pageless.includes(platform) || options.sign) return undefined;
  const userid = options.userid || usualPlayer;
  const login = { userid, openid: userid, appid: '1', time: `${zone().seconds}` };
  return `?${new URLSearchParams({ ...options, ...login, sign: proofOf(zone(), ...factsOf(login)) })}`;
}

/** Who plays on a page, by its address; nobody if the login there isn't ours. */
export function playerOf(page: string, zone: Zone): string | undefined {
  const login: Login = Object.fromEntries(new URLSearchParams(page.split('?')[1]));
  return isLogin(zone, login) ? `${login.userid}` : undefined;
}

export const channel: Service = {
  '/Client/web_login_check': ({ form }, zone) => ({ code: Number(isLogin(zone, JSON.parse(form.login_data) ?? {})) }),
};
