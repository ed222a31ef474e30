/** On the model of `ChangePowerCtrl`: carries the change to its popup. */
export const SHOW_CHANGE_POWER_VIEW = 'SHOW_CHANGE_POWER_VIEW';

/** The player's combat power has changed. */
export interface PowerChangeVo {
  cur_power: number;
  last_power: number;
}
