/**
 * The features, which come while the player already looks at the city: a new room gets its line here. Until then the city calls them
 * by `tell`, which passes over what isn't there yet, and what the zone sends them waits. Their screens come later still, through the
 * `screens.ts` of each room.
 */
export * as actors from './features/land/actors/index.ts';
export * as adventure from './features/adventures/adventure/index.ts';
export * as channelNotice from './features/entrance/channelNotice/index.ts';
export * as comb from './features/items/forge/index.ts';
export * as devtools from './features/devtools/index.ts';
export * as dragonVein from './features/adventures/dragonVein/index.ts';
export * as dungeon from './features/adventures/dungeons/index.ts';
export * as exploration from './features/adventures/exploration/index.ts';
export * as fight from './features/battles/fight/index.ts';
export * as funds from './features/shops/funds/index.ts';
export * as guide from './features/home/guide/index.ts';
export * as guild from './features/guilds/guild/index.ts';
export * as guildBoss from './features/guilds/boss/index.ts';
export * as guildWar from './features/guilds/war/index.ts';
export * as hangup from './features/battles/campaign/index.ts';
export * as hero from './features/heroes/hero/index.ts';
export * as heroFusion from './features/heroes/fusion/index.ts';
export * as lineUp from './features/battles/lineUp/index.ts';
export * as maze from './features/adventures/maze/index.ts';
export * as mountain from './features/adventures/mountain/index.ts';
export * as newcomers from './features/events/newcomers/index.ts';
export * as office from './features/draws/office/index.ts';
export * as offers from './features/shops/offers/index.ts';
export * as passes from './features/goals/passes/index.ts';
export * as pets from './features/companions/index.ts';
export * as rank from './features/contests/rankings/index.ts';
export * as recruit from './features/draws/recruit/index.ts';
export * as scene from './features/land/scene/index.ts';
export * as shop from './features/shops/shop/index.ts';
export * as social from './features/social/index.ts';
export * as survey from './features/home/survey/index.ts';
export * as targets from './features/goals/targets/index.ts';
export * as tasks from './features/goals/tasks/index.ts';
export * as taxLevy from './features/shops/exchange/index.ts';
export * as training from './features/adventures/training/index.ts';
export * as travel from './features/adventures/travel/index.ts';
export * as treasure from './features/draws/treasureHunt/index.ts';
export * as trial from './features/adventures/trial/index.ts';
// The messages of all features come with them.
import './net/schema/index.ts';
