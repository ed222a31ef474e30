/** Seals: what the tables tell of them, how heroes wear them, and how they grow. */
export * from './seals/activation.ts';
export * from './seals/growth.ts';
export * from './seals/marks.ts';
export * from './seals/masters.ts';
export * from './seals/rows.ts';
export * from './seals/wearing.ts';
