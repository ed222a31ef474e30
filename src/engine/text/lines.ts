/** Breaks text into lines: Chinese anywhere, words of other scripts at spaces. */
import { CanvasTextMetrics } from 'pixi.js';
import type { Look } from './looks.ts';

/** Letters that look alike. */
export interface Run {
  text: string;
  look: Look;
  /** Where a tap on it leads. */
  href?: string;
  /** Instead of letters: room that stays free, halfway up the letters. */
  box?: Box;
}

export interface Box {
  width: number;
  height: number;
}

/** The part of a run that stands on one line. */
export interface Piece extends Run {
  x: number;
  width: number;
}

export interface Line {
  pieces: Piece[];
  top: number;
  width: number;
  height: number;
  /** From its top to the feet of its letters. */
  ascent: number;
}

export interface Lines {
  list: Line[];
  width: number;
  height: number;
  /** Whether a line was broken for want of width. */
  wrapped: boolean;
}

interface Letter {
  text: string;
  run: Run;
  width: number;
}

/** What may not stand at the start of a line, and what not at its end. */
const closing = '，。！？、：；）》”’」』】〉…—·,.!?:;)]}%';
const opening = '（《“‘「『【〈([{';

/** Lays runs out in lines that are no wider than told, where that is possible. */
export function linesOf(runs: readonly Run[], most = Infinity, spacing = 0): Lines {
  const letters = lettersOf(runs);
  const lines: Lines = { list: [], width: 0, height: 0, wrapped: false };
  let start = 0;
  while (letters.length && start <= letters.length) {
    const end = lineEnd(letters, start, most);
    const line = lineOf(letters, start, end, most);
    line.top = lines.list.length ? lines.height + spacing : 0;
    lines.height = line.top + line.height;
    lines.width = Math.max(lines.width, line.width);
    lines.list.push(line);
    const fed = letters[end]?.text === '\n';
    if (!fed && end < letters.length) lines.wrapped = true;
    start = fed || end === letters.length ? end + 1 : end;
  }
  return lines;
}

function lettersOf(runs: readonly Run[]): Letter[] {
  const letters: Letter[] = [];
  let before = '';
  for (const run of runs) {
    if (run.box) {
      letters.push({ text: before = boxMark, run, width: run.box.width });
      continue;
    }
    // Faces and other signs of several characters stay whole.
    const whole = run.text.replaceAll('\r', '');
    for (const text of /[\ud800-\udfff]|\ufe0f/.test(whole) ? CanvasTextMetrics.graphemeSegmenter(whole) : whole) {
      letters.push({ text, run, width: text === '\n' ? 0 : run.look.width(text, before) });
      before = text;
    }
  }
  return letters;
}

/** Where the line that starts here ends: at a line feed, at the last place where it may be broken, or at the text's end. */
function lineEnd(letters: Letter[], start: number, most: number): number {
  let width = 0;
  let lastBreak = start;
  for (let i = start; i < letters.length; i++) {
    const { text, run } = letters[i];
    if (text === '\n') return i;
    if (i > start && mayBreak(letters[i - 1].text, text)) lastBreak = i;
    width += letters[i].width;
    if (i === start || text === ' ' || width - run.look.settings.letterSpacing <= most) continue;
    if (lastBreak > start) return lastBreak;
    let end = i;
    while (end > start + 1 && closing.includes(letters[end].text)) end--;
    return end;
  }
  return letters.length;
}

function mayBreak(before: string, next: string): boolean {
  if (next === ' ' || closing.includes(next) || opening.includes(before)) return false;
  return before === ' ' || !isWestern(before) || !isWestern(next);
}

/** What stands for a box among the letters: a line may break on both its sides. */
const boxMark = '\ufffc';

const isWestern = (letter: string) => letter < '\u2e80';

function lineOf(letters: Letter[], start: number, end: number, most: number): Line {
  const pieces: Piece[] = [];
  let x = 0;
  for (let i = start; i < end; i++) {
    const { text, run, width } = letters[i];
    const last = pieces.at(-1);
    if (last && letters[i - 1].run === run) {
      last.text += text;
      last.width += width;
    } else {
      pieces.push({ ...run, text, x, width });
    }
    x += width;
  }
  const final = letters[end - 1]?.run;
  if (end > start && !final.box) x -= final.look.settings.letterSpacing;
  // Spaces that hang over the edge don't count.
  const width = letters[end - 1]?.text === ' ' ? Math.min(x, Math.max(most, 0)) : x;
  // An empty line is as high as what stands around it.
  const runs = pieces.length ? pieces : [(letters[start] ?? letters[start - 1]).run];
  const ascent = Math.max(...runs.map(heightAboveFeet));
  return { pieces, top: 0, width, ascent, height: ascent + Math.max(...runs.map(heightBelowFeet)) };
}

/** How far a run reaches above the feet of its letters. */
function heightAboveFeet({ look, box }: Run): number {
  return box ? Math.max(look.ascent, Math.ceil(look.ascent + (box.height - look.lineHeight) / 2)) : look.ascent;
}

function heightBelowFeet({ look, box }: Run): number {
  const below = look.lineHeight - look.ascent;
  return box ? Math.max(below, Math.ceil(below + (box.height - look.lineHeight) / 2)) : below;
}
