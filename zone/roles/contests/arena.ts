import type { ArenaState } from '../../rules/contests/arena/ladder.ts';

export const arena = () => ({
  arena: {
    season: 0, ranked: 0, point: 0, total: 0, ever: 0, taken: [], day: 0, free: 0, offer: [], log: [], isUnread: false, next_attack: 0,
  } as ArenaState,
});
