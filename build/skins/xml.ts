/** Reads the XML of skins: elements and attributes with their lines, nothing else. */
import { Fault } from './faults.ts';

export interface Attribute {
  name: string;
  value: string;
  line: number;
}

export interface Element {
  tag: string;
  line: number;
  attributes: Attribute[];
  children: Element[];
}

const token = /<!--[\s\S]*?-->|<\?[\s\S]*?\?>|<\/\s*([\w.-]+)\s*>|<([\w.-]+)((?:\s+[\w.-]+\s*=\s*(?:"[^"<]*"|'[^'<]*'))*)\s*(\/?)>|[^<]+|</g;
const attribute = /([\w.-]+)\s*=\s*(?:"([^"]*)"|'([^']*)')/g;
const entities: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: '\'' };

export function parseXml(text: string): Element {
  const top: Element = { tag: '', line: 1, attributes: [], children: [] };
  const open = [top];
  let line = 1;
  for (const [whole, closed, tag, attributes, alone] of text.matchAll(token)) {
    const above = open.at(-1)!;
    if (closed) {
      if (above.tag !== closed) throw new Fault(line, above === top ? `</${closed}> closes nothing` : unclosed(above, `</${closed}>`));
      open.pop();
    } else if (tag) {
      const element: Element = { tag, line, attributes: readAttributes(attributes, line), children: [] };
      above.children.push(element);
      if (!alone) open.push(element);
    } else if (whole === '<') {
      throw new Fault(line, `this tag can't be read: ${text.slice(text.indexOf('<', offsetOf(text, line))).split('\n')[0]}`);
    } else if (!whole.startsWith('<') && whole.trim()) {
      throw new Fault(line + leadingLines(whole), `texts stand in an attribute (text="…"): ${whole.trim().split('\n')[0]}`);
    }
    line += count(whole);
  }
  if (open.length > 1) throw new Fault(open.at(-1)!.line, unclosed(open.at(-1)!, 'the end of the file'));
  if (top.children.length !== 1) throw new Fault(top.children[1]?.line ?? 1, 'a skin is one <Skin> element');
  return top.children[0];
}

function readAttributes(text: string, line: number): Attribute[] {
  return [...text.matchAll(attribute)].map(({ 1: name, 2: double, 3: single, index }) =>
    ({ name, value: decode(double ?? single), line: line + count(text.slice(0, index)) }));
}

function decode(text: string): string {
  return text.replace(/&(#x?[\da-f]+|\w+);/gi, (whole, name: string) => {
    if (name[0] !== '#') return entities[name] ?? whole;
    return String.fromCodePoint(name[1] === 'x' ? parseInt(name.slice(2), 16) : Number(name.slice(1)));
  });
}

const unclosed = (element: Element, before: string) => `<${element.tag}> of line ${element.line} isn't closed before ${before}`;
const count = (text: string) => text.split('\n').length - 1;
const leadingLines = (text: string) => count(text.slice(0, text.search(/\S/)));

/** Where a line begins. */
function offsetOf(text: string, line: number): number {
  let at = 0;
  while (--line) at = text.indexOf('\n', at) + 1;
  return at;
}
