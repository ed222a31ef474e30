/**
 * The rooms that come while the player logs in. A new room gets its line here, unless the login needs it. Its screens come later
 * still, through its `screens.ts`.
 */
export * as actors from './actors/index.ts';
export * as bag from './bag/index.ts';
export * as city from './city/index.ts';
export * as devtools from './devtools/index.ts';
export * as dungeon from './dungeon/index.ts';
export * as fight from './fight/index.ts';
export * as guide from './guide/index.ts';
export * as hangup from './hangup/index.ts';
export * as hero from './hero/index.ts';
export * as lineUp from './lineUp/index.ts';
export * as mainBars from './mainBars/index.ts';
export * as office from './office/index.ts';
export * as pets from './pets/index.ts';
export * as recharge from './recharge/index.ts';
export * as recruit from './recruit/index.ts';
export * as recruitEvents from './recruitEvents/index.ts';
export * as scene from './scene/index.ts';
export * as settings from './settings/index.ts';
export * as shop from './shop/index.ts';
export * as social from './social/index.ts';
export * as taxLevy from './taxLevy/index.ts';
export * as travel from './travel/index.ts';
export * as heads from './ui/heads/index.ts';
export * as item from './ui/item/index.ts';
export * as parts from './ui/parts/index.ts';
export * as red from './ui/red/index.ts';
export * as tabs from './ui/tabs/index.ts';
export * as tips from './ui/tips/index.ts';
export * as weixin from './weixin/index.ts';
// The messages of play come with them.
import './net/schema/index.ts';
