/** Operations of the friends' controller: what it asks of the server. */
import { g } from '../../../core/g.ts';
import type { int64 } from '../../../net/int64.ts';

/** Players who might become friends. */
const suggestions = 2;

export function send11801Msg(): void {
  g.FriendCtrl.snMsg(11801);
}

export function send11804Msg(id: int64, platform: string, zone_id: number): void {
  g.FriendCtrl.snMsg(11804, { id, platform, zone_id });
}

export function send11806Msg(id: int64, platform: string, zone_id: number): void {
  g.FriendCtrl.snMsg(11806, { id, platform, zone_id });
}

export function send11807Msg(id: int64, platform: string, zone_id: number): void {
  g.FriendCtrl.snMsg(11807, { id, platform, zone_id });
}

export function send11808Msg(name: string): void {
  g.FriendCtrl.snMsg(11808, { name });
}

export function send11810Msg(type: number = suggestions): void {
  g.FriendCtrl.snMsg(11810, { type });
}

export function send11811Msg(): void {
  g.FriendCtrl.snMsg(11811);
}

export function send11812Msg(friends: readonly { id: int64 }[]): void {
  if (friends.length) g.FriendCtrl.snMsg(11812, { ids: friends.map(({ id }) => ({ id })) });
}

export function send11813Msg(friends: readonly { id: int64 }[]): void {
  if (friends.length) g.FriendCtrl.snMsg(11813, { ids: friends.map(({ id }) => ({ id })) });
}

/** Challenges somebody to a duel. */
export function send14030Msg(id: int64): void {
  if (g.FightCtrl.gCanFight()) g.FriendCtrl.snMsg(14030, { id });
}
