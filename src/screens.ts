/** The screens on the stage: one shows at a time, fitted to the window. */
import type { DisplayObject } from './engine/display/DisplayObject.ts';
import { Image } from './engine/display/Image.ts';
import { Ease } from './engine/ease.ts';
import type { Stage } from './engine/Stage.ts';
import { callLater, startTick, stopTick, tickerTime } from './engine/ticker.ts';
import type { TouchEvent } from './engine/touch.ts';
import { tween } from './engine/tween.ts';
import { setTextScale } from './engine/text/Writing.ts';
import { Component } from './engine/ui/Component.ts';
import { ItemRenderer } from './engine/ui/ItemRenderer.ts';
import { Pressable } from './engine/ui/Pressable.ts';
import { component } from './engine/ui/skins.ts';
import { playSound } from './showroom/files.ts';
import { fadeIn } from './ui/fade.ts';

/** The size that screens are drawn for; taller phones show more of their height. */
const design = { width: 720, height: 1280 };

/** How long a screen waits for its pictures, in ms. */
const patience = 1500;

export function prepareStage(stage: Stage): void {
  // What wide windows show beside the screens; it covers what reaches out of these.
  for (const scaleX of [1, -1]) {
    stage.addChild(Object.assign(new Image('loginfixbg_jpg'), { scaleX, scale9Grid: [2, 0, 2, 1280] }));
  }
  stage.addEventListener('resize', () => fit(stage));
  for (const type of ['touchBegin', 'tap']) stage.addEventListener(type, click);
}

/** Puts a screen on the stage, in place of the one that shows. */
export function openView(stage: Stage, name: string, extra?: unknown): Component {
  const view = new (component(name[0].toUpperCase() + name.slice(1)))() as Component & { exData?: unknown };
  const before = stage.children.filter(one => !(one instanceof Image));
  // They stay until the new one covers them, but nobody finds them any more.
  for (const one of before) Object.assign(one, { name: '', touchEnabled: false, touchChildren: false });
  Object.assign(view, { name, exData: extra });
  stage.addChildAt(view, before.length);
  fit(stage);
  // The page uncovers the first one.
  if (!before.length) return view;
  view.alpha = 0;
  whenWhole(view, () => {
    view.alpha = 1;
    fadeIn(view, 240).call(() => before.forEach(one => one.removeFromParent()));
    settle(view);
  });
  return view;
}

/** It comes from a little nearer. */
function settle(view: Component) {
  const { x, scaleX: scale, width, height } = view;
  const near = scale * .04;
  tween(view).set({ scaleX: scale + near, scaleY: scale + near, x: x - near * width / 2, y: -near * height / 2 })
    .to({ scaleX: scale, scaleY: scale, x, y: 0 }, 240, Ease.quadOut)
    // The window may have another size by now.
    .call(() => view.stage && fit(view.stage));
}

/** Calls back once all pictures are there, those in lists too; but nobody waits for ever. */
function whenWhole(view: Component, show: () => void) {
  const latest = tickerTime() + patience;
  const look = (now: number) => {
    if (now < latest && !isWhole(view)) return;
    stopTick(look);
    show();
  };
  callLater(startTick, undefined, look);
}

function isWhole(one: DisplayObject): boolean {
  return !(one instanceof Image && one.source && !one.measuredWidth) && one.children.every(isWhole);
}

/** A stage that is too wide for the design has free sides. */
function fit(stage: Stage) {
  const scale = Math.min(stage.width / design.width, stage.height / design.height);
  const free = (stage.width - design.width * scale) / 2;
  setTextScale(scale);
  for (const one of stage.children) {
    if (one instanceof Image) Object.assign(one, { x: one.scaleX < 0 ? stage.width : 0, width: free, height: stage.height });
    else Object.assign(one, { x: free, scaleX: scale, scaleY: scale, width: design.width, height: stage.height / scale });
  }
}

/**
 * Buttons click at once, rows when it's clear that nobody scrolls.
 * Only until screens give their buttons press effects with sounds of their own.
 */
function click({ type, target }: TouchEvent) {
  let one: DisplayObject | null = target;
  while (one && !(one instanceof Pressable)) one = one.parent;
  if (!one || one instanceof ItemRenderer !== (type === 'tap')) return;
  void playSound('ui/btnclick');
}
