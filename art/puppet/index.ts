/** Skeletons by the path at which the game asks for them: heroes, their companions, effects. */
import { animalOf } from './animals.ts';
import { fileOf } from './figure.ts';
import { heroOf } from './hero/hero.ts';

/** The file at a path such as `assets/model/hero/304020_ske.dbbin`; undefined where no figure has such a path. */
export async function puppet(path: string): Promise<Uint8Array | undefined> {
  const [, show, name, ending] = /^assets\/model\/(show\/)?(?:.+\/)?([^/]+)(_ske\.dbbin|_tex\.json|_tex\.png)$/.exec(path) ?? [];
  if (!name) return undefined;
  const figure = path.includes('/spiritAnimal/') ? animalOf(name) : heroOf(name, !!show);
  return fileOf(figure, show ? `show_${name}` : name, ending);
}
