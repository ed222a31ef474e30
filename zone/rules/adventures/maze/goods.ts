/** What the maze pays: the chests of its floors, and what pedlars have. */
import table from '../../../../resource/config/game/maze_data.json' with { type: 'json' };
import { earnedIn } from '../../battles/campaign.ts';
import { type Gain, gainOf, joined } from '../../items.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import type { Maze } from './rules.ts';

const chests = table.maze_chest as Record<number, { hours: number; award: string[]; token?: string }>;
const heroExperience = 13;

/** Difficult floors pay half as much again; the last one a token besides. */
export function chestOf(role: Readonly<Role>, { layer, is_difficult }: Maze, zone: Zone): Gain[] {
  const { hours, award, token } = chests[layer];
  const experience = earnedIn(role, hours * 60, zone).filter(({ base_id }) => base_id === heroExperience);
  const gains = [...award.map(gainOf), ...experience].map(({ base_id, num }) => ({ base_id, num: is_difficult ? Math.floor(num * 1.5) : num }));
  return joined([...gains, ...token ? [gainOf(token)] : []]);
}

/** By their ids. */
export const goods = table.maze_shop as Record<number, { goods: string; cost: string; discount: number }>;
