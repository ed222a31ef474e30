import type { Landscape } from '../../../ui/parts/Landscape.ts';

/** A picture in the three files that a `Landscape` takes. */
const inThree = (name: string): Pick<Landscape, 'picture' | 'above' | 'below'> => {
  const [picture, above, below] = ['', 'Up', 'Down'].map(part => `assets/ui/propitiousActivity/${name}${part}.jpg`);
  return { picture, above, below };
};

/** The beast's mountain, and the garden at its foot. */
export const mountain = inThree('xr_bg_xrxl');
export const garden = inThree('garden');
