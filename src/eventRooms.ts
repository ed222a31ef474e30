/**
 * Contests, events and festivals: what keeps players for months comes last, behind the other features. These and the city call them by
 * `tell`, `ask` and `way`, since they may look a moment too early; among each other they use `g`.
 */
export * as activityHall from './features/events/activityHall/index.ts';
export * as arena from './features/contests/arena/index.ts';
export * as crossFight from './features/contests/crossFight/index.ts';
export * as devilSea from './features/events/devilSea/index.ts';
export * as dice from './features/events/dice/index.ts';
export * as festival from './features/events/festival/index.ts';
export * as halls from './features/events/halls/index.ts';
export * as ladder from './features/contests/ladder/index.ts';
export * as luckyBeast from './features/events/luckyBeast/index.ts';
export * as recruitEvents from './features/events/recruitEvents/index.ts';
export * as swordArena from './features/contests/swordArena/index.ts';
export * as threeTeams from './features/contests/threeTeams/index.ts';
export * as tournament from './features/contests/tournament/index.ts';
export * as videos from './features/contests/videos/index.ts';
export * as weixin from './features/events/weixin/index.ts';
export * as yearBeast from './features/events/yearBeast/index.ts';
