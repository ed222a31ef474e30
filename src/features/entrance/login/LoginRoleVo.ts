import type { int64 } from '../../../net/int64.ts';

/** The role that the account enters with. */
export interface LoginRoleVo {
  id: int64;
  name: string;
  level: number;
  /** When it was created, in seconds. */
  time: number;
  /** Known of a new role only. */
  zone_id?: number;
}

/** Who pays, and where. */
export interface PayRoleVo {
  serverId: string;
  serverName: string;
  roleId: string;
  /** Known once the game is entered. */
  roleName?: string;
  roleLv?: number;
  roleVip?: string;
}
