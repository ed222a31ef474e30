/** 500 badges of ten tabs in a hall: all of them change, and what shows them follows. */
import { g, openRooms } from '../src/core/g.ts';
import { CtrlBase } from '../src/core/mvc/CtrlBase.ts';
import { eventNamed } from '../src/core/mvc/event.ts';
import { ModelBase } from '../src/core/mvc/ModelBase.ts';
import { Image } from '../src/engine/display/Image.ts';
import { openStage } from '../src/engine/Stage.ts';
import * as red from '../src/ui/red/index.ts';
import type { Bench } from './kinds.ts';

const model = new ModelBase();
const changed = eventNamed('changed');
/**
 * The one call that waits for a frame. A later addFrameCall replaces it, and removeFrameCall
 * clears it whichever call is meant.
 */
let work: (() => void) | undefined;

openRooms(red, {
  FunOpenCtrl: class extends CtrlBase { override m_curModel = new ModelBase(); },
  /** What runs in each frame runs here until nothing is left. */
  Schedule: class {
    /**
     * Bound to its owner, because run calls it bare.
     */
    addFrameCall = (call: () => void, owner: object) => work = call.bind(owner);
    removeFrameCall = () => work = undefined;
    isExistFrameCall = () => !!work;
  },
});
const stage = await openStage(document.body);
g.RedMgr.init();
let lit = false;
/**
 * Ten tabs of 50 keys, from tab0_0 to tab9_49; these keys are also the names under which the
 * badges are registered.
 */
const tabs = Array.from({ length: 10 }, (_none, tab) => Array.from({ length: 50 }, (_other, index) => `tab${tab}_${index}`));
g.RedMgr.register('hall', { childs: tabs.map((_childs, tab) => `tab${tab}`) });
for (const [tab, childs] of tabs.entries()) {
  g.RedMgr.register(`tab${tab}`, { childs });
  for (const key of childs) {
    // The function reads lit when it is called, so one flip changes the answer of all 500. They
    // listen to the same event of the same model.
    g.RedMgr.register(key, { redFunc: () => lit, events: [{ name: changed, target: model }] });
    g.RedBindMgr.bindRedType(key, stage.addChild(new Image()));
  }
}

export default [
  {
    name: '500 badges changing',
    run: () => {
      // Flipped before the event is sent, so that the badges are tested against the new value.
      lit = !lit;
      model.sendEvent(changed);
      // Ends only when removeFrameCall has emptied the slot; the frames' work is thus measured
      // within a single run.
      while (work) work();
    },
    most: 2,
  },
] satisfies Bench[];
