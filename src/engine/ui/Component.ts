import type { DisplayObject } from '../display/DisplayObject.ts';
import { Group } from '../display/Group.ts';
import type { Stage } from '../Stage.ts';
import { buildSkin, type BuiltSkin, showStates, type SkinName, skinOfClass } from './skins.ts';

/**
 * A group whose parts come from a skin: setting `skinName` builds them at once and makes them members by their ids.
 * Raises "skinComplete" when they stand.
 */
export class Component extends Group {
  private enabledSet = true;
  /** How it took touches before it was disabled. */
  private touchesBefore?: Pick<Component, 'touchSet' | 'touchChildren'>;
  private builtSkin?: BuiltSkin;
  private skinNameSet?: SkinName;
  private stateSet?: string;
  private wasCreated = false;

  get skinName(): SkinName | undefined {
    return this.skinNameSet;
  }
  /** Set again it builds the parts anew, below what was added besides. */
  set skinName(name: SkinName | undefined) {
    this.dropSkin();
    this.skinNameSet = name ?? '';
    if (!name) return;
    const skin = this.builtSkin = buildSkin(name, this);
    skin.roots.forEach((one, i) => this.addChildAt(one, i));
    for (const id in skin.parts) this.partAdded(id, skin.parts[id]);
    this.sizeChanged();
    this.showState();
    this.dispatchEventWith('skinComplete');
  }

  private dropSkin() {
    if (!this.builtSkin) return;
    for (const id in this.builtSkin.parts) this.partRemoved(id, this.builtSkin.parts[id]);
    for (const one of this.builtSkin.roots) {
      one.removeFromParent();
      one.destroy();
    }
    this.builtSkin.bound = undefined;
    this.builtSkin = undefined;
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
    return this.builtSkin?.width ?? super.measuredWidth;
  }
  override get measuredHeight(): number {
    return this.builtSkin?.height ?? super.measuredHeight;
  }

  protected override get goesByContent(): boolean {
    return super.goesByContent && (this.builtSkin?.width === undefined || this.builtSkin.height === undefined);
  }

  /** Runs once, when the component first enters the display tree. Sizes that a layout gives are known after `validateNow()`. */
  protected childrenCreated(): void {}

  override enterStage(stage: Stage): void {
    super.enterStage(stage);
    if (this.wasCreated || !this.stage) return;
    this.wasCreated = true;
    if (this.skinNameSet === undefined) this.skinName = skinOfClass(this.constructor);
    this.childrenCreated();
  }

  /** Whether it answers to touches; its skin may look different without. */
  get enabled(): boolean {
    return this.enabledSet;
  }
  set enabled(value: boolean) {
    if (value === this.enabledSet) return;
    this.enabledSet = value;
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
    return this.stateSet;
  }
  set currentState(name: string | undefined) {
    this.stateSet = name;
    this.showState();
  }

  /** What the component is in by itself, all at once: a check box can be "selected" and "disabled". */
  protected ownStates(): string[] {
    return this.enabledSet ? [] : ['disabled'];
  }

  /** Has the skin show what holds now. */
  protected showState(): void {
    if (this.builtSkin?.states) showStates(this.builtSkin.states, this.stateSet === undefined ? this.ownStates() : [this.stateSet]);
  }
}
