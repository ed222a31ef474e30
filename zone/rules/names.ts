/** What players may call themselves: one rule for all who give names. */
import type { Role } from '../role.ts';
import type { Store } from '../server/store.ts';

/** So many letters at most, as the eye counts them. */
const longest = 8;
/** Of marks above and below them, so many code points at most. */
const mostPoints = 24;

const letters = new Intl.Segmenter('zh', { granularity: 'grapheme' });

/** What nobody sees: controls, line breaks, marks of direction, joiners and fillers. */
const unseen = /[\p{C}\p{Zl}\p{Zp}\p{Default_Ignorable_Code_Point}\u2800]/gu;

/** Names that look the same are the same. */
const looksOf = (name: string) => name.replace(unseen, '').normalize('NFC').replace(/\s+/g, ' ').trim();

/** What names of a kind must keep to; those that are taken can't be given again. */
interface NameRule {
  shortest: number;
  longest: number;
  taken: readonly string[];
}

/** Why nothing of a kind can have such a name; nothing if it can. */
export function faultIn(name: string, { shortest, longest, taken }: NameRule): string | undefined {
  const looks = looksOf(name);
  const length = [...letters.segment(looks)].length;
  if (length < shortest || length > longest || [...looks].length > mostPoints) return `名字须为${shortest}至${longest}个字`;
  if (name.search(unseen) >= 0) return '名字含有看不见的字符';
  return taken.some(one => looksOf(one) === looks) ? '名字已被使用' : undefined;
}

/** Why a role can't have a name; nothing if it can. */
export function faultOf(name: string, own: Pick<Role, 'zone_id'>, store: Store): string | undefined {
  return faultIn(name, { shortest: 1, longest, taken: store.inhabitants(own.zone_id).filter(one => one !== own).map(one => one.name) });
}
