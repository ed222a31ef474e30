/** How enclosures look, by their kind. */
const looks = [
  { icon: 'hsy_icon_lingshou', ground: 'hsy_bg_01', food: 'hsy_icon_cailiao01' },
  { icon: 'hsy_icon_xuanshou', ground: 'hsy_bg_02', food: 'hsy_icon_cailiao02' },
  { icon: 'hsy_icon_xianshou', ground: 'hsy_bg_03', food: 'hsy_icon_cailiao03' },
  { icon: 'hsy_icon_mijing', ground: 'hsy_bg_03', food: 'hsy_icon_cailiao03' },
];

/** What shows an enclosure, what lies behind it, and its first product. */
export const lookOf = (type: number): (typeof looks)[number] => looks[type - 1] ?? looks[0];

/** The file of an enclosure's picture. */
export const pictureOf = (type: number): string => `resource/assets/ui/spiritAnimal/${lookOf(type).icon}.png`;

/** Of its name, on paper. */
export const colourOf = (type: number): string => type === 4 ? '#D94D19' : '#0075CF';
