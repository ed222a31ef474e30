import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import type { AttributeMap } from '../../../core/role/AttrNameConst.ts';
import type { ImmortalFateInfo, ImmortalFateTaskListInfo } from '../../../net/schema/social/teams.ts';

/** Of the team list: a team, and the page that it came with. */
export interface XianYuanTeamListVo {
  teamVo: ImmortalFateInfo;
  page: number;
}

/** A task of the day. */
interface FateTaskRow {
  task_id: number;
  word: string;
  /** What it puts into the gift box. */
  point: number;
  /** What is to be reached, and the `EType` that counts it. */
  value: number;
  type: number;
  /** Whether a button leads to where it's done: not if empty. */
  jump: string;
  award: string[];
}

/** A task as its list shows it. */
export interface XianYuanLiItemVo {
  cofVo: FateTaskRow;
  taskInfo?: ImmortalFateTaskListInfo;
}

/** What a level of a team gives to all heroes of its members. */
export interface FateLevelRow {
  level: number;
  /** So much leads to the next one. */
  exp: number;
  add_attr: AttributeMap;
}

/** What the tables say of small teams. */
export class XianYuanModel extends ModelBase {
  private sheet<Row>(name: string): Record<string, Row> {
    return this.gConfData('immortal_fate_data_json', name) ?? {};
  }

  getFateBaseDataVo<Value = number>(baseId: number): { val: Value } | undefined {
    return this.sheet<{ val: Value }>('fateBaseData')[baseId];
  }

  getFateTaskDataVo(taskId: number): FateTaskRow | undefined {
    return this.sheet<FateTaskRow>('fateTaskData')[taskId];
  }

  getFateTaskDataVoList(): FateTaskRow[] {
    return Object.values(this.sheet<FateTaskRow>('fateTaskData'));
  }

  /** By level: the first row is what belonging to a team gives. */
  getFateLevelDataVoList(): FateLevelRow[] {
    return Object.values(this.sheet<FateLevelRow>('fateLevelData'));
  }
}
