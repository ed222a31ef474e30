/** The colours, gradients and shadows that every picture is made of. */

export const colours = {
  ink: '#13242d',
  night: '#0c1a20',
  teal: '#2a4b52',
  mist: '#fffaf0',
  cream: '#fff7df',
  paper: '#fbf3df',
  card: '#fffaf0',
  sand: '#d9c49a',
  bronze: '#b98d4c',
  gilt: '#f7e2a8',
  amber: '#f0c667',
  flame: '#ffd98a',
  cinnabar: '#a93322',
  jade: '#1f6a5a',
  bark: '#5d3217',
  red: '#e2382c',
};

/** By quality colour, 0 to 6: the deep tone, the light tone, the rim. */
export const qualities: [deep: string, light: string, rim: string][] = [
  ['#6f8285', '#b9c8c6', '#d3dedb'],
  ['#2c8557', '#8fd9a6', '#b4efc4'],
  ['#2c68b4', '#8fc3f6', '#b8dcff'],
  ['#7a3fb6', '#c99bf2', '#e2c4ff'],
  ['#c9741c', '#f9cd7c', '#ffe5ac'],
  ['#b02a28', '#f58f78', '#ffc2ae'],
  ['#a98208', '#fdf0a0', '#fffbd8'],
];

type Stops = [offset: number, colour: string, opacity?: number][];

const stops = (list: Stops) => list
  .map(([offset, colour, opacity = 1]) => `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${opacity}"/>`).join('');

/** From top to bottom. */
const down = (id: string, ...list: Stops) => `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops(list)}</linearGradient>`;

/** From left to right, fading out at both ends. */
const across = (id: string, colour: string, opacity: number) => `<linearGradient id="${id}">
  ${stops([[0, colour, 0], [.4, colour, opacity], [.6, colour, opacity], [1, colour, 0]])}</linearGradient>`;

const round = (id: string, ...list: Stops) => `<radialGradient id="${id}">${stops(list)}</radialGradient>`;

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
${down('grey', [0, '#b4bdbc'], [.55, '#8b9696'], [1, '#667070'])}
${down('lacquer', [0, '#27444f'], [.5, '#1a303a'], [1, '#11212a'])}
${down('paper', [0, '#fdf6e4'], [.3, '#fbf2dc'], [.7, '#f0e1c0'], [1, '#ead9b4'])}
${down('gloss', [0, '#ffffff', .42], [1, '#ffffff', .06])}
${down('shade', [0, '#000000', 0], [1, '#000000', .22])}
${down('star', [0, '#fff3b0'], [.5, '#ffcf4d'], [1, '#ee8f1e'])}
${across('band', '#0c1a20', .88)}
${across('thread', '#f0c667', .9)}
${down('dusk', [0, '#0f2438'], [.16, '#1b4057'], [.36, '#457c89'], [.52, '#c9b48f'], [.6, '#f0cf9c'], [1, '#f6e3c0'])}
${down('water', [0, '#b9b296'], [.2, '#5f8d90'], [1, '#183a44'])}
${round('moonlight', [0, '#fff6da', .9], [.24, '#ffe9b8', .62], [.55, '#ffdf9f', .2], [1, '#ffdf9f', 0])}
${round('glow', [0, '#ffd98a', .8], [1, '#ffd98a', 0])}
${round('light', [0, '#ffffff', 1], [.25, '#fff6d8', .75], [1, '#ffe6a0', 0])}
${round('mist', [0, '#fffaf0', .95], [1, '#fffaf0', 0])}
${qualities.map(([deep, light], quality) => lit(`quality${quality}`, [0, light], [1, deep])).join('')}
${shadow('shadow', 2, 1.6, .55)}
${shadow('softShadow', 4, 5, .45)}
</defs>`;
