import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HandbookHero } from '../records.ts';
import { HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { EWayType } from '../../../../ui/tips/TipsConst.ts';

/** The heroes of a quality. */
export interface HHBTuJianItemVo {
  quality: number;
  bookVoArr: HandbookHero[];
}

/** The pictures of the qualities' names. */
const titles: Record<number, string> = { 1: 'dj_ling', 2: 'dj_xuan', 3: 'dj_xian', 4: 'dj_shen', 5: 'dj_sheng' };

/** All heroes of a quality, four in a row, under its name. */
export class HHBTuJianItem extends VRdBase<HHBTuJianItemVo | undefined> {
  declare titleImg: CustomImage;
  declare goodsList: List;

  constructor() {
    super();
    this.skinName = 'HeroTuJIanItemSlotSkin';
    this.goodsList.itemRenderer = HHBItem;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { quality, bookVoArr } = this.data;
    this.titleImg.loadRemoteIcon(`assets/ui/hero/${titles[quality] ?? titles[4]}.png`, true);
    this.goodsList.dataProvider = new ArrayCollection([...bookVoArr]);
  }

  override vRDestroy(): void {
    disposeDataGroup(this.goodsList);
    super.vRDestroy();
  }
}

/** A kind of hero: whether its entry can be activated, or gain a star, or nobody has ever had it. */
export class HHBItem extends VRdBase<HandbookHero | undefined> {
  private readonly slot: HeroItemSlot;

  constructor() {
    super();
    this.skinName = 'HeroItemSlotSkin';
    this.slot = this.hold(Object.assign(new HeroItemSlot(this), { wayType: EWayType.tuJian, isShowLev: false }));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { base_id, stage, lev, career, wakeLev, isActivate, base_data: { guide_reward, is_core } } = this.data;
    const entry = g.HeroCtrl.getHeroTuJianListById(base_id);
    const isWaiting = !!entry && entry.star < entry.max_star;
    const { slot } = this;
    slot.updateData(Object.assign({ base_id, stage, lev, career, wakeLev }, { star: isActivate ? entry!.star : this.data.star }));
    slot.setJiHuo(isWaiting && !isActivate, guide_reward[0]?.num);
    slot.setShengXing(isWaiting && isActivate);
    slot.setGray(isWaiting || !entry);
    slot.setHave(!entry);
    slot.setIsHeXin(is_core === 1);
    slot.showRed(isWaiting);
    slot.setOpHeroHBMUi(true);
  }
}
