import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { FriendAnimal } from '../openings.ts';
import type { AnimalSkillRow } from '../rows.ts';
import { CAN_WAKE_STAR } from '../SpiritAnimalConst.ts';
import type { SpiritAnimalSkillImgItem } from '../SpiritAnimalSkillImgItem.ts';

/** The card of an animal: as another player has it, else at its best. */
export class SpiritAnimalInfoUi extends Popup {
  declare exData: { baseId: number; friendGodAnimalInfo?: FriendAnimal };
  declare goodItem: Group;
  declare crtSkilltem: SpiritAnimalSkillImgItem;
  declare stageLb: Label;
  declare nameLb: Label;
  declare desLb: Label;
  private readonly slot: ItemSlot;
  /** Its skill. */
  private maxSkillCofVo?: AnimalSkillRow;

  constructor() {
    super('SpiritAnimalInfoUiSkin', g.SpiritAnimalCtrl, 'panel');
    this.slot = new ItemSlot(this.goodItem);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.crtSkilltem, () => {
      const { base_id, skill_lv } = this.maxSkillCofVo ?? {};
      if (base_id) g.SpiritAnimalCtrl.openSpiritAnimalSkillTips(base_id, Number(skill_lv), true);
    });
  }

  override onShow(): void {
    super.onShow();
    const { baseId: base_id, friendGodAnimalInfo: other } = this.exData;
    const tables = g.SpiritAnimalCtrl.getCurlModel();
    const star = other?.star ?? tables.getSpiritAnimalAwakeDataVo(base_id)?.star_limit ?? CAN_WAKE_STAR;
    const stage = other?.lev ?? tables.getSpiritAnimalUpStageDataVoBaseIdArr(base_id)?.at(-1)?.stage ?? 0;
    this.stageLb.text = `${stage}阶`;
    this.slot.updateData({ base_id, star });
    this.nameLb.text = tables.getSpiritAnimalUpStarVoBy_BaseId_Star_Star_lv(base_id, star, 0)?.name ?? '';
    this.showSkill(other ? tables.getSpiritAnimalSkillDataMinSkillCofVo(base_id, star) : tables.getSpiritAnimalSkillDataVoBy_BaseId_Star(base_id, star));
  }

  private showSkill(row: AnimalSkillRow | undefined) {
    this.maxSkillCofVo = row;
    if (!row) return;
    const isAwake = row.star > CAN_WAKE_STAR;
    this.crtSkilltem.data = { animalBaseId: row.base_id, skillLv: Number(row.skill_lv), isAwake };
    this.desLb.text = isAwake ? row.wake_up_skill_desc : row.skill_desc;
  }

  override onDestroy(): void {
    this.slot.destroy();
    super.onDestroy();
  }
}
