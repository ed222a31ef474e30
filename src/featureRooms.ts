/**
 * The features, which come while the player already looks at the city: a new room gets its line here. Until then the city calls them
 * by `tell`, which passes over what isn't there yet, and what the zone sends them waits. Their screens come later still, through the
 * `screens.ts` of each room.
 */
export * as activityHall from './activityHall/index.ts';
export * as actors from './actors/index.ts';
export * as adventure from './adventure/index.ts';
export * as arena from './arena/index.ts';
export * as channelNotice from './channelNotice/index.ts';
export * as comb from './comb/index.ts';
export * as devtools from './devtools/index.ts';
export * as dragonVein from './dragonVein/index.ts';
export * as dungeon from './dungeon/index.ts';
export * as exploration from './exploration/index.ts';
export * as fight from './fight/index.ts';
export * as funds from './funds/index.ts';
export * as guide from './guide/index.ts';
export * as guild from './guild/index.ts';
export * as guildBoss from './guildBoss/index.ts';
export * as guildWar from './guildWar/index.ts';
export * as hangup from './hangup/index.ts';
export * as hero from './hero/index.ts';
export * as heroFusion from './heroFusion/index.ts';
export * as lineUp from './lineUp/index.ts';
export * as maze from './maze/index.ts';
export * as mountain from './mountain/index.ts';
export * as newcomers from './newcomers/index.ts';
export * as office from './office/index.ts';
export * as offers from './offers/index.ts';
export * as passes from './passes/index.ts';
export * as pets from './pets/index.ts';
export * as rank from './rank/index.ts';
export * as recruit from './recruit/index.ts';
export * as recruitEvents from './recruitEvents/index.ts';
export * as scene from './scene/index.ts';
export * as shop from './shop/index.ts';
export * as social from './social/index.ts';
export * as survey from './survey/index.ts';
export * as targets from './targets/index.ts';
export * as tasks from './tasks/index.ts';
export * as taxLevy from './taxLevy/index.ts';
export * as training from './training/index.ts';
export * as travel from './travel/index.ts';
export * as treasure from './treasure/index.ts';
export * as trial from './trial/index.ts';
export * as weixin from './weixin/index.ts';
// The messages of all features come with them.
import './net/schema/index.ts';
