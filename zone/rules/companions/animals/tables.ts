/** The tables of spirit animals, as the zone reads them. */
import table from '../../../../resource/config/game/spirit_animal_data.json' with { type: 'json' };
import type {
  AnimalAwakeRow, AnimalBookRow, AnimalPlaceRow, AnimalSkillRow, AnimalStageRow, AnimalStarRow, EnclosureRow, GardenRewardRow, GardenRow, GardenTermRow,
} from '../../../../src/features/companions/spiritAnimals/rows.ts';
import { keyedBy, marriageLine } from '../../../../src/core/utils/data.ts';

type Rows<Row> = Record<string, Row>;
/** By its ids, or by the values of some columns. */
type Found<Row> = Readonly<Record<string, Row | undefined>>;

const stars = table.spiritAnimalUpStarData as unknown as Rows<AnimalStarRow>;
const stages = table.spiritAnimalUpStageData as unknown as Rows<AnimalStageRow>;

export const starRows: Found<AnimalStarRow> = stars;
export const animalIds: readonly number[] = Object.values(stars).filter(row => !row.star && !row.star_lv).map(row => row.base_id);
export const starRow = (baseId: number, star: number, star_lv: number): AnimalStarRow | undefined =>
  keyedBy(stars, 'base_id', 'star', 'star_lv')[marriageLine(baseId, star, star_lv)];
export const awakenings = table.spiritAnimalAwakeData as Found<AnimalAwakeRow>;
export const skillRows = Object.values(table.spiritAnimalSkillData) as AnimalSkillRow[];
export const stageRow = (baseId: number, stage: number): AnimalStageRow | undefined =>
  keyedBy(stages, 'base_id', 'stage')[marriageLine(baseId, stage)];
export const bookRow = (baseId: number, star: number): AnimalBookRow | undefined =>
  keyedBy(table.spiritAnimalBookData as unknown as Rows<AnimalBookRow>, 'base_id', 'star')[marriageLine(baseId, star)];
export const places = table.spiritAnimalDeployData as Found<AnimalPlaceRow>;
export const gardens = table.spiritAnimalHomeData as Found<GardenRow>;
export const enclosureRow = (type: number, lv: number): EnclosureRow | undefined =>
  keyedBy(table.spiritAnimalProduceData as Rows<EnclosureRow>, 'type', 'enclosure_lv')[marriageLine(type, lv)];
export const enclosureTypes: readonly number[] = [...new Set(Object.values(table.spiritAnimalProduceData).map(({ type }) => type))];
export const terms: readonly GardenTermRow[] = Object.values(table.spiritAnimalZlTermData);
export const passRewards: readonly GardenRewardRow[] = Object.values(table.spiritAnimalZlRewardData);
