/** What a hero gives back when the player gives him up, or has him begin anew: alike for the previews and for the zone that pays. */
import { keyedBy, marriageLine } from '../../../../core/utils/data.ts';
import type { CareerStageRow, LevelRow, StarRow, SuperStarRow } from '../kinds/rows.ts';

type Sheet<Row> = Record<string, Row>;

/** The sheets of the tables that tell it. */
export interface ReturnSheets {
  /** By 10000 * career + level. */
  lev: Sheet<LevelRow>;
  careerstage: Sheet<CareerStageRow>;
  star: Sheet<StarRow>;
  heroSuperStarData: Sheet<SuperStarRow>;
}

/** How far a hero has come. */
export interface GrownHero {
  career: number;
  realm: number;
  lev: number;
  stage: number;
  star: number;
}

/** Rewards as tables write them, by what they come back for. */
export interface Returns {
  /** His levels, and his promotions. */
  levels: string[];
  stages: string[];
  /** His stars: goods, and so many copies of himself. */
  stars: string[];
  copies: number;
}

/** `starStages`: which steps to his next star he has taken. */
export function returnsOf(sheets: ReturnSheets, { career, realm, lev, stage, star }: GrownHero, starStages: readonly number[] = []): Returns {
  const steps = keyedBy(sheets.heroSuperStarData, 'realm', 'star', 'star_stage');
  const stars = [
    keyedBy(sheets.star, 'star', 'realm')[marriageLine(star, realm)], ...starStages.map(step => steps[marriageLine(realm, star, step)]),
  ];
  return {
    levels: sheets.lev[10_000 * career + lev]?.return || [],
    stages: keyedBy(sheets.careerstage, 'career', 'stage')[marriageLine(career, stage)]?.return || [],
    stars: stars.flatMap(row => row?.decompose ?? []),
    copies: stars.reduce((sum, row) => sum + (row?.decompose_get_self?.self ?? 0), 0),
  };
}
