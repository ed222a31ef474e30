/** Seals: what the tables tell of them, how heroes wear them, and how they grow. */
export * from './activation.ts';
export * from './growth.ts';
export * from './marks.ts';
export * from './masters.ts';
export * from './rows.ts';
export * from './wearing.ts';
