import { g } from '../../../core/g.ts';
import type { BagItemVo } from './BackpackCtrl.ts';

/** The entries of the bag by kind and by group: badges ask for them hundreds of times after each change. */
export class Shelves {
  readonly size: number;
  private readonly kinds = new Map<number, BagItemVo[]>();
  private readonly groups = new Map<number, BagItemVo[]>();

  constructor(items: BagItemVo[]) {
    this.size = items.length;
    for (const item of items) {
      lay(this.kinds, item.base_id, item);
      const row = g.PropsCtrl.getItemDataConfigByBaseId(item.base_id);
      if (row) lay(this.groups, row.group, item);
    }
  }

  ofKind(baseId: number): readonly BagItemVo[] {
    return this.kinds.get(baseId) ?? [];
  }

  inGroup(group: number): readonly BagItemVo[] {
    return this.groups.get(group) ?? [];
  }
}

function lay(shelves: Map<number, BagItemVo[]>, key: number, item: BagItemVo) {
  const shelf = shelves.get(key);
  if (shelf) shelf.push(item);
  else shelves.set(key, [item]);
}
