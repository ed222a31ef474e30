import { type DisplayObject, pixi } from '../src/engine/display/DisplayObject.ts';
import { g } from '../src/core/g.ts';
import { RedMark } from '../src/ui/red/RedMark.ts';
import { Group } from '../src/engine/display/Group.ts';
import type { Stage } from '../src/engine/Stage.ts';
import { List } from '../src/engine/ui/List.ts';
import { TabBar } from '../src/engine/ui/TabBar.ts';

/** The names of all screens that are open. */
export function openViews(): string[] {
  const { systemViewNode, topViewNode, maxUpNode } = g.ViewMgr;
  return [systemViewNode, topViewNode, maxUpNode].flatMap(layer => layer?.children.map(view => view.name) ?? []);
}

/** A screen by its name, or a part of it by the way there: "closeBtn", or "list.3.getBtn" for a button in a row. */
export function findPart(stage: Stage, view: string, path = ''): DisplayObject | null {
  let part = stage.getChildByName(view);
  for (const word of path.split('.')) part = part && word ? partIn(part, word) : part;
  return part;
}

/** A row, a member, else anything of that name. */
function partIn(one: DisplayObject, word: string): DisplayObject | null {
  if (one instanceof List && /^\d+$/.test(word)) return one.getRow(Number(word)) ?? null;
  const member = (one as unknown as Record<string, unknown>)[word];
  if (member && pixi(member as DisplayObject).isDisplayObject) return member as DisplayObject;
  return one instanceof Group ? one.getChildByName(word) : null;
}

/** The first list that shows in a part; tabs are none. */
export function listIn(part: DisplayObject): List | undefined {
  if (!part.visible) return undefined;
  if (part instanceof List && !(part instanceof TabBar)) return part;
  for (const child of part.children) {
    const list = listIn(child);
    if (list) return list;
  }
  return undefined;
}

/** The names on the way down to a part. */
export function pathOf(one: DisplayObject): string {
  const names: string[] = [];
  for (let at: DisplayObject | null = one; at && at !== at.stage; at = at.parent) if (at.name) names.unshift(at.name);
  return names.join('.') || 'a part without a name';
}

/** The red marks that show in a part, also those to which a list must be scrolled. */
export function marksIn(part: DisplayObject): RedMark[] {
  if (!part.visible || !part.alpha) return [];
  return part instanceof RedMark ? [part] : part.children.flatMap(marksIn);
}
