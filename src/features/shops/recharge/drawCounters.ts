/** Operations of the recharges' controller: how many draws of each kind a day allows. */
import { g, tell } from '../../../core/g.ts';
import { ECjType } from '../../../core/lists/RechargeConst.ts';
import type { Answer } from '../../../net/schema/index.ts';

/** How many draws were made today, and how many there can be. */
export interface DrawCounter {
  type: number;
  cur: number;
  max: number;
}

/** Who shows the draws of a kind. */
const owners: { readonly [kind: number]: () => void } = {
  [ECjType.jg1]: () => tell('RecruitCtrl', 'upDayNums', ECjType.jg1),
  [ECjType.jg2]: () => tell('RecruitCtrl', 'upDayNums', ECjType.jg2),
  [ECjType.jg3]: () => tell('RecruitCtrl', 'upDayNums', ECjType.jg3),
  [ECjType.jjf]: () => tell('GnrlCtrl', 'upDayNums'),
  [ECjType.sxsq]: () => tell('GACtrl', 'upDayNums'),
  [ECjType.xb]: () => tell('XunBCtrl', 'upDayNums'),
  [ECjType.xszm]: () => tell('SwingGiftCtrl', 'upDayNums'),
  [ECjType.xjzm]: () => tell('SwingGiftCtrl', 'sdXjzmCjEvt'),
  [ECjType.dhmb]: () => tell('MidAutumnActivityCtrl', 'sdDhmbCjEvt'),
  [ECjType.tgys]: () => tell('SwingGiftCtrl', 'sdTgysCjEvt'),
  [ECjType.sqbg]: () => tell('DesenoActivityCtrl', 'sdGACjEvt'),
  [ECjType.xbxjzm]: () => tell('SwingGiftCtrl', 'sdXbXjzmCjEvt'),
};

export function sd12390(): void {
  g.RechargeCtrl.snMsg(12390);
}

export function rv12390({ stat_list }: Answer<12390>): void {
  for (const { type, today_num: cur, max } of stat_list) {
    g.RechargeCtrl._cjInfos.set(type, { type, cur, max });
    owners[type]?.();
  }
}

/** The draws of an `ECjType`; null before the server has told them. */
export function getCjInfo(kind: number): DrawCounter | null {
  return g.RechargeCtrl._cjInfos.get(kind) ?? null;
}
