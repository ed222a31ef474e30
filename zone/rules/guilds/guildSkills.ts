/** What members of guilds learn for their heroes: for each career a circle of six arts, which rise in turn. */
import table from '../../../resource/config/game/guild_skill_data.json' with { type: 'json' };
import type { AttributeMap } from '../../../src/core/role/AttrNameConst.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import { skillCareers, skillPositions } from '../../../src/features/guilds/guild/skills/SkillConst.ts';
import type { Random } from '../../battle/random.ts';
import type { Cost } from '../shops/costs.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { levelFor } from '../functions.ts';
import { kinds } from '../heroes/handbook.ts';
import type { Role } from '../../role.ts';

const attributes = table[1] as Record<number, { base_attr: Record<string, string> }>;
const steps: Record<number, { need_lev: number; loss: Cost[] } | undefined> = table[2];
const refunds: Record<number, { return: Cost[] } | undefined> = table[3];

/** All levels of a career together. */
export const totalOf = ({ arts }: Pick<Role, 'arts'>, career: number): number => arts.levels[career - 1];

/** A total tells all six, as they rise in turn. */
export const levelsFor = (total: number): { pos: number; lev: number }[] =>
  skillPositions.map(pos => ({ pos, lev: Math.floor((total + skillPositions.length - pos) / skillPositions.length) }));

/** What the next level takes; nothing behind the last. */
export function nextStep(total: number): { need_lev: number; loss: Cost[] } | undefined {
  const pos = total % skillPositions.length + 1;
  const lev = Math.floor(total / skillPositions.length) + 1;
  return lev > 40 ? undefined : steps[(pos - 1) * 40 + lev];
}

export const refundFor = (total: number): Cost[] => refunds[total]?.return ?? [];

/** What each total of a career gives, once somebody has had it. */
const gains: Record<number, Record<number, AttributeMap | undefined> | undefined> = {};

/** Each hero has the arts of his career. */
export function skillGains({ base_id }: HeroInfo, role: Pick<Role, 'arts'>): AttributeMap {
  const { career } = kinds[base_id] ?? {};
  const total = career && totalOf(role, career);
  return total ? (gains[career] ??= {})[total] ??= gainsAt(career, total) : {};
}

const gainsAt = (career: number, total: number): AttributeMap => Object.fromEntries(levelsFor(total).flatMap(({ pos, lev }) =>
  Object.entries(attributes[(career - 1) * skillPositions.length + pos].base_attr).map(([id, value]) => [id, Number(value) * lev])));

/** As others see it. */
export const guildSkillList = (role: Readonly<Role>): { career: number; lev: number }[] => skillCareers.map(career => ({ career, lev: totalOf(role, career) }));

/** The zone's people learn a little every day. */
export function learnArts(role: Role, random: Random): void {
  const days = role.lev - levelFor(FunOpenType.SECT_SKILL);
  if (days < 0) return;
  role.arts.levels = skillCareers.map(() => Math.round(random.between(.85, 1.15) * days));
}
