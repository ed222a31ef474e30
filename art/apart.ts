/** Paints the file at the path given, to the standard output: a process of its own for what would hold up the server. */
import { paint } from './index.ts';

process.stdout.write(await paint(process.argv[2]) ?? '');
