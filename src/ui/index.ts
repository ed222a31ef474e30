/** What screens are made of: a folder for each family. */
export * from './heads/index.ts';
export * from './item/index.ts';
export * from './notices/index.ts';
export * from './parts/index.ts';
export * from './red/index.ts';
export * from './tabs/index.ts';
export * from './tips/index.ts';
