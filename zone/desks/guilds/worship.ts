import table from '../../../resource/config/game/guild_fete_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { dayStart } from '../../../src/core/utils/serverDay.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { Random } from '../../battle/random.ts';
import { dayOf } from '../../rules/calendar.ts';
import { costOf } from '../../rules/shops/costs.ts';
import { did } from '../../rules/deeds.ts';
import { type Desk, type Feature, push, refuse } from '../../desk.ts';
import { isOpenTo } from '../../rules/functions.ts';
import { payFor } from '../../rules/heroes/growth.ts';
import { earnActivity, guildDeed } from '../../rules/guilds/guildActivity.ts';
import { countGiven, guildFor, matesOf, raiseGuild } from '../../rules/guilds/guilds.ts';
import { gainOf } from '../../rules/items.ts';
import { isPerson } from '../../people/people.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

const levels: Record<number, { contribution: number; guild_exp: number; loss: string[] } | undefined> = table[1];
const boxes = Object.values(table[2]);
/** So much progress each worship brings, whatever its price. */
const step = 10;

/** What a role has done today. */
function today(role: Readonly<Role>, zone: Zone): Role['worship'] {
  const day = dayOf(zone.now());
  return role.worship.day === day ? role.worship : { day, level: 0, boxes: [] };
}

/** The zone's people worship once a day as well, each at an hour of his own: all are done by seven in the evening. */
function hasWorshipped(one: Readonly<Role>, zone: Zone): boolean {
  if (!isPerson(one)) return today(one, zone).level > 0;
  const hour = new Random(one.rid.dataNum * 7 + dayOf(zone.now())).between(6, 19);
  return zone.seconds >= dayStart(zone.seconds) + hour * 3600;
}

/** A member has contribution for what he has done, and reads so. */
export function thank(role: Role, points: number): void {
  const list = [gainOf(`contribution,${points}`)];
  role.gain(list);
  countGiven(role, list);
  push(role, 17021, { notice_type: NOTICE_TYPE.floating, list });
}

const progressOf = (role: Readonly<Role>, zone: Zone) => step * matesOf(role, zone).filter(one => hasWorshipped(one, zone)).length;

const state = keptByClient(18035, (role, zone): Answer<18035> => {
  const { level, boxes: opened } = today(role, zone);
  return { fate_type: level, fate_num: progressOf(role, zone), raward_list: opened.map(num => ({ num })) };
});

const desk = {
  18035: (role, _, zone) => state.list(role, zone),
  18036: (role, { type }, zone) => {
    const guild = guildFor(18036, role, zone);
    if (!isOpenTo(role, FunOpenType.ANCESTRAL_HALL, zone)) refuse(18036, '祖师堂尚未开启');
    const row = levels[type] ?? refuse(18036, '没有这种供奉');
    if (today(role, zone).level) refuse(18036, '今日已供奉');
    const lacking = payFor(role, row.loss.map(costOf));
    if (lacking) refuse(18036, lacking);
    role.worship = { ...today(role, zone), level: type };
    did(role, EType.gldFete);
    thank(role, row.contribution);
    earnActivity(role, guildDeed.worship + type, zone);
    raiseGuild(guild, row.guild_exp, role.zone_id, zone);
    return { res: 1, msg: '' };
  },
  18037: (role, { num }, zone) => {
    guildFor(18037, role, zone);
    const box = boxes.find(({ count }) => count === num) ?? refuse(18037, '没有这个宝箱');
    const done = today(role, zone);
    if (done.boxes.includes(num)) refuse(18037, '宝箱已开启');
    if (progressOf(role, zone) < num) refuse(18037, '供奉进度不足');
    role.worship = { ...done, boxes: [...done.boxes, num] };
    reward(role, box.award.map(gainOf));
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** Worship in the hall of the ancestors. Clients see the bar move while others worship. */
export const guildWorship = { desk, missed: state.missed, tell: state.tell, beat: state.tell, newDay: state.tell } satisfies Feature;
