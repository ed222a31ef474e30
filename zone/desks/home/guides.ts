import { type Desk, type Feature, type Orders, refuse } from '../../desk.ts';
import { allGuides, answerGuide, tellGuide } from '../../rules/home/guides.ts';
import { faultOf } from '../../rules/names.ts';

const desk = {
  11201: role => ({ id: answerGuide(role) }),
  11202: (role, { id }) => {
    if (!allGuides.includes(id)) refuse(11202, '没有这个引导');
    if (!role.guides.includes(id)) role.guides.push(id);
    return { res: 1, msg: '', id };
  },
  12071: (role, { name, sex }, zone) => {
    if (role.rename_cnt) refuse(12071, '已经起过名字了');
    name = name.trim();
    const fault = faultOf(name, role, zone.store);
    if (fault) refuse(12071, fault);
    Object.assign(role, { name, sex, rename_cnt: 1 });
    return { res: 1, msg: '' };
  },
} satisfies Desk;

const orders = {
  /** "引导 0" counts all of them as done. */
  引导: (role, [word]) => {
    if (word !== '0') refuse(12096, '请输入0');
    role.guides = [...allGuides];
  },
} satisfies Orders;

/** Takes new players by the hand: their first name, and one guide after the other. */
export const guides = { desk, orders, tellBehind: tellGuide } satisfies Feature;
