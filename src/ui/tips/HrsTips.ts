import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/display/Image.ts';
import type { Label } from '../../engine/text/Label.ts';
import { ArrayCollection } from '../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../engine/ui/Button.ts';
import type { List } from '../../engine/ui/List.ts';
import type { Scroller } from '../../engine/ui/Scroller.ts';
import { g } from '../../core/g.ts';
import { ICType } from '../../core/lists/HeroConst.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../core/utils/display.ts';
import type { WornPiece } from '../../features/heroes/hero/gear/pieces.ts';
import type { HeroHead } from '../heads/ComHeroHeadSlot.ts';
import { BagGAwIRen3 } from '../item/rows.ts';
import { GearTips } from './GearTips.ts';
import { HeroRow } from './HeroRow.ts';
import type { MountTip } from './records/mounts.ts';
import { attributeText } from './records/words.ts';
import { EWayType, MOUNT_TIP_EVT } from './TipsConst.ts';
import { YsTxtItRen } from './YsTips.ts';

/** From so many stars on the end of the list shows. */
const lastStars = 3;

/** A mount: its attributes, the skills of its stars, and the heroes whom it suits. */
export class HrsTips extends GearTips {
  declare cellGroup: Group;
  declare limitLb: Label;
  declare scroller: Scroller;
  declare skillList: List;
  declare heroScroller: Scroller;
  declare heroList: List;
  declare emptyNotice: Label;
  declare rebirthBtn: Button;
  declare downBtn: Button;
  declare changeBtn: Button;
  declare trainBtn: Button;
  declare changeRed: Image;
  declare trainRed: Image;
  private hrsTipsDt!: MountTip;
  private readonly cell = new BagGAwIRen3(true);

  constructor() {
    super('HrsTipsSk');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cellGroup.addChild(this.cell);
    this.skillList.itemRenderer = YsTxtItRen;
    this.heroList.itemRenderer = HrsTipsRd;
    this.onRecord(MOUNT_TIP_EVT, this.showMount);
    this.onTap(this.rebirthBtn, () => g.HeroCtrl.opHrsReUi(this.mount.id));
    this.onTap(this.downBtn, () => g.HeroCtrl.sd20056(this.mount.hero_id, this.mount.pos));
    this.onTap(this.changeBtn, () => g.HeroCtrl.openHeroChoiceSilkUi(this.mount, this.mount.pos, ICType.hrs));
    this.onTap(this.trainBtn, () => g.HeroCtrl.opHrsTrn(this.mount));
  }

  /** It has buttons only where the player owns it. */
  private get mount() {
    return this.hrsTipsDt.hrsDt as WornPiece;
  }

  private showMount(record: MountTip, heroes: SuitedHero[], attributes: { key: number; curValue: number }[], reds: boolean[]) {
    const { baseDt, hrsDt, strType = '', descLs, wType, star = 0 } = this.hrsTipsDt = record;
    this.showItem(baseDt);
    this.cell.updateData(hrsDt ?? [], baseDt);
    this.limitLb.text = strType;
    for (let place = 0; place < 4; place++) {
      const one = attributes[place];
      Object.assign(this.getChildByName(`lbAtt${place}`)!, { text: one ? attributeText(one.key, one.curValue) : '' });
    }
    this.skillList.dataProvider = new ArrayCollection(descLs);
    this.heroList.dataProvider = new ArrayCollection(heroes);
    setVisibleAndLayout(this.heroScroller, heroes.length > 0);
    setVisibleAndLayout(this.emptyNotice, !heroes.length);
    this.offer(...wType === EWayType.hrsRd ? [this.downBtn, this.changeBtn, this.trainBtn]
      : wType === EWayType.backpack ? [this.rebirthBtn] : []);
    this.changeRed.visible = !!reds[0];
    this.trainRed.visible = !!reds[1];
    this.showSkillOf(star);
  }

  /** Scrolls to the skill that the mount has now. */
  private showSkillOf(star: number) {
    this.validateNow();
    const row = this.skillList.getRow(star);
    this.scroller.scrollV = star >= lastStars || !row ? this.scroller.contentHeight : Math.max(0, row.y - 10);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.cell.destroy();
    disposeDataGroup(this.skillList);
    disposeDataGroup(this.heroList);
  }
}

/** What the controller tells of a hero whom a mount suits. */
type SuitedHero = HeroHead & { name: string; star: number };

export class HrsTipsRd extends HeroRow<SuitedHero> {
  constructor() {
    super('HrsTipsRdSk');
  }

  protected override dataChanged(): void {
    if (this.data) this.showHero(this.data);
  }
}
