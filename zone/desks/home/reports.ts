import { dayOf } from '../../rules/calendar.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { harmless } from '../../server/harmless.ts';

/** Players may report others from this level on, and so often a day. */
const [reportLevel, mostReports] = [20, 10];

/** Whoever runs the zone reads it where the zone speaks. */
export const note = (...words: unknown[]) => console.log(harmless(`zone: ${JSON.stringify(words)}`));

const desk = {
  11130: (role, { title, content }) => {
    if (!content.trim()) refuse(11130, '请输入内容');
    note(role.name, 'reports a fault', title, content);
    return { res: 1, msg: '提交成功，感谢道友' };
  },
  12095: (role, { id, type, content, evidence }, zone) => {
    if (role.lev < reportLevel) refuse(12095, `${reportLevel}级开放举报功能`);
    const reported = zone.store.find(id);
    if (!reported || reported === role) refuse(12095, '无法举报该道友');
    const day = dayOf(zone.now());
    if (role.reports.day !== day) role.reports = { day, times: 0 };
    if (role.reports.times >= mostReports) refuse(12095, '今日举报次数已用完');
    role.reports.times++;
    note(role.name, 'reports', reported.name, type, content, evidence);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** What players report: faults of the game, and each other. */
export const reports = { desk } satisfies Feature;
