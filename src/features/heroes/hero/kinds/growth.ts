/** How strong a hero is: one sum for previews, for what players own, and for those who stand against them. */
import { TASTAGEM_SGC } from '../../../../core/lists/HeroConst.ts';
import type { AttributeMap } from '../../../../core/role/AttrNameConst.ts';
import { ATT_BASE_RATIO } from '../../../../core/role/attributes.ts';
import { keyedBy, marriageLine } from '../../../../core/utils/data.ts';
import type { CareerStageRow, CareerStarRow, HeroBaseRow, LevelRow, TalentLevelRow, TalentRow } from './rows.ts';

type Sheet<Row> = Record<string, Row>;

/** The sheets of the tables that the sum is made of. */
export interface GrowthSheets {
  heroBase: Sheet<HeroBaseRow>;
  /** By 10000 * career + level. */
  lev: Sheet<LevelRow>;
  careerstage: Sheet<CareerStageRow>;
  careerstar: Sheet<CareerStarRow>;
  /** By 100 * hero + talent level, and by 10 * star + stage. */
  talent: Sheet<TalentRow>;
  talent_level: Sheet<TalentLevelRow>;
}

/** How far a hero has come. */
export interface Growth {
  base_id: number;
  lev: number;
  stage: number;
  star: number;
  /** Its kind's, if none is given. */
  career?: number;
}

/** The main attributes, each with the rate that raises it and the star's column that does so too. */
const raised = [[11, 51, 'hp'], [13, 53, 'dmg'], [29, 27, 'phy_def'], [30, 28, 'spell_def']] as const;

/** The talent levels that a hero has reached: one for each stage, then one for each star above the fifth. */
export function reachedTalents(levels: Sheet<TalentLevelRow>, star: number, stage: number): TalentLevelRow[] {
  const keys = Array.from({ length: stage }, (_, index) => 10 * TASTAGEM_SGC + index + 1);
  for (let one = TASTAGEM_SGC + 1; one <= star; one++) keys.push(10 * one + stage);
  return keys.flatMap(key => levels[key] ?? []);
}

const talents = new WeakMap<GrowthSheets, Map<string, TalentRow | undefined>>();

/** The highest talent that a hero has; it holds what those below it give. Looked up once for each hero, star and stage. */
function talentOf(sheets: GrowthSheets, { base_id, star, stage }: Growth): TalentRow | undefined {
  const known = talents.get(sheets) ?? new Map<string, TalentRow | undefined>();
  talents.set(sheets, known);
  const key = marriageLine(base_id, star, stage);
  if (!known.has(key)) {
    const { talent, talent_level } = sheets;
    const levels = reachedTalents(talent_level, star, stage).map(row => row.level).filter(level => talent[100 * base_id + level]);
    known.set(key, talent[100 * base_id + Math.max(0, ...levels)]);
  }
  return known.get(key);
}

/**
 * A hero's attributes by their numbers. `more` is what it gains by other means; rates among that raise the main attributes as
 * those of its talent and its stars do.
 */
export function attributesOf(sheets: GrowthSheets, growth: Growth, more: AttributeMap = {}): AttributeMap {
  const kind = sheets.heroBase[growth.base_id];
  if (kind.like) return attributesOf(sheets, { ...growth, base_id: kind.like }, more);
  const { lev, star, career = kind.career } = growth;
  const stage = Math.max(1, growth.stage);
  const talent = talentOf(sheets, { ...growth, stage });
  const stars = keyedBy(sheets.careerstar, 'career', 'star')[marriageLine(career, star)];
  const gained = [
    sheets.lev[10_000 * career + lev], keyedBy(sheets.careerstage, 'career', 'stage')[marriageLine(career, stage)], stars, talent,
  ];
  const sum = { ...kind.attr };
  for (const id in sum) for (const row of gained) sum[id] += row?.attr[id] ?? 0;
  for (const id in more) sum[id] = (sum[id] ?? 0) + more[id];
  for (const [id, rate, column] of raised) {
    const percent = (talent?.attr[rate] ?? 0) + (more[rate] ?? 0) + (stars?.[column] ?? 0);
    sum[id] = Math.ceil(sum[id] * (ATT_BASE_RATIO + percent) / ATT_BASE_RATIO);
  }
  return sum;
}
