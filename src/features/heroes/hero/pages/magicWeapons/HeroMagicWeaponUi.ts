import type { DisplayObject } from '../../../../../engine/display/DisplayObject.ts';
import type { Button } from '../../../../../engine/ui/Button.ts';
import type { List } from '../../../../../engine/ui/List.ts';
import { ArrayCollection } from '../../../../../engine/ui/ArrayCollection.ts';
import { g } from '../../../../../core/g.ts';
import { HERO_MAGIC_WEAPONS_TAB_EVT, HEROES_CHANGED_EVT, MAGIC_WEAPONS_CHANGED_EVT } from '../../../../../core/lists/HeroConst.ts';
import { disposeDataGroup } from '../../../../../core/utils/display.ts';
import { PageBase } from '../../../../../core/view/PageBase.ts';
import type { HeroVo } from '../../roster/HeroVo.ts';
import { AbsLayout } from '../../../../../ui/parts/AbsLayout.ts';
import type { CustomImage } from '../../../../../ui/parts/CustomImage.ts';
import { RedType } from '../../../../../ui/red/RedType.ts';
import { HeroMagicWeaponItem } from './HeroMagicWeaponItem.ts';

/** A hero's magic weapons: eight places on the branches of a tree. */
export class HeroMagicWeaponUi extends PageBase {
  declare treeImg: CustomImage;
  declare equipList: List;
  declare bookBtn: Button;
  declare bookRedImg: DisplayObject;
  /** Wears the best, and takes off all. */
  declare allWareBtn: Button;
  declare allDownBtn: Button;
  private hero?: HeroVo;
  private readonly places = new ArrayCollection<ReturnType<typeof g.HeroCtrl.getHeroMagicWeaponList>[number]>();

  /** `ready` is called once its parts stand. */
  constructor(private readonly ready: () => void) {
    super();
    this.skinName = 'HeroMagicWeaponUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addLoadIcon(this.treeImg, 'hero1/weaponTree.png');
    Object.assign(this.equipList, { itemRenderer: HeroMagicWeaponItem, layout: new HeroMagicWeaponLayout(), dataProvider: this.places });
    this.bindRedType(RedType.MagicWeaponMainUi_tab, this.bookRedImg);
    this.button(this.bookBtn, () => g.HeroCtrl.openMagicWeaponBookMainUi());
    this.button(this.allWareBtn, () => this.hero && g.HeroCtrl.wearAllMagicWeapons(this.hero));
    this.button(this.allDownBtn, () => this.hero && g.HeroCtrl.takeOffAllMagicWeapons(this.hero));
    this.aDEvtLit(HERO_MAGIC_WEAPONS_TAB_EVT, event => this.show(event.getData()), this);
    this.aDEvtLit(HEROES_CHANGED_EVT, this.refresh, this);
    // What the player has collected may have changed, too.
    this.aDEvtLit(MAGIC_WEAPONS_CHANGED_EVT, this.refresh, this);
    this.ready();
  }

  private show(hero: HeroVo | undefined) {
    this.hero = hero;
    if (hero) this.places.source = g.HeroCtrl.getHeroMagicWeaponList(hero);
  }

  private refresh() {
    if (this.hero) this.show(g.HeroCtrl.getHeroDataByHeroId(this.hero.id) ?? undefined);
  }

  override onDestroy(): void {
    disposeDataGroup(this.equipList);
    super.onDestroy();
  }
}

/** Where the places hang, from the lowest branches up to the top. */
export class HeroMagicWeaponLayout extends AbsLayout {
  static readonly conW = 420;
  static readonly conH = 820;
  static readonly itemW = 140;
  /** How far one branch is above the other: at the top, then downwards. */
  static readonly line1 = 140;
  static readonly line2 = 118;
  static readonly line3 = 120;
  static readonly line4 = 162;

  protected override initItemPosArr(): void {
    const { conW, conH, itemW, line1, line2, line3, line4 } = HeroMagicWeaponLayout;
    const [left, middle, right] = [0, (conW - itemW) / 2, conW - itemW];
    let y = conH - itemW;
    const up = (step: number, ...across: number[]) => {
      y -= step;
      this.itemPosArr.push(...across.map(x => ({ x, y })));
    };
    up(0, left, right);
    up(line4, middle);
    up(line3, left, right);
    up(line2, middle);
    up(line1, middle);
    up(line1, middle);
  }
}
