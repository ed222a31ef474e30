/** The windows of the war: a city, its defenders, and who has done most over all. */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { RadioButton } from '../../../engine/ui/RadioButton.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import {
  ERkDt, GUILD_WAR_CITY_EVT, GUILD_WAR_CITY_RANKING_EVT, GUILD_WAR_RANKING_EVT, GUILD_WAR_TARGET_EVT,
} from '../../../core/lists/GldWrConst.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { ComHeroHeadSlot } from '../../../ui/heads/ComHeroHeadSlot.ts';
import type { GldWrCity, GldWrRank as Ranking } from './records.ts';
import { prefixOf, showOwnLine, stateOf } from './rows.ts';

/** Two rankings, one of guilds and one of players, and the player's own line below. */
abstract class RankingPopup extends Popup {
  declare tabBtn0: RadioButton;
  declare tabBtn1: RadioButton;
  declare rankScroller: Scroller;
  declare rankList: List;
  declare emptyLabel: DisplayObject;
  declare nameLabel: Label;
  declare realmGroup: DisplayObject;
  declare realmLabel: Label;
  declare hurtLabel: Label;
  declare rankLabel: Label;
  declare noRankLabel: Label;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The first tab is chosen before the listener is added and the state is set by hand below, so
    // opening the window does not pass through `changeTab` and asks for nothing by itself. For the
    // overall ranking the first request comes from `showARank`.
    this.tabBtn0.selected = true;
    this.addObjEvtLit(this.tabBtn0.group, 'change', () => this.changeTab(), this);
    this.currentState = stateOf(0);
  }

  protected get tab(): number {
    // The group gives the value of the chosen button, which the skin defines. 0 stands for the
    // guilds and 1 for the players; the subclasses use it as a plain yes or no.
    return Number(this.tabBtn0.group!.selectedValue);
  }

  /** Asks for the ranking of the tab. */
  protected abstract ask(): void;

  private changeTab() {
    // A scroll that is still running is stopped first, or it could carry the list away from the
    // top again.
    this.rankScroller.stopAnimation();
    this.rankScroller.scrollV = 0;
    this.currentState = stateOf(this.tab);
    this.ask();
  }

  /** A ranking that comes late belongs to the other tab. */
  protected showRank(rank: Ranking) {
    const isOfPlayers = rank.dtType === ERkDt.cPsnType1 || rank.dtType === ERkDt.aPsnType3;
    // Example: the players' tab is open (1) and an answer of type `cGldType0` arrives; false
    // differs from true, so nothing is drawn. The controller has kept that ranking, so going back
    // to the guilds shows it without another request.
    if (isOfPlayers !== !!this.tab) return;
    // The window passes itself, because its labels carry the names that `OwnLine` asks for.
    // Renaming one here means renaming it there and in the skin.
    showOwnLine(this, rank);
    this.rankList.dataProvider = new ArrayCollection(rank.rankLs);
    this.emptyLabel.visible = !rank.rankLs.length;
  }

  override onDestroy(): void {
    disposeDataGroup(this.rankList);
    // Both ranking windows share the four kept rankings, and closing either one forgets them all.
    // The next opening therefore asks the server again.
    g.GldWrCtrl.clearRankDt();
    super.onDestroy();
  }
}

export class GldWrCtInfo extends RankingPopup {
  declare cityImg: Image;
  declare holderLabel: Label;
  declare attacksLabel: Label;
  declare nameTitle: Label;
  declare helpBtn: DisplayObject;
  declare fightBtn: Button;
  /**
   * Set by the city event, and missing until then.
   */
  private cityDt?: GldWrCity;

  constructor() {
    super('GldWrCtInfoSk', g.GldWrCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.helpBtn, () => g.GldWrCtrl.showHelp1());
    this.button(this.fightBtn, () => g.GldWrCtrl.showFightUi());
    this.aDEvtLit(GUILD_WAR_CITY_EVT, event => this.showCity(event.getData()), this);
    this.aDEvtLit(GUILD_WAR_CITY_RANKING_EVT, event => this.showRank(event.getData()), this);
  }

  protected override ask(): void {
    // A change of tab before the city has arrived has no id to ask with, so it is ignored.
    if (!this.cityDt) return;
    if (this.tab) g.GldWrCtrl.send18128(this.cityDt.cityId);
    else g.GldWrCtrl.send18127(this.cityDt.cityId);
  }

  private showCity(city: GldWrCity) {
    this.cityDt = city;
    this.title = city.cityName ?? '';
    // The picture follows the icon number: icon 3 gives `jt_pic_cheng3`.
    this.cityImg.source = `jt_pic_cheng${city.cityIcon}`;
    this.attacksLabel.text = `剩余可攻打次数：${g.GldWrCtrl.getAttacksLeft()}`;
    this.showHolder();
  }

  /**
   * Takes the city from the controller and not from `cityDt`. The guild id is an int64, so it is
   * compared with `isEqualNum`. A guild held on server 12 reads `S12.` and its name; server 0
   * leaves the name alone.
   */
  private showHolder() {
    const city = g.GldWrCtrl.getCityDt();
    const isHeld = city && !city.gldId.isEqualNum(0);
    this.holderLabel.text = `目前占领宗门：${isHeld ? prefixOf(city.serId) + city.gldName : '暂无'}`;
  }

  /**
   * The base class may drop a late ranking, but it returns here all the same: the column title is
   * taken from the open tab and not from the ranking, and the holder is written anew.
   */
  protected override showRank(rank: Ranking): void {
    super.showRank(rank);
    this.nameTitle.text = this.tab ? '玩家名字' : '宗门名字';
    this.showHolder();
  }
}

const defenders = 6;

export class GldWrFight extends Popup {
  declare itemList: List;
  declare fightBtn: Button;
  private readonly heroes: ComHeroHeadSlot[];

  constructor() {
    super('GldWrFightSk', g.GldWrCtrl, 'panel');
    // The slots wrap the groups `hero0` to `hero5`, which the skin must have made by the time
    // `super` returns.
    this.heroes = Array.from({ length: defenders }, (_, index) => new ComHeroHeadSlot(this.getChildByName(`hero${index}`) as Group));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.fightBtn, () => g.GldWrCtrl.chanllenge());
    this.aDEvtLit(GUILD_WAR_TARGET_EVT, event => this.show(event.getData()), this);
  }

  /**
   * The defaults cover fields that a city may still lack. `showFightUi` fills `items` just before
   * it opens this window.
   */
  private show({ cityName = '', combatLs = [], items = [] }: GldWrCity) {
    this.title = cityName;
    for (const [index, slot] of this.heroes.entries()) {
      // Places count from 1 and groups from 0: the row with `pos` 3 fills `hero2`. The rows may
      // come in any order and leave gaps.
      const row = combatLs.find(({ pos }) => pos === index + 1);
      if (row) {
        const { hero_base_id: base_id, lev, stage, star } = row;
        slot.updateData({ base_id, lev, stage, star, realm: g.HeroCtrl.getHeroBaseByBaseId(base_id)?.realm });
      }
      // A place without a defender is hidden whole, so its slot needs no clearing.
      this.getChildByName(`hero${index}`)!.visible = !!row;
    }
    this.itemList.dataProvider = new ArrayCollection(items);
  }

  override onDestroy(): void {
    for (const one of this.heroes) one.destroy();
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }
}

export class GldWrRank extends RankingPopup {
  declare occupyLabel: Label;

  constructor() {
    super('GldWrRankSk', g.GldWrCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(GUILD_WAR_RANKING_EVT, event => {
      const rank = event.getData();
      this.showRank(rank);
      // Only the overall ranking of guilds carries `sOccupy`; for players the label is emptied, so
      // that no number stays from the other tab.
      this.occupyLabel.text = rank.dtType === ERkDt.aGldType2 ? `${rank.sOccupy}` : '';
    }, this);
  }

  protected override ask(): void {
    if (this.tab) g.GldWrCtrl.send18130();
    else g.GldWrCtrl.send18129();
  }
}
