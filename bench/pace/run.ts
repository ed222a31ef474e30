/** npm run pace: thirty days of several people who play every day, as a table of what is usual. */
import { play, type Row } from './month.ts';

const [players, days] = [9, 30];

const months: Map<string, Row>[] = [];
for (let seed = 1; seed <= players; seed++) months.push(await play(days, seed));

const times = [...months[0].keys()];
/** Currencies that nobody ever has stay away. */
const columns = Object.keys(months[0].get(times[0])!).filter(column => months.some(rows => [...rows.values()].some(row => row[column])));

const median = (values: number[]) => values.toSorted((one, other) => one - other)[Math.floor(values.length / 2)];
const written = (amount: number) => amount < 100_000 ? `${amount}` : `${Math.round(amount / 1000)}k`;
const print = (time: string, cells: string[]) =>
  console.log(time.padEnd(6) + cells.map((cell, index) => cell.padStart(Math.max(8, columns[index].length + 2))).join(''));

print('', columns);
for (const time of times) print(time, columns.map(column => written(median(months.map(rows => rows.get(time)![column])))));
console.log(`
The medians of ${players} players, at the end of each day: draws and lost fights since the first one.`);
