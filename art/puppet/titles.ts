/** Words that tell how something has ended: they strike one after the other on a band of silk, and go on shining. */
import { brush, circle, edged, glint, line, path, tone } from '../draw.ts';
import { type Material, materials } from '../palette.ts';
import type { Figure, Part } from './figure.ts';
import { around, gleam, inlay } from './paper.ts';
import { land, type Motion, type Pose, type Rig, type Shift } from './rig.ts';

const { sin, PI, min, max } = Math;
const whole = 2 * PI;

interface Title {
  words: [string, string];
  material: Material;
  /** The band, its dark side, its rim. */
  silk: [colour: string, dark: string, rim: string];
  /** Rays turn behind it, and it glitters. */
  isGlad: boolean;
}

const titles: Record<string, Title> = {
  victory: { words: ['胜', '利'], material: 'gold', silk: ['#c8402c', '#7c1a12', '#f7d27a'], isGlad: true },
  defeat: { words: ['失', '败'], material: 'silver', silk: ['#3f5a66', '#182a33', '#9fb4ba'], isGlad: false },
  star: { words: ['升', '星'], material: 'gold', silk: ['#6b4aa8', '#38215f', '#f7d27a'], isGlad: true },
  promotion: { words: ['晋', '阶'], material: 'gold', silk: ['#2f8f78', '#134a3e', '#f7d27a'], isGlad: true },
  activation: { words: ['激', '活'], material: 'gold', silk: ['#2f7f8f', '#123f4e', '#f7d27a'], isGlad: true },
  realm: { words: ['突', '破'], material: 'gold', silk: ['#2c5f9a', '#142f5c', '#f7d27a'], isGlad: true },
  level: { words: ['升', '级'], material: 'gold', silk: ['#c8402c', '#7c1a12', '#f7d27a'], isGlad: true },
  master: { words: ['升', '级'], material: 'gold', silk: ['#6b4aa8', '#38215f', '#f7d27a'], isGlad: true },
  gain: { words: ['获', '得'], material: 'gold', silk: ['#c8402c', '#7c1a12', '#f7d27a'], isGlad: true },
};

const glints = [[-225, -62], [-130, -92], [12, -96], [148, -88], [232, -48], [190, 66], [-60, 82], [-205, 58]] as const;
const sparkles = glints.map((_, index) => `glint${index}`);

const rig: Rig = [
  { name: 'all', rest: [0, 0] },
  ...['rays', 'light', 'band', 'ring'].map((name): Rig[number] => ({ name, parent: 'all', rest: [0, 0] })),
  { name: 'first', parent: 'all', rest: [-78, 0] },
  { name: 'second', parent: 'all', rest: [78, 0] },
  ...glints.map(([x, y], index): Rig[number] => ({ name: sparkles[index], parent: 'all', rest: [x, y] })),
];

const fan = `<radialGradient id="fan" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="250">
  <stop offset=".15" stop-color="#ffd86a" stop-opacity=".85"/><stop offset="1" stop-color="#ff9a3c" stop-opacity="0"/></radialGradient>`
  + around([0, 45, 90, 135, 180, 225, 270, 315], inlay('M0,0 L-30,-250 H30Z', 'url(#fan)'));

/** Silk between two swallow tails. */
const band = ([colour, dark, rim]: Title['silk']) =>
  inlay('M-196,-22 L-292,-12 -264,18 -292,50 -190,44Z M196,-22 L292,-12 264,18 292,50 190,44Z', dark)
  + line('M-196,-22 L-292,-12 -264,18 -292,50 -190,44 M196,-22 L292,-12 264,18 292,50 190,44', rim, 2.5)
  + path('M-222,-46 Q0,-66 222,-46 V36 Q0,16 -222,36Z', edged(colour, rim, 4))
  + line('M-212,-36 Q0,-55 212,-36 M-212,26 Q0,7 212,26', rim, 1.6, 'opacity=".75"')
  + inlay('M-220,-44 Q0,-64 220,-44 V-20 Q0,-40 -220,-20Z', '#ffffff', .1);

function word(text: string, material: Material): string {
  const [light, middle, deep, edge] = materials[material];
  const look = 'text-anchor="middle"';
  return `<linearGradient id="${material}Word" x1="0" y1="0" x2="0" y2="1"><stop offset=".2" stop-color="${light}"/>
    <stop offset=".6" stop-color="${middle}"/><stop offset="1" stop-color="${deep}"/></linearGradient>` + gleam(0, 0, 96, 92, edge, edge)
    + brush(text, 0, 54, 168, `${edged(edge, edge, 20)} ${look}`) + brush(text, 0, 50, 168, `${edged(light, light, 7)} ${look}`)
    + brush(text, 0, 50, 168, `fill="url(#${material}Word)" ${look}`);
}

const clamp = (value: number) => max(0, min(1, value));
const same = (size: number): Shift => [0, 0, 0, size, size];

/** What goes on for ever, by the share of a round. */
function shining(share: number, isGlad: boolean): Pose {
  const breath = sin(share * whole);
  const bones: Record<string, Shift> = {
    rays: [0, 0, share * whole / 8], light: same(1 + .05 * breath), band: [0, 1.5 * breath], ring: same(2.4),
    first: [0, 2.5 * breath, isGlad ? 0 : -.03], second: [0, 2.5 * sin(share * whole - .8), isGlad ? 0 : .05],
  };
  const alphas: Record<string, number> = { rays: isGlad ? .8 : 0, light: isGlad ? .8 : .35, band: 1, ring: 0, first: 1, second: 1 };
  sparkles.forEach((name, index) => {
    const shine = isGlad ? max(0, sin((share * 2 + index * .37) * whole)) : 0;
    bones[name] = [0, 0, share * whole / 4, shine, shine];
    alphas[name] = shine;
  });
  return { bones, alphas };
}

/** The band unrolls, and each word strikes it. */
function entering(share: number, isGlad: boolean): Pose {
  const { bones, alphas } = shining(0, isGlad);
  const open = land(clamp(share / .3));
  bones.band = [0, 0, 0, max(.02, open), 1];
  ['first', 'second'].forEach((name, index) => {
    const own = clamp((share - .18 - index * .2) / .22);
    const size = isGlad ? 2.6 - 1.6 * own ** 2 : 1;
    const [x = 0, y = 0, turn = 0] = bones[name];
    bones[name] = [x, y - (isGlad ? 0 : 130 * (1 - land(own))), turn, size, size];
    alphas![name] = clamp(own * 2.5);
  });
  const shock = clamp((share - .6) / .4);
  bones.ring = same(.4 + 2 * land(shock));
  const late = clamp((share - .5) * 2);
  for (const name of sparkles) alphas![name] *= late;
  return { bones, alphas: { ...alphas, rays: alphas!.rays * late, light: alphas!.light * late, ring: isGlad && shock ? 1 - shock : 0 } };
}

export function titleOf(name: string): Figure {
  const { words, material, silk, isGlad } = titles[name] ?? titles.victory;
  const enter: Motion = { seconds: 1, blend: 0, at: share => entering(share, isGlad) };
  const loop: Motion = { seconds: 4, blend: 0, loop: true, at: share => shining(share, isGlad) };
  const pale = materials[material][0];
  const parts: Part[] = [
    { name: 'rays', bone: 'rays', pictures: [fan], fine: .4 },
    { name: 'light', bone: 'light', pictures: [gleam(0, 0, 270, 130, isGlad ? '#ffcf5e' : '#8fb0bc', pale)], fine: .25 },
    { name: 'band', bone: 'band', pictures: [band(silk)] },
    { name: 'ring', bone: 'ring', pictures: [circle(0, 0, 90, `fill="none" stroke="${pale}" stroke-width="5"`)], fine: .5 },
    { name: 'first', bone: 'first', pictures: [word(words[0], material)] },
    { name: 'second', bone: 'second', pictures: [word(words[1], material)] },
    ...sparkles.map(spark => ({ name: spark, bone: spark, pictures: [gleam(0, 0, 22, 22, '#ffe08a') + glint(0, 0, 24, '#ffffff')
      + circle(0, 0, 3, tone('#fff'))] })),
  ];
  return { rig, parts: parts.map(part => ({ alpha: 0, ...part })), density: 1.4, motions: { enter, loop } };
}
