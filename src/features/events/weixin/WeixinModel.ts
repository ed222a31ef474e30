import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { EWxType, type WxType } from './WeixinConst.ts';

export interface WxTaskRow {
  id: number;
  task_name: string;
  award: string[];
  /** How often it has to be done. */
  value: number;
}

export class WeixinModel extends ModelBase {
  /** The tasks of a kind, by their ids. */
  getTasks(type: WxType): WxTaskRow[] {
    const rows = this.gConfData<Record<string, WxTaskRow>>('wx_game_data_json', type === EWxType.share ? 'share' : 'gameHub');
    return Object.values(rows ?? {}).sort((a, b) => a.id - b.id);
  }
}
