import { g } from '../../../core/g.ts';
import { EActType } from '../../../core/lists/NCityConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { MAIL_ITEMS_TAKEN_EVT, MAIL_LIST_EVT, MAIL_OPENED_EVT, MAIL_READ_EVT } from './EmailConst.ts';
import { attachmentsOf, isUntaken, type Mail, paraseInfo } from './records.ts';

class EmailModel extends ModelBase {}

const done = 1;

/** The mailbox: letters, some with something in them, and notices. */
export class EmailCtrl extends CtrlBase<EmailModel> {
  override m_curModel = new EmailModel();
  /** None before the first answer. */
  private mailDat?: { list: Mail[] };

  override regNetLit(): void {
    this.aNetLit(16000, this.recvMails);
    this.aNetLit(16003, this.recvDeleted);
    this.aNetLit(16005, this.recvTaken);
    this.aNetLit(16006, this.recvRead);
    this.aNetLit(16007, ({ error_code }) => error_code === done ? this.sendList() : g.GlobalCtrl.showErrorMsg(error_code));
    this.aNetLit(16099, ({ code }) => g.GlobalCtrl.showErrorMsg(code));
  }

  override reqDataBeforeEnter(): void {
    this.sendList();
  }

  override clearCtrlState(): void {
    this.mailDat = undefined;
  }

  // ---- screens

  openElUi(): void {
    if (g.FunOpenCtrl.check(FunOpenType.EMAIL, true)) this.showView(ViewConst.emailUi, ['email.json']);
  }

  openElInfoUi(mail: Mail): void {
    this.showViewThen(ViewConst.emailInfoUi, () => this.sendEvent(MAIL_OPENED_EVT, mail), ['email.json']);
  }

  openUrl(address: string): void {
    g.PlatformMgr.openUrl(address);
  }

  // ---- the server

  sendList(): void {
    this.snMsg(16000);
  }

  redMail(id: int64): void {
    this.snMsg(16002, { ids: [{ id }] });
  }

  delMail(id: int64): void {
    this.snMsg(16001, { ids: [{ id }] });
  }

  delAllMail(type: number): void {
    const ids = this.getDelListByType(type);
    if (ids) this.snMsg(16001, { ids: ids.map(id => ({ id })) });
  }

  takeMail(id: int64): void {
    this.snMsg(16004, { id });
  }

  takeAllMail(type: number): void {
    this.snMsg(16007, { type });
  }

  private recvMails({ mails }: Answer<16000>) {
    this.mailDat = { list: mails.map(paraseInfo) };
    this.listChanged();
  }

  private recvDeleted({ ids }: Answer<16003>) {
    if (!this.mailDat) return;
    this.mailDat.list = this.mailDat.list.filter(mail => !ids.some(({ id }) => id.isEqual(mail.id)));
    this.listChanged();
  }

  private listChanged() {
    this.checkRed();
    this.sendEvent(MAIL_LIST_EVT, this.mailDat!);
  }

  private recvRead({ ids }: Answer<16006>) {
    for (const { id } of ids) Object.assign(this.find(id) ?? {}, { status: 1 });
    this.checkRed();
    this.sendEvent(MAIL_READ_EVT, ids);
  }

  private recvTaken({ id }: Answer<16005>) {
    const mail = this.find(id);
    if (!mail) return;
    Object.assign(mail, { status: 1, fjStatus: 1 });
    for (const { baseInfo } of attachmentsOf(mail)) baseInfo.attach_status = 1;
    this.checkRed();
    this.sendEvent(MAIL_ITEMS_TAKEN_EVT, id);
  }

  private find(id: int64) {
    return this.mailDat?.list.find(mail => mail.id.isEqual(id));
  }

  // ---- what there is, by its kind

  getMailList(type: number): Mail[] | undefined {
    return this.mailDat?.list.filter(mail => mail.type === type);
  }

  /** Those that hold nothing any more. */
  getDelListByType(type: number): int64[] | undefined {
    const ids = this.getMailList(type)?.filter(mail => !isUntaken(mail)).map(({ id }) => id);
    return ids?.length ? ids : undefined;
  }

  isShowTabRed(type: number): boolean {
    return !!this.getMailList(type)?.some(({ status }) => !status);
  }

  isCanReward(type: number): boolean {
    return !!this.getMailList(type)?.some(isUntaken);
  }

  private checkRed() {
    const isOpen = (g.RoleCtrl.getRoleInfo()?.lev ?? -1) >= g.FunOpenCtrl.getFunOpenLev(FunOpenType.EMAIL);
    g.CityCtrl.setActBtnRed(EActType.email, isOpen && !!this.mailDat?.list.some(mail => !mail.status || isUntaken(mail)));
  }
}
