/** Parts that stand several times, a little different each time: `repeat="1-3 boss"`. */
import type { Element } from './xml.ts';

/** An element for each word of its `repeat`; itself where it has none. */
export function repeated(element: Element): Element[] {
  const repeat = element.attributes.find(one => one.name === 'repeat');
  return repeat ? wordsOf(repeat.value).map(word => filled(element, word)) : [element];
}

/** `1-3 boss`: 1, 2, 3 and boss. */
function wordsOf(repeat: string): string[] {
  return repeat.split(/[\s,]+/).flatMap(word => {
    const [, from, to] = /^(\d+)-(\d+)$/.exec(word) ?? [];
    return from ? Array.from({ length: Number(to) - Number(from) + 1 }, (_, i) => String(Number(from) + i)) : word;
  });
}

/** A copy of a repeated element for one word: of `fuli:福利`, $ or $1 is the first piece and $2 the second. */
function filled(element: Element, word: string): Element {
  const pieces = word.split(':');
  const fill = (text: string) => text.replace(pieces.length > 1 ? /\$([1-9]?)/g : /\$()/g, (_, place) => pieces[Number(place || 1) - 1] ?? '');
  return {
    ...element,
    attributes: element.attributes.filter(one => one.name !== 'repeat').map(one => ({ ...one, value: fill(one.value) })),
    children: element.children.map(one => one.attributes.some(({ name }) => name === 'repeat') ? one : filled(one, word)),
  };
}
