/** The emblems of the ladder's tiers: a family each, from bronze leaves to a crown of light. */
import { at, circle, edged, glint, line, outline, path, picture, type Picture, tone } from '../../draw.ts';
import { type Material, materials, round } from '../../palette.ts';
import { pictureFiles } from '../../register.ts';
import { cast } from '../icons.ts';

interface Family {
  /** The rim and its wings, the ground within, and the mark upon it. */
  rim: Material;
  ground: Material;
  mark: string;
  /** Pairs of feathers at its sides, and rays behind it. */
  feathers: number;
  rays: number;
}

const families: Family[] = [
  { rim: 'wood', ground: 'jade', mark: 'fluffy-cloud_silver', feathers: 1, rays: 0 },
  { rim: 'silver', ground: 'azure', mark: 'feathered-wing_silver', feathers: 2, rays: 0 },
  { rim: 'gold', ground: 'jade', mark: 'polar-star_gold', feathers: 2, rays: 0 },
  { rim: 'silver', ground: 'violet', mark: 'moon_silver', feathers: 3, rays: 12 },
  { rim: 'gold', ground: 'cinnabar', mark: 'sun_gold', feathers: 3, rays: 16 },
  { rim: 'gold', ground: 'azure', mark: 'swords-emblem_gold', feathers: 4, rays: 20 },
  { rim: 'gold', ground: 'violet', mark: 'jewel-crown_gold', feathers: 5, rays: 28 },
];

const around = (count: number, body: string) => Array.from({ length: count }, (_, index) => at(0, 0, body, `rotate(${index * 360 / count})`)).join('');

/** Feathers spread from behind the rim, the lowest first and shortest. */
const wing = (count: number, material: Material): string => Array.from({ length: count }, (_, index) => {
  const long = 66 + index * 9;
  return at(46, 26 - index * 9, path(`M0,10 Q${long * .45},16 ${long},-8 Q${long * .5},-14 0,-10Z`, edged(`url(#${material}Stuff)`, materials[material][3], 2.5))
    + line(`M8,0 Q${long * .5},2 ${long * .82},-5`, materials[material][0], 1.6, 'opacity=".7"'), `rotate(${14 - index * 17})`);
}).join('');

/** Round 0, 0 and 130 to each side. */
function emblem({ rim, ground, mark, feathers, rays }: Family): string {
  const [light, middle, deep, edge] = materials[ground];
  const [bright, , , dark] = materials[rim];
  return round(`${ground}Halo`, [0, light, .8], [.5, middle, .35], [1, middle, 0]) + circle(0, 0, 128, tone(`url(#${ground}Halo)`, .35 + feathers * .12))
    + (rays ? around(rays, path('M-4,-70 L0,-126 4,-70Z', tone(bright, .5))) : '')
    + wing(feathers, rim) + at(0, 0, wing(feathers, rim), 'scale(-1 1)')
    // Eight petals make the rim.
    + around(8, path('M-26,-50 Q-22,-80 0,-88 Q22,-80 26,-50Z', edged(`url(#${rim}Stuff)`, dark, 3)))
    + around(8, line('M0,-80 V-64', bright, 2, 'opacity=".7"'))
    + circle(0, 0, 66, edged(`url(#${rim}Stuff)`, dark, 3)) + circle(0, 0, 62, outline(bright, 1.5, .8))
    + round(`${ground}Ground`, [0, middle], [.75, deep], [1, edge]) + circle(0, 0, 55, edged(`url(#${ground}Ground)`, dark, 3)) + circle(0, 0, 50, outline(light, 1.5, .45))
    + path('M-46,-14 A48,48 0 0 1 46,-14 A62,48 0 0 0 -46,-14Z', tone('#fff', .14)) + cast(mark as `${string}_${Material}`, -38, -39, 76)
    + (rays ? glint(44, -52, 14, '#fffbe2') + glint(-54, 40, 9, '#fffbe2') : '');
}

const sized = (family: Family, size: number): Picture => picture(size, size, at(size / 2, size / 2, emblem(family), `scale(${size / 260})`));

pictureFiles(Object.fromEntries(families.flatMap((family, index) => Object.entries({ dw: 260, dwx: 120, dws: 56 }).map(([kind, size]) =>
  [`icon/kflol/kf_icon_${kind}${index + 1}.png`, () => sized(family, size)]))));
