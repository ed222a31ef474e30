import type { DisplayObject } from '../display/DisplayObject.ts';
import { EventDispatcher } from '../events.ts';
import { Component } from './Component.ts';
import { ToggleButton } from './ToggleButton.ts';

/** Radio buttons of which one is selected. Raises "change" when the player picks another one. */
export class RadioButtonGroup extends EventDispatcher {
  /** Buttons that were given this group; those that share a name in a component are found where they stand. */
  private readonly given = new Set<RadioButton>();

  constructor(private readonly screen?: Component) {
    super();
  }

  get buttons(): RadioButton[] {
    return [...new Set([...this.given, ...this.screen ? this.below(this.screen) : []])];
  }

  private below(above: DisplayObject): RadioButton[] {
    return above.children.flatMap(one => {
      if (one instanceof RadioButton) return one.group === this ? [one] : [];
      // What stands in another component has groups of its own.
      return one instanceof Component ? [] : this.below(one);
    });
  }

  /** @internal */
  take(button: RadioButton): void {
    this.given.add(button);
    if (button.selected) this.selection = button;
  }

  /** @internal */
  drop(button: RadioButton): void {
    this.given.delete(button);
  }

  get selection(): RadioButton | undefined {
    return this.buttons.find(one => one.selected);
  }
  set selection(button: RadioButton | undefined) {
    for (const one of this.buttons) one.show(one === button);
  }

  /** The selected button's value; setting it selects the button that has it, or none. */
  get selectedValue(): unknown {
    return this.selection?.value;
  }
  set selectedValue(value: unknown) {
    this.selection = this.buttons.find(one => one.value === value);
  }
}

const named = new WeakMap<Component, Map<string, RadioButtonGroup>>();

/** The group of a name among the parts of one screen. */
function groupIn(screen: Component, name: string): RadioButtonGroup {
  const groups = named.get(screen) ?? new Map<string, RadioButtonGroup>();
  named.set(screen, groups);
  const group = groups.get(name) ?? new RadioButtonGroup(screen);
  groups.set(name, group);
  return group;
}

/** One of several choices. The buttons of a component that share a `groupName` are one group. */
export class RadioButton extends ToggleButton {
  /** What the choice stands for. */
  value: unknown;
  groupName = 'radioGroup';
  private ownGroup?: RadioButtonGroup;

  /** The one given, else that of its name in the component that it stands in. */
  get group(): RadioButtonGroup | undefined {
    if (this.ownGroup) return this.ownGroup;
    let above = this.parent;
    while (above && !(above instanceof Component)) above = above.parent;
    return above ? groupIn(above, this.groupName) : undefined;
  }
  set group(value: RadioButtonGroup | undefined) {
    this.ownGroup?.drop(this);
    this.ownGroup = value;
    value?.take(this);
  }

  override get selected(): boolean {
    return super.selected;
  }
  override set selected(value: boolean) {
    if (value && this.group) this.group.selection = this;
    else this.show(value);
  }

  /** @internal Shows the mark, and asks no other button. */
  show(selected: boolean): void {
    super.selected = selected;
  }

  protected override tapped(): void {
    if (this.selected) return;
    this.selected = true;
    this.dispatchEventWith('change');
    this.group?.dispatchEventWith('change');
  }
}
