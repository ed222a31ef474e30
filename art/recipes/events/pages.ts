/** What each page of the halls of events has for itself: its landscape, its title, and the sign of its tab. */
import type { Picture } from '../../draw.ts';
import { pictureFiles } from '../../register.ts';
import { cut } from '../backgrounds.ts';
import { plaque } from '../contests/rankings.ts';
import { tabPictures } from '../home/mainBars.ts';

/** `path` as the page names it, "swingGift/ljxf"; the tab's pictures are "ljxf_tab". */
export function eventPage(path: string, title: string, sign: string, draw: () => Picture): void {
  const [picture, above, below] = ['Bg', 'BgUp', 'BgDown'].map(part => `ui/${path}${part}.jpg`);
  pictureFiles({
    [picture]: () => cut(draw(), 'middle'), [above]: () => cut(draw(), 'up'), [below]: () => cut(draw(), 'down'), [`ui/${path}Title.png`]: plaque(title),
  });
  tabPictures({ [`${path.split('/').at(-1)}_tab`]: sign });
}
