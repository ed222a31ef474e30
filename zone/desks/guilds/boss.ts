import table from '../../../resource/config/game/guild_boss_data.json' with { type: 'json' };
import { embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import { ERoundFightType } from '../../../src/core/lists/FightConst.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { logKind, mostFights } from '../../../src/features/guilds/boss/GldBsConst.ts';
import type { Answer, AnswerNumber } from '../../../src/net/schema/index.ts';
import { daySeconds, dayStart } from '../../../src/core/utils/serverDay.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { amount } from '../../rules/amount.ts';
import { fightOnRecord } from '../../battle/battle.ts';
import { sideOf } from '../../battle/lineups.ts';
import { dateOf, dayOf } from '../../rules/calendar.ts';
import { did } from '../../rules/deeds.ts';
import { answer, type Desk, type Feature, push, refuse } from '../../desk.ts';
import { isOpenTo } from '../../rules/functions.ts';
import {
  attackPhase, contestAt, greatBossSide, greatBossUnit, guard, guildsBy, lootFrom, onDay, placeOf, remember, scoreOf, type Snatch, snatchOf, snatchPhase,
  type Standing, targetOf, targetsFor, totalOf,
} from '../../rules/guilds/greatBoss.ts';
import { guildFor, guildOf } from '../../rules/guilds/guilds.ts';
import { gainOf } from '../../rules/items.ts';
import { sendEarned } from '../../rules/letters.ts';
import { teamOf } from '../../rules/battles/lineups.ts';
import { zoneOfPerson } from '../../people/people.ts';
import { type Phase, termOn } from '../../../src/core/utils/phases.ts';
import { atTurns } from '../../rules/phases.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';

const figure = 61201001;
/** Damage doubles with each round: nobody stands longer before it. */
const rounds = 5;
/** Between two fights, in seconds. */
const rest = 600;
/** How many lines cross the screen, and how many targets are shown. */
const [mostLines, mostTargets] = [30, 50];
/** So far players read back who has snatched from whom. */
const daysInLog = 3;

const isOwn = ({ kind }: Snatch) => kind === logKind.won || kind === logKind.failed;
const attacksOf = ({ greatBoss }: Readonly<Role>, zone: Zone) => onDay(greatBoss.blows, zone.seconds);
const snatchesOf = ({ greatBoss }: Readonly<Role>, zone: Zone) => onDay(greatBoss.snatches, zone.seconds).filter(isOwn);
const restUntil = (fights: { time: number }[]) => fights.length ? fights.at(-1)!.time + rest : 0;

const state = keptByClient(31201, (role, zone): Answer<31201> => {
  const [attack, snatch] = [attackPhase, snatchPhase].map(phase => termOn(phase, zone.seconds));
  const [attacks, snatches] = [attacksOf(role, zone), snatchesOf(role, zone)];
  return {
    figure_id: figure, challenge_stime: attack.start, challenge_etime: attack.end, snatch_stime: snatch.start, snatch_etime: snatch.end,
    boss_times: attacks.length, snatch_times: snatches.length, next_boss_time: restUntil(attacks), next_snatch_time: restUntil(snatches),
  };
});

const contestOf = (role: Readonly<Role>, zone: Zone) => contestAt(zone.seconds, role.zone_id, zone);

/** The player's own place among all. */
function describeOwn(role: Readonly<Role>, standings: readonly Standing[]) {
  const own = standings.find(({ one }) => one === role);
  return { self_nth: placeOf(standings, role), self_boss_score: amount(own?.boss ?? 0), self_snatch_score: amount(own?.snatched ?? 0) };
}

function guildPlace(role: Readonly<Role>, standings: readonly Standing[], zone: Zone, guild = role.guild_id.dataNum): number {
  return guildsBy(standings, role.zone_id, zone).findIndex(one => one.guild.id === guild) + 1;
}

/** Whoever is in the zone reads it at once. */
function tellZone<N extends AnswerNumber>({ zone_id }: Readonly<Role>, zone: Zone, command: N, record: Answer<N>) {
  for (const { role } of zone.sessions) if (role?.zone_id === zone_id) push(role, command, record);
}

/** Whether a member may fight now. */
function enter(command: 31204 | 31206, role: Role, phase: Phase, fights: { time: number }[], zone: Zone): void {
  const { id } = guildFor(command, role, zone);
  if (!isOpenTo(role, FunOpenType.BZFN_DUNGEON, zone)) refuse(command, '百宗伐逆尚未开启');
  const { start, end } = termOn(phase, zone.seconds);
  if (zone.seconds < start || zone.seconds >= end) refuse(command, '现在不是这个阶段');
  if (fights.length >= mostFights) refuse(command, '今日次数已用完');
  if (restUntil(fights) > zone.seconds) refuse(command, '冷却中，请稍候再来');
  role.greatBoss.guild = id;
}

/** Others have come to snatch from the player. */
function beGuarded(role: Role, zone: Zone) {
  for (const { kind, name, score } of guard(role, zone.seconds, zone)) {
    tellZone(role, zone, 31209, { result: Number(kind === logKind.robbed), name, name2: role.name, score: amount(score) });
  }
}

function describeLog({ greatBoss }: Readonly<Role>, zone: Zone): Answer<31213> {
  const snatches = greatBoss.snatches.filter(({ time }) => time > zone.seconds - daysInLog * daySeconds).toReversed();
  return {
    log_list: [...new Set(snatches.map(({ time }) => dayStart(time)))].map(start => {
      const { month, day } = dateOf(start);
      return {
        month, day,
        day_log_list: snatches.filter(({ time }) => dayStart(time) === start).map(({ kind, name, vip, score, time }) => ({ log_type: kind, name, vip, score: amount(score), time })),
      };
    }),
  };
}

const desk = {
  31201: (role, _, zone) => state.list(role, zone),
  31202: (role, _, zone) => {
    const ranking = guildsBy(contestOf(role, zone).standings, role.zone_id, zone);
    const place = ranking.findIndex(({ guild }) => guild === guildOf(role, zone));
    const own = ranking[place];
    return {
      rank_list: ranking.map(({ guild, num, score }, index) => ({ name: guild.name, num, nth: index + 1, score: amount(score) })),
      self_guild_nth: place + 1, self_guild_score: amount(own?.score ?? 0), num: own?.num ?? 0, name: own?.guild.name ?? '',
    };
  },
  31203: (role, _, zone) => {
    const { standings } = contestOf(role, zone);
    const rank_list = standings.map(({ one, boss, snatched }, index) =>
      ({ name: one.name, nth: index + 1, vip_lev: one.vip_lev, boss_score: amount(boss), snatch_score: amount(snatched) }));
    return { rank_list, ...describeOwn(role, standings) };
  },
  31204: (role, _, zone) => {
    enter(31204, role, attackPhase, attacksOf(role, zone), zone);
    const boss = greatBossSide();
    const { sides, report } = fightOnRecord({ type: ERoundFightType.guildBoss, sides: [sideOf(role, embattleType.guildBossJg), boss], rounds }, zone);
    const damage = boss.fighters[0].life! - sides[1].fighters[0].hp!;
    role.greatBoss.blows = remember(role.greatBoss.blows, { time: zone.seconds, damage });
    did(role, EType.greatBoss);
    tellZone(role, zone, 31212, { name: role.name, damage: amount(damage) });
    return [answer(31204, { res: 1, msg: '', damage: amount(damage), get_boss_score: amount(scoreOf(damage)) }), report];
  },
  31205: (role, _, zone) => {
    const { standings } = contestOf(role, zone);
    const snatch_list = targetsFor(role, standings).slice(0, mostTargets).map(({ one, boss, snatched }) => ({
      id: one.rid, vip_lev: one.vip_lev, name: one.name, boss_score: amount(boss), snatch_score: amount(snatched), nth: placeOf(standings, one),
      realm_lev: one.realm_lv, guild_name: one.guild_name, ...teamOf(one, embattleType.arena),
    }));
    return { snatch_list, ...describeOwn(role, standings) };
  },
  31206: (role, { id }, zone) => {
    enter(31206, role, snatchPhase, snatchesOf(role, zone), zone);
    const { standings } = contestOf(role, zone);
    const target = targetOf(role, id.dataNum, standings) ?? refuse(31206, '对方已没有积分可夺');
    const own = standings.find(({ one }) => one === role);
    const sides: [ReturnType<typeof sideOf>, ReturnType<typeof sideOf>] = [sideOf(role, embattleType.guildBossQd), sideOf(target.one, embattleType.arena)];
    const { isWon, report } = fightOnRecord({ type: ERoundFightType.guildBossSnatch, sides }, zone);
    const score = isWon ? lootFrom(target) : 0;
    role.greatBoss.snatches = remember(role.greatBoss.snatches, snatchOf(isWon ? logKind.won : logKind.failed, zone.seconds, target.one, score));
    const { one: other } = target;
    const robbed = zoneOfPerson(id) === undefined ? zone.store.find(id) : undefined;
    if (robbed) robbed.greatBoss.snatches = remember(robbed.greatBoss.snatches, snatchOf(isWon ? logKind.robbed : logKind.defended, zone.seconds, role, score));
    did(role, EType.scoreSnatch);
    tellZone(role, zone, 31209, { result: Number(isWon), name: role.name, name2: other.name, score: amount(score) });
    return [answer(31206, { res: 1, msg: '', get_snatch_score: amount(score) }), answer(14048, {
      s_role_id: role.rid, s_name: role.name, s_lev: role.lev, s_looks: role.looks, s_point: amount((own ? totalOf(own) : 0) + score), s_point_change: amount(score),
      t_role_id: id, t_name: other.name, t_lev: other.lev, t_looks: other.looks, t_point: amount(totalOf(target) - score), t_point_change: amount(-score),
    }), report];
  },
  31207: (role, _, zone) => ({ world_lv: zone.worldLevel(role.zone_id), unit_id: greatBossUnit, self_guild_nth: guildPlace(role, contestOf(role, zone).standings, zone) }),
  31208: (role, _, zone) => ({ self_nth: placeOf(contestOf(role, zone).standings, role) }),
  31210: (role, _, zone) => ({
    list: contestOf(role, zone).raids.slice(-mostLines).map(({ isWon, by, from, score }) => ({ result: Number(isWon), name: by, name2: from, score: amount(score) })),
  }),
  31211: (role, _, zone) => ({ list: contestOf(role, zone).blows.slice(-mostLines).map(({ one, damage }) => ({ name: one.name, damage: amount(damage) })) }),
  31213: (role, _, zone) => describeLog(role, zone),
} satisfies Desk;

// ---- midnight

type Band = { lower: number; upper: number; award: string[] };

const awardFor = (place: number, bands: Band[]) => bands.find(({ lower, upper }) => lower <= place && place <= upper)?.award.map(gainOf) ?? [];

/** The day on which a player was last there is over: he gains by where he and his guild stood in the end. */
function settle(role: Role, lastDay: number, zone: Zone) {
  const daysAgo = dayOf(zone.now()) - lastDay;
  const noon = dayStart(zone.seconds) + daySeconds / 2 - daysAgo * daySeconds;
  const end = dayStart(noon) + daySeconds - 1;
  if (!onDay(role.greatBoss.blows, end).length && !onDay(role.greatBoss.snatches, end).some(isOwn)) return;
  guard(role, end, zone);
  const { standings } = contestAt(end, role.zone_id, zone);
  const lev = zone.worldLevel(role.zone_id, lastDay);
  const guildBands = Object.values(table[2]).filter(({ world_lev_lower, world_lev_upper }) => world_lev_lower <= lev && lev <= world_lev_upper);
  const [guildRank, rank] = [guildPlace(role, standings, zone, role.greatBoss.guild), placeOf(standings, role)];
  const gains = [...awardFor(guildRank, guildBands), ...awardFor(rank, Object.values(table[3]))];
  sendEarned(role, { title: '百宗伐逆排名奖励', text: `百宗伐逆已毕，宗门位列第${guildRank}名，道友位列第${rank}名，特奉上奖励。`, gains }, zone);
}

const turn = atTurns([attackPhase, snatchPhase], (role, zone) => push(role, 31201, state.list(role, zone)));

/** The great boss: attacks in the morning, snatches in the afternoon, and at midnight what the ranks bring. */
export const greatBoss = {
  desk,
  tell: state.tell,
  missed: state.missed,
  newDay(role, zone, lastDay) {
    if (lastDay) settle(role, lastDay, zone);
    state.tell(role, zone);
  },
  beat(role, zone) {
    turn(role, zone);
    const { blows, guarded } = role.greatBoss;
    if (guarded + 60 > zone.seconds || !onDay(blows, zone.seconds).length) return;
    beGuarded(role, zone);
    zone.store.touch(role);
  },
} satisfies Feature;
