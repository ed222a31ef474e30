import type { Desk } from '../desk.ts';
import { isItem, isSingle } from '../items.ts';

/** At once: of what lies in stacks, and of what takes a place for each piece. */
const [mostStacked, mostSingle] = [1_000_000, 100];

/** Carries out what developers type into their console. */
export const developer: Desk = {
  10110: (role, { cmd }) => {
    const [word, ...numbers] = cmd.trim().split(/\s+/);
    const [base_id, num = 1] = numbers.map(Number);
    const isPossible = word === '获得物品' && isItem(base_id) && num >= 1 && num <= (isSingle(base_id) ? mostSingle : mostStacked);
    if (!isPossible) return { msg: `无法执行：${cmd}` };
    role.gain([{ base_id, num: Math.floor(num) }]);
    return { msg: '成功' };
  },
};
