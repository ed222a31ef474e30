import { g } from '../../../../core/g.ts';
import { ModelBase } from '../../../../core/mvc/ModelBase.ts';
import { compareUp } from '../../../../core/utils/sorting.ts';
import type { Answer } from '../../../../net/schema/index.ts';

/** A gift for time online. */
export interface CreateGiftRow {
  id: number;
  /** It is due so many seconds after the one before it. */
  ol_time: number;
  award: string[];
}

export class CGModel extends ModelBase {
  /** None until the server has told it. */
  scmd_30110Data?: Answer<30110>;

  /** All gifts, in their order. */
  getCGLs(): CreateGiftRow[] {
    return Object.values(this.gConfData<Record<string, CreateGiftRow>>('welfare_data_json', 4) ?? {}).sort(compareUp('id'));
  }

  getCreateGiftConfigByGiftId(id: number): CreateGiftRow | undefined {
    return this.getCGLs().find(row => row.id === id);
  }

  getInitDataFlag(): boolean {
    return !!this.scmd_30110Data;
  }

  /** Whether a gift was taken. */
  getGiftStatus(id: number): boolean {
    return !!this.scmd_30110Data?.reward_id_list.some(one => one.id === id);
  }

  getGetAllStatus(): boolean {
    return this.scmd_30110Data?.reward_id_list.length === this.getCGLs().length;
  }

  /** Whether the next gift is due. */
  getRedStatus(): boolean {
    const next = this.scmd_30110Data && this.getCGLs()[this.scmd_30110Data.reward_id_list.length];
    return !!next && this.dueTime(next.id) <= g.NetMgr.getTime();
  }

  /** How long a player has to be in the game for a gift, in seconds. */
  neededTime(id: number): number {
    return this.getCGLs().filter(row => row.id <= id).reduce((sum, { ol_time }) => sum + ol_time, 0);
  }

  /** The moment at which a gift is due, as long as the player stays. */
  dueTime(id: number): number {
    const { login_time, online_time } = this.scmd_30110Data!;
    return login_time - online_time + this.neededTime(id);
  }
}
