import { CtrlBase } from '../core/mvc/CtrlBase.ts';

/** Gifts that offer themselves, though never over a battle. */
export class SongliGifCtrl extends CtrlBase {
  /** The player watches a battle once more: whichever of the two kinds waits for its end goes on waiting. */
  sWatchFight = false;
  IsWatchRfm = false;
}
