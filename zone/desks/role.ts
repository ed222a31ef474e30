import { answers } from '../../src/net/schema/index.ts';
import { emptyRecord } from '../../src/net/schema/kinds.ts';
import { answer, refuse, type Desk } from '../desk.ts';

/** Names have at most so many letters. */
const longestName = 8;

/** The role itself: its name, other players' cards, the state of contests with other servers. */
export const role = {
  12064: (_, { role_id }, zone) => {
    const other = zone.store.find(role_id);
    if (!other) return answer(12096, { msg: '该道友已云游他方' });
    const { rid, zone_id, name, sex, lev, fc, guild_name, looks, reg_pf: platform } = other;
    return { ...emptyRecord(answers[12064]), rid, zone_id, name, sex, lev, fc, guild_name, looks, platform };
  },
  // None of these contests is open.
  12066: (_role, _ask, zone) => answer(12067, { ...emptyRecord(answers[12067]), world_lv: zone.store.world.lev }),
  12072: (own, { name }, zone) => {
    name = name.trim();
    if (!name || [...name].length > longestName) refuse(12072, `名字须为1至${longestName}个字`);
    const isTaken = [...zone.store.all()].some(one => one !== own && one.zone_id === own.zone_id && one.name === name);
    if (isTaken) refuse(12072, '名字已被使用');
    own.name = name;
    own.rename_cnt++;
    return { res: 1, msg: '改名成功' };
  },
} satisfies Desk;
