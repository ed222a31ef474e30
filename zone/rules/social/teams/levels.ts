/** What belonging to a small team gives to all heroes, more with each of its levels. */
import table from '../../../../resource/config/game/immortal_fate_data.json' with { type: 'json' };
import type { AttributeMap } from '../../../../src/core/role/AttrNameConst.ts';
import type { Random } from '../../../battle/random.ts';
import { together } from '../../heroes/heroes.ts';
import type { Role } from '../../../role.ts';

const rows: Record<number, { exp: number; add_attr: AttributeMap }> = table.fateLevelData;
const highest = Object.keys(rows).length - 1;

export const teamGains = ({ team_level: level }: Readonly<Role>): AttributeMap =>
  level < 0 ? {} : together(rows[0].add_attr, level ? rows[level].add_attr : {});

/** What the tasks bring makes levels; the last one only fills. */
export function grow(team: { lv: number; score: number }, points: number): void {
  team.score += points;
  while (team.lv < highest && team.score >= rows[team.lv].exp) team.score -= rows[team.lv++].exp;
  team.score = Math.min(team.score, rows[team.lv].exp);
}

/** From this level on people find together, and so many levels of theirs make one of the team. */
const [firstLevel, step] = [40, 3];

/** The zone's people have partners too. */
export function growTogether(role: Role, random: Random): void {
  if (role.lev >= firstLevel) role.team_level = Math.min(highest, Math.floor((role.lev - firstLevel) / step + random.next()));
}
