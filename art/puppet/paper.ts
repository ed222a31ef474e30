/** Paper to cut the puppets from: cloth that darkens towards its hem, seams, and a dark edge that sets each piece off. */
import { at, circle, ellipse, outline, path, tone } from '../draw.ts';

const channels = (colour: string) => [1, 3, 5].map(start => parseInt(colour.slice(start, start + 2), 16));

/** A colour on the way to another, as "#rrggbb". */
export function mix(colour: string, other: string, share: number): string {
  const to = channels(other);
  return (
    '#'
    + channels(colour)
      .map((value, i) =>
        Math.round(value + (to[i] - value) * share)
          .toString(16)
          .padStart(2, '0')
      )
      .join('')
  );
}

export const darker = (colour: string, share = .25): string => mix(colour, '#1d1430', share);
export const lighter = (colour: string, share = .25): string => mix(colour, '#fff6e0', share);

/** The line around a piece. */
export const edge = (colour: string, width = 2): string =>
  `stroke="${darker(colour, .62)}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round"`;

/** A colour that is lit from above, as the definition and the fill that uses it. */
export function lit(colour: string, top = .1, bottom = .2): [definition: string, fill: string] {
  const id = `lit${colour.slice(1)}${(top * 100) | 0}${(bottom * 100) | 0}`;
  const stops =
    `<stop offset="0" stop-color="${lighter(colour, top)}"/><stop offset=".45" stop-color="${colour}"/>`
    + `<stop offset="1" stop-color="${darker(colour, bottom)}"/>`;
  return [`<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops}</linearGradient>`, `url(#${id})`];
}

/** A piece of paper in one colour. */
export function piece(line: string, colour: string, more = ''): string {
  const [definition, fill] = lit(colour);
  return definition + path(line, `fill="${fill}" ${edge(colour)} ${more}`);
}

/** Skin, with a warm shade. */
export function skinPiece(line: string, colour: string): string {
  const id = `skin${colour.slice(1)}`;
  return (
    `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1"><stop offset=".45" stop-color="${colour}"/>`
    + `<stop offset="1" stop-color="${mix(colour, '#ef9a7e', .32)}"/></linearGradient>`
    + path(line, `fill="url(#${id})" stroke="${mix(colour, '#5a2a35', .72)}" stroke-width="2" stroke-linejoin="round"`)
  );
}

/** Something drawn on a piece, without an edge of its own. */
export const inlay = (line: string, colour: string, opacity = 1): string =>
  path(line, `fill="${colour}"${opacity < 1 ? ` opacity="${opacity}"` : ''}`);

export const bead = (x: number, y: number, radius: number, colour: string): string =>
  circle(x, y, radius, `fill="${colour}" ${edge(colour, 1.6)}`);

export const ring = (x: number, y: number, radius: number, colour: string, width: number): string =>
  circle(x, y, radius, outline(darker(colour, .62), width + 3.5)) + circle(x, y, radius, outline(colour, width));

/** The same body turned around the joint, once for each angle in degrees. */
export const around = (turns: number[], body: string): string =>
  turns.map(turn => `<g transform="rotate(${turn})">${body}</g>`).join('');

/** The same body on both sides of a point, mirrored on the left. */
export const pair = (x: number, y: number, apart: number, body: string): string =>
  at(x - apart, y, body, 'scale(-1 1)') + at(x + apart, y, body);

/** The darkest tone of faces. */
export const dark = '#2a1f2e';

/** A large eye with two lights in it. */
export const eye = (x: number, y: number, gem: string, wide = 1): string =>
  ellipse(x, y, 12 * wide, 17.6, tone(dark))
  + ellipse(x, y + 3.4, 8.8 * wide, 9, tone(mix(gem, dark, .35)))
  + circle(x + 1.9, y - 3.8, 2.5, tone('#fff'))
  + circle(x - 2, y + 4.2, 1.2, tone('#fff', .85));

export const blush = (x: number, y: number, width: number): string => ellipse(x, y, width, 7.4, tone('#ff8f80', .48));

/** A soft light that is strongest in the middle. */
export function gleam(x: number, y: number, radiusX: number, radiusY: number, colour: string, heart = '#ffffff'): string {
  const id = `gleam${colour.slice(1)}${heart.slice(1)}`;
  return (
    `<radialGradient id="${id}"><stop offset="0" stop-color="${heart}"/>`
    + `<stop offset=".3" stop-color="${colour}" stop-opacity=".75"/>`
    + `<stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>`
    + ellipse(x, y, 2 * radiusX, 2 * radiusY, tone(`url(#${id})`))
  );
}
