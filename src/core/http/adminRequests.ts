/** Requests to the operator's service: each is a form, signed with the interface key. */
import { g } from '../g.ts';
import { getAdminUrl, getInterfaceKey } from '../lists/PlatformConst.ts';
import { EHPostType, type SuccessCallback } from './Http.ts';
import { signed } from './signing.ts';

export type Parameters = Record<string, string | number>;

/** The form of some parameters: sorted by name, written as they travel, and signed. */
export function signedForm(parameters: Parameters, key: string): string {
  return signed(Object.keys(parameters).sort().map(name => `${name}=${encoded(parameters[name])}`).join('&'), key);
}

/** What was cut in the middle of a character can't be written as it is. */
const encoded = (value: string | number) => encodeURIComponent(`${value}`.replace(/\p{Surrogate}/gu, '\ufffd'));

/** Posts to a path of the service, "/Client/notice". What follows the form, if anything does, isn't signed. */
export function askAdmin(
  path: string, parameters: Parameters, attempts = 1, success?: SuccessCallback, fail?: () => void, ending = '',
): void {
  const address = getAdminUrl(g.GameConfig.platformId || 'unknown') + path;
  g.Http.httpPost(address, attempts, EHPostType.kvalue, signedForm(parameters, getInterfaceKey()) + ending, success, fail);
}
