/** One of those who play for `run.ts`: takes days, seed and whether he comes but briefly, and sends what he had. */
import { play } from './month.ts';

const [days, seed, isBrief] = process.argv.slice(2).map(Number);
process.send!([...await play(days, seed, undefined, !!isBrief)], () => process.disconnect());
