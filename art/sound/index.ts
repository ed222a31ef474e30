/** Sounds and music by the path at which the game asks for them, relative to the resource folder. */
import { effect, effectNames } from './effects.ts';
import { toMp3 } from './mp3.ts';
import { city, fight } from './music.ts';

const music: Record<string, () => Float32Array> = { city, fight };

/** All that have a recipe of their own; heroes, skills and guide voices come by their ids on top. */
export const soundNames = [...Object.keys(music).map(name => `music/${name}`), ...effectNames.map(name => `sound/${name}`)];

/** What is heard of a skill: a sound for each speed of the battle, and of a great one its beginning. */
export const soundsOfSkill = (id: string, isGreat: boolean): string[] =>
  [...isGreat ? [0] : [], 1, 2, 3].map(speed => `sound/skill/${id}_${speed}`);

/** Where the game asks for a sound: Android's app has a path of its own. */
export const soundPathsOf = (name: string): string[] => [`assets/audio/${name}.m4a`, `assets/audio/ogg/${name}.ogg`];

/** The file at a path, whatever its ending says an MP3: browsers look at the bytes. None for what isn't a sound. */
export async function sound(path: string): Promise<Uint8Array | undefined> {
  const [, kind, name] = /^assets\/audio\/(?:ogg\/)?(music|sound)\/(.+)\.(?:m4a|ogg)$/.exec(path) ?? [];
  if (!name) return;
  return kind === 'music' ? toMp3((music[name] ?? city)(), true) : toMp3(effect(name), false);
}
