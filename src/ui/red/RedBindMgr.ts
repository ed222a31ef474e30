/*
 * Ties badges to keys: binding sets a badge's visibility at once, and later status events of that
 * key update it. Two maps hold each bond, one from key to badges and one from badge to key, and
 * must change together.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { GameEvent } from '../../engine/events.ts';
import { g } from '../../core/g.ts';
import { printWarn } from '../../core/log/Logger.ts';
import { RedEvent } from './RedMgr.ts';
import { RedType } from './RedType.ts';

/** Shows badges while their keys in the red-dot tree are lit. */
export class RedBindMgr {
  private readonly bindDict = new Map<string, Set<DisplayObject>>();
  private readonly keys = new Map<DisplayObject, string>();
  /** Their badges stay bound while they are off the stage. */
  private readonly foceNoRemoveDict = new Set<string>([RedType.MainTab_ZZ, RedType.MainTab_MD]);

  bindRedType(redType: string | number, badge: DisplayObject): void {
    g.RedMgr.addEventListener(RedEvent.StatusChanged, this.changed, this);
    // A badge follows one key at a time; without this the old key would go on switching it.
    this.unBindRedType(badge);
    const key = `${redType}`;
    this.keys.set(badge, key);
    this.bindDict.set(key, (this.bindDict.get(key) ?? new Set()).add(badge));
    badge.visible = g.RedMgr.getStatus(key);
  }

  unBindRedType(badge: DisplayObject): void {
    const key = this.keys.get(badge);
    if (key === undefined) return;
    this.keys.delete(badge);
    const badges = this.bindDict.get(key)!;
    badges.delete(badge);
    if (!badges.size) this.bindDict.delete(key);
  }

  private changed({ data: key }: GameEvent<string>) {
    const status = g.RedMgr.getStatus(key);
    // The copy lets `drop` take badges out of the set during the walk.
    for (const badge of [...this.bindDict.get(key) ?? []].toReversed()) {
      // Leaving the stage doesn't unbind at once; the next change of the key does. A badge that
      // returns after that has to be bound again.
      if (badge.stage || this.foceNoRemoveDict.has(key)) badge.visible = status;
      else this.drop(key, badge);
    }
  }

  /** Whoever bound it has forgotten it. */
  private drop(key: string, badge: DisplayObject) {
    this.unBindRedType(badge);
    printWarn(`绑定的红点对象已移除舞台!!! redType:${key}`);
  }
}
