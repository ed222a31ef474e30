/** Warnings for developers: each text once, so that a fault in every frame doesn't flood the console. */
import { atEnd } from './end.ts';

const said = new Set<string>();
atEnd(() => said.clear());

export function warn(text: string, error?: unknown): void {
  const key = error instanceof Error ? `${text}: ${error.stack}` : text;
  if (said.has(key)) return;
  said.add(key);
  if (error === undefined) console.warn(text);
  else console.error(`${text}:`, error);
}

/** Runs what may fail without harm to others. */
export function attempt(name: string, run: () => void): void {
  try {
    run();
  } catch (error) {
    warn(`${name} failed`, error);
  }
}
