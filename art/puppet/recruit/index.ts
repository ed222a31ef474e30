/** The shows of the recruiting hall, by their names. */
import type { Figure } from '../figure.ts';
import { streaming, waking, whitening } from './gathering.ts';
import { oneCard, opening, tenCards } from './results.ts';
import { circlingBefore, circlingBehind, flaring, kindling } from './seeking.ts';

export const recruitShows: Record<string, Figure> = { waking, streaming, whitening, opening, oneCard, tenCards, circlingBehind, circlingBefore, kindling, flaring };
