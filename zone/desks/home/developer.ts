import { answer, type Desk, type Feature, refuse } from '../../desk.ts';
import { simulatedPayment } from '../../rules/shops/pay.ts';

/** Started as `ZONE_CONSOLE=0 npm start`, the zone carries out nothing that players type, but for payments. */
const isOpen = process.env.ZONE_CONSOLE !== '0';

const desk = {
  10110: (role, { cmd }, zone) => {
    const [word, ...words] = cmd.trim().split(/\s+/);
    if (!isOpen && word !== simulatedPayment) refuse(12096, '本区不受理测试命令');
    if (!Object.hasOwn(zone.orders, word)) refuse(12096, `没有这个命令：${word}`);
    const done = zone.orders[word](role, words, zone) ?? [];
    return [done, answer(10110, { msg: '成功' })].flat();
  },
} satisfies Desk;

/** Carries out what testers type into their console. */
export const developer = { desk } satisfies Feature;
