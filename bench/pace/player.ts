/** One of those who play for `run.ts`: takes days and seed, and sends what he had. */
import { play } from './month.ts';

const [days, seed] = process.argv.slice(2).map(Number);
process.send!([...await play(days, seed)], () => process.disconnect());
