import { CtrlBase } from '../core/mvc/CtrlBase.ts';

/** The tax levy, which fills the player's purse with coin. */
export class TaxLyCtrl extends CtrlBase {
  /** A free levy waits. */
  Red = false;
}
