/** The colours, gradients and shadows that every picture is made of. */

export const colours = {
  ink: '#13242d',
  night: '#0c1a20',
  teal: '#2a4b52',
  mist: '#fffaf0',
  cream: '#fff7df',
  paper: '#fbf3df',
  card: '#fffaf0',
  bronze: '#b98d4c',
  gilt: '#f7e2a8',
  amber: '#f0c667',
  flame: '#ffd98a',
  cinnabar: '#a93322',
  jade: '#1f6a5a',
  bark: '#5d3217',
  red: '#e2382c',
};

/** By quality colour, 0 to 6: the deep tone, the light tone, the rim; the last two are for the rarest heroes. */
export const qualities: [deep: string, light: string, rim: string][] = [
  ['#6f8285', '#b9c8c6', '#d3dedb'],
  ['#2c8557', '#8fd9a6', '#b4efc4'],
  ['#2c68b4', '#8fc3f6', '#b8dcff'],
  ['#7a3fb6', '#c99bf2', '#e2c4ff'],
  ['#c9741c', '#f9cd7c', '#ffe5ac'],
  ['#b02a28', '#f58f78', '#ffc2ae'],
  ['#c08a0a', '#fff3a6', '#fffcdc'],
  ['#12808c', '#a9f2ea', '#dcfffa'],
  ['#5a1f70', '#ff9fcf', '#ffe0b0'],
];

/** What symbols are made of: light, middle and deep tone, and the line around it. */
export const materials = {
  gold: ['#fff7cf', '#f6c64b', '#b26a16', '#5c2f0a'],
  jade: ['#eafff2', '#6fd0a6', '#1f7a62', '#0c3b33'],
  cinnabar: ['#ffe6d6', '#f0805a', '#a92c20', '#4d100d'],
  azure: ['#effbff', '#7cc4f2', '#2a68ac', '#10294d'],
  violet: ['#fbf0ff', '#c092ee', '#6a35a6', '#2c1150'],
  silver: ['#ffffff', '#cfdadb', '#7d8f96', '#28363f'],
  wood: ['#fdeccb', '#c99a5f', '#7a4a24', '#361c0b'],
  rose: ['#fff0f4', '#f39ab2', '#b23a66', '#4c1029'],
  ink: ['#c9dcdd', '#5d8388', '#234048', '#0b1a20'],
} satisfies Record<string, [light: string, middle: string, deep: string, edge: string]>;

export type Material = keyof typeof materials;

export type Stops = [offset: number, colour: string, opacity?: number][];

const stops = (list: Stops) => list
  .map(([offset, colour, opacity = 1]) => `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${opacity}"/>`).join('');

/** A gradient from top to bottom of what it fills. */
export const down = (id: string, ...list: Stops): string =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops(list)}</linearGradient>`;

/** A gradient between two heights of the picture. */
export const between = (id: string, top: number, bottom: number, ...list: Stops): string => `<linearGradient id="${id}"
  gradientUnits="userSpaceOnUse" x1="0" y1="${top}" x2="0" y2="${bottom}">${stops(list)}</linearGradient>`;

/** From left to right, fading out at both ends. */
export const across = (id: string, colour: string, opacity: number) => `<linearGradient id="${id}">
  ${stops([[0, colour, 0], [.4, colour, opacity], [.6, colour, opacity], [1, colour, 0]])}</linearGradient>`;

/** A gradient from the middle outwards. */
export const round = (id: string, ...list: Stops): string => `<radialGradient id="${id}">${stops(list)}</radialGradient>`;

/** The same with its middle higher up, where the light comes from. */
const lit = (id: string, ...list: Stops) => `<radialGradient id="${id}" cx=".5" cy=".32" r=".72">${stops(list)}</radialGradient>`;

const shadow = (id: string, y: number, blur: number, opacity: number) =>
  `<filter id="${id}" x="-25%" y="-25%" width="150%" height="150%">
    <feDropShadow dx="0" dy="${y}" stdDeviation="${blur}" flood-color="#10202a" flood-opacity="${opacity}"/></filter>`;

/** What `fill="url(#jade)"` and the like mean, in every picture. */
export const definitions = `<defs>
${down('gold', [0, '#fff0b8'], [.5, '#d9a441'], [1, '#8b5a1c'])}
${down('jade', [0, '#5fc0a2'], [.55, '#2f8a73'], [1, '#1b5e50'])}
${down('cinnabar', [0, '#ee8552'], [.55, '#cc4c30'], [1, '#98291c'])}
${down('plain', [0, '#f6ead0'], [.55, '#dfc99c'], [1, '#c1a36d'])}
${down('sand', [0, '#e6d4ad'], [1, '#d3bb8c'])}
${down('grey', [0, '#b3a893'], [.55, '#8a7f6c'], [1, '#655b4b'])}
${down('lacquer', [0, '#27444f'], [.5, '#1a303a'], [1, '#11212a'])}
${down('paper', [0, '#fdf6e4'], [.3, '#fbf2dc'], [.7, '#f0e1c0'], [1, '#ead9b4'])}
${down('gloss', [0, '#ffffff', .42], [1, '#ffffff', .06])}
${down('shade', [0, '#000000', 0], [1, '#000000', .22])}
${down('hollow', [0, '#1a0f1c', .4], [.35, '#1a0f1c', .14], [1, '#1a0f1c', 0])}
${down('snow', [0, '#ffffff'], [.55, '#fff7df'], [1, '#f0d9a8'])}
${down('star', [0, '#fff3b0'], [.5, '#ffcf4d'], [1, '#ee8f1e'])}
${across('band', '#0c1a20', .88)}
${across('thread', '#f0c667', .9)}
${across('strand', '#b98d4c', 1)}
${round('glow', [0, '#ffd98a', .8], [1, '#ffd98a', 0])}
${round('light', [0, '#ffffff', 1], [.25, '#fff6d8', .75], [1, '#ffe6a0', 0])}
<radialGradient id="rays" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="156">${
  stops([[0, '#fff3c4', .95], [.5, '#ffd45e', .5], [1, '#ffb52e', 0]])}</radialGradient>
<radialGradient id="polish" gradientUnits="userSpaceOnUse" cx="170" cy="90" r="250">${
  stops([[0, '#ffffff', .85], [.45, '#ffffff', .3], [1, '#ffffff', 0]])}</radialGradient>
${round('mist', [0, '#fffaf0', .95], [1, '#fffaf0', 0])}
${qualities.map(([deep, light], quality) => lit(`quality${quality}`, [0, light], [1, deep])).join('')}
${Object.entries(materials).map(([name, [light, middle, deep]]) =>
  down(name + 'Stuff', [0, light], [.42, middle], [1, deep]) + down(name + 'Shine', [.2, light], [.85, middle])).join('')}
${shadow('shadow', 2, 1.6, .55)}
${shadow('softShadow', 4, 5, .45)}
</defs>`;
