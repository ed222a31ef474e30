/** What players may call themselves: one rule for all who give names. */
import type { Role } from './role.ts';
import type { Store } from './store.ts';

/** So many letters at most, as the eye counts them. */
const longest = 8;
/** Of marks above and below them, so many code points at most. */
const mostPoints = 24;

const letters = new Intl.Segmenter('zh', { granularity: 'grapheme' });

/** What nobody sees: controls, line breaks, marks of direction, joiners and fillers. */
const unseen = /[\p{C}\p{Zl}\p{Zp}\p{Default_Ignorable_Code_Point}\u2800]/gu;

/** Names that look the same are the same. */
const looksOf = (name: string) => name.replace(unseen, '').normalize('NFC').replace(/\s+/g, ' ').trim();

/** Why a role can't have a name; nothing if it can. */
export function faultOf(name: string, own: Pick<Role, 'zone_id'>, store: Store): string | undefined {
  const looks = looksOf(name);
  if (!looks || [...letters.segment(looks)].length > longest || [...looks].length > mostPoints) return `名字须为1至${longest}个字`;
  if (name.search(unseen) >= 0) return '名字含有看不见的字符';
  const isTaken = store.inhabitants(own.zone_id).some(one => one !== own && looksOf(one.name) === looks);
  return isTaken ? '名字已被使用' : undefined;
}
