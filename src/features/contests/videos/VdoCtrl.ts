import { g, tell } from '../../../core/g.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import type { SystemBaseWin } from '../../../core/view/SystemBaseWin.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Point } from '../../../engine/display/DisplayObject.ts';
import { getTimer } from '../../../engine/ticker.ts';
import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { ChatChannel } from '../../social/chat/MsgEumn.ts';
import { shareToken, speakingLevel } from '../../social/chat/tokens.ts';
import type { Tier } from '../ladder/KfLolConst.ts';
import * as VdoConst from './VdoConst.ts';
import { VdoModel } from './VdoModel.ts';

const { EMchType, EOpClct, EShare, SGC0, SGC1, SGC2, SGC3, SGC4 } = VdoConst;

/** From this level on a player speaks to all servers. */
const crossLevel = 50;
const hastyShare = '您分享速度过快，请稍后再试';

/** The hall of recorded battles: they are watched, liked, kept and shared. The server decides it all, and holds the lists. */
export class VdoCtrl extends CtrlBase<VdoModel> {
  override m_curModel = new VdoModel();
  /** The list that was asked for last: all that the player does with a record names it. */
  vTypeId = 0;
  /** That of the hall's page, while a window shows another one. */
  preVId = 0;
  /** The lists that have come, by their ids. */
  private dictTypeDt = new Map<number, VdoConst.VideoList>();
  /** How many more the player may like today. */
  private likeNums = SGC1;
  /** The record that is about to be shared. */
  private shareDt?: VdoConst.Video;
  /** When something was last done, by the pause that it asks for. */
  private readonly done = new Map<number, number>();

  override regNetLit(): void {
    this.aNetLit(14040, this.rv14040);
    this.aNetLit(14041, this.rv14041);
    this.aNetLit(14042, this.rv14042);
    this.aNetLit(14043, this.rv14043);
    this.aNetLit(14044, this.rv14044);
    this.aNetLit(14046, this.rv14046);
  }

  override reqDataBeforeEnter(): void {
    this.send14046();
  }

  override clearCtrlState(): void {
    this.dictTypeDt.clear();
    this.vTypeId = this.preVId = 0;
    this.likeNums = SGC1;
    this.shareDt = undefined;
  }

  // ---- screens

  showVideoUi(page = 0): void {
    this.showViewThen(ViewConst.vdoMainUi, hall => {
      (hall as SystemBaseWin).selectTab(page);
      this.pageSelect(page);
    }, ['video.json', 'douXianTai/dfcBg.jpg']);
  }

  override pageSelect(page: number): void {
    this.sendEvent(VdoConst.VIDEO_PAGE_CHOSEN_EVT, page);
    this.askFirst(page + 1);
    this.send14046();
  }

  showSortLs(page: number): void {
    this.sendEvent(VdoConst.VIDEO_PAGE_LISTS_EVT, this.m_curModel.getLsByVType(page + 1));
  }

  /** The player's own battles. */
  showRecordUi(): void {
    this.showBeside(ViewConst.vdoRcrdUi, EMchType.mcht7);
  }

  /** Those that he keeps. */
  showCollectUi(): void {
    this.showBeside(ViewConst.vdoClctUi, EMchType.mcht8);
  }

  private showBeside(name: string, type: number) {
    this.showViewThen(name, () => {
      this.preVId = this.vTypeId;
      this.askFirst(type);
    });
  }

  /** Such a window has closed. */
  resetMainIdx(): void {
    this.vTypeId = this.preVId;
  }

  private askFirst(type: number) {
    const [first] = this.m_curModel.getLsByVType(type);
    if (first) this.send14040(first.id);
  }

  // ---- lists

  send14040(id: number): void {
    this.vTypeId = id;
    this.snMsg(14040, { id });
  }

  private rv14040(answer: Answer<14040>) {
    const row = this.m_curModel.getCfgById(answer.id);
    if (!this.isGranted(answer) || !row) return;
    this.dictTypeDt.set(row.id, { id: row.id, lbSort: row.ft_txt, rcrdLs: answer.record_list, isTop: true });
    this.tellList(row.id);
  }

  private tellList(id: number) {
    const list = this.dictTypeDt.get(id)!;
    const type = this.m_curModel.getTypeById(id)!;
    const event = { [EMchType.mcht7]: VdoConst.VIDEO_OWN_LIST_EVT, [EMchType.mcht8]: VdoConst.VIDEO_KEPT_LIST_EVT }[type] ?? VdoConst.VIDEO_LIST_EVT;
    this.sendEvent(event, list, type);
  }

  /** Something was done with a record: its list shows it where it stands. */
  private change(answer: { res: number; msg: string; id: number; record_id: int64 }, change: (video: VdoConst.Video) => Partial<VdoConst.Video>): boolean {
    if (!this.isGranted(answer)) return false;
    const list = this.dictTypeDt.get(answer.id);
    if (!list) return true;
    const video = list.rcrdLs.find(one => one.record_id.isEqual(answer.record_id));
    if (video) Object.assign(video, change(video));
    list.isTop = false;
    this.tellList(answer.id);
    return true;
  }

  /** Whether the last time is long enough ago: then it's done now. */
  private begins(pause: number): boolean {
    const now = getTimer();
    if (now - (this.done.get(pause) ?? -Infinity) < pause) return false;
    this.done.set(pause, now);
    return true;
  }

  // ---- likes and favourites

  get _likeNums(): number {
    return this.likeNums;
  }

  send14046(): void {
    this.snMsg(14046);
  }

  private rv14046(answer: Answer<14046>) {
    if (!this.isGranted(answer)) return;
    this.likeNums = answer.like_num;
    this.sendEvent(VdoConst.VIDEO_LIKES_TODAY_EVT, answer.like_num);
  }

  send14041(record_id: int64): void {
    if (!this.likeNums) return g.ViewMgr.showTips('今日剩余点赞数量不足');
    if (this.begins(SGC3)) this.snMsg(14041, { id: this.vTypeId, record_id });
  }

  private rv14041(answer: Answer<14041>) {
    this.change(answer, () => ({ like_num: answer.new_like_num, had_liked: 1 }));
  }

  /** Keeps a record, or lets it go: `EOpClct`. */
  send14042(record_id: int64, type: number): void {
    this.snMsg(14042, { id: this.vTypeId, type, record_id });
  }

  private rv14042(answer: Answer<14042>) {
    const list = this.dictTypeDt.get(answer.id);
    if (answer.res && list && this.m_curModel.getTypeById(answer.id) === EMchType.mcht8) {
      list.rcrdLs = list.rcrdLs.filter(one => !one.record_id.isEqual(answer.record_id));
    }
    this.change(answer, () => ({ had_stored: Number(answer.type === EOpClct.add) }));
  }

  // ---- sharing

  /** The player chooses where, beside the button that he has tapped. */
  shareFunc(video: VdoConst.Video, place: Point): void {
    this.shareDt = video;
    this.showViewThen(ViewConst.vdoChat, () => this.sendEvent(VdoConst.VIDEO_SHARE_PLACE_EVT, place));
  }

  shareGame(target: VdoConst.ShareTarget): void {
    const channel = this.channelFor(target);
    const video = this.shareDt;
    if (!channel || !video) return;
    // Who has just spoken there isn't heard yet.
    if (g.ChatCtrl.secondsToWait(channel) || !this.begins(SGC2)) return g.ViewMgr.showTips(hastyShare);
    const label = SGC0[(this.m_curModel.getTypeById(this.vTypeId) ?? 0) - 1] ?? '';
    const [first, second] = video.fighter_list;
    g.ChatCtrl.Send10400(channel, shareToken('video', label, video.record_id.dataStr, first.name_1, second.name_1));
    this.snMsg(14043, { id: this.vTypeId, record_id: video.record_id });
  }

  /** None where he may not speak, which he is told. */
  private channelFor(target: VdoConst.ShareTarget): number | undefined {
    const level = g.RoleCtrl.getRoleLv();
    const refuse = (text: string) => void g.ViewMgr.showTips(text);
    if (target === EShare.world) return level < speakingLevel ? refuse(`${speakingLevel}级开启世界聊天`) : ChatChannel.World;
    if (target === EShare.guild) return g.RoleCtrl.getRoleInfo()?.isHasGuild ? ChatChannel.Guild : refuse('您暂时没有加入宗门');
    if (level < crossLevel) return refuse(`${crossLevel}级开启跨服聊天`);
    return g.FunOpenCtrl.check(FunOpenType.CHAT_CROSS_SER) ? ChatChannel.MixWorld : undefined;
  }

  private rv14043(answer: Answer<14043>) {
    if (this.change(answer, () => ({ share_num: answer.share_num }))) g.ViewMgr.showTips('分享成功');
  }

  // ---- watching: the report itself leads to where it shows

  replayGame(recordId?: int64): void {
    if (recordId) this.send14044(recordId);
  }

  send14044(record_id: int64): void {
    if (!g.FightCtrl.gCanFight(1)) return;
    if (!this.begins(SGC4)) return g.ViewMgr.showTips('您的播放速度过快，请稍后再试');
    this.snMsg(14044, { id: this.vTypeId, record_id });
  }

  private rv14044(answer: Answer<14044>) {
    this.change(answer, () => ({ play_num: answer.play_num }));
  }

  /** By a line of the chat. */
  send14045(record_id: int64): void {
    if (g.FightCtrl.gCanFight(1)) this.snMsg(14045, { record_id });
  }

  /** A battle that was watched has ended: the hall has nothing to add. */
  opRslt(_battle?: unknown): void {}

  // ---- what rows ask

  /** How many god animals somebody of such a level can have beside him. */
  getBOpenPos(level: number): number {
    return Number(tell('GACtrl', 'getPosCfg', level) ?? 0);
  }

  /** A tier of the ranked ladder. */
  getGradCfg(dan: number): Tier | undefined {
    return g.KfLolCtrl.getDanInfo(dan);
  }
}
