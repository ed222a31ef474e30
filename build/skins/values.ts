/** Turns the values of attributes into the script that stands for them, each as its member takes it. */
import type { Classes, Kind } from './classes.ts';
import { hint } from './faults.ts';

/** What skins may name besides classes. */
export interface Names {
  skins: ReadonlySet<string>;
  styles: ReadonlySet<string>;
  /** None as long as there is no table of resources. */
  pictures?: ReadonlySet<string>;
}

/** The script of a value; a text says what would be right instead. */
export function script(value: string, kind: Kind, names: Names): string | { wanted: string } {
  switch (kind.is) {
    case 'number': return number(value) ?? { wanted: value.startsWith('#') ? 'a colour like #fff2cc' : 'a number' };
    case 'boolean': return value === 'true' || value === 'false' ? value : { wanted: 'true or false' };
    case 'words': return kind.words.includes(value) ? quoted(value) : { wanted: `${kind.words.join(' or ')}.${hint(value, kind.words)}` };
    case 'numbers': return numbers(value, kind.count) ?? { wanted: `${kind.count} numbers` };
    case 'list': return json(value) ?? { wanted: 'a list like ["a", "b"]' };
    case 'skin': return !value || names.skins.has(value) ? quoted(value) : { wanted: `a skin.${hint(value, names.skins)}` };
    case 'style': return names.styles.has(value) ? quoted(value) : { wanted: `a text style of the theme.${hint(value, names.styles)}` };
    case 'object': return { wanted: 'what a member of the component holds: {name}' };
    case 'any': return number(value) ?? (value === 'true' || value === 'false' ? value : json(value)) ?? quoted(value);
    default: return quoted(value);
  }
}

const quoted = (text: string) => JSON.stringify(text.replaceAll('\\n', '\n'));

/** Numbers as they stand; colours as #fff2cc. */
function number(value: string): string | undefined {
  if (/^#[\da-f]{6}$/i.test(value)) return `0x${value.slice(1)}`;
  return /^-?(\d+\.?\d*|\.\d+)$/.test(value.trim()) ? String(Number(value)) : undefined;
}

function numbers(value: string, count: number): string | undefined {
  const all = value.split(/[\s,]+/).map(number);
  return all.length === count && all.every(one => one !== undefined) ? `[${all}]` : undefined;
}

function json(value: string): string | undefined {
  if (!/^[[{]/.test(value)) return undefined;
  try {
    return JSON.stringify(JSON.parse(value));
  } catch {
    return undefined;
  }
}

/** A picture's name should stand in the table of resources, unless it looks like an address. */
export function warningOf(value: string, kind: Kind, { pictures }: Names): string | undefined {
  if (kind.is !== 'picture' || !value || !pictures || pictures.has(value) || /[/.]/.test(value)) return undefined;
  return `there is no picture ${value}.${hint(value, pictures)}`;
}

/**
 * `vertical 10 center`: the kind of layout; a number is the gap, a word finds its member by itself, everything else is
 * written name=value. Answers what is wrong, if anything is.
 */
export function layoutScript(value: string, classes: Classes, names: Names): string | { type: string; settings: [string, string][] } {
  const [kind, ...words] = value.trim().split(/\s+/);
  const layouts = [...classes.all].filter(one => !one.abstract && classes.descends(one.name, 'Layout')).map(one => one.name);
  const type = [kind, `${kind[0]?.toUpperCase()}${kind.slice(1)}Layout`].find(name => layouts.includes(name));
  if (!type) return `there is no layout ${kind}.${hint(kind, layouts.map(name => name.replace(/Layout$/, '').toLowerCase()))}`;
  const members = [...classes.members(type)].flatMap(([name, { kind: one, hidden }]) => one && !hidden ? [{ name, kind: one }] : []);
  const gaps = members.filter(one => /gap$/i.test(one.name));
  const settings: [string, string][] = [];
  for (const word of words) {
    const [, name, given = word] = /^(\w+)=(.*)$/.exec(word) ?? [];
    const member = name ? members.find(one => one.name === name)
      : number(word) !== undefined ? gaps.shift()
      : members.find(one => one.kind.is === 'words' && one.kind.words.includes(word));
    if (!member) {
      const known = members.flatMap(one => one.kind.is === 'words' ? [one.name, ...one.kind.words] : one.name);
      return `${type} can't take ${word}.${hint(name ?? word, known)}`;
    }
    const code = script(given, member.kind, names);
    if (typeof code !== 'string') return `${member.name} of ${type} is ${given}, but takes ${code.wanted}`;
    settings.push([member.name, code]);
  }
  return { type, settings };
}
