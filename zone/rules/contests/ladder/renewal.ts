/** A new day, half or season of the ladder begins for somebody: what the last one has brought comes by letter, since he may have been away. */
import type { Role } from '../../../role.ts';
import { passTerm } from '../../../roles/goals/passes.ts';
import type { Zone } from '../../../zone.ts';
import { dayOf } from '../../calendar.ts';
import { type Gain, gainOf, joined } from '../../items.ts';
import { sendEarned } from '../../letters.ts';
import { takeDue } from './pass.ts';
import { bestCount, matches, placeOf, seasonAt, type SeasonRecord, seasonRecord } from './seasons.ts';
import { tiers } from './tiers.ts';

/** In days. */
const half = 10;
/** So many tiers lower begins the next season. */
const fall = 3;

/** The titles of the first, the next two, and the next three. */
const titleFor = (rank: number) => rank === 1 ? 3000103 : rank <= 3 ? 3000210 : 3000409;

/** By the tier in which somebody stands. */
function payHalf(role: Role, season: number, name: string, zone: Zone) {
  const record = role.ladder.records[season]!;
  if (!matches(record)) return;
  const tier = tiers[record.level]!;
  const text = `第${season}赛季${name}半程已毕，道友位列“${tier.name}”，特奉上奖励。`;
  sendEarned(role, { title: `天道大比${name}半赛季奖励`, text, gains: tier.blance_award.map(gainOf) }, zone);
}

/** The tier whose reward can be taken next: each is taken before that of a higher one. */
export const nextReward = ({ ladder }: Readonly<Role>): number => Math.max(1, ...ladder.taken) + 1;

/** For all tiers that were reached, and whose reward wasn't taken. */
function untakenRewards(role: Readonly<Role>, { max_level }: SeasonRecord): Gain[] {
  const due = Object.entries(tiers).filter(([tier]) => Number(tier) >= nextReward(role) && Number(tier) <= max_level);
  return joined(due.flatMap(([, tier]) => tier!.frist_award.map(gainOf)));
}

function endSeason(role: Role, season: number, zone: Zone) {
  if (!role.ladder.is_half_paid) payHalf(role, season, '上', zone);
  payHalf(role, season, '下', zone);
  const { rank } = placeOf(role, season, zone);
  if (rank && rank <= bestCount) {
    const text = `第${season}赛季，道友名列本区第${rank}，载入传奇，特赠称号。`;
    sendEarned(role, { title: '天道大比赛季传奇', text, gains: [{ base_id: titleFor(rank), num: 1 }] }, zone);
  }
  const due = untakenRewards(role, role.ladder.records[season]!);
  sendEarned(role, { title: '天道大比段位奖励', text: '上赛季的段位奖励尚有未领，特此送上。', gains: due }, zone);
  const gains = takeDue(role);
  sendEarned(role, { title: '段位战令奖励', text: '上赛季的战令尚有奖励未领，特此送上。', gains }, zone);
}

/** Answers somebody's record of the season that runs. */
export function renew(role: Role, zone: Zone): SeasonRecord {
  const { ladder } = role;
  const { id, day } = seasonAt(zone);
  const today = dayOf(zone.now());
  if (ladder.day !== today) Object.assign(ladder, { day: today, used: 0, bought: 0 });
  if (ladder.season !== id) {
    const before = ladder.records[ladder.season];
    if (before && ladder.season < id) endSeason(role, ladder.season, zone);
    const level = before ? Math.max(1, before.level - fall * Math.max(1, id - ladder.season)) : 1;
    Object.assign(ladder, { season: id, exp: 0, series: undefined, taken: [], is_half_paid: false, pass: passTerm() });
    ladder.records[id] ??= seasonRecord(level);
  }
  if (!ladder.is_half_paid && day >= half) {
    payHalf(role, id, '上', zone);
    ladder.is_half_paid = true;
  }
  return ladder.records[id]!;
}
