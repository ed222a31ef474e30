/*
 * Lists the mails of the chosen tab, with red marks and with buttons that act on the whole tab.
 * The tab decides the mail type, and `refresh` reads the mails of that type from the controller
 * into the collection behind the list. A notice of a new list runs `refresh` again; notices about
 * single mails only redraw their rows and the marks. Rows open a mail through the controller, so
 * this view and the open letter never call each other.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { timeLayout } from '../../../core/utils/time.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { StillLife } from '../../../ui/parts/StillLife.ts';
import type { CustomTab } from '../../../ui/tabs/CustomTabs.ts';
import { EmailTabType, guildMail, longSubject, MAIL_ITEMS_TAKEN_EVT, MAIL_LIST_EVT, MAIL_READ_EVT } from './EmailConst.ts';
import { attachmentsOf, type Mail } from './records.ts';

const { tab_0, tab_1, type_1, type_2 } = EmailTabType;
/**
 * The numbers run crosswise: `tab_0` shows mails of `type_2`, and `tab_1` those of `type_1`.
 * Whatever is asked of the controller by type has to go through this table.
 */
const kinds = { [tab_0]: type_2, [tab_1]: type_1 };
type Tab = keyof typeof kinds;

/** The mailbox: notices, and letters with what lies in them. */
export class EmlUi extends ViewUiBase {
  declare mailList: List;
  declare emptyGroup: StillLife;
  declare deleteBtn: Button;
  declare takeBtn: Button;
  declare takeRed: Image;
  declare tabBg: CustomImage;
  declare tabList: List;
  declare closeBtn: DisplayObject;
  /**
   * Also serves as the selected row of the tab list, so the view starts on 邮件.
   */
  private tab: Tab = tab_1;
  private readonly mails = new ArrayCollection<Mail>();
  private readonly tabs = new ArrayCollection<CustomTab & { exData: Tab }>();

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.EmailCtrl;
    this.skinName = 'EmlUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addLoadIcon(this.tabBg, 'hero1/wj_tab_bg.png');
    this.mailList.dataProvider = this.mails;
    // The place in this array becomes the tab's value in `exData` and part of its icon's name.
    // Swapping the two names without the table above would put each title over the other's mails.
    this.tabs.source = (['公告', '邮件'] as const).map((nameStr, index) =>
      ({ sourceUrl: `email_tab_icon${index}`, nameStr, isShowLine: false, exData: index as Tab, clickCb: this.select }));
    this.tabList.dataProvider = this.tabs;
    this.tabList.selectedIndex = this.tab;
    this.button(this.deleteBtn, this.askDelete);
    this.button(this.takeBtn, this.takeAll);
    this.button(this.closeBtn, this.onHide, EBtnSoundType.voice3);
    this.aDEvtLit(MAIL_LIST_EVT, this.refresh, this);
    // This notice names a single id; it is wrapped to fit `mailsChanged`, which takes several.
    this.aDEvtLit(MAIL_ITEMS_TAKEN_EVT, event => this.mailsChanged([{ id: event.getData() }]), this);
    this.aDEvtLit(MAIL_READ_EVT, event => this.mailsChanged(event.getData()), this);
    // Fills the view with what the controller already holds, before any new list is told.
    this.refresh();
  }

  override onShow(): void {
    super.onShow();
    // Each showing asks for the list again; `refresh` follows when `MAIL_LIST_EVT` is sent.
    g.EmailCtrl.sendList();
  }

  private get kind() {
    return kinds[this.tab];
  }

  /**
   * An arrow function, because it is handed to the tab rows as a bare callback and still needs
   * this view as `this`.
   */
  private readonly select = (tab: Tab) => {
    this.tab = tab;
    this.refresh();
  };

  private refresh() {
    // The controller may have no list for this type; an empty one then brings up the empty notice.
    // The source must be set first, as the next line reads the collection's length.
    this.mails.source = g.EmailCtrl.getMailList(this.kind) ?? [];
    this.emptyGroup.visible = !this.mails.length;
    this.emptyGroup.text = this.tab === tab_0 ? '目前还没有公告呢' : '目前还没有邮件呢';
    this.showMarks();
  }

  private mailsChanged(ids: { id: Mail['id'] }[]) {
    // The ids may belong to mails of the other tab. Those match no row here and are passed over.
    for (const mail of this.mails.source) if (ids.some(({ id }) => id.isEqual(mail.id))) this.mails.itemUpdated(mail);
    // Runs even if no row matched, since the change may concern the other tab's red mark.
    this.showMarks();
  }

  private showMarks() {
    this.takeRed.visible = g.EmailCtrl.isCanReward(this.kind);
    // Each tab is judged by its own type, whereas `takeRed` follows the chosen one. The row object
    // is changed in place, so `itemUpdated` gets the very object that is in the collection.
    for (const tab of this.tabs.source) this.tabs.itemUpdated(Object.assign(tab, { isShowRed: g.EmailCtrl.isShowTabRed(kinds[tab.exData]) }));
  }

  private askDelete() {
    // Caught before the question is asked: switching tabs while the dialog is open doesn't change
    // which mails the answer deletes.
    const { kind } = this;
    if (!g.EmailCtrl.getDelListByType(kind)) return g.ViewMgr.showTips('暂无可删除的邮件');
    g.AlertCtrl.confirm('是否删除所有没有可领奖励的邮件?', () => g.EmailCtrl.delAllMail(kind));
  }

  private takeAll() {
    // The same test lights `takeRed`, so the button sends a request just when the mark has reason
    // to show.
    if (g.EmailCtrl.isCanReward(this.kind)) g.EmailCtrl.takeAllMail(this.kind);
    else g.ViewMgr.showTips('您没有待领取的邮件');
  }

  override onDestroy(): void {
    disposeDataGroup(this.mailList);
    disposeDataGroup(this.tabList);
    super.onDestroy();
  }
}

/** A letter in the list, with the first thing that lies in it. */
export class EmlLsRndr extends VRdBase<Mail | undefined> {
  declare body: Group;
  declare bgImg: Image;
  declare sealImg: Image;
  declare subjectLabel: Label;
  declare timeLabel: Label;
  declare item: Group;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'EmlLsRndrSkin';
    this.slot = this.hold(new ItemSlot(this.item, false, true));
    this.button(this.body, () => this.data && g.EmailCtrl.openElInfoUi(this.data));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { mailtype, status, sub, time, fjStatus } = this.data;
    this.bgImg.source = mailtype === guildMail ? 'zmyj_come_bg_01' : 'yj_bg_y4';
    this.sealImg.source = status ? 'email_read' : 'email_sealed';
    Object.assign(this.subjectLabel, { text: sub, size: sub.length > longSubject ? 21 : 26 });
    this.timeLabel.text = timeLayout(time);
    setComponentGray(this.body, !status);
    // Currencies come before items in `attachmentsOf`, so a letter with a currency and a sword
    // shows the currency.
    const [first] = attachmentsOf(this.data);
    // A letter without attachments passes undefined for both, so that the slot doesn't go on
    // showing what the row's former letter held.
    this.slot.updateData(first?.baseInfo, first?.propVo);
    // Without `first` the slot is never marked as taken, even if the letter's status is 1.
    this.slot.setGetStatus(!!first && fjStatus === 1);
  }
}
