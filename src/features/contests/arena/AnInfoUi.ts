import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import { bagChanged } from '../../../core/lists/BackpackConst.ts';
import { Popup } from '../../../core/view/Popup.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { BonesAni } from '../../../res/BonesAni.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import { HeroItemSlot } from '../../../ui/heads/HeroItemSlot.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { EItemType, EWayType } from '../../../ui/tips/TipsConst.ts';
import { ARENA_FREE_CHALLENGES_EVT, ARENA_OPPONENT_DETAILS_EVT, ticket } from './ArenaConst.ts';
import { showFigure } from './figures.ts';

/** An opponent in full: who stands where in his line-up. He can be challenged from here, with the player's line-up as it is. */
export class AnInfoUi extends Popup {
  declare panel: Group;
  declare bgImage: CustomImage;
  declare selfHead: Group;
  declare infoGroup: Group;
  declare roleName: Label;
  declare lvLabel: Label;
  declare pointLabel: Label;
  declare fightLabel: Label;
  declare guildLabel: Label;
  declare currenyLabel: Label;
  declare addBtn: Group;
  declare challengeBtn: Button;
  declare costGroup: Group;
  private head!: HeadSlot;
  private heroes: HeroItemSlot[] = [];
  private figure?: BonesAni;

  constructor() {
    super('AnInfoUiSk', g.ArenaCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addLoadIcon(this.bgImage, 'assets/ui/arena/lt_bg_xx.png', true);
    this.head = new HeadSlot(this.selfHead);
    this.heroes = [1, 2, 3, 4, 5, 6].map(place => {
      const view = (this as unknown as Record<string, Group>)[`heroSlot${place}`];
      return Object.assign(new HeroItemSlot(view), { itemType: EItemType.itemType, wayType: EWayType.roleInfoUi, isShowName: false });
    });
    this.button(this.challengeBtn, () => g.ArenaCtrl.setChnlgeEmyStart());
    this.button(this.addBtn, () => g.ArenaCtrl.addCurreny());
    this.aDEvtLit(ARENA_OPPONENT_DETAILS_EVT, event => this.show(event.getData()), this);
    this.aDEvtLit(ARENA_FREE_CHALLENGES_EVT, event => this.showPrice(event.getData()), this);
    g.BackpackCtrl.addEventListener(bagChanged, this.showTickets, this);
    this.showTickets();
    this.showPrice(!!g.ArenaCtrl.arenaSelfInfo?.free_count);
  }

  private showTickets() {
    this.currenyLabel.text = `${g.PropsCtrl.findGoodsNum(ticket)}`;
  }

  private showPrice(isFree: boolean) {
    this.challengeBtn.label = isFree ? '免费挑战' : '';
    this.costGroup.visible = !isFree;
  }

  private show({ name, lev, point, fc, guild_name, rid, vip, looks, hero_list, pos_list }: Answer<12090>) {
    this.roleName.text = name;
    this.lvLabel.text = `${lev}级`;
    this.pointLabel.text = `${point}`;
    this.fightLabel.text = `${fc}`;
    this.guildLabel.text = guild_name || '暂无宗门';
    this.head.updateData({ id: rid, level: lev, looks });
    this.head.updateVip(vip);
    this.heroes.forEach((cell, index) => {
      const id = pos_list.find(({ pos }) => pos === index + 1)?.id;
      const hero = hero_list.find(one => one.id === id);
      cell.updateData(hero && g.HeroCtrl.get20001Data(hero, false));
    });
    this.figure = showFigure(this.figure, looks, 1.5);
    if (this.figure) this.infoGroup.addChild(this.figure);
  }

  override onDestroy(): void {
    g.BackpackCtrl.removeEventListener(bagChanged, this.showTickets, this);
    for (const one of [this.head, ...this.heroes]) one.destroy();
    this.figure?.destroy();
    super.onDestroy();
  }
}
