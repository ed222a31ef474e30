/** Rows that tell what animals add. */
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { getAttArr } from '../../../../core/role/AttrNameConst.ts';
import type { AttVo } from '../../../../core/role/AttVo.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { AnimalBookRow, AnimalStageRow } from '../rows.ts';

interface SpiritAnimalAttItemVo {
  attVo?: AttVo;
}

/** An attribute and its value. */
export class SpiritAnimalAttItem extends VRdBase<SpiritAnimalAttItemVo> {
  declare nameLb: Label;
  declare valueLb: Label;

  constructor(skinName = 'SpiritAnimalAttItemSkin') {
    super();
    this.skinName = skinName;
  }

  protected override dataChanged(): void {
    const { attVo } = this.data ?? {};
    if (!attVo) return;
    this.nameLb.text = attVo.attName;
    this.valueLb.text = attVo.valueStr;
  }
}

type SpiritAnimalAttPreviewAttItemVo = SpiritAnimalAttItemVo;

/** The same for a level of the handbook. */
class SpiritAnimalAttPreviewAttItem extends SpiritAnimalAttItem {
  constructor() {
    super('SpiritAnimalAttPreviewAttItemSkin');
  }
}

interface SpiritAnimalAttPreviewItemVo {
  cofVo: AnimalBookRow;
  tmpAttrList: AttVo[];
}

/** A level of an entry in the handbook, and all that it gives. */
export class SpiritAnimalAttPreviewItem extends VRdBase<SpiritAnimalAttPreviewItemVo> {
  declare titleLb: Label;
  declare attList: List;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalAttPreviewItemSkin';
    this.attList.itemRenderer = SpiritAnimalAttPreviewAttItem;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { cofVo: { star }, tmpAttrList } = this.data;
    this.titleLb.text = star ? `${star}星属性加成` : '激活属性';
    this.attList.dataProvider = new ArrayCollection(tmpAttrList.map((attVo): SpiritAnimalAttPreviewAttItemVo => ({ attVo })));
  }

  override vRDestroy(): void {
    disposeDataGroup(this.attList);
    super.vRDestroy();
  }
}

interface SpiritAnimalAttTalentItemVo {
  cofVo: AnimalStageRow;
  isAct: boolean;
}

/** What a stage says that it gives: "【3阶激活】：灵兽伤害加成+2%". */
export function stageLine({ stage, stage_attr }: AnimalStageRow): string {
  const [first] = getAttArr(stage_attr);
  return `【${stage ? `${stage}阶` : '初始'}激活】：灵兽${first.attName}+${first.valueStr}`;
}

/** A stage, reached or not. */
export class SpiritAnimalAttTalentItem extends VRdBase<SpiritAnimalAttTalentItemVo> {
  declare desLb: Label;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalAttTalentItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.currentState = this.data.isAct ? 'hasAct' : 'noAct';
    this.desLb.text = stageLine(this.data.cofVo);
  }
}
