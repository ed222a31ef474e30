import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import { IconCell } from '../../../../ui/parts/IconCell.ts';
import type { PlaceVo } from '../records.ts';
import { Artefact } from './Artefact.ts';
import { lightStars } from './stars.ts';

/** Where the badge stands: on the name of who is there, and on the sign of an empty place. */
const badges = { taken: { x: 232, y: 227 }, empty: { x: 179, y: 137 } };
const parts = ['yinyingBg', 'nameBg', 'starGroup', 'posLabel', 'labelGroup', 'lockImg', 'addImg', 'openLev', 'redImg'];

/** One of the six places: an island with its artefact, or one that is free, or still closed. */
export class GAItemSlot extends IconCell {
  m_itemData?: PlaceVo;
  private readonly artefact: Artefact;

  constructor(view: Group) {
    super(view, '');
    this.artefact = new Artefact(this.part<Group>('figureGroup')!);
  }

  updateData(entry?: PlaceVo): void {
    for (const name of parts) this.showPart(name, false);
    this.m_itemData = entry;
    this.artefact.show(entry?.bId);
    if (!entry) return;
    if (entry.bId) this.showArtefact(entry);
    else this.showPart(entry.isOpen ? 'addImg' : 'lockImg', true);
    this.showPart('openLev', !entry.isOpen);
    this.setText('openLev', `${entry.openLv}级开启`);
    this.updateRed(!!entry.red);
  }

  private showArtefact({ name, color = 0, pos, lev, star = 0 }: PlaceVo) {
    for (const shown of ['yinyingBg', 'nameBg', 'posLabel', 'labelGroup', 'starGroup']) this.showPart(shown, true);
    Object.assign(this.part<Label>('nameLabel')!, { text: name, style: getItemLbStyle(color) });
    this.setText('posLabel', `${pos}位`);
    this.setText('levLabel', `${lev}级`);
    lightStars(this.part<Group>('starGroup')!, star);
  }

  updateRed(isLit: boolean): void {
    this.showPart('redImg', isLit && !!this.m_itemData?.isOpen);
    Object.assign(this.part('redImg')!, this.m_itemData?.bId ? badges.taken : badges.empty);
  }

  override destroy(): void {
    this.artefact.clear();
    super.destroy();
  }
}
