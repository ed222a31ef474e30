/** The end of a game: tests play many in one page, and none may hear from the one before. */
const endings: (() => void)[] = [];

/** Says how a module forgets what it runs and whom it tells. */
export function atEnd(forget: () => void): void {
  endings.push(forget);
}

export function endGame(): void {
  for (const forget of endings) forget();
}
