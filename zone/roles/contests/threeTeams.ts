import type { ThreeTeamsState } from '../../rules/contests/threeTeams/season.ts';

export const threeTeams = () => ({
  three_teams: {
    week: 0, point: 0, matches: 0, worshipped: [], isPaid: true, best: 0, day: 0, total: 0, opened: [], invited: 0, hidden: [], offer: [], drawn: 0,
    log: [], isUnread: false, next_attack: 0,
  } as ThreeTeamsState,
});
