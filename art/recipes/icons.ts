/** Symbols cast in a material, for items, currencies and skills. */
import { type Picture, symbol } from '../draw.ts';
import { type Material, materials } from '../palette.ts';

/** A symbol with light from above, a dark line around it and a shadow. */
export function cast(name: string, material: Material, x: number, y: number, size: number): string {
  const edge = materials[material][3];
  return `<g filter="url(#shadow)">${symbol(name, x, y, size, edge, `stroke="${edge}" stroke-width="34" stroke-linejoin="round"`)
  }${symbol(name, x, y, size, `url(#${material}Stuff)`)}</g>`;
}

export const icon = (name: string, material: Material, size = 96): Picture =>
  ({ width: size, height: size, body: cast(name, material, size * .08, size * .07, size * .84) });
