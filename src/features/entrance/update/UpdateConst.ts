/** What the screen of the update hears, and what the app and the zones say of versions. */
import { eventNamed } from '../../../core/mvc/event.ts';

/** Carries what is going on. */
export const UPDATE_CONTENT_EVT = eventNamed<[text: string]>('UPDATE_CONTENT_EVT');
/** Carries the same, and how far it is, in percent. */
export const UPDATE_PROGRESS_EVT = eventNamed<[text: string, percent: number]>('UPDATE_PROGRESS_EVT');

/** How the app's download goes. */
export const EUpdateCode = {
  netDisconnect: 0, patchSizeErr: 1, patchCountErr: 2,
  /** So many bytes more have come. */
  patchDownSize: 3,
  patchMiss: 4, patchException: 5,
  /** Unpacking begins; one more file is unpacked; all of a version are. */
  startCompess: 6, compessFile: 7, compessSuccess: 8,
  /** All versions are. */
  updateSucess: 9,
} as const;

/** Which other build a zone needs: the usual one, or the one for pioneers. */
export const ESwitchType = { none: 0, normal: 1, taste: 2 } as const;
export type SwitchType = (typeof ESwitchType)[keyof typeof ESwitchType];
