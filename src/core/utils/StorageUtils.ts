/** What the device remembers from one start to the next: values as JSON, under the keys below or a module's own. */
import { storage } from '../../engine/page.ts';

/** An automatic line-up ends with a check of its resonance. */
export const CHECK_TIPS_RESONANCE = 'CHECK_TIPS_RESONANCE';
/** Draws of heroes, magic weapons and spirit animals show their rewards at once. */
export const CHECK_TIPS_RECRUIT_EFFECT = 'CHECK_TIPS_RECRUIT_EFFECT';
export const CHECK_SKIP_RECRUIT_FABAO_EFFECT = 'CHECK_SKIP_RECRUIT_FABAO_EFFECT';
export const CHECK_SKIP_RECRUIT_LINGSHOU_EFFECT = 'CHECK_SKIP_RECRUIT_LINGSHOU_EFFECT';
/** Battles of the arena aren't played. */
export const CHECK_SKIP_ARENA = 'CHECK_SKIP_ARENA';
/** The wheel's movement is left out: by role, under its id, "_" and this. */
export const CHECK_SKIP_VOUCHERWHEEL = 'CHECK_SKIP_VOUCHERWHEEL';
/** The zone that the player connected to last. */
export const SAVE_ZONE_ID = 'SAVE_ZONE_ID';
export const SAVE_ZONE_NAME = 'SAVE_ZONE_NAME';

export function setItem(key: string, value: unknown): void {
  storage.setItem(key, JSON.stringify(value));
}

/** The text as it was kept. */
export function getItem(key: string): string | null {
  return storage.getItem(key);
}

/** The value; none for what isn't there, or was never written here. */
export function getItemToDic<T = any>(key: string): T | null {
  try {
    return JSON.parse(getItem(key) || 'null');
  } catch {
    return null;
  }
}

export function removeItem(key: string): void {
  storage.removeItem(key);
}

/** Forgets everything, also what other modules keep. */
export function clear(): void {
  storage.clear();
}
