import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import type { int64 } from '../net/int64.ts';

/** How another player stands to the role. */
export const FriendType = { friend: 0, blocked: 1, stranger: 2 } as const;

/** Friends, and those who aren't. */
export class FriendCtrl extends CtrlBase {
  /** Nobody is listed yet. */
  getFriendType(_role: int64): number {
    return FriendType.stranger;
  }
}
