/*
 * Shows the heroes that players lend each other, in a popup with two pages. `choose` puts up a
 * page and asks the controller for its list, which comes back as `TRIAL_LENDING_PAGE_EVT`; a page
 * takes just the events that carry its own number. Buttons in the rows send requests through the
 * controller, and `TRIAL_LENT_HEROES_CAME_EVT` makes the window ask again for the page that is
 * open. `LentHero` draws a hero for the lending page and for both kinds of row.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { RadioButton } from '../../../engine/ui/RadioButton.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import type { SkinName } from '../../../engine/ui/skins.ts';
import { g } from '../../../core/g.ts';
import { embattleHelpType } from '../../../core/lists/EmbattleConst.ts';
import { HERO_TAB_CAREER_SGC } from '../../../core/lists/HeroConst.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { filling, Pages } from '../../../core/view/Pages.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { HeroItemSlot } from '../../../ui/heads/HeroItemSlot.ts';
import { EItemType, EWayType } from '../../../ui/tips/TipsConst.ts';
import { EPageTy, TRIAL_HELPER_RED, TRIAL_LENDABLE_HEROES_EVT, TRIAL_LENDING_PAGE_EVT, TRIAL_LENT_HEROES_CAME_EVT } from './ETConst.ts';
import type { AssistHero } from './lending.ts';

/** Heroes lent between players: whom one may borrow, and whom one lends. */
export class ETHelpSys extends Popup {
  declare pageGroup: Group;
  declare tabBtn0: RadioButton;
  declare tabBtn1: RadioButton;
  declare redImg: DisplayObject;
  private page: number = EPageTy.bro;
  private readonly pages = new Pages(() => this.pageGroup, page => filling(page === EPageTy.bro ? new ETHelpOtUi() : new ETHelpUi()));

  constructor() {
    super('ETHelpSysSk', g.ETCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // A tab's place in this array is its page number, so the order must match `EPageTy`: 0 to
    // borrow, 1 to lend.
    for (const [page, tab] of [this.tabBtn0, this.tabBtn1].entries()) this.button(tab, () => this.choose(page));
    this.aDEvtLit(TRIAL_LENT_HEROES_CAME_EVT, this.refresh, this);
    // `choose` leaves the tabs alone, so the first one is marked by hand.
    this.tabBtn0.selected = true;
    this.choose(EPageTy.bro);
    this.showRed();
  }

  private choose(page: number) {
    this.page = page;
    // The page goes up before its list is asked for: it has to be listening when the event comes,
    // or it would stay empty.
    this.pages.select(page);
    g.ETCtrl.getAssistList(page);
  }

  private refresh() {
    this.showRed();
    g.ETCtrl.getAssistList(this.page);
  }

  private showRed() {
    const { emdless, singCamp } = embattleHelpType;
    // The badge's name is the common beginning plus the mode: the towers' while a faction is set
    // in `ScType`, the trial's while it is 0.
    this.redImg.visible = g.RedCtrl.getRedDotIsShow(TRIAL_HELPER_RED + (g.ETCtrl.ScType ? singCamp : emdless));
  }

  override onDestroy(): void {
    this.pages.destroy();
    super.onDestroy();
  }
}

/** A page of it; whenever it opens its list begins at the top. */
abstract class LendingPage extends ViewUiBase {
  declare scroller: Scroller;
  declare emptyGroup: DisplayObject;

  constructor(skin: SkinName) {
    super();
    this.vCtrl = g.ETCtrl;
    this.skinName = skin;
  }

  /**
   * The pages' skins name their lists differently; through this getter the shared code reaches
   * either.
   */
  protected abstract get list(): List;

  protected showRows(heroes: AssistHero[]): void {
    this.list.dataProvider = new ArrayCollection(heroes);
    this.emptyGroup.visible = !heroes.length;
  }

  override onShow(): void {
    super.onShow();
    // Stopped first, since a scroll still running would move the list away from the top again.
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
  }

  override onDestroy(): void {
    disposeDataGroup(this.list);
    super.onDestroy();
  }
}

/** Whom the player may borrow. */
export class ETHelpOtUi extends LendingPage {
  declare otherList: List;
  declare descLabel: Label;

  constructor() {
    super('ETHelpOtUiSk');
  }

  protected override get list(): List {
    return this.otherList;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(TRIAL_LENDING_PAGE_EVT, event => {
      const [page, heroes, helps] = event.getDataArray();
      // The lending page's lists come with the same event and would otherwise land here.
      if (page !== EPageTy.bro) return;
      this.showRows(heroes);
      // Tells how many may still help: with 5 allowed and 2 used it says 3. Without counts, which
      // is the case outside the towers, a text without a number is shown.
      HtmlUtil.setHtml(this.descLabel, helps ? g.ETCtrl.gLang(8802).replace('[0]', `${helps.maxNum - helps.num}`) : g.ETCtrl.gLang(8803));
    }, this);
  }
}

/** Whom he lends, and whom he could lend instead. */
export class ETHelpUi extends LendingPage {
  declare ownList: List;
  declare descLabel: Label;
  declare noneGroup: DisplayObject;
  declare lentGroup: Group;
  declare slot: Group;
  declare nameLabel: Label;
  declare fcLabel: Label;
  declare careerImg: Image;

  constructor() {
    super('ETHelpUiSk');
  }

  protected override get list(): List {
    return this.ownList;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The page has the four parts of `HeroParts` itself, so it can pass itself on.
    const lent = new LentHero(this);
    HtmlUtil.setHtml(this.descLabel, g.ETCtrl.gLang(8801));
    this.aDEvtLit(TRIAL_LENDING_PAGE_EVT, event => {
      // Just the first hero is taken, the one who is lent. An empty list leaves `hero` undefined,
      // and the note for nobody shows instead.
      const [page, [hero]] = event.getDataArray();
      if (page !== EPageTy.slf) return;
      this.noneGroup.visible = !hero;
      this.lentGroup.visible = !!hero;
      if (hero) lent.show(hero);
    }, this);
    // Those whom he could lend come with an event of their own, so `emptyGroup` speaks of them and
    // not of the lent one.
    this.aDEvtLit(TRIAL_LENDABLE_HEROES_EVT, event => this.showRows(event.getData()), this);
  }
}

/**
 * What `LentHero` writes to. Whatever declares these four parts, page or row, can be handed over
 * as it is.
 */
interface HeroParts {
  slot: Group;
  nameLabel: Label;
  fcLabel: Label;
  careerImg: Image;
}

/** A hero in a row: his head, and beside it his name, his power and his career. */
class LentHero {
  private readonly cell: HeroItemSlot;

  /**
   * `canTap` sets both the slot's second argument and its way type, which have to change together.
   */
  constructor(private readonly parts: HeroParts, canTap = false) {
    this.cell = Object.assign(new HeroItemSlot(parts.slot, !canTap), {
      itemType: EItemType.itemType, isShowName: false, wayType: canTap ? EWayType.normal : EWayType.trial,
    });
  }

  show({ id, bId: base_id, star, lev, realm, skinId: skin_id, wakeLev, isDgn, name, fc, career }: AssistHero): void {
    // The slot wants the server's spelling for some fields, so `bId` and `skinId` are renamed on
    // the way in.
    this.cell.updateData({ id, base_id, star, lev, realm, skin_id, wakeLev, isDgn });
    this.parts.nameLabel.text = g.HeroCtrl.getHName(wakeLev, name);
    this.parts.fcLabel.text = `${fc}`;
    this.parts.careerImg.source = HERO_TAB_CAREER_SGC[career];
  }
}

/** Somebody else's hero. */
export class ETHelpOtRndr extends VRdBase<AssistHero> {
  declare slot: Group;
  declare nameLabel: Label;
  declare fcLabel: Label;
  declare careerImg: Image;
  declare ownerLabel: Label;
  declare selBtn: Button;
  declare delBtn: Button;
  declare overLabel: DisplayObject;
  declare usedLabel: DisplayObject;
  private readonly hero: LentHero;

  constructor() {
    super();
    this.skinName = 'ETHelpOtRndrSk';
    // Comes after the skin is set, because `LentHero` takes `slot` at once.
    this.hero = new LentHero(this);
    // Borrowing and giving back go by `rId`, unlike lending, which sends the hero's own `id`.
    this.button(this.selBtn, () => g.ETCtrl.sd14022(this.data.rId));
    this.button(this.delBtn, () => g.ETCtrl.sd14023(this.data.rId));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rName, isSel, isUse, isOver } = this.data;
    this.hero.show(this.data);
    this.ownerLabel.text = `来自好友:${rName}`;
    // Exactly one of the four parts shows. Having helped already outweighs the rest, then being
    // picked, then `isOver`: a picked hero with `isOver` set still has the button that gives him
    // back.
    this.selBtn.visible = !isUse && !isSel && !isOver;
    this.delBtn.visible = !isUse && !!isSel;
    this.overLabel.visible = !isUse && !isSel && !!isOver;
    this.usedLabel.visible = !!isUse;
  }
}

/** One of the player's own: he can be lent. */
export class ETHelpRndr extends VRdBase<AssistHero> {
  declare slot: Group;
  declare nameLabel: Label;
  declare fcLabel: Label;
  declare careerImg: Image;
  declare lendBtn: Button;
  private readonly hero: LentHero;

  constructor() {
    super();
    this.skinName = 'ETHelpRndrSk';
    // The one place where a hero's head is made with `canTap`.
    this.hero = new LentHero(this, true);
    this.button(this.lendBtn, () => g.ETCtrl.sd14021(this.data.id));
  }

  protected override dataChanged(): void {
    // A row can be left without data; it then keeps what it drew last.
    if (this.data) this.hero.show(this.data);
  }
}
