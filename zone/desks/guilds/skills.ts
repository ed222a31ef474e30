import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { resetPrice, skillCareers } from '../../../src/features/guilds/guild/skills/SkillConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { answer, type Desk, type Feature, refuse } from '../../desk.ts';
import { isOpenTo } from '../../rules/functions.ts';
import { payFor } from '../../rules/heroes/growth.ts';
import { earnActivity, guildDeed } from '../../rules/guilds/guildActivity.ts';
import { guildFor } from '../../rules/guilds/guilds.ts';
import { levelsFor, nextStep, refundFor, totalOf } from '../../rules/guilds/guildSkills.ts';
import { gainOf } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

const describeArts = (role: Readonly<Role>): Answer<18030> => ({
  list: skillCareers.filter(career => totalOf(role, career)).map(career => ({ career, pos_lev_list: levelsFor(totalOf(role, career)).filter(({ lev }) => lev) })),
  reset_count: role.arts.resets,
});

/** Members only, from the level on at which it opens. */
function checkCareer(command: 18031 | 18032, role: Role, career: number, zone: Zone) {
  guildFor(command, role, zone);
  if (!isOpenTo(role, FunOpenType.SECT_SKILL, zone)) refuse(command, '宗门心法尚未开启');
  if (!skillCareers.includes(career as 1)) refuse(command, '没有这种职业');
}

const desk = {
  18030: role => describeArts(role),
  18031: (role, { career }, zone) => {
    checkCareer(18031, role, career, zone);
    const step = nextStep(totalOf(role, career)) ?? refuse(18031, '该技能已满级');
    if (role.lev < step.need_lev) refuse(18031, `需要达到${step.need_lev}级`);
    const lacking = payFor(role, step.loss);
    if (lacking) refuse(18031, lacking);
    role.arts.levels[career - 1]++;
    earnActivity(role, guildDeed.skill, zone);
    return { res: 1, msg: '' };
  },
  18032: (role, { career }, zone) => {
    checkCareer(18032, role, career, zone);
    const total = totalOf(role, career);
    if (!total) refuse(18032, '尚未点亮任何技能');
    const lacking = payFor(role, [{ label: 'gold', num: resetPrice(role.arts.resets, total) }]);
    if (lacking) refuse(18032, lacking);
    role.arts.levels[career - 1] = 0;
    role.arts.resets++;
    reward(role, refundFor(total).map(({ label, num }) => gainOf(`${label},${num}`)));
    return { res: 1, msg: '重置成功' };
  },
} satisfies Desk;

/** The arts of the guild. */
export const guildSkills = { desk, missed: role => [answer(18030, describeArts(role))] } satisfies Feature;
