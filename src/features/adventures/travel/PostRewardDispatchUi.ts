import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List, RowNotice } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { getRealmIconUrl } from '../../../core/lists/HeroConst.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { getTimeFormat3 } from '../../../core/utils/time.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { FilterButtons } from '../../heroes/hero/filters/FilterButtons.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import { HeroItemSlot } from '../../../ui/heads/HeroItemSlot.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import type { MiddleStar } from '../../../ui/parts/MiddleStar.ts';
import { EItemType, EWayType } from '../../../ui/tips/TipsConst.ts';
import { areMet, type ConditionRow, fits } from './rules.ts';
import { BOUNTY_HERO_CHOICE_EVT, type TravelTask } from './TravelConst.ts';

/** A condition, and whether somebody meets it. */
interface Asked {
  row: ConditionRow;
  isMet: boolean;
}

/** A hero who can be sent, or a place for one. */
interface Candidate {
  /** 0: nobody. */
  id: number;
  select: boolean;
  isAway?: boolean;
}

/** Where heroes are chosen for a bounty. */
export class PostRewardDispatchUi extends Popup {
  declare item: Group;
  /** The title, how long it takes, and the points for it. */
  declare lab0: Label;
  declare lab1: Label;
  declare lab2: Label;
  declare star: MiddleStar;
  declare iconList: List;
  declare selectList: List;
  declare heroList: List;
  declare typeGroup: Group;
  /** Nobody is of the chosen faction. */
  declare gotoGroup: DisplayObject;
  declare btn_yijian: Button;
  declare btn_pq: Button;
  private info?: TravelTask;
  /** By place: who goes, 0 for nobody. */
  private selectHeroArr: number[] = [];
  private readonly asked = new ArrayCollection<Asked>();
  private readonly places = new ArrayCollection<Candidate>();
  private readonly heroes = new ArrayCollection<Candidate>();
  private readonly slot: ItemSlot;
  private readonly factions: FilterButtons;

  constructor() {
    super('PostRewardDispatchUiSkin', g.TravelCtrl);
    this.slot = new ItemSlot(this.item);
    this.factions = new FilterButtons(this.typeGroup.children as Group[]);
    this.factions.show(0);
    for (const [realm, button] of this.factions.all.entries()) this.button(button, () => this.showFaction(realm));
    this.showFaction(0);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.iconList.dataProvider = this.asked;
    this.selectList.dataProvider = this.places;
    this.heroList.dataProvider = this.heroes;
    this.button(this.btn_yijian, this.chooseAll);
    this.button(this.btn_pq, this.send);
    this.addObjEvtLit(this.heroList, 'itemTap', ({ data }) => this.tapHero((data as RowNotice).item), this);
    this.addObjEvtLit(this.selectList, 'itemTap', ({ data }) => this.seat((data as RowNotice).index, 0), this);
    this.aDEvtLit(BOUNTY_HERO_CHOICE_EVT, event => this.show(event.getData()), this);
  }

  private show(task: TravelTask) {
    this.info = task;
    const { number = 0, rare_id = 1 } = g.TravelCtrl.rarityOf(task.base_id) ?? {};
    this.slot.updateData(task.item_list[0]);
    this.lab0.text = g.TravelCtrl.getEventConfigByBaseId(task.base_id)?.event_name ?? '';
    this.lab1.text = `所需时间：${getTimeFormat3(60 * task.rare_time)}`;
    this.lab2.text = `${task.travel_value}`;
    this.star.starNum = rare_id;
    this.choose(Array<number>(number).fill(0));
  }

  // ---- who goes

  private choose(ids: number[]) {
    this.selectHeroArr = ids;
    this.places.source = ids.map(id => ({ id, select: false }));
    const heroes = this.chosen;
    this.asked.source = this.conditions.map(row => ({ row, isMet: heroes.some(hero => fits(row, hero)) }));
    for (const one of this.heroes.source) one.select = ids.includes(one.id);
    this.heroes.refresh();
  }

  private get conditions(): ConditionRow[] {
    return g.TravelCtrl.conditionsOf(this.info?.cond_list ?? []);
  }

  private get chosen(): HeroVo[] {
    return this.selectHeroArr.flatMap(id => g.HeroCtrl.getHeroDataByHeroId(id) ?? []);
  }

  private seat(place: number, id: number) {
    this.choose(this.selectHeroArr.with(place, id));
  }

  private tapHero({ id }: Candidate) {
    const present = this.selectHeroArr.indexOf(id);
    const free = this.selectHeroArr.indexOf(0);
    if (present >= 0) this.seat(present, 0);
    else if (free >= 0) this.seat(free, id);
    else g.ViewMgr.showTips('已达该任务最大可派遣数量');
  }

  /** A place for each condition, filled with those who suffice. */
  private chooseAll() {
    const { cond_list = [] } = this.info ?? {};
    const heroes = g.TravelCtrl.getHeroList(cond_list);
    this.choose(cond_list.map((_, place) => heroes[place]?.id ?? 0));
  }

  private send() {
    const heroes = this.chosen;
    if (!areMet(this.conditions, heroes)) return g.ViewMgr.showTips('派遣修士不满足条件');
    if (this.info && heroes.length) g.TravelCtrl.send30202(this.info.id, heroes);
  }

  // ---- whom the player has

  private showFaction(realm: number) {
    this.factions.choose(realm);
    const all = g.HeroCtrl.getHeroDataByRealm(realm)
      .map(({ id }) => ({ id, select: this.selectHeroArr.includes(id), isAway: g.TravelCtrl.getIsHeroCarryOut(id) }));
    this.heroes.source = [...all.filter(one => !one.isAway), ...all.filter(one => one.isAway)];
    this.gotoGroup.visible = !all.length;
  }

  override onDestroy(): void {
    for (const list of [this.iconList, this.selectList, this.heroList]) disposeDataGroup(list);
    this.slot.destroy();
    super.onDestroy();
  }
}

/** A condition: a star, or a faction. Grey until somebody meets it. */
export class PostRewardAskItem extends VRdBase<Asked | undefined> {
  declare icon: Image;
  declare label: Label;

  constructor() {
    super();
    this.skinName = 'PostRewardAskItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { row: { star, realm }, isMet } = this.data;
    this.icon.source = star ? 'com_itemBg_xingxing' : getRealmIconUrl(realm);
    this.label.text = star ? `${star}` : '';
    setComponentGray(this, isMet);
  }
}

/** Without a hero it's a plain place. */
class TravellerSlot extends HeroItemSlot {
  override resetView(): void {
    super.resetView();
    for (const mark of ['pzImg', 'careerImg']) this.showPart(mark, false);
    this.setSource('bgImg', 'sys_icon_djbg0');
  }
}

/** A hero who can be sent, or a place for one who goes. */
export class PostRewardHeroItem extends VRdBase<Candidate | undefined> {
  private readonly slot: TravellerSlot;

  constructor() {
    super();
    this.touchChildren = true;
    this.skinName = 'HeroItemSlotSkin1';
    this.slot = this.hold(Object.assign(new TravellerSlot(this), {
      wayType: EWayType.heroChoiceUi, itemType: EItemType.itemType, isShowLev: false, isShowCareer: false, isShowName: false, nullVisible: false,
    }));
  }

  protected override dataChanged(): void {
    const { id = 0, select = false, isAway = false } = this.data ?? {};
    this.slot.updateData(g.HeroCtrl.getHeroDataByHeroId(id));
    this.slot.setSelect(select);
    this.slot.setCarryOut(isAway);
  }
}
