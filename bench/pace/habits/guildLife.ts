/*
 * Needs a guild_job. Requests that may be refused are simply sent, while the two loops run until a
 * refusal; aid comes between, asking for pieces in two places and then giving to others.
 */
import table from '../../../resource/config/game/guild_data.json' with { type: 'json' };
import { aidSettings } from '../../../src/features/guilds/guild/aid/AidConst.ts';
import { skillCareers } from '../../../src/features/guilds/guild/skills/SkillConst.ts';
import { guildAid } from '../../../zone/desks/guilds/aid.ts';
import { totalOf } from '../../../zone/rules/guilds/guildSkills.ts';
import type { Role } from '../../../zone/role.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

const pieces: number[] = JSON.parse(table.cfg[aidSettings.pieces].val);
const cheapest = 1;
/** Who was called sends something each minute. */
const called = 60;
/** Coin is for heroes first. */
const kept = 100_000;

/**
 * Sorts a copy, so skillCareers keeps its order; between equal totals the earlier career wins.
 */
const leastLearned = (role: Readonly<Role>) => skillCareers.toSorted((one, other) => totalOf(role, one) - totalOf(role, other))[0];

/** Worships, asks for pieces and gives some, learns arts for whoever lags behind, and takes what all of it brings. */
export function guildLife(player: DailyPlayer): void {
  const { role } = player;
  if (!role.guild_job) return;
  player.ask(18036, { type: cheapest }, 5);
  for (const num of [10, 30, 60]) player.ask(18037, { num }, 2);
  aid(player);
  // Coin is checked before each lesson, not after, so the last one can take him below what he
  // keeps. The career is chosen again each time.
  while (role.coin > kept && player.ask(18031, { career: leastLearned(role) }, 3));
  while (player.ask(18026, {}, 2));
}

function aid(player: DailyPlayer): void {
  for (const pos of [1, 2]) {
    // Place 1 asks for the first of the pieces, place 2 for the second.
    player.ask(18041, { pos, base_id: pieces[pos - 1] }, 3);
    player.ask(18043, { pos }, 2);
  }
  const { role, zone } = player;
  if (role.aid.requests.some(({ pause }) => pause > called)) player.ask(18046, {}, 2);
  const { list, count, max_count } = guildAid.desk[18040](role, {}, zone);
  // Gives only as often as is left: with max_count 5 and count 3, the first two requests are
  // served.
  for (const { id, pos } of list.slice(0, max_count - count)) player.ask(18042, { id, pos }, 2);
}
