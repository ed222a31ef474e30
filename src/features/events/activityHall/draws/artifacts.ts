/** Operations of the hall's controller: artifacts are drawn, in the hall of the feast and in those of other weeks. */
import { g } from '../../../../core/g.ts';
import { ECjType } from '../../../../core/lists/RechargeConst.ts';
import { EShowType } from '../../../../core/lists/RecruitConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { BASE_ID_GODANIMAL_NUGGET } from '../../../../ui/item/PropsConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { type EventDraw, isWithinDay } from '../../halls/draws/EventDraw.ts';
import { HALL_ARTIFACT_DRAW_EVT, HALL_ARTIFACTS_TODAY_EVT } from '../DesenoActivityConst.ts';
import { goalStatus } from '../goals.ts';
import { isOpen, place } from '../../recruitEvents/standing.ts';

const getModel = () => g.DesenoActivityCtrl.getCurlModel();

/** From this level on players hear of it. */
const firstLevel = 80;
/** The quality that appears alone. */
const orange = 4;

export const artifactDraw: EventDraw = {
  name: '神器宝阁', token: BASE_ID_GODANIMAL_NUGGET, tokenIcon: 'tubiao_34', way: EShowType.godAnimalShootUp, counter: ECjType.sqbg,
  show: { effect: 1000222, scale: 4, revealed: 900 },
  record: () => getModel().scmd19071Data,
  row: () => getModel().artifacts.run(getModel().scmd19071Data?.unique_id),
  send: times => send19072(times),
  claim: stage => send19073(stage),
};

export function hearArtifacts(): void {
  const { DesenoActivityCtrl: ctrl } = g;
  ctrl.aNetLit(19071, record => {
    // What is over in one hall must not hide what has begun in another.
    const known = getModel().scmd19071Data;
    if (known && known.activity_id !== record.activity_id && isOpen(known) && !isOpen(record)) return void place(record, false);
    getModel().scmd19071Data = record;
    told();
    sdGACjEvt();
  });
  ctrl.aNetLit(19072, ({ res, msg, item_list, ...drawn }) => {
    if (!ctrl.isGranted({ res, msg })) return ctrl.drawing.end();
    update(drawn);
    const best = bestOf(item_list);
    ctrl.drawing.show(best ? () => g.GACtrl.showLtRslt(best) : undefined);
  });
  ctrl.aNetLit(19073, ({ res, msg, ...stages }) => ctrl.isGranted({ res, msg }) && update(stages));
}

function update(changed: object) {
  const record = getModel().scmd19071Data;
  if (!record) return;
  Object.assign(record, changed);
  told();
}

/** What is known has changed: its hall shows whether it is open, and whether something is to be done. */
function told() {
  const record = getModel().scmd19071Data!;
  if (g.RoleCtrl.getRoleLv() < firstLevel) return;
  const isRed = record.left_free_times > 0 || record.stage_list.some(({ status }) => status === goalStatus.due);
  if (place(record, isOpen(record), isOpen(record) && isRed)) getModel().sendEvent(HALL_ARTIFACT_DRAW_EVT);
}

/** The artifact of the highest quality among what was drawn. */
function bestOf(drawn: Answer<19072>['item_list']): number | undefined {
  const kinds = g.GACtrl.getLs();
  return drawn.findLast(({ base_id }) => kinds.includes(base_id) && g.PropsCtrl.getItemDataConfigByBaseId(base_id)?.color === orange)?.base_id;
}

export function send19071(activity_id: number): void {
  g.DesenoActivityCtrl.snMsg(19071, { activity_id });
}
/** Draws once or ten times, as long as the day allows it. */
export function send19072(times: number): void {
  if (!g.RechargeCtrl.getCjInfo(ECjType.sqbg) || !isWithinDay(ECjType.sqbg, times)) return;
  g.DesenoActivityCtrl.drawing.begin(() => g.DesenoActivityCtrl.snMsg(19072, { times }));
}
/** Takes what a number of draws has earned. */
export function send19073(stage: number): void {
  g.DesenoActivityCtrl.snMsg(19073, { stage });
}

/** How many were drawn today, for the page. */
export function sdGACjEvt(): void {
  const counter = g.RechargeCtrl.getCjInfo(ECjType.sqbg);
  if (counter) g.DesenoActivityCtrl.sendEvent(HALL_ARTIFACTS_TODAY_EVT, counter);
}

/** What it promises, and its rules. */
export function showHeroRecruitAwardInfoUi(): void {
  g.DesenoActivityCtrl.showView(ViewConst.godAnimalLottoShootUpAwardInfoUi);
}
