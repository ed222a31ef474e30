/** On the model of `ChangePowerCtrl`: carries the change to its popup. */
import { eventNamed } from '../../core/mvc/event.ts';
export const SHOW_CHANGE_POWER_VIEW = eventNamed<[change: PowerChangeVo]>('SHOW_CHANGE_POWER_VIEW');

/** The player's combat power has changed. */
export interface PowerChangeVo {
  cur_power: number;
  last_power: number;
}
