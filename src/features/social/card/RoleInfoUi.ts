import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { playerCardEvent } from '../../../core/lists/GlobalConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import type { PlayerCard } from '../../../core/role/playerCard.ts';
import { setReamLevLab } from '../../../core/UiUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import { type HeroCell, HeroItemSlot } from '../../../ui/heads/HeroItemSlot.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { EItemType, EWayType } from '../../../ui/tips/TipsConst.ts';
import { type Deed, deedsFor } from './deeds.ts';

type Animal = PlayerCard['godAnimalList'][number];

/** So many god animals stand by a player. */
const animals = [0, 1, 2, 3, 4, 5];

/** Another player: how far he has come, with whom he fights, and what can be done about him. */
export class RoleInfoUi extends Popup {
  declare head: Group;
  declare nameLabel: Label;
  declare powerLabel: Label;
  declare realmLabel: Label;
  declare guildLabel: Label;
  declare tierLabel: Label;
  declare heroList: List;
  declare animalList: List;
  declare deedList: List;
  declare talkBtn: DisplayObject;
  private headSlot!: HeadSlot;
  private player?: PlayerCard;

  constructor() {
    super('RoleInfoUiSkin', g.RoleCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.headSlot = new HeadSlot(this.head, true);
    this.button(this.talkBtn, () => {
      if (this.player) g.FriendCtrl.talkTo(this.player);
      this.onHide();
    });
    this.aDEvtLit(playerCardEvent, this.show, this);
  }

  private show(event: Notice<typeof playerCardEvent>) {
    const player = this.player = event.getData();
    if (!player) return;
    const { name, fc, realm_lev, guild, lev, hero_list, godAnimalList, danName } = player;
    const hasAnimals = lev >= g.FunOpenCtrl.getFunOpenLev(FunOpenType.SPIRIT_ANIMAL);
    this.currentState = hasAnimals ? 'animals' : '';
    this.nameLabel.text = name;
    this.powerLabel.text = `${fc}`;
    setReamLevLab(this.realmLabel, realm_lev);
    this.guildLabel.text = `宗门：${guild || '暂无'}`;
    this.tierLabel.text = `段位：${danName}`;
    this.headSlot.updateData(player);
    this.heroList.dataProvider = new ArrayCollection<{ hero?: HeroCell }>(hero_list.map(hero => ({ hero })));
    this.animalList.dataProvider = new ArrayCollection<{ animal?: Animal }>(hasAnimals ? animals.map(place => ({ animal: godAnimalList[place] })) : []);
    this.deedList.dataProvider = new ArrayCollection(deedsFor(player));
  }

  override onHide(): void {
    g.FriendCtrl.closeRoleInfoUi();
  }

  override onDestroy(): void {
    this.headSlot.destroy();
    for (const list of [this.heroList, this.animalList, this.deedList]) disposeDataGroup(list);
    super.onDestroy();
  }
}

/** A place of the line-up; a tap opens the hero who stands there. */
export class RInfoUiIRdr extends VRdBase<{ hero?: HeroCell } | undefined> {
  declare cell: Group;
  private readonly slot: HeroItemSlot;

  constructor() {
    super();
    this.skinName = 'RInfoUiIRdrSkin';
    const look = { itemType: EItemType.itemType, wayType: EWayType.roleInfoUi, isShowName: false, nullVisible: false };
    this.slot = this.hold(Object.assign(new HeroItemSlot(this.cell), look));
  }

  protected override dataChanged(): void {
    const hero = this.data?.hero;
    this.slot.isShowPz = !!hero;
    this.slot.updateData(hero);
    if (!hero) this.slot.setIcon('wjjy_bs');
  }
}

/** A god animal, or a place for one. */
export class RoleAnimalRdr extends VRdBase<{ animal?: Animal } | undefined> {
  declare cell: Group;
  declare emptyImg: Image;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'RoleAnimalRdrSkin';
    this.slot = this.hold(new ItemSlot(this.cell, true));
    this.button(this.cell, () => {
      const { animal } = this.data ?? {};
      if (animal) g.SpiritAnimalCtrl.openSpiritAnimalInfoUi(animal.base_id, animal);
    });
  }

  protected override dataChanged(): void {
    const animal = this.data?.animal;
    this.slot.updateData(animal ? { base_id: animal.base_id, star: animal.star } : undefined);
    if (animal) this.slot.setLevStr(`${animal.lev}`);
    this.emptyImg.visible = !animal;
  }
}

/** Something that can be done about the player. */
export class RoleSmallBtnRdr extends VRdBase<Deed | undefined> {
  declare icon: Image;
  declare nameLabel: Label;

  constructor() {
    super();
    this.skinName = 'RoleSmallBtnRdrSkin';
    this.button(this, () => {
      if (this.data?.act()) g.FriendCtrl.closeRoleInfoUi();
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.icon.source = this.data.icon;
    this.nameLabel.text = this.data.name;
  }
}
