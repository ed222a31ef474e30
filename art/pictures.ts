/** The recipes by name: a picture of a sheet by its frame name, any other by its path below assets/, without the ending. */
import type { Picture } from './draw.ts';
import { login } from './recipes/backgrounds.ts';
import { kit } from './recipes/kit.ts';

const named: Record<string, Picture> = { ...kit, 'ui/login/loginbg': login };

export function pictureOf(name: string): Picture {
  return named[name];
}
