/** The battle pass of a season: it counts matches won. */
import table from '../../../../resource/config/game/duan_war_order_data.json' with { type: 'json' };
import type { Role } from '../../../role.ts';
import { type Gain, gainOf } from '../../items.ts';
import { Ladder, takeSteps } from '../../shops/ladders.ts';
import { wins } from './seasons.ts';

const terms = Object.keys(table.phase).map(Number);

/** The terms of the table follow each other, season by season. */
export const termOf = (season: number): number => terms[season % terms.length];

const ladders = new Map(terms.map(term => [term, new Ladder(Object.values(table.award).filter(({ term_id }) => term_id === term)
  .map(({ win_num: id, award, award2 }) => ({ id, free: award.map(gainOf), paid: award2.map(gainOf) })), ({ id }) => id)]));

export function winsOf({ ladder }: Readonly<Role>): number {
  const record = ladder.records[ladder.season];
  return record ? wins(record) : 0;
}

/** Takes what is reached and wasn't taken, of one number of wins or of all. */
export const takeDue = (role: Role, id?: number): Gain[] =>
  takeSteps(ladders.get(termOf(role.ladder.season))!, winsOf(role), role.ladder.pass.is_bought, role.ladder.pass, id);
