import table from '../../../resource/config/game/magic_weapon_seek_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { RECRUIT_TEN_COUNT } from '../../../src/core/lists/RecruitConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { weekOf, weekStart } from '../../rules/calendar.ts';
import { did } from '../../rules/deeds.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { draw, leftUntilCertain, type Pool } from '../../rules/draws.ts';
import { type Gain, gainOf, magicWeapons } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import { joined, reward } from '../items/bag.ts';

interface Period {
  up: string[];
  optional: string[];
  optional_pool: number;
}

const periods: Record<number, Period> = table.magicWeaponSeekPeriod;
const offers: Record<number, { optional_pool: number; items: string[] } | undefined> = table.magicWeaponSeekPool;
const cost = gainOf(table.magicWeaponSeekCfg[6].val[0]).base_id;

/** After so many draws comes the weapon that the player has chosen. */
const mostProgress = 80;
const offered = 3;
/** Each draw also counts in points, for which weapons are sold. */
const [pointsId, points] = [82, 20];

/** Another one each week. */
const termOf = (zone: Zone): number => weekOf(zone.now()) % Object.keys(periods).length + 1;

/** In ten draws there is a weapon, most often one of the term's three; else what weapons are raised with. */
function poolOf(zone: Zone): Pool<Gain> {
  const up = periods[termOf(zone)].up.map(gainOf);
  const others = magicWeapons.map((base_id): Gain => ({ base_id, num: 1 }));
  return {
    kind: 'weapons', certain: RECRUIT_TEN_COUNT, lots: [
      { weight: 6, prizes: [...up, ...up, ...up, ...up, ...others] },
      { weight: 30, prizes: [{ base_id: 1001200, num: 1 }, { base_id: 1001210, num: 3 }] }, { weight: 64, prizes: [{ base_id: 1001210, num: 1 }, gainOf('coin,10000')] },
    ],
  };
}

/** What was chosen holds for its term. */
function choiceOf(role: Role, zone: Zone): Role['weapon_choice'] {
  const term = weekOf(zone.now());
  if (role.weapon_choice.term !== term) Object.assign(role.weapon_choice, { term, option: 0, ids: [] });
  return role.weapon_choice;
}

const stateOf = (role: Role, zone: Zone) =>
  ({ progress: role.weapon_choice.progress, max_progress: mostProgress, left_times: leftUntilCertain(role, poolOf(zone)) });

/** The chosen weapon, or one of the chosen three; of those that can be chosen where nothing was. */
function promised(role: Role, zone: Zone): Gain {
  const { option, ids } = choiceOf(role, zone);
  const list = ids.length ? ids.map(({ id }) => offers[id]!.items[0]) : periods[termOf(zone)].optional;
  return option ? { base_id: option, num: 1 } : gainOf(list[Math.floor(Math.random() * list.length)]);
}

function drawOnce(role: Role, zone: Zone): Gain {
  const drawn = draw(role, poolOf(zone), zone);
  if (++role.weapon_choice.progress < mostProgress) return drawn;
  role.weapon_choice.progress = 0;
  return promised(role, zone);
}

const desk = {
  30403: (role, _, zone): Answer<30403> => {
    const { option, ids } = choiceOf(role, zone);
    return { ...stateOf(role, zone), update_time: weekStart(zone.now()) + 7 * 86_400, term_id: termOf(zone), option, ids };
  },
  30404: (role, { type: times }, zone) => {
    if (times !== 1 && times !== RECRUIT_TEN_COUNT) refuse(30404, '暂未开放');
    if (role.count(cost) < times) refuse(30404, '道具不足');
    role.spend(cost, times);
    did(role, EType.faBao, times);
    reward(role, joined([...Array.from({ length: times }, () => drawOnce(role, zone)), { base_id: pointsId, num: points * times }]), NOTICE_TYPE.popup);
    return { res: 1, msg: '', ...stateOf(role, zone) };
  },
  30405: (role, { option, ids }, zone) => {
    const { optional, optional_pool } = periods[termOf(zone)];
    const isKnown = option ? optional.some(text => gainOf(text).base_id === option) : ids.length === offered;
    const isOffered = ids.every(({ id }) => offers[id]?.optional_pool === optional_pool) && new Set(ids.map(({ id }) => id)).size === ids.length;
    if (!isKnown || !isOffered) refuse(30405, '请选择3个法宝');
    Object.assign(choiceOf(role, zone), { option, ids });
    return { res: 1, msg: '', option, ids };
  },
} satisfies Desk;

/** Magic weapons are sought with a compass. */
export const weaponPool = { desk } satisfies Feature;
