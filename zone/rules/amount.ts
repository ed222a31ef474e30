import { int64 } from '../../src/net/int64.ts';

/** A number where messages carry large ones. */
export const amount = (value: number): int64 => Object.assign(new int64(0, 0), { dataNum: value });
