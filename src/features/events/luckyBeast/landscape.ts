/** The beast's mountain, in the three files that a `Landscape` takes. */
const [picture, above, below] = ['', 'Up', 'Down'].map(part => `assets/ui/propitiousActivity/xr_bg_xrxl${part}.jpg`);

export const mountain = { picture, above, below };
