import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import type { AssistRow } from './EpncConst.ts';

const cells = [1, 2, 3, 4, 5, 6] as const;

/** The badges of the first cells. */
const badges = [RedType.ZzTab_MagicWeaponMainUi, RedType.ZzTab_SpiritAnimalMainUi];

/** The assist hub: the ways to what helps a team in battle, and room for more. */
export class ZhuZhenUi extends ViewUiBase {
  private rows: AssistRow[] = [];

  constructor() {
    super();
    this.isMainUp = this.isMainDown = true;
    this.aSkCplLit();
    this.vCtrl = g.EpncCtrl;
    this.skinName = 'ZhuZhenSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.rows = g.EpncCtrl.getZZDtls();
    for (const number of cells) this.fill(number);
    if (this.guideData1) this.guideProgress(this.guideData1);
  }

  private fill(number: number) {
    const cell = this.getChildByName(`cp${number}`) as Group;
    const part = <Part>(name: string) => cell.getChildByName(name) as Part;
    const row = this.rows.find(({ id }) => id === number);
    part<Image>('bg').source = row?.isOpen ? 'zhuzhan_bg_001' : 'zhuzhan_bg_002';
    part<Label>('openTitle').text = row?.isOpen ? row.name : '';
    part<Label>('unOpenTitle').text = row?.isOpen ? '' : row?.name ?? '功能期待';
    this.bindRedType(badges[number - 1] ?? 0, part('red'));
    this.button(cell, () => g.EpncCtrl.clickZhuZhenItem(this.rows[number - 1]));
  }
}
