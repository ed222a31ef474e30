/*
 * Base for popups that show lists of records: subclasses hand each list to one method, which
 * remembers it, and closing the window for good disposes of all that were remembered.
 */
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { SkinName } from '../../../engine/ui/skins.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import type { VRdBase } from '../../../core/view/VRdBase.ts';

/** A window about spirit animals. It empties its lists in the end. */
export abstract class AnimalWindow extends Popup {
  private readonly lists = new Set<List>();

  constructor(skin: SkinName, panel = 'panel') {
    super(skin, g.SpiritAnimalCtrl, panel);
  }

  protected fill<Row>(list: List, itemRenderer: new () => VRdBase<Row>, records: Row[]): void {
    list.itemRenderer = itemRenderer;
    // A set, so a list that is filled again and again is still disposed of once. A list filled
    // past this method is not cleaned up here.
    this.lists.add(list);
    list.dataProvider = new ArrayCollection(records);
  }

  override onDestroy(): void {
    for (const list of this.lists) disposeDataGroup(list);
    super.onDestroy();
  }
}
