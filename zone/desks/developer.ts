import { roleConst } from '../../src/core/role/attributes.ts';
import { sentName } from '../../src/core/role/roleFields.ts';
import { int64 } from '../../src/net/int64.ts';
import type { Desk } from '../desk.ts';
import { isItem, isSingle } from '../items.ts';
import type { Role } from '../role.ts';

/** At once: of what lies in stacks, and of what takes a place for each piece. */
const [mostStacked, mostSingle] = [1_000_000, 100];
const largestNumber = 2 ** 31 - 1;

/** By the word that a command begins with; each answers whether it could be done. */
const orders: Record<string, (role: Role, ...words: string[]) => boolean> = {
  获得物品: gain,
  设等级: (role, level) => Number(level) > 0 && setAttribute(role, 'lev', level),
  // By the name of the role's field: "设属性 gold 5000".
  设属性: setAttribute,
};

function gain(role: Role, ...words: string[]): boolean {
  const [base_id, num = 1] = words.map(Number);
  if (!isItem(base_id) || !(num >= 1 && num <= (isSingle(base_id) ? mostSingle : mostStacked))) return false;
  role.gain([{ base_id, num: Math.floor(num) }]);
  return true;
}

/** The player is told of it as of any other change. */
function setAttribute(role: Role, field: string, word: string): boolean {
  const fields = role as unknown as Record<string, unknown>;
  const name = sentName(field);
  if (!Object.values(roleConst).includes(field) || !word) return false;
  if (typeof fields[name] === 'string') {
    fields[name] = word;
    return true;
  }
  const amount = Number(word);
  if (!Number.isInteger(amount) || amount < 0 || amount > largestNumber) return false;
  fields[name] = fields[name] instanceof int64 ? new int64(0, amount) : amount;
  return true;
}

/**
 * Carries out what developers type into their console; in the browser's own that is
 * `(await import('/src/core/g.ts')).g.NetMgr.sendMsg(10110, { cmd: '设等级 60' })`.
 */
export const developer = {
  10110: (role, { cmd }) => {
    const [word, ...words] = cmd.trim().split(/\s+/);
    const isDone = Object.hasOwn(orders, word) && orders[word](role, ...words);
    return { msg: isDone ? '成功' : `无法执行：${cmd}` };
  },
} satisfies Desk;
