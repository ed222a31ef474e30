import table from '../../../resource/config/game/kf_multiarena_data.json' with { type: 'json' };
import { EAwardStatus } from '../../../src/features/contests/arena/ArenaConst.ts';
import { int64 } from '../../../src/net/int64.ts';
import type { Answer, AnswerNumber } from '../../../src/net/schema/index.ts';
import type { Side } from '../../battle/sides.ts';
import { answer, type Desk, type Feature, isRepeated, push, refuse } from '../../desk.ts';
import type { Role } from '../../role.ts';
import { faultOf, setLineUp } from '../../rules/battles/lineups.ts';
import { boutsOf } from '../../rules/contests/ladder/matches.ts';
import { crowdOf } from '../../rules/contests/likes.ts';
import { awaitAttack, challenge, shown } from '../../rules/contests/threeTeams/matches.ts';
import { gainsOf, renew } from '../../rules/contests/threeTeams/prizes.ts';
import { defenders, drawOffer, placesOf, sets, sidesOf, sidesWith, usualSides } from '../../rules/contests/threeTeams/rivals.ts';
import { isOn, mayFight, phases, termOf } from '../../rules/contests/threeTeams/season.ts';
import { hiddenTeams, peopleThere, ranking, rankOf } from '../../rules/contests/threeTeams/standings.ts';
import { atTurns } from '../../rules/phases.ts';
import { Told } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

const {
  kf_multiarena_cost_num: { val: price }, kf_multiarena_item_id: { val: ticket }, kf_multiarena_refresh_cd: { val: wait },
  kf_multiarena_rank_num: { val: mostListed }, kf_multiarena_worship_num: { val: worshipped }, kf_multiarena_worship_gain: { val: worshipGain },
} = table.key;
/** The currency of the arena. */
const reputation = 72;
const boxes: Record<string, { award: { base_id: number; num: number }[] } | undefined> = table.targetreward;

/** Its halls are open on all days, but challenges aren't. */
function enter(command: AnswerNumber, role: Role, zone: Zone) {
  if (!mayFight(role, zone)) refuse(command, '群英会尚未开启');
  renew(role, zone);
}

function checkIn(command: AnswerNumber, role: Role, zone: Zone) {
  enter(command, role, zone);
  if (!isOn(zone)) refuse(command, '活动未开启');
}

// ---- what the halls show

function listRivals(role: Role, zone: Zone): Answer<31805> {
  if (!role.three_teams.offer.length) drawOffer(role, zone);
  const people = peopleThere(zone);
  return {
    enemy_list: role.three_teams.offer.map(({ id, order: index, powers }) => {
      const { one: { rid, name, zone_id, looks }, point } = people.find(({ one }) => one.rid.dataNum === id)!;
      return { index, id: rid, is_robot: 0, name, zone_id, point, fc: powers.reduce((sum, power) => sum + power), looks };
    }),
  };
}

const boxStatus = ({ three_teams: { total, opened } }: Readonly<Role>, num: number) =>
  opened.includes(num) ? EAwardStatus.have : total >= num ? EAwardStatus.canGain : EAwardStatus.doing;

/** The client asks for it at the level of the arena, whatever the day. */
function stateOf(role: Role, zone: Zone): Answer<31801> {
  if (mayFight(role, zone)) renew(role, zone);
  const { opens, settled } = termOf(zone);
  const { isUnread, log, point, best, total } = role.three_teams;
  return {
    log_read_st: Number(!isUnread || !log.length), point, history_top_pos: best, my_rank_lev: rankOf(role, zone), status: Number(isOn(zone)), open_time: opens,
    end_time: settled, total_num: total, ...mayFight(role, zone) ? listRivals(role, zone) : { enemy_list: [] },
    target_awards: Object.keys(boxes).map(Number).map(num => ({ num, status: boxStatus(role, num) })),
  };
}

const teamShown = (side: Side, type: number, isHidden: boolean, ids = side.fighters.map(({ pos: id }) => ({ pos: id, id }))) => ({
  type, fc: side.fc, is_hide: Number(isHidden),
  s_hero_list: side.fighters.map(one => ({ ...shown(one), id: ids.find(({ pos }) => pos === one.pos)!.id })),
});

/** What others may not see stays here. */
const veiled = (team: ReturnType<typeof teamShown>) => team.is_hide ? { ...team, fc: 0, s_hero_list: [] } : team;

function ownTeams(role: Role, type: number, zone: Zone): Answer<31820> {
  const set = sets[type] ?? refuse(12096, '没有这支队伍');
  const [places, hidden] = [placesOf(role, set), hiddenTeams(role, zone)];
  return { type, embattle_list: sidesOf(role, set).map((side, index) => teamShown(side, set[index], hidden.includes(set[index]), places[index])) };
}

/** Whom the player looks at: one of his rivals, or one of the best three. */
function lookAt(role: Role, order: number, id: int64, zone: Zone) {
  const rival = role.three_teams.offer.find(one => one.id === id.dataNum && one.order === order);
  const ranked = (rival ? peopleThere(zone) : ranking(zone, worshipped)).find(({ one }) => one.rid.isEqual(id)) ?? refuse(12096, '对手已有变动，请重新选择');
  if (rival) return { ...ranked, sides: sidesWith(ranked.one, rival.powers), hidden: [defenders[rival.hidden]] };
  return { ...ranked, sides: usualSides(ranked.one), hidden: hiddenTeams(ranked.one, zone) };
}

const state = (role: Role, zone: Zone) => answer(31801, stateOf(role, zone));

const desk = {
  31801: (role, _, zone) => stateOf(role, zone),
  31802: (role, { order, id }, zone) => {
    checkIn(31802, role, zone);
    const rival = role.three_teams.offer.find(one => one.id === id.dataNum && one.order === order) ?? refuse(31802, '只能挑战匹配到的对手');
    if (role.count(ticket) < price) refuse(31802, '演武令不足');
    role.spend(ticket, price);
    const outcome = challenge(role, rival, zone);
    const { point, total } = role.three_teams;
    return [
      answer(31802, { res: 1, msg: '' }), answer(31803, outcome), answer(31816, { total_num: total }),
      answer(31821, { point, my_rank_lev: rankOf(role, zone) }), answer(31805, listRivals(role, zone)),
    ];
  },
  31804: (role, _, zone) => {
    checkIn(31804, role, zone);
    if (zone.seconds < role.three_teams.drawn + wait) refuse(31804, '请稍候再换');
    role.three_teams.drawn = zone.seconds;
    drawOffer(role, zone);
    return [answer(31804, { res: 1, msg: '' }), answer(31805, listRivals(role, zone))];
  },
  31806: (role, { num }, zone) => {
    enter(31806, role, zone);
    const box = boxes[num];
    if (!box || boxStatus(role, num) !== EAwardStatus.canGain) refuse(31806, '尚不可领取');
    role.three_teams.opened.push(num);
    reward(role, gainsOf(box));
    return { res: 1, msg: '', num, status: EAwardStatus.have };
  },
  31808: role => {
    role.three_teams.isUnread = false;
  },
  31809: ({ three_teams: { log } }) => ({
    list: log.map(({ id, time, role_list, own }) => ({ id, time, role_list, result: own * 2 + 2 - role_list[own].result })),
  }),
  31810: ({ three_teams: { log } }, { id }, zone) => {
    const match = log.find(one => one.id.isEqual(id)) ?? refuse(12096, '没有这场比试');
    const his_list = boutsOf(match, zone);
    return his_list.length ? { his_list } : refuse(12096, '战报已经过期');
  },
  31811: (role, _, zone) => {
    enter(12096, role, zone);
    return {
      top_rank_list: ranking(zone, worshipped).map(({ one }, index) => {
        const { rid: id, name, zone_id, fc, looks } = one;
        const isDone = one === role || role.three_teams.worshipped.includes(id.dataNum);
        const crowd = crowdOf(id.dataNum, ({ three_teams: own }) => own.week === role.three_teams.week && own.worshipped.includes(id.dataNum), zone);
        return { index: index + 1, rank: index + 1, id, name, zone_id, fc, looks, thumb_num: crowd, is_thumb: Number(isDone) };
      }),
    };
  },
  31812: (role, { rank, id }, zone) => {
    enter(31812, role, zone);
    const { worshipped: done } = role.three_teams;
    const one = ranking(zone, worshipped)[rank - 1]?.one;
    if (!one?.rid.isEqual(id)) refuse(31812, '三甲已有变动，请重新查看');
    if (one === role || done.includes(id.dataNum)) refuse(31812, '本周已膜拜过这位道友');
    done.push(id.dataNum);
    reward(role, [{ base_id: reputation, num: worshipGain }]);
    return { res: 1, msg: '', rank };
  },
  31813: (role, _, zone) => {
    enter(31813, role, zone);
    const { name, guild_name, lev, fc, looks, three_teams: { best, point: my_point } } = role;
    return {
      res: 1, msg: '', my_rank: rankOf(role, zone), my_max_rank: best, my_fc: fc, my_name: name, my_guild_name: guild_name, my_point, my_lev: lev, my_looks: looks,
      rank_list: ranking(zone, mostListed).map(({ one: { rid, name: named, zone_id, guild_name: guild, lev: level, fc: power, looks: worn }, point }, index) =>
        ({ rank: index + 1, id: rid, name: named, zone_id, guild_name: guild, lev: level, fc: power, looks: worn, point })),
    };
  },
  31814: (role, { type }) => {
    const set = sets[type] ?? refuse(12096, '没有这支队伍');
    return { list: placesOf(role, set).map((pos_list, index) => ({ type: set[index], pos_list })) };
  },
  31815: (role, { type, list }, zone) => {
    enter(31815, role, zone);
    const set = sets[type] ?? refuse(31815, '没有这支队伍');
    const kinds = list.map(one => one.type);
    if (kinds.length !== set.length || isRepeated(kinds) || !kinds.every(kind => set.includes(kind))) refuse(31815, '没有这支队伍');
    const fault = list.some(({ pos_list }) => !pos_list.length) ? '每支队伍至少上阵一个修士' : faultOf(role, ...list.map(({ pos_list }) => pos_list));
    if (fault) refuse(31815, fault);
    for (const { type: kind, pos_list } of list) setLineUp(role, kind, pos_list);
    if (set === defenders) role.three_teams.hidden = list.filter(({ is_hide }) => is_hide).map(one => one.type);
    return { res: 1, msg: '', type };
  },
  /** What is hidden stays so at its new place. */
  31817: (role, { type1, type2 }, zone) => {
    enter(31817, role, zone);
    const type = [1, 2].find(one => [type1, type2].every(kind => sets[one]!.includes(kind)));
    if (!type || type1 === type2) refuse(31817, '没有这支队伍');
    const swapped = (kind: number) => kind === type1 ? type2 : kind === type2 ? type1 : kind;
    const set = sets[type]!;
    for (const [index, places] of placesOf(role, set).entries()) setLineUp(role, swapped(set[index]), places);
    role.three_teams.hidden = role.three_teams.hidden.map(swapped);
    return [answer(31817, { res: 1, msg: '' }), answer(31820, ownTeams(role, type, zone))];
  },
  31819: (role, { order, id }, zone) => {
    checkIn(12096, role, zone);
    const rival = lookAt(role, order, id, zone);
    const show = ({ rid: role_id, name, zone_id, lev, looks }: Readonly<Role>, point: number, is_atk: number, embattle_list: Answer<31820>['embattle_list']) =>
      ({ role_id, is_atk, name, zone_id, lev, point, looks, embattle_list });
    const teams = rival.sides.map((side, index) => veiled(teamShown(side, defenders[index], rival.hidden.includes(defenders[index]))));
    return { id, order, combat_list: [show(rival.one, rival.point, 2, teams), show(role, role.three_teams.point, 1, ownTeams(role, 1, zone).embattle_list)] };
  },
  31820: (role, { type }, zone) => ownTeams(role, type, zone),
} satisfies Desk;

/** Whether a client has heard that its player may fight. */
const isTold = new Told<boolean>();
const turn = atTurns(phases, (role, zone) => {
  if (!mayFight(role, zone)) return;
  zone.store.touch(role);
  push(role, 31801, stateOf(role, zone));
});

/** 群英会, the arena of three teams. */
export const threeTeams = {
  desk,
  /** A new level has opened it: its letter comes. */
  tell(role, zone) {
    const isOpen = mayFight(role, zone);
    if (isOpen && !isTold.get(role)) renew(role, zone);
    isTold.set(role, isOpen);
  },
  newDay: (role, zone) => void (mayFight(role, zone) && renew(role, zone)),
  // Each of its days brings new challenges, and the last evening the prizes.
  beat(role, zone) {
    turn(role, zone);
    if (mayFight(role, zone)) awaitAttack(role, zone);
  },
  missed: (role, zone) => mayFight(role, zone) ? [state(role, zone)] : [],
} satisfies Feature;
