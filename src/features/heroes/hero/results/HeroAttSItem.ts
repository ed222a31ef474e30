import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { GETATTRNAME, ISSPECIALPROPETRY } from '../../../../core/role/AttrNameConst.ts';

/** An attribute's name and value, written into a part of a row's skin. */
export class HeroAttSItem {
  constructor(private readonly part: Group) {}

  setData(attribute: { key: number; value: number } | undefined): void {
    if (!attribute) return;
    const { key, value } = attribute;
    const labels = this.part.getChildByName('itemGroup') as Group;
    (labels.getChildByName('attrNameLabel') as Label).text = GETATTRNAME(key);
    (labels.getChildByName('attrValueLabel') as Label).text = ISSPECIALPROPETRY(key) ? `${value / 100}%` : `${value}`;
  }
}
