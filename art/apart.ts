/**
 * A process of its own for what would hold up the server: paints the file at the path given, to the standard output; without one, what a
 * new player sees first, for the cache.
 */
import { paintAhead } from './ahead.ts';
import { paint } from './index.ts';

const [path] = process.argv.slice(2);
if (path) process.stdout.write(await paint(path) ?? '');
else await paintAhead();
