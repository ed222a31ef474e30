/** Who guards the cells: teams of the zone's people, as strong as befits the floor. */
import { embattleType } from '../../../../src/core/lists/EmbattleConst.ts';
import type { HeroInfo } from '../../../../src/net/schema/heroes/hero.ts';
import { scaled, sideOf, strengthened, strengthOf } from '../../../battle/lineups.ts';
import { Random } from '../../../battle/random.ts';
import type { Side } from '../../../battle/sides.ts';
import { lineUpOf } from '../../battles/lineups.ts';
import type { Role } from '../../../role.ts';
import { blessing, type Run, shareOfGuards } from './run.ts';

const teamSize = 6;
/** They come from so many of those who are about as strong as the player. */
const neighbours = 14;

export interface Guards {
  /** Whose team it is. */
  person: Readonly<Role>;
  heroes: HeroInfo[];
  side: Side;
}

/** Those behind the cell at a place; always the same ones, as strong as the player's best six ask for by now. */
export function guardsAt(run: Run, place: number, power: number, people: readonly Readonly<Role>[]): Guards {
  const teams = people.filter(({ heroes }) => heroes.length >= teamSize)
    .sort((one, other) => Math.abs(one.fc - power) - Math.abs(other.fc - power)).slice(0, neighbours).sort((one, other) => one.rid.dataNum - other.rid.dataNum);
  const [person] = new Random(run.seed * 1000 + run.floor * 20 + place).some(teams, 1);
  const side = sideOf(person);
  const standing = lineUpOf(person, embattleType.base);
  return {
    person, heroes: standing.map(({ id }) => person.heroes.find(one => one.id === id)!),
    side: { ...strengthened(side, power * shareOfGuards(run) / strengthOf(side)), name: `八卦阵·第${run.floor}层` },
  };
}

export const blessed = (side: Side, run: Run): Side => scaled(side, blessing(run));
