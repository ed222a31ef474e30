import { beforeEach, expect, test } from 'vitest';
import { Group } from '../../engine/display/Group.ts';
import { openRooms } from '../g.ts';
import { VRdBase } from './VRdBase.ts';

/** By badge. */
let bound: Map<unknown, unknown>;

beforeEach(() => {
  bound = new Map();
  openRooms({
    RedBindMgr: class {
      bindRedType = (key: unknown, badge: unknown) => bound.set(badge, key);
      unBindRedType = (badge: unknown) => bound.delete(badge);
    },
    SoundMgr: class {
      playSound() {}
    },
  });
});

test('a row that is over lets go of its taps, press effects and badges; one that only left the stage does not', () => {
  const row = new VRdBase();
  const [button, badge] = [new Group(), new Group()];
  const heard: string[] = [];
  row.aRdTapLit(button, () => heard.push('first'));
  row.aRdTapLit(button, () => heard.push('second'));
  row.vRegRdClkEft([button]);
  row.bindRedType('mail', badge);
  row.removeFromParent();
  button.dispatchEventWith('tap');
  button.dispatchEventWith('touchBegin');
  expect([heard, button.scaleX, bound.get(badge)]).toEqual([['second'], .95, 'mail']);

  row.vRDestroy();
  row.vRDestroy();
  button.dispatchEventWith('tap');
  button.dispatchEventWith('touchBegin');
  expect([heard, button.scaleX, bound.size]).toEqual([['second'], 1, 0]);
});

test('without a key a badge is hidden, and follows nothing any more', () => {
  const row = new VRdBase();
  const badge = new Group();
  row.bindRedType('mail', badge);
  row.bindRedType(0, badge);
  expect([badge.visible, bound.size]).toEqual([false, 0]);
});
