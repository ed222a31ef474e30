import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { HEROES_CHANGED_EVT } from '../../../core/lists/HeroConst.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { openFeature, type Way, way } from '../../../core/view/openFeature.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import {
  FUSION_CANDIDATE_DROPPED_EVT, FUSION_CANDIDATE_TICKED_EVT, FUSION_CANDIDATES_EVT, hFViewDtType, IHFuTIndex,
} from '../hero/HeroFuseConst.ts';
import { HeroItemSlot } from '../../../ui/heads/HeroItemSlot.ts';
import type { StillLife } from '../../../ui/parts/StillLife.ts';
import { EWayType } from '../../../ui/tips/TipsConst.ts';
import type { Candidate, CandidateList, MaterialNode } from './records.ts';

const recruiting = way('RecruitCtrl', 'showRecruitView');
const office = way('GnrlCtrl', 'openMainUi');

/** Where the player chooses whom he gives for a fusion or a conversion. */
export class HFuChUi extends Popup {
  declare heroList: List;
  declare emptyLabel: StillLife;
  declare countLabel: Label;
  declare okBtn: Button;
  declare autoBtn: Button;
  /** Lead to new heroes. */
  declare recruitBtn: DisplayObject;
  declare officeBtn: DisplayObject;
  private data?: MaterialNode;
  private readonly candidates = new ArrayCollection<Candidate>();

  constructor() {
    super('HFuChUiSk', g.HeroFuseCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.heroList.itemRenderer = HFuChIRdr;
    this.heroList.dataProvider = this.candidates;
    this.button(this.okBtn, () => {
      if (this.data) g.HeroFuseCtrl.saSUpData(this.data);
      this.onHide();
    });
    this.button(this.autoBtn, () => this.data && g.HeroFuseCtrl.autoChoice(this.data));
    this.button(this.recruitBtn, () => this.leave(recruiting));
    this.button(this.officeBtn, () => this.leave(office));
    this.aDEvtLit(FUSION_CANDIDATES_EVT, event => this.setDate(event.getData()), this);
    this.aDEvtLit(FUSION_CANDIDATE_TICKED_EVT, event => {
      const { data, num } = event.getData();
      this.count(num);
      this.tick(data.id);
    }, this);
    this.aDEvtLit(FUSION_CANDIDATE_DROPPED_EVT, event => this.tick(event.getData()), this);
    // Somebody may have left a line-up to be free for this.
    g.HeroCtrl.addEventListener(HEROES_CHANGED_EVT, g.HeroFuseCtrl.listCandidates, this);
  }

  private leave(way: Way) {
    openFeature(...way);
    this.onHide();
  }

  private setDate({ list, nodeData, num, type }: CandidateList) {
    this.data = nodeData;
    this.candidates.source = list;
    this.emptyLabel.visible = !list.length;
    this.emptyLabel.text = g.HeroFuseCtrl.missingFor(nodeData);
    this.currentState = type === hFViewDtType.fuse ? 'fuse' : 'tran';
    this.count(num);
  }

  private count(chosen: number) {
    this.countLabel.text = `已选择：${chosen}/${this.data?.num ?? 0}`;
  }

  /** He is chosen now, or no longer. */
  private tick(heroId: number | undefined) {
    const hero = this.candidates.source.find(({ id }) => id === heroId);
    if (!hero) return;
    const flag = hero.is_herofuse_choice === undefined ? 'is_herotran_choice' : 'is_herofuse_choice';
    hero[flag] = !hero[flag];
    this.candidates.itemUpdated(hero);
  }

  override onDestroy(): void {
    g.HeroCtrl.removeEventListener(HEROES_CHANGED_EVT, g.HeroFuseCtrl.listCandidates, this);
    disposeDataGroup(this.heroList);
    super.onDestroy();
  }
}

/** Somebody who can be given. Only the hero who rises himself may fight meanwhile. */
export class HFuChIRdr extends VRdBase<Candidate | undefined> {
  declare cp0: Group;
  private readonly slot: HeroItemSlot;

  constructor() {
    super();
    this.touchChildren = true;
    this.skinName = 'HFuChIRdrSk';
    this.slot = this.hold(Object.assign(new HeroItemSlot(this.cp0.getChildByName('item0') as Group), { wayType: EWayType.heroFuseChoiceUi }));
  }

  protected override dataChanged(): void {
    const { data, slot } = this;
    slot.updateData(data);
    if (!data) return;
    const isBusy = data.herofuse_choice_index !== IHFuTIndex.list1 && g.HeroCtrl.gLock(data);
    slot.setLockStatus(isBusy);
    slot.setSelect(!isBusy && !!(data.is_herofuse_choice || data.is_herotran_choice));
  }
}
