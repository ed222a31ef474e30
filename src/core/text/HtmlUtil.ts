/**
 * The small markup of labels, language texts and descriptions: font (color, size, face, bold), b, u, and a with an href.
 * The builders take markup; a text from outside (a name, a chat line) goes through `escape` first, or it could bring tags.
 */
import type { Label, TextRun } from '../../engine/text/Label.ts';

type Style = NonNullable<TextRun['style']>;

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
const characters = Object.fromEntries(Object.entries(entities).map(([character, entity]) => [entity, character]));

/** Has a text show as it is, whatever it contains. */
export function escape(text: string): string {
  return text.replace(/[&<>"']/g, character => entities[character]);
}

const unescape = (text: string) => text.replace(/&(?:amp|lt|gt|quot|#39);/g, entity => characters[entity]);

/** A tag that we know; quoted values may contain anything but their quote. */
const tags = /<(\/?)(font|b|u|a)((?:\s(?:"[^"]*"|'[^']*'|[^<>"'])*)?)>/gi;
const attributes = /\b(\w+)\s*=\s*(?:"([^"]*)"|'([^']*)'|(\S+))/g;

/** Cuts markup into runs of one style. Anything but our tags is text. */
export function parser(markup: string): TextRun[] {
  const runs: TextRun[] = [];
  const open: { tag: string; style: Style }[] = [];
  const style = (): Style => open.at(-1)?.style ?? {};
  let end = 0;
  const addText = (to: number) => {
    if (to > end) runs.push({ text: unescape(markup.slice(end, to)), style: style() });
  };
  for (const match of markup.matchAll(tags)) {
    addText(match.index);
    end = match.index + match[0].length;
    const tag = match[2].toLowerCase();
    if (!match[1]) open.push({ tag, style: { ...style(), ...styleOf(tag, match[3]) } });
    else if (open.some(one => one.tag === tag)) open.length = open.findLastIndex(one => one.tag === tag);
  }
  addText(markup.length);
  return runs;
}

function styleOf(tag: string, text: string): Style {
  if (tag === 'b') return { bold: true };
  if (tag === 'u') return { underline: true };
  const style: Style = {};
  for (const [, name, ...values] of text.matchAll(attributes)) {
    const value = unescape(values.find(one => one !== undefined) ?? '');
    if (tag === 'a' && name === 'href') style.href = value;
    if (tag !== 'font') continue;
    // A colour or size that can't be painted counts as not set.
    const colour = parseInt(value.replace('#', ''), 16);
    if (name === 'color' && colour >= 0 && colour <= 0xffffff) style.textColor = colour;
    if (name === 'size' && Number(value) > 0) style.size = Number(value);
    if (name === 'face') style.fontFamily = value;
    if (name === 'bold') style.bold = value === 'true';
  }
  return style;
}

/** Has a label show markup. */
export function setHtml(label: Label, markup: string): void {
  label.textFlow = parser(markup);
}

// ---- builders

export function color(text: string | number, colour: string): string {
  return `<font color='${colour}'>${text}</font>`;
}

/** An underlined link; the label raises "link". */
export function link(text: string): string {
  return `<font><u><a href='event:'>${text}</a></u></font>`;
}

export function bold(text: string | number): string {
  return `<font><b>${text}</b></font>`;
}

export function face(text: string | number, family = '黑体'): string {
  return `<font face='${family}'>${text}</font>`;
}

/** All at once; the colour as "#2d8948", "0x2d8948" or a number, the payload what the link tells when it is tapped. */
export function parseHtml(
  text: string | number, colour: string | number, size = -1, isBold = false, underline = false, isLink = false, payload: string | number | null = null,
): string {
  const hue = typeof colour === 'number' ? `#${colour.toString(16)}` : colour.replace('0x', '#');
  let markup = `<font color='${hue}'${size === -1 ? '' : ` size='${size}'`}>${text}</font>`;
  if (isBold) markup = `<b>${markup}</b>`;
  if (underline) markup = `<u>${markup}</u>`;
  return isLink ? `<a href="event:${payload}">${markup}</a>` : markup;
}

/**
 * Puts the pieces of a text below each other: by default its characters, as names are written from top to bottom.
 * It takes plain text: what comes from outside is escaped afterwards.
 */
export function changeShuStr(text: string, separator = ''): string {
  return (separator ? text.split(separator) : [...text]).join('\n');
}
