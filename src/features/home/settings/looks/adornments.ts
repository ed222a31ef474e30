/** The pages of what a player earns to wear: borders around his head, titles, chat bubbles. */
import { g } from '../../../../core/g.ts';
import {
  CHAT_BUBBLES_CHANGED_EVT, FIGURES_LISTED_EVT, HEAD_BORDERS_CHANGED_EVT, lookType, SELECT_BUBBLE_CHANGE, SELECT_HEAD_BORDER_CHANGE,
  SELECT_TITLE_CHANGE, TITLES_CHANGED_EVT,
} from '../../../../core/lists/SettingConst.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { convertActivityTime, getTimeFormat2 } from '../../../../core/utils/time.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { HeadSlot, type PlayerHead } from '../../../../ui/heads/HeadSlot.ts';
import type { HeadBorderRow } from '../SettingModel.ts';
import { LookPage } from './LookPage.ts';
import type { Look } from './LookRow.ts';

type Entry = Omit<Look, 'selected' | 'event'>;

/**
 * Turns a border's configured duration into days: 604800 seconds make 7.
 */
const daySeconds = 86_400;

/** The player's own head, in another border. */
function headWithin(border: number): PlayerHead {
  // Keeps the head entry alone, so the border now worn drops out and the given one takes its
  // place. Without role info the list holds just the border.
  const head = (g.RoleCtrl.getRoleInfo()?.looks ?? []).filter(({ key }) => key === lookType.head);
  return { looks: [...head, { key: lookType.headBorder, val: border }] };
}

export class ChangeLookHeadBorderUi extends LookPage {
  protected readonly prompt = '请选择要更换的头像框';
  protected readonly selectEvent = SELECT_HEAD_BORDER_CHANGE;
  private slot?: HeadSlot;
  /** As they were listed: each keeps its place when another one is put on. */
  private borders: HeadBorderRow[] = [];

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The event's data says whether the list is new: true reads the borders again, false keeps
    // their places and refreshes the flags. Undefined counts as true, through the default of fill.
    this.aDEvtLit(HEAD_BORDERS_CHANGED_EVT, event => this.fill(event.getData()), this);
    this.aDEvtLit(SELECT_HEAD_BORDER_CHANGE, event => this.select(event.getData()), this);
    // Asked last, so that the listeners above are there when the answer comes.
    g.SettingCtrl.send12221();
  }

  override onDestroy(): void {
    super.onDestroy();
    this.slot?.destroy();
  }

  /**
   * Names and order come from the stored borders, but ownership and use are looked up on every
   * call. That is how a border just put on gets its mark without moving.
   */
  protected listLooks(isListedAnew: boolean): Entry[] {
    const model = g.SettingCtrl.getCurlModel();
    if (isListedAnew) this.borders = model.getHeadBorderList(true);
    return this.borders.map(({ id, name }) => {
      const owned = model.getHeadBorderDataById(id);
      return { id, name, head: headWithin(id), isLit: !!owned, isOwned: !!owned, isUsed: owned?.state === 1 };
    });
  }

  protected showDetail({ id, head, isOwned }: Look): void {
    const model = g.SettingCtrl.getCurlModel();
    const { desc = '', time = 0 } = model.getHeadBorderConfigById(id) ?? {};
    // Made at the first choice and reused for later ones; onDestroy therefore has to allow for a
    // page on which nothing was ever shown.
    this.slot ??= new HeadSlot(this.head, true);
    this.slot.updateData(head);
    setHtml(this.detailLabel, `${desc}\n已充值:${g.RoleCtrl.getRoleInfo()?.money ?? 0}元`);
    this.changeBtn.label = isOwned ? '更换' : '前往获取';
    // Three cases: a configured time of 0 lasts for ever, an owned border counts down to the end
    // time in the player's data, and one not owned shows its length, so 259200 reads as 3 days.
    // The lookup without a null check relies on isOwned having come from the same data.
    if (!time) this.showLasting('永久');
    else if (isOwned) this.countDown(model.getHeadBorderDataById(id)!.time, getTimeFormat2);
    else this.showLasting(`${time / daySeconds}天`);
  }

  /**
   * Reached from the button for a border that isn't owned. Titles and bubbles are listed as owned
   * throughout, so their pages do without an override.
   */
  protected override obtain(): void {
    openFeature('RechargeCtrl', 'sRecharge');
  }

  /**
   * Just sends the request; the mark moves when HEAD_BORDERS_CHANGED_EVT has the list filled
   * again.
   */
  protected putOn(id: number): void {
    g.SettingCtrl.send12223(id);
  }
}

/** A page on which the player's figure stands below what it bears. */
abstract class BearerPage extends LookPage {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(FIGURES_LISTED_EVT, this.showFigure, this);
    // Figure data that is already held is shown at once. Otherwise it is asked for, and the
    // listener above shows the figure when it arrives.
    if (g.SettingCtrl.getCurlModel().scmd12241Data) this.showFigure();
    else g.SettingCtrl.send12241();
  }

  private showFigure() {
    this.figure.show(g.SettingCtrl.getCurlModel().scmd12241Data?.cur_id ?? 0);
  }
}

export class ChangeLookTitleUi extends BearerPage {
  protected readonly prompt = '请选择称号后点击';
  protected readonly selectEvent = SELECT_TITLE_CHANGE;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.emptyTips.text = '没有激活的称号';
    this.aDEvtLit(TITLES_CHANGED_EVT, event => this.fill(event.getData()), this);
    this.aDEvtLit(SELECT_TITLE_CHANGE, event => this.select(event.getData()), this);
    g.SettingCtrl.send12211();
  }

  protected listLooks(isListedAnew: boolean): Entry[] {
    const model = g.SettingCtrl.getCurlModel();
    // What is listed here counts as owned and lit, so the button either puts the title on or says
    // that it is in use.
    return model.getShowTitleList(isListedAnew).map(({ id, name }) => ({
      id, name, picture: `assets/icon/designation/${id}.png`, isLit: true, isOwned: true, isUsed: model.getTitleDataById(id)?.state === 1,
    }));
  }

  protected showDetail({ id, picture }: Look): void {
    const model = g.SettingCtrl.getCurlModel();
    const row = model.getTitleConfigById(id);
    this.picture.loadRemoteIcon(picture!, true);
    if (!row) return;
    setHtml(this.detailLabel, `${row.desc}\n${row.attr_txt}`);
    // A fixed text in the configuration wins over the countdown. Without it the end time comes
    // from the player's data, and a missing one becomes 0, which countDown shows as permanent.
    if (row.txt) this.showLasting(row.txt);
    else this.countDown(model.getTitleDataById(id)?.time ?? 0, getTimeFormat2);
  }

  protected putOn(id: number): void {
    g.SettingCtrl.send12213(id);
  }
}

export class ChangeLookBubbleUi extends BearerPage {
  protected readonly prompt = '请选择聊天气泡后点击';
  protected readonly selectEvent = SELECT_BUBBLE_CHANGE;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.emptyTips.text = '当前没有激活的气泡';
    // It comes from his mouth.
    this.picture.horizontalCenter = 116;
    // This event carries several values, and the second one tells whether the list is new.
    this.aDEvtLit(CHAT_BUBBLES_CHANGED_EVT, event => this.fill(event.getDataArray()[1]), this);
    this.aDEvtLit(SELECT_BUBBLE_CHANGE, event => this.select(event.getData()), this);
    g.SettingCtrl.send12251();
  }

  /** The one that is worn leads a new list, and keeps its place when another one is put on. */
  protected listLooks(isListedAnew: boolean): Entry[] {
    const model = g.SettingCtrl.getCurlModel();
    const { arr = [], wear_id } = model.scmd12251Data ?? {};
    // Sorts the model's own array in place, so later fills of the same array find this order
    // without sorting. With 7 worn, 3, 7, 5 becomes 7, 3, 5; when 5 is put on next, the order
    // stays and just the mark moves.
    if (isListedAnew) arr.sort((a, b) => Number(b.id === wear_id) - Number(a.id === wear_id));
    return arr.map(({ id }) => ({
      id, name: model.getBubbleConfigById(id)?.name ?? '', picture: `assets/icon/bubble/XZ_${id}.png`, isLit: true, isOwned: true, isUsed: id === wear_id,
    }));
  }

  protected showDetail({ id, picture }: Look): void {
    const model = g.SettingCtrl.getCurlModel();
    const { desc = '', attr = '' } = model.getBubbleConfigById(id) ?? {};
    // The choice is also left in the shared settings model, where code outside this page can read
    // it.
    model.choose_bubbleId = id;
    this.picture.loadRemoteIcon(picture!, true);
    setHtml(this.detailLabel, `${desc}\n${attr}`);
    // A bubble without player data gets 0 as its end time and is shown as permanent.
    this.countDown(model.getBubbleDataById(id)?.time ?? 0, convertActivityTime);
  }

  protected putOn(id: number): void {
    g.SettingCtrl.send12253(id);
  }
}
