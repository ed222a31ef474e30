/** Warnings for developers: each text once, so that a fault in every frame doesn't flood the console. */
import { atEnd } from './end.ts';

const said = new Set<string>();
/** Hears of errors too. */
let report: ((text: string) => void) | undefined;
atEnd(() => {
  said.clear();
  report = undefined;
});

/** What was caught here never reaches the page's own event: the game says who else is to know. */
export function reportErrorsTo(listener: (text: string) => void): void {
  report = listener;
}

export function warn(text: string, error?: unknown): void {
  const key = error instanceof Error ? `${text}: ${error.stack}` : text;
  if (said.has(key)) return;
  said.add(key);
  if (error === undefined) return console.warn(text);
  console.error(`${text}:`, error);
  report?.(key);
}

/** Runs what may fail without harm to others. */
export function attempt(name: string, run: () => void): void {
  try {
    run();
  } catch (error) {
    warn(`${name} failed`, error);
  }
}
