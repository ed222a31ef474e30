import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import { EResHttpItemType } from '../../../core/lists/NResMgrConst.ts';
import { FUNCTION_LEVEL_REACHED_EVT } from '../../../core/role/FunOpenConst.ts';
import { destroyAnimations } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { type AssistRow, ZZType } from './EpncConst.ts';

const cells = [1, 2, 3, 4, 5, 6] as const;

/** The badges of the first cells. */
const badges = [RedType.ZzTab_MagicWeaponMainUi, RedType.ZzTab_SpiritAnimalMainUi];

/** Who live on the meadow, once it's open: where they stand, how large, and which of them look to the left. */
const animals = [
  { id: 13020030, x: 190, y: 236, scaleX: .76, scaleY: .76 }, { id: 13020020, x: 330, y: 248, scaleX: .84, scaleY: .84 },
  { id: 13020040, x: 486, y: 238, scaleX: -.8, scaleY: .8 },
];

/** The assist hub: the ways to what helps a team in battle, and room for more. */
export class ZhuZhenUi extends ViewUiBase {
  declare animalGp: Group;
  declare meadowMist: DisplayObject;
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
    for (const number of cells) this.prepare(number);
    this.showRows();
    g.FunOpenCtrl.addEventListener(FUNCTION_LEVEL_REACHED_EVT, this.showRows, this);
    if (this.guideData1) this.guideProgress(this.guideData1);
  }

  private showRows() {
    this.rows = g.EpncCtrl.getZZDtls();
    for (const number of cells) this.fill(number);
    this.meadowMist.visible = !this.rows.find(({ id }) => id === ZZType.SpiritAnimal)?.isOpen;
    if (!this.meadowMist.visible && !this.animalGp.numChildren) this.showAnimals();
  }

  private showAnimals() {
    for (const { id, ...place } of animals) {
      const one = g.GlobalCtrl.getDb(`spiritAnimal/${id}`, EResHttpItemType.uiEft);
      one.playAni('stand', 0);
      this.animalGp.addChild(Object.assign(one, place));
    }
  }

  override onDestroy(): void {
    g.FunOpenCtrl.removeEventListener(FUNCTION_LEVEL_REACHED_EVT, this.showRows, this);
    destroyAnimations(this.animalGp);
    super.onDestroy();
  }

  private cell(number: number): Group {
    return this.getChildByName(`cp${number}`) as Group;
  }

  private prepare(number: number) {
    this.bindRedType(badges[number - 1] ?? 0, this.cell(number).getChildByName('red')!);
    this.button(this.cell(number), () => g.EpncCtrl.clickZhuZhenItem(this.rows[number - 1]));
  }

  private fill(number: number) {
    const cell = this.cell(number);
    const part = <Part>(name: string) => cell.getChildByName(name) as Part;
    const row = this.rows.find(({ id }) => id === number);
    part<Image>('bg').source = row?.isOpen ? 'zhuzhan_bg_001' : 'zhuzhan_bg_002';
    part<Label>('openTitle').text = row?.isOpen ? row.name : '';
    part<Label>('unOpenTitle').text = row?.isOpen ? '' : row?.name ?? '功能期待';
  }
}
