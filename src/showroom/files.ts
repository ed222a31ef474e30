/** Heroes and sounds for the showroom, straight from their files. */
import { Texture } from 'pixi.js';
import { Image } from '../engine/display/Image.ts';
import type { ResourceType } from '../engine/formats.ts';
import { resources } from '../engine/resources/ResourceManager.ts';
import { SkeletonFactory } from '../engine/skeleton/factory.ts';
import type { Sound, SoundChannel } from '../engine/sound.ts';
import type { Skeleton } from '../engine/skeleton/Skeleton.ts';

const factory = new SkeletonFactory();

export function load<T>(address: string, type: ResourceType): Promise<T | undefined> {
  return new Promise(ready => resources.loadAddress(address, type, ready));
}

/** A hero that stands there breathing; none if a file is missing. */
export async function heroFigure(id: string): Promise<Skeleton | undefined> {
  const hero = factory.build(id, id) ?? await firstOf(id);
  if (!hero) return undefined;
  const shadow = new Image('resource/assets/unpack/ui/bonesshadow.png');
  hero.addChildAt(Object.assign(shadow, { x: -65, y: -18, includeInLayout: false }), 0);
  hero.play('stand');
  return hero;
}

/** Its files have to come before the first figure of a hero can be built. */
async function firstOf(id: string): Promise<Skeleton | undefined> {
  const path = `resource/assets/model/hero/${id}`;
  const [data, sheet, picture] = await Promise.all([
    load<ArrayBuffer>(`${path}_ske.dbbin`, 'binary'), load<any>(`${path}_tex.json`, 'json'), load<Texture>(`${path}_tex.png`, 'image'),
  ]);
  if (!data || !sheet || !picture) return undefined;
  factory.addData(id, data);
  factory.addAtlas(id, sheet, picture);
  return factory.build(id, id);
}

/** Music repeats, a sound plays once. */
export async function playSound(name: string, kind: 'sound' | 'music' = 'sound'): Promise<SoundChannel | undefined> {
  const sound = await load<Sound>(`resource/assets/audio/${kind}/${name}.m4a`, 'sound');
  return sound?.start(0, kind === 'sound' ? 1 : undefined);
}
