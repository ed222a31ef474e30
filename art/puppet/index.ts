/** Skeletons by the path at which the game asks for them: heroes, their companions, effects. */
import { ambienceOf } from './ambience.ts';
import { animalOf } from './animal/animal.ts';
import { artefactOf } from './artefacts.ts';
import { chapterScroll } from './chapterScroll.ts';
import { dragon } from './dragon.ts';
import { effectOf } from './effects.ts';
import { faceOf } from './faces.ts';
import { type Figure, fileOf } from './figure.ts';
import { heroOf, hostOf } from './hero/hero.ts';
import { lineOf } from './line.ts';
import { luckyBeast } from './luckyBeast.ts';
import { recruitShows } from './recruit/index.ts';
import { redEnvelope } from './redEnvelope.ts';
import { titleOf } from './titles.ts';

/** The figures of each folder below assets/model/; whatever lies elsewhere is an effect. */
const hosts: Record<string, Figure> = { 3701: redEnvelope, qinglong: dragon, luckyBeast };

const families: Record<string, (name: string) => Figure> = {
  hero: name => heroOf(name),
  show: name => heroOf(name, true),
  ui: name => hosts[name] ?? hostOf(name),
  face: faceOf,
  // God animals come from the same folder.
  spiritAnimal: name => name.startsWith('1304') ? artefactOf(name) : animalOf(name),
  line: lineOf,
  city: ambienceOf,
  title: titleOf,
  chapter: () => chapterScroll,
  recruit: name => recruitShows[name],
};

/** The file at a path such as `assets/model/hero/304020_ske.dbbin`; undefined where no figure has such a path. */
export async function puppet(path: string): Promise<Uint8Array | undefined> {
  const [, folder, name,
    ending] = /^assets\/model\/(?:([^/]+)\/)?(?:.+\/)?([^/]+)(_ske\.dbbin|_tex\.json|_tex\.png)$/.exec(path) ?? [];
  if (!name) return undefined;
  const figure = (families[folder] ?? effectOf)(name);
  return fileOf(figure, folder === 'show' ? `show_${name}` : name, ending);
}
