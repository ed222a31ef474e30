/** Formats, listeners, press effects, movements, sorting and the log's shortcuts under one given name; the house imports each from its own file. */
export * from './log/Logger.ts';
export * from './utils/clickEffect.ts';
export * from './utils/data.ts';
export * from './utils/display.ts';
export * from './utils/listeners.ts';
export * from './utils/numbers.ts';
export * from './utils/sorting.ts';
export { checkTimesClickInTimer } from './utils/throttle.ts';
export * from './utils/time.ts';
export * from './utils/tweens.ts';
