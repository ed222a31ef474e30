import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { ADVENTURE_FIGHTER_EVT, ADVENTURE_GUARD_EVT } from '../AdvConst.ts';
import type { AdvFightVo } from '../records.ts';
import { AdvHeroSlot, selectHero } from './AdvHeroSlot.ts';

/** Before a fight: the guard, and who goes against it. */
export class AdvFightUi extends Popup {
  declare itemGroup: Group;
  declare leftItem: Group;
  declare rightItem: Group;
  declare nameLabel: Label;
  declare powerLabel: Label;
  declare btn: Button;
  private m_data?: AdvFightVo;
  private readonly slots: AdvHeroSlot[];
  private readonly own: AdvHeroSlot;
  private readonly guard: AdvHeroSlot;

  constructor() {
    super('AdvFightUiSk', g.AdvCtrl, 'panel');
    this.slots = [0, 1, 2, 3, 4, 5].map(place => new AdvHeroSlot(this.itemGroup.getChildByName(`item${place}`) as Group));
    [this.own, this.guard] = [this.leftItem, this.rightItem].map(view => new AdvHeroSlot(view, true));
    for (const one of this.all) one.updateData();
  }

  private get all() {
    return [...this.slots, this.own, this.guard];
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.btn, () => this.m_data && g.AdvCtrl.send11066(this.m_data.gridId));
    this.aDEvtLit(ADVENTURE_GUARD_EVT, event => this.show(event.getData()), this);
    this.aDEvtLit(ADVENTURE_FIGHTER_EVT, event => {
      const [heroId, hero] = event.getDataArray();
      this.choose(heroId);
      if (hero) this.own.updateData(hero);
    }, this);
  }

  private show(fight: AdvFightVo) {
    this.m_data = fight;
    const { heroList, myData, bossData } = fight;
    this.own.updateData(myData);
    this.guard.updateData(bossData);
    this.nameLabel.text = bossData?.heroDt.name ?? '';
    for (const [place, slot] of this.slots.entries()) slot.updateData(heroList[place]);
    this.choose(myData?.heroDt.id ?? 0);
  }

  private choose(heroId: number) {
    this.powerLabel.text = `${selectHero(this.slots, heroId)?.heroDt.fc ?? 0}`;
  }

  override onDestroy(): void {
    for (const one of this.all) one.destroy();
    super.onDestroy();
  }
}
