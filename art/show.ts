/**
 * Shows pictures side by side, to look at them: npx tsx art/show.ts NAME…
 * A name is a picture's, or the key of a sheet in default.res.json; a star stands for any letters among the known ones.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { at, brush, rect, toSvg, type Picture } from './draw.ts';
import { pack } from './pack.ts';
import { knownNames, pictureOf } from './pictures.ts';
import { toPng } from './raster.ts';
import { readResources } from './serve.ts';

const { resources } = await readResources();

function expand(word: string): string[] {
  if (word in resources) return resources[word].frames ?? [resources[word].url.replace(/^assets\/|\.\w+$/g, '')];
  const pattern = new RegExp(`^${word.replaceAll('*', '.*')}$`);
  return word.includes('*') ? knownNames().filter(name => pattern.test(name)) : [word];
}

/** A picture with its name below. */
function card(name: string): Picture {
  const { width, height, body } = pictureOf(name);
  const caption = brush(name, 0, height + 15, 14, 'fill="#fff"');
  return { width: Math.max(width, name.length * 7) + 10, height: height + 24, body: body + caption };
}

const cards = process.argv.slice(2).flatMap(expand).map(card);
const { boxes, width, height } = pack(cards);
const body = rect(0, 0, width, height, 0, 'fill="#4d7f88"')
  + cards.map((one, index) => at(boxes[index][0], boxes[index][1], one.body)).join('');
mkdirSync('shots', { recursive: true });
writeFileSync('shots/art.png', await toPng(toSvg({ width, height, body })));
console.log(`shots/art.png: ${cards.length} pictures`);
