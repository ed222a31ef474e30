/**
 * The rooms that come while the player logs in: those without which the city can't show. A feature that it only leads to stands in
 * featureRooms.ts.
 */
export * as bag from './features/items/bag/index.ts';
export * as city from './features/home/city/index.ts';
export * as mainBars from './features/home/mainBars/index.ts';
export * as recharge from './features/shops/recharge/index.ts';
export * as settings from './features/home/settings/index.ts';
export * as heads from './ui/heads/index.ts';
export * as item from './ui/item/index.ts';
export * as parts from './ui/parts/index.ts';
export * as red from './ui/red/index.ts';
export * as tabs from './ui/tabs/index.ts';
export * as tips from './ui/tips/index.ts';
// What they tell the zone, and hear from it.
import './net/schema/atOnce.ts';
