/** Requests to the operator's admin service: each is a form, signed with the interface key. */
import { md5 } from 'js-md5';
import { g } from '../g.ts';
import { EHPostType, type SuccessCallback } from './Http.ts';

export type Parameters = Record<string, string | number>;

/** The form of some parameters: sorted by name, written as they travel, and signed over exactly that text. */
export function signedForm(parameters: Parameters, key: string): string {
  const text = Object.keys(parameters).sort().map(name => `${name}=${encodeURIComponent(parameters[name])}`).join('&');
  return `${text}&sign=${md5(text + key)}`;
}

/**
 * Posts to a path of the service, "/Client/notice". Its address and the key are settings of the build; without an address it's
 * the page's own server.
 */
export function askAdmin(path: string, parameters: Parameters, attempts = 1, success?: SuccessCallback, fail?: () => void): void {
  const address = g.GameConfig.getDynamicValue('adminUrl') ?? '';
  const key = g.GameConfig.getDynamicValue('interfaceKey') ?? '';
  g.Http.httpPost(address + path, attempts, EHPostType.kvalue, signedForm(parameters, key), success, fail);
}
