import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { color, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { loopEffect } from '../../../../ui/parts/loopEffect.ts';
import { Artefact } from '../../../companions/godAnimals/screens/Artefact.ts';
import { DrawInfoUi } from '../../halls/draws/DrawInfoUi.ts';
import { DrawPage } from '../../halls/draws/DrawPage.ts';
import { HALL_ARTIFACT_DRAW_EVT, HALL_ARTIFACTS_TODAY_EVT } from '../DesenoActivityConst.ts';
import { artifactDraw } from './artifacts.ts';

const getModel = () => g.DesenoActivityCtrl.getCurlModel();

/** The light in which the promised artifact hovers. */
const aura = 1000223;

/** The pavilion of artifacts: one of the finest is promised after so many draws. */
export class GodAnimalLottoShootUpUi extends DrawPage {
  declare nameLab: Label;
  declare numLab: Label;
  /** What all draws of this run add up to. */
  declare curProValueLab: Label;
  declare recordBtn: DisplayObject;
  declare modelGroup: Group;
  declare effectGroup2: Group;
  private readonly artefact: Artefact;

  /** In each hall it belongs to another activity. */
  constructor(activity: number) {
    super('GodAnimalLottoShootUpSkin', g.DesenoActivityCtrl, artifactDraw, activity);
    this.artefact = new Artefact(this.modelGroup);
    Object.assign(loopEffect(this.effectGroup2, aura), { scaleX: 2, scaleY: 2 });
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { freeBtn1, onceBtn1, onceBtn2 } = this.draws;
    [freeBtn1.label, onceBtn1.label, onceBtn2.label] = ['免费抽取', '抽取一次', '抽取十次'];
    this.act(this.recordBtn, () => {
      const record = getModel().scmd19071Data;
      if (record) this.watch(record.record_id);
    });
    this.aDEvtLit(HALL_ARTIFACT_DRAW_EVT, this.refresh, this);
    this.aDEvtLit(HALL_ARTIFACTS_TODAY_EVT, this.showToday, this);
  }

  override onShow(): void {
    super.onShow();
    g.DesenoActivityCtrl.send19071(this.activity);
  }

  protected override showAward(): void {
    g.DesenoActivityCtrl.showHeroRecruitAwardInfoUi();
  }

  protected override refresh(): void {
    super.refresh();
    const [record, row] = [getModel().scmd19071Data, artifactDraw.row()];
    if (!record || !row) return;
    this.nameLab.text = row.name;
    setHtml(this.numLab, `剩余${color(record.left_artifact_times, '#8bff70')}次必出${row.name}`);
    this.curProValueLab.text = `宝阁值:${record.cur_stage}`;
    this.artefact.show(Number(row.show_item));
    this.countTo(record.end_time);
    this.showToday();
  }

  override onDestroy(): void {
    this.artefact.clear();
    super.onDestroy();
  }
}

export class GodAnimalLottoShootUpAwardInfoUi extends DrawInfoUi {
  constructor() {
    const { artifacts: table, scmd19071Data: record } = getModel();
    const run = record?.unique_id;
    const { name, show_item } = table.run(run) ?? {};
    const [best, ...others] = table.grades(run);
    super(g.DesenoActivityCtrl, { table, run, times: record, prizes: [Number(show_item)], grades: [{ ...best, name: `${best?.name}：${name}` }, ...others] });
  }
}
