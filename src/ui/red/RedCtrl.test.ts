/*
 * Plays short stories of set and destroy steps on the badge tree, then asks four names which of
 * them show. Each case opens the rooms anew, and ends by clearing the controller and finding
 * nothing lit.
 */
import { expect, test } from 'vitest';
import { g, openRooms } from '../../core/g.ts';
import * as red from './index.ts';

/**
 * Taken from the prototype for their parameter types alone; the steps call them on `g.RedCtrl`,
 * where `this` is right.
 */
const { setRedDotState: set, destroyRedDot: destroy } = red.RedCtrl.prototype;
type Step = ['set', ...Parameters<typeof set>] | ['destroy', ...Parameters<typeof destroy>];

test.each<{ that: string; after: Step[]; shown: string }>([
  { that: 'a leaf lights all above it', after: [['set', 'sword', 'page', true], ['set', 'page', 'bag']], shown: 'sword page bag' },
  { that: 'another leaf keeps them lit', after: [['set', 'sword', 'page', true], ['set', 'pill', 'page', false]], shown: 'sword page' },
  { that: 'the last leaf takes the light away', after: [['set', 'sword', 'page', true], ['set', 'sword', 'page', false]], shown: '' },
  { that: 'a parent has no say', after: [['set', 'sword', 'page', false], ['set', 'page', 'bag', true]], shown: '' },
  { that: 'linked anew, a leaf keeps its state', after: [['set', 'sword', 'page', true], ['set', 'sword', 'page']], shown: 'sword page' },
  { that: 'without a name nothing happens', after: [['set', 'sword', '', true], ['set', '', 'page', true]], shown: '' },
  { that: 'a leaf ends for both its parents', after: [
    ['set', 'sword', 'page', true], ['set', 'sword', 'bag'], ['destroy', 'sword', 'page'],
  ], shown: '' },
  { that: 'and can come back under the other one', after: [
    ['set', 'sword', 'page', true], ['set', 'sword', 'bag'], ['destroy', 'sword', 'page'], ['set', 'sword', 'bag', true],
  ], shown: 'sword bag' },
  { that: 'a root ends with all below it', after: [['set', 'sword', 'page', true], ['set', 'page', 'bag'], ['destroy', 'bag']], shown: '' },
])('$that', ({ after, shown }) => {
  openRooms(red);
  for (const [step, name, parent, state] of after) {
    // When `sword` comes back under `bag`, its name was forgotten by the destroy step, so this
    // makes a new dot, which has to replace the ended one under `bag`.
    if (step === 'set') g.RedCtrl.setRedDotState(name, parent!, state);
    else g.RedCtrl.destroyRedDot(name, parent);
  }
  const names = ['sword', 'pill', 'page', 'bag'];
  // The filter keeps the order of `names`, so `shown` must list them in that order too.
  expect(names.filter(name => g.RedCtrl.getRedDotIsShow(name)).join(' ')).toBe(shown);
  g.RedCtrl.clearCtrlState();
  expect(names.filter(name => g.RedCtrl.getRedDotIsShow(name))).toEqual([]);
});
