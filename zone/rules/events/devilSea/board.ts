/** The board of sealed cells, row by row: a full row, a full column and the whole board bring their rewards. */
import table from '../../../../resource/config/game/devilsea_data.json' with { type: 'json' };
import { treasureGridMaxNum as cellCount, treasureStatus } from '../../../../src/features/events/devilSea/DevilSeaConst.ts';
import type { DevilSeaGridAwardVo } from '../../../../src/net/schema/events/devilSea.ts';
import { Random } from '../../../battle/random.ts';
import type { SeaRun } from '../../../roles/events/devilSea.ts';
import { type Gain, gainOf } from '../../items.ts';

type Rows<Row> = Readonly<Record<number, Row | undefined>>;

const rounds: Rows<{ consume: string[] }> = table.devilseaRoundData;
const lastRound = Object.keys(rounds).length;
const treasures: Rows<{ award: string[] }> = table.devilseaGridData;
const boxes: Rows<{ num: number; gift: string[] }> = table.devilseaBoxData;
const side = Math.sqrt(cellCount);
const cells = Array.from({ length: cellCount }, (_, index) => index + 1);

/** By reward cell: the cells that have to be open for it. */
const lines = Object.values(table.devilseaGridAwardData).map(({ id, award }) => ({
  id, gains: award.map(gainOf),
  cells: cells.filter(cell => id > 2 * side || (id > side ? (cell - 1) % side + 1 === id - side : Math.ceil(cell / side) === id)),
}));

/** What lies under a cell that is open. */
export const treasureIn = ({ found }: Readonly<SeaRun>, cell: number): Gain[] => treasures[found[cell]]!.award.map(gainOf);

const sealedCells = ({ found }: Readonly<SeaRun>) => cells.filter(cell => !(cell in found));

/** What so many seals cost; the last ones of a board are fewer. */
export function priceOfSeals(sea: Readonly<SeaRun>, count: number): Gain {
  const { base_id, num } = gainOf(rounds[sea.round]!.consume[0]);
  return { base_id, num: num * Math.min(count, sealedCells(sea).length) };
}

/** Undoes seals, luck says which; answers the cells. */
export function unseal(sea: SeaRun, count: number): number[] {
  const luck = new Random(Math.floor(Math.random() * 2 ** 31));
  const opened = luck.some(sealedCells(sea), count);
  const hidden = luck.shuffled(cells.filter(row => !Object.values(sea.found).includes(row)));
  for (const [index, cell] of opened.entries()) sea.found[cell] = hidden[index];
  sea.unsealed += opened.length;
  return opened;
}

export const rewardCells = ({ found, taken }: Readonly<SeaRun>): DevilSeaGridAwardVo[] => lines.map(({ id, gains, cells: needed }) => {
  const isOpen = needed.every(cell => cell in found);
  const state = taken.includes(id) ? treasureStatus.HAS_GET : isOpen ? treasureStatus.CAN_GET : treasureStatus.NOT_GET;
  return { id, state, items: gains };
});

/** Takes the reward cells that wait; whoever takes the last one finds another board. */
export function takeRewardCells(sea: SeaRun): { ids: number[]; gains: Gain[] } {
  const due = rewardCells(sea).filter(({ state }) => state === treasureStatus.CAN_GET);
  const ids = due.map(({ id }) => id);
  sea.taken.push(...ids);
  if (sea.taken.length === lines.length) Object.assign(sea, { round: Math.min(lastRound, sea.round + 1), found: {}, taken: [] });
  return { ids, gains: due.flatMap(({ items }) => items) };
}

/** Opens the next box, if enough seals were undone for it. */
export function openBox(sea: SeaRun): Gain[] | undefined {
  const box = boxes[sea.boxes + 1];
  if (!box || sea.unsealed < box.num) return undefined;
  sea.boxes++;
  return box.gift.map(gainOf);
}
