import { roleConst } from '../../../src/core/role/attributes.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { sentName } from '../../../src/core/role/roleFields.ts';
import { int64 } from '../../../src/net/int64.ts';
import { answers } from '../../../src/net/schema/index.ts';
import { emptyRecord } from '../../../src/net/schema/kinds.ts';
import { deployedAnimals } from '../../rules/companions/animals/places.ts';
import { answer, type Desk, type Feature, type Orders, refuse } from '../../desk.ts';
import { placeOf, seasonAt } from '../../rules/contests/ladder/seasons.ts';
import { isOn } from '../../rules/contests/threeTeams/season.ts';
import { hasItsDay } from '../../rules/functions.ts';
import { guildSkillList } from '../../rules/guilds/guildSkills.ts';
import { levels } from '../../rules/levels.ts';
import { teamOf } from '../../rules/battles/lineups.ts';
import { faultOf } from '../../rules/names.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';

/** New names cost gold once the free one is used up. */
const [freeNames, namePrice] = [1, 200];

/** How far the state has come, and which contests between states have begun there: 1 from their day on, whatever a role's level. */
const status = keptByClient(12067, (role, zone) => ({
  ...emptyRecord(answers[12067]), world_lv: zone.worldLevel(role.zone_id),
  // The tournament between states follows those of the states, and its shop opens with these.
  kfwarlords_status: Number(hasItsDay(FunOpenType.QUN_XIAN_DUO_KUI, zone)),
  // The arena of three teams only on its days.
  kf_multiarena_status: Number(isOn(zone)),
  kfdan_status: Number(hasItsDay(FunOpenType.KFLOL, zone)), kfarena_status: Number(hasItsDay(FunOpenType.SWD, zone)),
}));

const desk = {
  12064: (_, { role_id, type }, zone) => {
    const other = zone.store.find(role_id);
    if (!other) return answer(12096, { msg: '该道友已云游他方' });
    const { rid, zone_id, name, sex, lev, guild_name, looks, vip_lev: vip, realm_lv: realm_lev, reg_pf: platform } = other;
    return { ...emptyRecord(answers[12064]), rid, zone_id, name, sex, lev, guild_name, looks, vip, realm_lev, platform, guild_skill_list: guildSkillList(other),
      ga_list: deployedAnimals(other), kfdan_level: placeOf(other, seasonAt(zone).id, zone).level, ...teamOf(other, type) };
  },
  12066: (role, _, zone) => answer(12067, status.list(role, zone)),
  12072: (own, { name }, zone) => {
    name = name.trim();
    const fault = faultOf(name, own, zone.store);
    if (fault) refuse(12072, fault);
    const price = own.rename_cnt > freeNames ? namePrice : 0;
    if (own.gold < price) refuse(12072, '仙玉不足');
    own.spendGold(price);
    own.name = name;
    own.rename_cnt++;
    return { res: 1, msg: '改名成功' };
  },
} satisfies Desk;

const largestNumber = 2 ** 31 - 1;

function setAttribute(role: Role, field: string, word: string) {
  const fields = role as unknown as Record<string, unknown>;
  const name = sentName(field);
  if (!Object.values(roleConst).includes(field)) refuse(12096, `没有这个属性：${field}`);
  if (!word) refuse(12096, '请输入属性值');
  if (typeof fields[name] === 'string') return void (fields[name] = word);
  const amount = Number(word);
  if (!Number.isInteger(amount) || amount < 0 || amount > largestNumber) refuse(12096, '属性值须为非负整数');
  fields[name] = fields[name] instanceof int64 ? new int64(0, amount) : amount;
}

const orders = {
  设等级: (role, [level]) => {
    if (!levels[Number(level)]) refuse(12096, `等级须为1至${Math.max(...Object.keys(levels).map(Number))}`);
    Object.assign(role, { lev: Number(level), exp: new int64(0, 0) });
    role.rise();
  },
  /** By the name of the role's field: "设属性 gold 5000". */
  设属性: (role, [field, value]) => setAttribute(role, field, value),
} satisfies Orders;

/** The role itself: its name, other players' cards, the state of contests with other servers. */
export const role = { desk, orders, tell: status.tell, missed: status.missed, mend: own => own.rise() } satisfies Feature;
