import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';

/** The tabs of the hall; links name them. */
export const tabType = {
  tasks: 1, feast: 2, treasures: 3, artifacts: 4, packs: 5, artifactPacks: 6, market: 7, risingStars: 8, signIn: 9, payments: 10, rechargeDays: 11,
  skins: 12, pawnshop: 13, dig: 14, numbers: 15, otherPacks: 16,
} as const;

// ---- what the model tells

/** All that is known of the beast has come. */
export const SCMD_19060 = eventNamed('SCMD_19060');
/** It has grown. */
export const SCMD_19061 = eventNamed('SCMD_19061');
/** Something was given, or refused. */
export const SCMD_19062 = eventNamed<[gift: Answer<19062>]>('SCMD_19062');
/** The lucky bag has opened, was taken, or is gone. */
export const SCMD_19063 = eventNamed('SCMD_19063');
/** The treasure of a level was taken. */
export const SCMD_19065 = eventNamed<[lev: number]>('SCMD_19065');
/** The shop's goods have come; one of them was bought. */
export const SCMD_19066 = eventNamed('SCMD_19066');
export const SCMD_19067 = eventNamed<[shopId: number]>('SCMD_19067');
