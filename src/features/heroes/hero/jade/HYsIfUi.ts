import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { HERO_JADE_EVT, HEROES_CHANGED_EVT, IXqType } from '../../../../core/lists/HeroConst.ts';
import { GETATTRNAME, Player_dmg, Player_hp_max } from '../../../../core/role/AttrNameConst.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { HYsItSlot } from './HYsItSlot.ts';

/** Life, attack, and both defences. */
const shown = [Player_hp_max, Player_dmg, 29, 30];

/** The jade of a hero, in eight places around him. */
export class HYsIfUi extends PageBase {
  declare middleGp: Group;
  declare skilBgImg: CustomImage;
  declare fightLb: Label;
  declare proLb1: Label;
  declare proLb2: Label;
  declare proLb3: Label;
  declare proLb4: Label;
  declare proValueLb1: Label;
  declare proValueLb2: Label;
  declare proValueLb3: Label;
  declare proValueLb4: Label;
  /** All jade that there is, what his own does, taking it off, and putting on the best; the last marks that there is something better. */
  declare cp1: Button;
  declare cp2: Button;
  declare cp3: Button;
  declare cp4: Button;
  declare cp6: DisplayObject;
  private hero?: HeroVo;
  private slots: HYsItSlot[] = [];

  /** `ready` is called once its parts stand. */
  constructor(private readonly ready: () => void) {
    super();
    this.skinName = 'HYsIfSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addLoadIcon(this.skilBgImg, 'assets/ui/hero/hero_jzxt_com_bg_2.png', true);
    this.slots = [1, 2, 3, 4, 5, 6, 7, 8].map(place => new HYsItSlot(this.middleGp.getChildByName(`item${place}`) as Group, false, place));
    [this.proLb1, this.proLb2, this.proLb3, this.proLb4].forEach((label, index) => label.text = GETATTRNAME(shown[index]));
    this.button(this.cp1, () => g.HeroCtrl.showYsBkUi());
    this.button(this.cp2, () => this.hero && g.HeroCtrl.openHeroSilkInfoUi(this.hero, IXqType.ys));
    this.button(this.cp3, () => g.HeroCtrl.putOnYsEq());
    this.button(this.cp4, () => g.HeroCtrl.autoYsEq());
    this.aDEvtLit(HERO_JADE_EVT, event => {
      const [hero, places] = event.getDataArray();
      this.hero = hero;
      for (const slot of this.slots) slot.updateData(places.find(({ pos }) => pos === slot.ItPos)!);
      this.showAttributes(hero);
      this.showReds();
    }, this);
    this.aDEvtLit(HEROES_CHANGED_EVT, () => this.hero && g.HeroCtrl.getYsUiDt(this.hero), this);
    this.ready();
  }

  private showAttributes({ fc, attr_list }: HeroVo) {
    this.fightLb.text = `${fc}`;
    const labels = [this.proValueLb1, this.proValueLb2, this.proValueLb3, this.proValueLb4];
    for (const { key, value } of attr_list) {
      const label = labels[shown.indexOf(key)];
      if (label) label.text = `${value}`;
    }
  }

  /** The bag has changed. */
  updateGoods(): void {
    if (this.hero) this.showReds();
  }

  private showReds() {
    this.cp6.visible = false;
    for (const slot of this.slots) {
      const worn = slot.ItDt?.itemDt?.exa as Parameters<typeof g.HeroCtrl.gYsQhRed>[1];
      const isBetter = !!g.HeroCtrl.gBestYs(slot.ItPos, worn);
      if (isBetter) this.cp6.visible = true;
      slot.sRed(isBetter || !!worn && g.HeroCtrl.gYsQhRed(slot.ItPos, worn));
    }
  }

  override onDestroy(): void {
    for (const slot of this.slots) slot.destroy();
    this.hero = undefined;
    super.onDestroy();
  }
}
