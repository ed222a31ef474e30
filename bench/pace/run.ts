/**
 * npm run pace [days] [players] [brief]: thirty days of nine people who play every day, or fewer, as tables of what is usual. `brief` ones
 * come once a day for ten minutes.
 */
import { fork } from 'node:child_process';
import { once } from 'node:events';
import type { Moment, Row } from './month.ts';

const isBrief = process.argv.includes('brief');
const [days = 30, players = 9] = process.argv.slice(2).filter(word => word !== 'brief').map(Number);
/** What these habits bring is earned or bought: no gift. */
const earning = ['idling', 'shops', 'heroes', 'resolving', 'equipment', 'magicWeapons', 'flyingSwords', 'jade', 'seals'];

/** So many minutes a day are worth a column. */
const worthATell = 3;

/** They play side by side, each in a process of his own. */
const months = await Promise.all(Array.from({ length: players }, async (_, index) => {
  const [moments] = await once(fork(new URL('player.ts', import.meta.url), [`${days}`, `${index + 1}`, `${Number(isBrief)}`]), 'message');
  return new Map(moments as [string, Moment][]);
}));
const times = [...months[0].keys()];

const median = (values: number[]) => values.toSorted((one, other) => one - other)[Math.floor(values.length / 2)];
const written = (amount: number) => amount < 100_000 ? `${Math.round(amount)}` : `${Math.round(amount / 1000)}k`;

/** Medians; columns in which nobody ever has anything stay away. */
function print(shown: string[], rowsOf: (time: string) => Row[]): void {
  const rows = shown.flatMap(rowsOf);
  const columns = [...new Set(rows.flatMap(Object.keys))].filter(column => rows.some(row => row[column]));
  const line = (time: string, cells: string[]) =>
    console.log(time.padEnd(6) + cells.map((cell, index) => cell.padStart(Math.max(8, columns[index].length + 2))).join(''));
  line('', columns);
  for (const time of shown) line(time, columns.map(column => written(median(rowsOf(time).map(row => row[column] ?? 0)))));
}

print(times, time => months.map(moments => moments.get(time)!.has));
const longest = Math.max(...months.flatMap(moments => [...moments.values()].map(({ has }) => has.held ?? 0)));
console.log(`
The medians of ${players} players, at the end of each day: draws and lost fights since the first one, and for how many days no boss has
fallen though one waited; at the most ${longest}.

What each day gave for nothing, worth in gold, by habit. Apart from that stand idling, what he bought or made, and what comes only once:
for stages, levels and deeds, and in the first days.
`);
const dates = times.filter(time => time.startsWith('day'));

/** What a day has added to each column. */
function addedOn(date: string, moments: Map<string, Moment>, kind: 'given' | 'spent'): Row {
  const before = moments.get(dates[dates.indexOf(date) - 1])?.[kind] ?? {};
  return Object.fromEntries(Object.entries(moments.get(date)![kind]).map(([habit, sum]) => [habit, sum - (before[habit] ?? 0)]));
}

const total = (row: Row) => Object.values(row).reduce((sum, value) => sum + value, 0);

print(dates, time => months.map(moments => {
  const { once = 0, ...today } = addedOn(time, moments, 'given');
  for (const habit of earning) delete today[habit];
  return { all: total(today), once, ...today };
}));

console.log(`
The minutes that he needs for each day with all fights watched, and for what takes ${worthATell} of them on some day; \`longest\` is the day of who needed
most.
`);
print(dates, time => {
  const days = months.map(moments => addedOn(time, moments, 'spent'));
  const longest = Math.max(...days.map(total));
  return days.map(day => Object.fromEntries(Object.entries({ all: total(day), longest, ...day })
    .map(([habit, seconds]) => [habit, seconds / 60]).filter(([, minutes]) => Number(minutes) >= worthATell)));
});

console.log('\nThe power of his team: its heroes alone, and what each way to grow adds to that, in percent.\n');
print(dates, time => months.map(moments => moments.get(time)!.ways));
