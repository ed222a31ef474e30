/** What it costs to end a tool's work at once that has between these seconds left; client and zone reckon alike. */
export interface SpeedUpRow {
  start: number;
  end: number;
  gold: number;
}

export const speedUpPrice = (rows: readonly SpeedUpRow[], left: number): number =>
  rows.find(({ start, end }) => start <= left && left <= end)?.gold ?? 0;
