/** The windows of small teams: founding one, giving it another name, applications and invitations to and fro, and its levels. */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { EditableText } from '../../../engine/text/EditableText.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import type { RadioButton } from '../../../engine/ui/RadioButton.ts';
import type { SkinName } from '../../../engine/ui/skins.ts';
import type { CheckBox } from '../../../engine/ui/ToggleButton.ts';
import { g } from '../../../core/g.ts';
import { tabType as rechargeTab } from '../../../core/lists/RechargeConst.ts';
import type { EventWith } from '../../../core/mvc/event.ts';
import { getAttArr } from '../../../core/role/AttrNameConst.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { openFeature } from '../../../core/view/openFeature.ts';
import { Popup } from '../../../core/view/Popup.ts';
import type { SmallIcon } from '../../../ui/item/SmallIcon.ts';
import { membersOf, XYMemberCell } from './members.ts';
import {
  XYAlertListItemRender, XYApplyListItemRender, XYHasTeamApplyListItemRender, XYInviteListItem, XYLevelAttrListItem,
} from './rows.ts';
import {
  InviteTabType, SMALL_TEAM_APPLICATIONS_EVT, SMALL_TEAM_CANDIDATES_EVT, SMALL_TEAM_LIST_EVT, XianYuanBaseId,
} from './XianYuanConst.ts';
import type { XianYuanTeamListVo } from './XianYuanModel.ts';

// ---- names

/** Founds a team. It closes when that has come about. */
export class XianYuanCreateUi extends Popup {
  declare nameInput: EditableText;
  declare conditionLabel: Label;
  declare createBtn: Button;
  /**
   * The rank is read from the table once for each window and serves both the hint and the check in
   * create, so the two name the same number.
   */
  private readonly rank = Number(g.XianYuanCtrl.getCurlModel().getFateBaseDataVo(XianYuanBaseId.createNeedStage)?.val);

  constructor() {
    super('XianYuanCreateSkin', g.XianYuanCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { color, link, setHtml } = HtmlUtil;
    setHtml(this.conditionLabel, `创建限制：仙师阶级达到${color(this.rank, '#c23b28')}   ${color(link('前往'), '#2d8948')}`);
    // The link in the hint raises a 'link' event instead of opening anything itself; this listener
    // turns it into the recharge view, at the tab for the rank that is asked for.
    this.addObjEvtLit(this.conditionLabel, 'link', () => openFeature('RechargeCtrl', 'showRechargeView', rechargeTab.godVip), this);
    this.button(this.createBtn, this.create);
  }

  /**
   * Each failed check shows its message and returns before anything is sent, so the window stays
   * open and keeps the typed name. Blanks around the name are cut off first, which makes a name of
   * nothing but blanks count as empty.
   */
  private create() {
    const name = this.nameInput.text.trim();
    if (!name) return g.GlobalCtrl.showErrorMsg('请输入小队的名字');
    // Role info that is not there counts as rank 0. If the table asks for rank 1, a vip_lev of 0
    // stops here, while 1 goes on, as reaching the rank is enough.
    if ((g.RoleCtrl.getRoleInfo()?.vip_lev ?? 0) < this.rank) return g.ViewMgr.showTips(`仙师阶级${this.rank}才可创建仙缘`);
    g.XianYuanCtrl.send32102(name);
  }
}

/** Gives the team another name, for a price. It closes when that has come about. */
export class XianYuanChangeNameUi extends Popup {
  declare nameInput: EditableText;
  declare priceIcon: SmallIcon;
  declare priceLabel: Label;
  declare noBtn: Button;
  declare okBtn: Button;

  constructor() {
    super('XianYuanChangeNameSkin', g.XianYuanCtrl, 'panel');
  }

  /**
   * The price of a new name stands under the key dismissNeedItem. Its val is a list of which the
   * first item alone is used, so the entry must exist and its list must not be empty.
   */
  private get price(): { base_id: number; num: number } {
    return g.XianYuanCtrl.getCurlModel().getFateBaseDataVo<{ base_id: number; num: number }[]>(XianYuanBaseId.dismissNeedItem)!.val[0];
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.noBtn, this.onHide);
    this.button(this.okBtn, this.rename);
  }

  override onShow(): void {
    super.onShow();
    this.priceIcon.data = this.price.base_id;
    this.priceLabel.text = `${this.price.num}`;
  }

  /**
   * Sends the same request as founding a team does. Nothing is deducted here; the check of the
   * purse merely decides between asking the server and showing the player how to get more.
   */
  private rename() {
    const name = this.nameInput.text.trim();
    const { base_id: currency, num } = this.price;
    if (!name) return g.GlobalCtrl.showErrorMsg('请输入名字');
    // Holding exactly the price is enough: at a price of 100, a purse of 100 sends the request,
    // and one of 99 goes on to the window with the ways to get the currency.
    if (num <= g.PropsCtrl.getNumVlaueByMoneyBaseId(currency)) return g.XianYuanCtrl.send32102(name);
    g.GetWayCtrl.showGetWayUi(currency);
    g.ViewMgr.showTips(`当前背包${g.PropsCtrl.getItemNameByBaseId(currency)}不足`);
  }
}

// ---- lists

/** A list that says so when it is empty. */
abstract class ListPopup<T> extends Popup {
  declare list: List;
  declare emptyGroup: Group;
  /**
   * One collection serves the window for its whole life. refresh exchanges its source, so the list
   * keeps its data provider.
   */
  protected readonly rows = new ArrayCollection<T>();

  /**
   * The list is used as soon as super() returns, so the skin's parts must be in place by then.
   * They are `declare` fields, which emit no code and therefore cannot overwrite what super() has
   * set. Each event in `news` leads to refresh.
   */
  constructor(skin: SkinName, row: List['itemRenderer'], private readonly news: readonly EventWith[]) {
    super(skin, g.XianYuanCtrl, 'panel');
    this.list.itemRenderer = row;
    this.list.dataProvider = this.rows;
    for (const one of this.news) this.aDEvtLit(one, this.refresh, this);
  }

  /**
   * The new source has to be set first, because the visibility is worked out from the length of
   * `rows`. Either the list or the empty notice shows, not both. Subclasses call this before they
   * look at `rows` for their own buttons.
   */
  protected refresh(): void {
    this.rows.source = this.listed();
    this.emptyGroup.visible = !this.rows.length;
    this.list.visible = !this.emptyGroup.visible;
  }

  /**
   * Gives the rows to show now. refresh calls it each time and keeps no earlier result, so it
   * should read the current state of the controller.
   */
  protected abstract listed(): T[];

  override onDestroy(): void {
    // The row renderers are disposed of before the popup itself goes, while the list still holds
    // them.
    disposeDataGroup(this.list);
    super.onDestroy();
  }
}

/** Which teams invite the player. */
export class XianYuanApplyUi extends ListPopup<unknown> {
  constructor() {
    super('XianYuanApplySkin', XYApplyListItemRender, [SMALL_TEAM_APPLICATIONS_EVT, SMALL_TEAM_LIST_EVT]);
  }

  override onShow(): void {
    super.onShow();
    // This merely asks. The answer is not read here; the window redraws when one of the events
    // given to the constructor arrives.
    g.XianYuanCtrl.send32105();
  }

  protected override listed() {
    return g.XianYuanCtrl.invitations;
  }
}

/** Who wants to join the player's team. */
export class XianYuanHasTeamApplyUi extends ListPopup<unknown> {
  declare refuseAllBtn: Button;

  constructor() {
    super('XianYuanHasTeamApplySkin', XYHasTeamApplyListItemRender, [SMALL_TEAM_APPLICATIONS_EVT]);
    this.button(this.refuseAllBtn, () => g.XianYuanCtrl.refuseAll());
  }

  override onShow(): void {
    super.onShow();
    g.XianYuanCtrl.send32106();
  }

  protected override refresh(): void {
    // super.refresh() must come first: it fills `rows`, whose length then decides whether there is
    // anybody to refuse.
    super.refresh();
    this.refuseAllBtn.visible = this.rows.length > 0;
  }

  protected override listed() {
    return g.XianYuanCtrl.applicants;
  }
}

/** Whom the player could invite into his team. */
export class XianYuanInviteUi extends ListPopup<unknown> {
  declare unfriTab: RadioButton;
  declare friTab: RadioButton;
  declare changeBtn: Button;
  declare inviteAllBtn: Button;

  constructor() {
    super('XianYuanInviteSkin', XYInviteListItem, [SMALL_TEAM_CANDIDATES_EVT]);
    // The tabs get their values from code, so that one listener can serve both and hand the tab's
    // value to choose as the type to ask for.
    Object.assign(this.unfriTab, { value: InviteTabType.unfri });
    Object.assign(this.friTab, { value: InviteTabType.fri });
    for (const tab of [this.unfriTab, this.friTab]) this.addObjEvtLit(tab, 'change', () => this.choose(tab.value as number), this);
    // Asks again for the kind already chosen. It goes past choose, which would drop a request for
    // an unchanged type.
    this.button(this.changeBtn, () => g.XianYuanCtrl.send32103(g.XianYuanCtrl.inviteTabtype!));
    // Invites everybody on the current list with one message, the same one that a single row sends
    // with just its own player.
    this.button(this.inviteAllBtn, () => g.XianYuanCtrl.send32108(g.XianYuanCtrl.inviteTabtype!, g.XianYuanCtrl.inviteList));
  }

  override onShow(): void {
    super.onShow();
    // Selecting a tab from code is followed by an explicit choose. Should the selection raise
    // 'change' as well, the second call finds the type unchanged and returns, so one request goes
    // out.
    this.unfriTab.selected = true;
    this.choose(InviteTabType.unfri);
  }

  private choose(type: number) {
    if (type === g.XianYuanCtrl.inviteTabtype) return;
    // The type is kept on the controller and not in the window, because the rows read it too when
    // they send their invitations.
    g.XianYuanCtrl.inviteTabtype = type;
    g.XianYuanCtrl.send32103(type);
  }

  protected override refresh(): void {
    super.refresh();
    this.changeBtn.visible = this.inviteAllBtn.visible = this.rows.length > 0;
  }

  protected override listed() {
    // A copy, so that the collection does not hold the controller's own array.
    return [...g.XianYuanCtrl.inviteList];
  }

  override onDestroy(): void {
    // Without this reset, a window left on the first tab would open again with the type still set;
    // choose would take it as unchanged and ask for no players.
    g.XianYuanCtrl.inviteTabtype = undefined;
    super.onDestroy();
  }
}

/** All other teams, for who has one. */
export class XianYuanListAlertUi extends ListPopup<XianYuanTeamListVo> {
  declare nameLabel: Label;
  declare levLabel: Label;
  declare memberList: List;
  declare hideFullBox: CheckBox;

  constructor() {
    super('XianYuanListAlertSkin', XYAlertListItemRender, [SMALL_TEAM_LIST_EVT]);
    this.memberList.itemRenderer = XYMemberCell;
    // Ticking the box needs no new request: listed passes its state to getTeams when the rows are
    // worked out again.
    this.addObjEvtLit(this.hideFullBox, 'change', this.refresh, this);
  }

  override onShow(): void {
    super.onShow();
    // The player must be in a team when this window opens; its name, level and members are read
    // without a check.
    const team = g.XianYuanCtrl.myImmortalFateInfo!;
    this.nameLabel.text = `队伍：${team.name}`;
    this.levLabel.text = `等级：${team.lv}级`;
    this.memberList.dataProvider = membersOf(team);
    g.XianYuanCtrl.send32100(g.XianYuanCtrl.teamHasReqPage);
  }

  protected override refresh(): void {
    super.refresh();
    this.hideFullBox.visible = this.rows.length > 0;
  }

  protected override listed() {
    const own = g.XianYuanCtrl.myImmortalFateInfo!.id;
    // Ids are int64 objects, so they are compared by isEqual; `!==` would compare references and
    // could let the player's own team through.
    return g.XianYuanCtrl.getTeams(this.hideFullBox.selected).filter(({ teamVo }) => !teamVo.id.isEqual(own));
  }

  override onDestroy(): void {
    disposeDataGroup(this.memberList);
    super.onDestroy();
  }
}

// ---- levels

/** What the team's level gives to all heroes, and the next one. */
export class XianYuanLevelUi extends Popup {
  declare levLabel: Label;
  declare expBar: ProgressBar;
  declare stepGroup: DisplayObject;
  declare nowLabel: Label;
  declare nextLabel: Label;
  declare topLabel: Label;
  declare attrList: List;

  constructor() {
    super('XianYuanLevelSkin', g.XianYuanCtrl, 'panel');
    this.attrList.itemRenderer = XYLevelAttrListItem;
  }

  override onShow(): void {
    super.onShow();
    // The list is indexed by level below, so the row of level n has to stand at index n, starting
    // with level 0.
    const rows = g.XianYuanCtrl.getCurlModel().getFateLevelDataVoList();
    const { lv, score } = g.XianYuanCtrl.myImmortalFateInfo!;
    const isTop = lv === rows.at(-1)!.level;
    this.levLabel.text = `${lv}`;
    // The bar measures the score against the exp of the next level's row. At level 3, with 500 in
    // rows[4] and a score of 200, it stands at 200 of 500. At the top, rows[lv + 1] would lie past
    // the end, so the last row's exp serves as both maximum and value, and the bar is full.
    const maximum = rows[isTop ? lv : lv + 1].exp;
    Object.assign(this.expBar, { maximum, value: isTop ? maximum : score });
    this.stepGroup.visible = !isTop;
    this.topLabel.visible = isTop;
    this.nowLabel.text = `仙缘${lv}级`;
    this.nextLabel.text = `仙缘${lv + 1}级`;
    this.attrList.dataProvider = new ArrayCollection(getAttArr(rows[lv].add_attr).map(attVo => {
      // Each attribute of this level is given the next level's attributes to compare with, or
      // undefined at the top. hasNext travels with every row, since a row does not know the team's
      // level.
      attVo.updateNextVo(isTop ? undefined : rows[lv + 1].add_attr);
      return { attVo, hasNext: !isTop };
    }));
  }

  override onDestroy(): void {
    disposeDataGroup(this.attrList);
    super.onDestroy();
  }
}
