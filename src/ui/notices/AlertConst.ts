/** What can be asked of the player, and how. */
import { eventNamed } from '../../core/mvc/event.ts';

export const alertType = {
  normal: 0,
  /** Tells besides whether the privilege of the fairyland is active. */
  fairyland: 1,
  /** Shows nothing. */
  herotran: 2,
} as const;

/** On the model of `AlertCtrl`: carries the question to its dialog. */
export const SET_NORMAL_ALERT_DATA = eventNamed<[question: AlertVo]>('SET_NORMAL_ALERT_DATA');

/** A question, or a notice that the player has to answer. What it leaves out is as in the skin. */
export interface AlertVo {
  type: (typeof alertType)[keyof typeof alertType];
  title?: string;
  /** Markup. */
  str?: string;
  /** The button that refuses, and the one that agrees. */
  leftName?: string;
  rightName?: string;
  /** There is nothing to refuse. */
  isSingle?: boolean;
  showClose?: boolean;
  /** Only a button closes it: a tap beside it does nothing. */
  isEmptyClose?: boolean;
  /** With a box to tick by who doesn't want to be asked again. The answers carry its state; whoever asks keeps it. */
  isShowNoTips?: boolean;
  isDesCenter?: boolean;
  /** The player agrees: the dialog is gone by then. */
  backFun?: (arg: any, isTicked: boolean) => void;
  backFunArg?: unknown;
  /** The player refuses. */
  backFun2?: (arg: any, isTicked: boolean) => void;
  backFunArg2?: unknown;
}
