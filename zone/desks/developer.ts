import type { Desk } from '../desk.ts';
import { isItem } from '../items.ts';

/** At once. */
const most = 9999;

/** Carries out what developers type into their console. */
export const developer: Desk = {
  10110: (role, { cmd }) => {
    const [word, ...numbers] = cmd.trim().split(/\s+/);
    const [base_id, num = 1] = numbers.map(Number);
    if (word !== '获得物品' || !isItem(base_id) || !(num >= 1 && num <= most)) return { msg: `无法执行：${cmd}` };
    role.gain([{ base_id, num: Math.floor(num) }]);
    return { msg: '成功' };
  },
};
