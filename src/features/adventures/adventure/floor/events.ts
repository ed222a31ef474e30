/** Operations of the adventure's controller: what a tap on a cell leads to, and the talks, choices and boxes that lie there. */
import { g } from '../../../../core/g.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer, Ask } from '../../../../net/schema/index.ts';
import * as AdvConst from '../AdvConst.ts';
import type { AdvBoxVo, AdvGridVo } from '../records.ts';


export function regEvents(): void {
  g.AdvCtrl.aNetLit(11072, recvTalk);
  g.AdvCtrl.aNetLit(11073, answer => void g.AdvCtrl.isGranted(answer));
}

// ---- taps

export const clkNmlGrid = (grid: AdvGridVo): void => eventHandler(grid);
export const clkBossGrid = (grid: AdvGridVo): void => eventHandler(grid);

const fight = (grid: AdvGridVo) => g.AdvCtrl.send11077(grid);
const talk = ({ id: grid_id }: AdvGridVo) => g.AdvCtrl.snMsg(11072, { grid_id });

/** By the kind of the event; all others do nothing. */
const ways: Readonly<Record<number, ((grid: AdvGridVo) => void) | undefined>> = {
  [AdvConst.EVT1_SGC]: fight, [AdvConst.EVT2_SGC]: fight, [AdvConst.EVT3_SGC]: fight, [AdvConst.EVT4_SGC]: fight, [AdvConst.EVT100_SGC]: fight,
  [AdvConst.EVT9_SGC]: openEnterUi, [AdvConst.EVT10_SGC]: openEnterUi,
  [AdvConst.EVT14_SGC]: talk, [AdvConst.EVT15_SGC]: talk,
  [AdvConst.EVT17_SGC]: openBoxUi,
  [AdvConst.EVT22_SGC]: grid => g.AdvCtrl.openMorraUi(grid),
  [AdvConst.EVT23_SGC]: ({ id }) => g.AdvCtrl.send11063(id),
  [AdvConst.EVT24_SGC]: ({ id }) => g.AdvCtrl.send11067(id),
  [AdvConst.EVT25_SGC]: ({ id }) => g.AdvCtrl.send11091(id),
  [AdvConst.NEXT_SGC]: climb,
};

function eventHandler(grid: AdvGridVo | undefined): void {
  if (grid?.atOpen) g.AdvCtrl.send11063(grid.id);
  else if (grid && !grid.isFsh) ways[grid.eType]?.(grid);
}

function climb({ id }: AdvGridVo) {
  const str = '进入下一层后，将无法返回该层，是否进入？';
  g.AlertCtrl.confirm(str, () => g.AdvCtrl.send11063(id));
}

// ---- quizzes begin at a door of their own

function openEnterUi({ id }: AdvGridVo): void {
  g.AdvCtrl.ansrGridId = id;
  g.AdvCtrl.showView(ViewConst.adventureEnterUi, AdvConst.resources);
}

export function closeEnterUi(): void {
  g.AdvCtrl.closeView(ViewConst.adventureEnterUi);
}

// ---- talks with three answers, and choices between two

function recvTalk(data: Answer<11072>) {
  const grid = g.AdvCtrl.getGridDtById(data.grid_id);
  if (grid?.eType === AdvConst.EVT14_SGC) {
    g.AdvCtrl.showViewThen(ViewConst.adventureTalkUi, () => g.AdvCtrl.sendEvent(AdvConst.ADVENTURE_TALK_EVT, { data }), AdvConst.resources);
  } else if (grid?.eType === AdvConst.EVT15_SGC) {
    g.AdvCtrl.showViewThen(ViewConst.adventureEventUi, () => g.AdvCtrl.sendEvent(AdvConst.ADVENTURE_CHOICE_EVT, { data }), AdvConst.resources);
  }
}

export function send11073(choice: Ask<11073>): void {
  g.AdvCtrl.snMsg(11073, choice);
}

export function closeTalkUi(): void {
  g.AdvCtrl.closeView(ViewConst.adventureTalkUi);
}

export function closeEventUi(): void {
  g.AdvCtrl.closeView(ViewConst.adventureEventUi);
}

// ---- boxes

const key = 1001080;
const contents = [100020, 100030, 100040, 100050, 100060];

function openBoxUi({ id: grid_id }: AdvGridVo): void {
  g.AdvCtrl.box_grid_id = grid_id;
  const box = (): AdvBoxVo => ({
    grid_id, item_list: contents.map(base_id => [{ base_id, quantity: 2 }]), need_base: { base_id: key, quantity: 0 },
    has_num: g.PropsCtrl.findGoodsNum(key),
  });
  g.AdvCtrl.showViewThen(ViewConst.adventureBoxUi, () => g.AdvCtrl.sendEvent(AdvConst.ADVENTURE_BOX_EVT, box()), AdvConst.resources);
}

export function boxOpen(): void {
  if (!g.PropsCtrl.findGoodsNum(key)) return g.ViewMgr.showTips('钥匙数量不足！');
  g.AdvCtrl.send11063(g.AdvCtrl.box_grid_id);
  closeBoxUi();
}

function closeBoxUi(): void {
  g.AdvCtrl.closeView(ViewConst.adventureBoxUi);
}
