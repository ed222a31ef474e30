import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { joined } from '../../../core/utils/join.ts';
import * as beast from './beast.ts';
import * as openings from './openings.ts';
import { PropitiousActivityModel } from './PropitiousActivityModel.ts';

/** The lucky beast that guilds feed during festivals, and the hall of events that has its name. */
export class PropitiousActivityCtrl extends joined(CtrlBase<PropitiousActivityModel>, beast, openings) {
  override m_curModel = new PropitiousActivityModel();

  override regNetLit(): void {
    this.hearBeast();
  }

  override clearCtrlState(): void {
    this.m_curModel.clearCtrlState();
  }
}
