/**
 * The rooms that come while the player logs in: those without which the city can't show. A feature that it only leads to stands in
 * featureRooms.ts.
 */
export * as bag from './bag/index.ts';
export * as city from './city/index.ts';
export * as mainBars from './mainBars/index.ts';
export * as recharge from './recharge/index.ts';
export * as settings from './settings/index.ts';
export * as heads from './ui/heads/index.ts';
export * as item from './ui/item/index.ts';
export * as parts from './ui/parts/index.ts';
export * as red from './ui/red/index.ts';
export * as tabs from './ui/tabs/index.ts';
export * as tips from './ui/tips/index.ts';
// What they tell the zone, and hear from it.
import './net/schema/atOnce.ts';
