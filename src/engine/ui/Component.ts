import type { DisplayObject } from '../display/DisplayObject.ts';
import { Group } from '../display/Group.ts';
import type { Stage } from '../Stage.ts';
import { type BuiltSkin, skinOf } from './skins.ts';

/**
 * A group whose parts come from a skin: setting `skinName` builds them at once and makes them members by their ids.
 * Raises "skinComplete" when they stand.
 */
export class Component extends Group {
  /** Whether it answers to touches; its skin may look different without. */
  private on = true;
  private skin?: BuiltSkin;
  private skinNameSet?: string;
  private state?: string;
  private created = false;

  get skinName(): string | undefined {
    return this.skinNameSet;
  }
  /** Set again it builds the parts anew. */
  set skinName(name: string | undefined) {
    this.dropSkin();
    this.skinNameSet = name;
    if (!name) return;
    const skin = this.skin = skinOf(name, this);
    for (const [id, part] of Object.entries(skin.parts)) this.partAdded(id, part);
    this.showState();
    this.dispatchEventWith('skinComplete');
  }

  private dropSkin() {
    if (!this.skin) return;
    for (const [id, part] of Object.entries(this.skin.parts)) this.partRemoved(id, part);
    for (const one of this.skin.roots) one.destroy();
    this.skin = undefined;
  }

  /** A part of the skin stands: it becomes the member of its id. */
  partAdded(id: string, part: DisplayObject): void {
    part.name ||= id;
    (this as Record<string, unknown>)[id] = part;
  }

  partRemoved(id: string, part: DisplayObject): void {
    if ((this as Record<string, unknown>)[id] === part) (this as Record<string, unknown>)[id] = undefined;
  }

  /** Runs once, when the component first enters the display tree. */
  protected childrenCreated(): void {}

  override enterStage(stage: Stage): void {
    super.enterStage(stage);
    if (this.created || !this.stage) return;
    this.created = true;
    this.childrenCreated();
  }

  get enabled(): boolean {
    return this.on;
  }
  set enabled(value: boolean) {
    this.on = value;
    this.touchEnabled = this.touchChildren = value;
    this.showState();
  }

  /** The state that was set by name; none while the component's own states hold. */
  get currentState(): string | undefined {
    return this.state;
  }
  set currentState(name: string | undefined) {
    this.state = name;
    this.showState();
  }

  /** What the component is in by itself, all at once: a check box can be "selected" and "disabled". */
  protected ownStates(): string[] {
    return this.on ? [] : ['disabled'];
  }

  /** Has the skin show what holds now. */
  protected showState(): void {
    this.skin?.showStates(this.state === undefined ? this.ownStates() : [this.state]);
  }
}
