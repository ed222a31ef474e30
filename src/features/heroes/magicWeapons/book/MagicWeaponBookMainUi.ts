import { g } from '../../../../core/g.ts';
import { MagicWeaponBookIndexId } from '../../../../core/lists/HeroConst.ts';
import { TabViewBase } from '../../../../core/view/TabViewBase.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { MagicWeaponBookUi } from './MagicWeaponBookUi.ts';

const { magic_weapon_book: book } = MagicWeaponBookIndexId;
const background = 'assets/ui/magicWeapon/MagicWeaponBookUiBg';

/** The treasure pavilion, where all magic weapons are kept. */
export class MagicWeaponBookMainUi extends TabViewBase {
  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.HeroCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.initTabList([{ idx: book, label: '藏宝阁', resName: 'fb_tab_tj', clz: MagicWeaponBookUi }]);
    this.bindTabRedType(book, RedType.MagicWeaponMainUi_tab);
    this.setSelectIdx(this.exData ?? book);
  }

  override onTabChanged(): void {
    Object.assign(this.landscape!, { picture: `${background}.jpg`, above: `${background}_up.jpg`, below: `${background}_down.jpg` });
  }
}
