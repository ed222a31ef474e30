import type { DisplayObject } from '../display/DisplayObject.ts';
import { Group } from '../display/Group.ts';
import type { Stage } from '../Stage.ts';
import { buildSkin, type BuiltSkin, showStates, type SkinName, skinOfClass } from './skins.ts';

/**
 * A group whose parts come from a skin: setting `skinName` builds them at once and makes them members by their ids.
 * Raises "skinComplete" when they stand.
 */
export class Component extends Group {
  private on = true;
  /** How it took touches before it was disabled. */
  private touchesBefore?: Pick<Component, 'touchSet' | 'touchChildren'>;
  private skin?: BuiltSkin;
  private skinNameSet?: SkinName;
  private state?: string;
  private created = false;

  get skinName(): SkinName | undefined {
    return this.skinNameSet;
  }
  /** Set again it builds the parts anew, below what was added besides. */
  set skinName(name: SkinName | undefined) {
    this.dropSkin();
    this.skinNameSet = name ?? '';
    if (!name) return;
    const skin = this.skin = buildSkin(name, this);
    skin.roots.forEach((one, i) => this.addChildAt(one, i));
    for (const id in skin.parts) this.partAdded(id, skin.parts[id]);
    this.showState();
    this.dispatchEventWith('skinComplete');
  }

  private dropSkin() {
    if (!this.skin) return;
    for (const id in this.skin.parts) this.partRemoved(id, this.skin.parts[id]);
    for (const one of this.skin.roots) one.destroy();
    this.skin.bound = undefined;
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

  /** The size that the skin was drawn at, unless the content tells. */
  override get measuredWidth(): number {
    return this.skin?.width ?? super.measuredWidth;
  }
  override get measuredHeight(): number {
    return this.skin?.height ?? super.measuredHeight;
  }

  /** Runs once, when the component first enters the display tree. */
  protected childrenCreated(): void {}

  override enterStage(stage: Stage): void {
    super.enterStage(stage);
    if (this.created || !this.stage) return;
    this.created = true;
    if (this.skinNameSet === undefined) this.skinName = skinOfClass(this.constructor);
    this.childrenCreated();
  }

  /** Whether it answers to touches; its skin may look different without. */
  get enabled(): boolean {
    return this.on;
  }
  set enabled(value: boolean) {
    if (value === this.on) return;
    this.on = value;
    if (value) {
      Object.assign(this, this.touchesBefore);
    } else {
      this.touchesBefore = { touchSet: this.touchSet, touchChildren: this.touchChildren };
      this.touchEnabled = this.touchChildren = false;
    }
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
    if (this.skin?.states) showStates(this.skin.states, this.state === undefined ? this.ownStates() : [this.state]);
  }
}
