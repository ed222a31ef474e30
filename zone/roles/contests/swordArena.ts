import type { SwordArenaState } from '../../rules/contests/swordArena/standings.ts';

export const swordArena = () => ({
  sword_arena: { week: 0, duels: 0, best: 0, used: 0, bought: 0, offer: [], liked: [], isUnread: false, next_attack: 0 } as SwordArenaState,
});
