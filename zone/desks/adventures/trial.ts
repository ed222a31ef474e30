import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { embattleHelpType, embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import type { int64 } from '../../../src/net/int64.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { RankType } from '../../../src/features/contests/rankings/RankConst.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { EState } from '../../../src/features/adventures/trial/ETConst.ts';
import { payOf } from '../../../src/features/adventures/trial/estimate.ts';
import { type Fight, fight } from '../../battle/fight.ts';
import { Random } from '../../battle/random.ts';
import { indexOf, standings } from '../../rules/contests/boards.ts';
import { dayOf } from '../../rules/calendar.ts';
import { did } from '../../rules/deeds.ts';
import { answer, type Desk, type Feature, Message, type Orders, push, refuse } from '../../desk.ts';
import { isOpenTo } from '../../rules/functions.ts';
import { hero } from '../../rules/heroes/heroes.ts';
import { gainOf } from '../../rules/items.ts';
import { endedDays, sendRanks } from '../../rules/letters.ts';
import { lineUpOf } from '../../rules/battles/lineups.ts';
import { helperIn, helperOf, useHelper } from '../../people/lending.ts';
import type { Role } from '../../role.ts';
import type { TrialRun } from '../../roles/adventures/trial.ts';
import { chainLength, firstStageOf, fightOn, isAlive, sideOfRun } from '../../rules/adventures/trial/run.ts';
import { buffRows, lastStage, rankRewards, stageRewards, stageRows } from '../../rules/adventures/trial/tables.ts';
import type { Zone } from '../../zone.ts';
import { joined, reward } from '../items/bag.ts';

const done = { res: 1, msg: '' };
const offered = 3;
const notOpen = '守卫四派尚未开启';

const isOpen = (role: Readonly<Role>, zone: Zone) => isOpenTo(role, FunOpenType.ET_LV, zone);

/** What a day has brought is forgotten with it; a run goes on. */
function trialOf(role: Role, zone: Zone): Role['trial'] {
  const { trial } = role;
  const day = dayOf(zone.now());
  if (trial.day !== day) Object.assign(trial, { day, is_begun: false, passed: [] });
  return trial;
}

function describe(role: Role, sign: number, zone: Zone): Answer<11030> {
  const { best, taken, is_begun, passed, run } = trialOf(role, zone);
  const status = run ? EState.fighting : is_begun ? EState.end : EState.ready;
  return {
    sign, max_id: best, start_id: run?.next ?? firstStageOf(role), status, today_max_count: passed.length, first_award_ids: taken.map(id => ({ id })),
    today_pass_ids: passed.map(id => ({ id })),
  };
}

// ---- the way on

/** The run that is under way, or one that begins now with the line-up, and with the hero whom somebody has lent. */
function runOf(role: Role, owner: int64, pos: number, zone: Zone): TrialRun {
  const { run } = trialOf(role, zone);
  if (run) return run;
  const helper = owner.dataNum ? helperOf(11099, role, embattleHelpType.emdless, owner, zone) : undefined;
  return {
    next: firstStageOf(role), places: lineUpOf(role, embattleType.trial).filter(one => one.pos !== pos), life: {}, buffs: [],
    helper: helper && { owner, hero: helper.hero.id, pos },
  };
}

/** Three that the run hasn't got yet; the same ones until the player chooses. */
function offerFor({ trial }: Role, { next, buffs }: TrialRun): number[] {
  if (trial.offer.stage !== next || !trial.offer.buffs.length) {
    const all = Object.keys(buffRows).map(Number);
    const fresh = all.filter(id => !buffs.includes(id));
    trial.offer = { stage: next, buffs: new Random(Math.floor(Math.random() * 2 ** 31)).some(fresh.length < offered ? all : fresh, offered) };
  }
  return trial.offer.buffs;
}

function describeOffer(role: Role, run: TrialRun, zone: Zone): Answer<11033> {
  const hero_list = sideOfRun(11099, role, run, zone).fighters.map(({ pos, base_id, lev, star, stage, wake_lev, hp = 0, attributes }) => {
    const own = run.places.find(one => one.pos === pos);
    const known = role.heroes.find(({ id }) => id === own?.id) ?? helperIn(run.helper!, role, zone)?.hero;
    return { ...hero(own?.id ?? 0, base_id, { lev, star, stage }), fc: known?.fc ?? 0, wake_lev, hp, hp_max: attributes[11] };
  });
  return { enter_id: run.next, buff_list: offerFor(role, run).map(id => ({ id })), hero_list };
}

/** The battles of each player's last chain, until he has seen them. */
const chains = new WeakMap<Readonly<Role>, Map<number, Fight>>();

/** Pays for a stage that was passed, if it hasn't been today. */
function payFor(role: Role, stage: number, zone: Zone) {
  const trial = trialOf(role, zone);
  trial.best = Math.max(trial.best, stage);
  did(role, EType.heroFar);
  if (trial.passed.includes(stage)) return [];
  trial.passed.push(stage);
  trial.merits++;
  return payOf(stageRows[stage]!.award, trial.passed.length - 1).map(gainOf);
}

const desk = {
  11030: (role, { sign }, zone) => describe(role, sign, zone),
  11033: (role, { assist_role_id, assist_pos }, zone) => {
    try {
      if (!isOpen(role, zone)) refuse(11099, notOpen);
      const run = runOf(role, assist_role_id, assist_pos, zone);
      if (isAlive(sideOfRun(11099, role, run, zone))) return describeOffer(role, run, zone);
      // Whoever was left of it has gone since.
      role.trial.run = undefined;
      refuse(11099, '至少上阵一个修士');
    } catch (refusal) {
      if (!(refusal instanceof Message)) throw refusal;
      // The client waits for an offer.
      return [refusal, answer(11033, { enter_id: 0, buff_list: [], hero_list: [] })];
    }
  },
  11031: (role, { assist_role_id, assist_pos, buff_id }, zone) => {
    if (!isOpen(role, zone)) refuse(11031, notOpen);
    const trial = trialOf(role, zone);
    const isNew = !trial.run;
    const run = runOf(role, assist_role_id, assist_pos, zone);
    if (trial.offer.stage !== run.next || !trial.offer.buffs.includes(buff_id)) refuse(11031, '请重新选择加持');
    if (!isAlive(sideOfRun(11031, role, run, zone))) refuse(11031, '至少上阵一个修士');
    if (isNew) {
      const helper = run.helper && helperIn(run.helper, role, zone);
      if (helper) useHelper(role, embattleHelpType.emdless, helper, zone);
      Object.assign(trial, { run, is_begun: true });
      did(role, EType.heroFar1);
    }
    trial.offer = { stage: 0, buffs: [] };
    run.buffs.push(buff_id);
    const { fights, isWon } = fightOn(role, run, zone);
    chains.set(role, new Map(fights.map(one => [one.stage, one.fight])));
    const isOver = run.next > lastStage;
    const gains = fights.slice(0, isWon ? chainLength : -1).flatMap(({ stage }) => payFor(role, stage, zone));
    if (gains.length) reward(role, joined(gains), NOTICE_TYPE.chain);
    if (!isWon) role.defeats++;
    if (!isWon || isOver) trial.run = undefined;
    return { ...done, is_win: Number(isWon), buff_id, ids: fights.map(({ stage: id }) => ({ id })), is_quit: Number(isOver) };
  },
  11032: (role, { id }, zone) => {
    const { best, taken } = trialOf(role, zone);
    const row = stageRewards[id] ?? refuse(11032, '没有这份奖励');
    if (taken.includes(id)) refuse(11032, '奖励已经领取');
    if (id > best) refuse(11032, '尚未通关');
    // The client only knows the highest one that was taken.
    if (Object.keys(stageRewards).some(other => Number(other) < id && !taken.includes(Number(other)))) refuse(11032, '请先领取前面的奖励');
    taken.push(id);
    reward(role, row.award.map(gainOf), NOTICE_TYPE.popup);
    return { ...done, id };
  },
  11034: (role, { id }) => {
    const chain = chains.get(role);
    const setup = chain?.get(id) ?? refuse(11034, '战报已经过期');
    chain!.delete(id);
    return [answer(11034, { ...done, id }), answer(14002, fight(setup).report)];
  },
  11035: (role, _, zone) => {
    const trial = trialOf(role, zone);
    // A chain that was lost has ended it already: the player only doesn't want to see the rest.
    trial.run = undefined;
    return done;
  },
} satisfies Desk;

const orders = {
  守卫四派: (role, [count], zone) => {
    const best = Number(count);
    if (!Number.isInteger(best) || best < 0 || best > lastStage) refuse(12096, `请输入关数，至多${lastStage}`);
    Object.assign(trialOf(role, zone), { best, run: undefined });
    return answer(11030, describe(role, 1, zone));
  },
} satisfies Orders;

/** Who stands on the board when a day ends is paid for it by letter, also for days on which he was away. */
function payRanks(role: Role, lastDay: number, zone: Zone) {
  const ranks = endedDays(lastDay, zone).map(day => indexOf(role, RankType.endlessTrial, standings(role.zone_id, RankType.endlessTrial, zone, day)) + 1);
  sendRanks(role, '守卫四派', ranks, rank => rankRewards.find(({ min, max }) => rank >= min && rank <= max)?.award.map(gainOf) ?? [], zone);
}

/** The trial: stage after stage, with one line-up, until it falls. */
export const trial = {
  desk,
  orders,
  newDay(role, zone, lastDay) {
    if (!isOpen(role, zone)) return;
    payRanks(role, lastDay, zone);
    push(role, 11030, describe(role, 1, zone));
  },
  missed: (role, zone) => [answer(11030, describe(role, 1, zone))],
} satisfies Feature;
