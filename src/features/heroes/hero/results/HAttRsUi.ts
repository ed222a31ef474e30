import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import { attrResultUiType, HERO_GROWTH_RESULT_EVT } from '../../../../core/lists/HeroConst.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { GuideStep } from '../../../home/guide/GuideCtrl.ts';
import type { HeroAttrResultVo } from '../records.ts';
import { HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import type { EffTitleView } from '../../../../ui/parts/EffTitleView.ts';
import { EWayType } from '../../../../ui/tips/TipsConst.ts';
import { HRltARen } from './HRltARen.ts';

/** The title, and how it goes on, of a promotion and of a star. */
const effects = {
  [attrResultUiType.tupo]: [EffID.EFF_1000033, EffID.EFF_1000034],
  [attrResultUiType.shengxing]: [EffID.EFF_1000031, EffID.EFF_1000032],
};
/** In ms: how the popup opens, when the rows and the talent come, and from when on a tap on the title closes it. */
const times = { open: 200, rows: 200, talent: 650, fade: 300, read: 3000 };
/** Where a talent of one line stands, and a longer one. */
const [lineHeight, forLine, forMore] = [30, 43, 83];

/** What a promotion or a star has brought a hero: his values before and after, and the talent that came with it. */
export class HAttRsUi extends Popup {
  declare titleView: EffTitleView;
  declare heroGroup: Group;
  /** As he was, and as he is. */
  declare lastHero: Group;
  declare crtHero: Group;
  declare list: List;
  declare talentCon: Group;
  declare talentGroup: Group;
  declare talentLabel: Label;
  /** The guide points at it. */
  declare guideClose: Group;
  private slots: HeroItemSlot[] = [];
  private isOpen = false;
  /** The title may be tapped away: who only taps on has had the time to read. */
  private isRead = false;
  /** What comes later waits on this. */
  private readonly turns = {};
  private step?: GuideStep;

  constructor() {
    super('HAttRsUiSk', g.HeroCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = HRltARen;
    this.list.visible = this.talentCon.visible = false;
    this.slots = [[this.lastHero, EWayType.normal], [this.crtHero, EWayType.heroChoiceUi]].map(([cell, wayType]) =>
      Object.assign(new HeroItemSlot(cell as Group), { wayType, isShowName: false }));
    this.addVTapLit(this.titleView, () => this.isRead && this.onHide());
    this.addVTapLit(this.guideClose, this.onHide);
    this.aDEvtLit(HERO_GROWTH_RESULT_EVT, event => this.show(event.getData()), this);
  }

  private show({ uitype, lastHeroData, curHeroData, tianfuLabel, list }: HeroAttrResultVo) {
    removeTweens(this.turns);
    const isStar = uitype === attrResultUiType.shengxing;
    setVisibleAndLayout(this.heroGroup, isStar);
    [lastHeroData, curHeroData].forEach((hero, i) => this.slots[i].updateData(isStar ? hero : undefined));
    this.titleView.scaleY = 0;
    tween(this.titleView).to({ scaleY: 1 }, times.open).call(() => this.opened(uitype));
    tween(this.turns).wait(times.rows).call(() => this.list.dataProvider = new ArrayCollection(list))
      .wait(times.read - times.rows).call(() => this.isRead = true);
    this.showTalent(tianfuLabel);
  }

  private opened(uitype: number) {
    const [enter, loop] = effects[uitype as keyof typeof effects];
    this.titleView.playEff(enter, loop, false);
    this.list.visible = this.isOpen = true;
    if (this.guideData1) this.guideProgress(this.guideData1);
  }

  private showTalent(text = '') {
    setVisibleAndLayout(this.talentCon, !!text);
    if (!text) return;
    setHtml(this.talentLabel, text);
    this.validateNow();
    this.talentGroup.y = this.talentLabel.textHeight > lineHeight ? forMore : forLine;
    removeTweens(this.talentGroup);
    this.talentGroup.alpha = 0;
    tween(this.talentGroup).wait(times.talent).to({ alpha: 1 }, times.fade);
  }

  // ---- closing

  override onHide(): void {
    if (!this.isOpen) return;
    if (this.step) super.onNextStep(this.step);
    this.step = undefined;
    super.onHide();
  }

  override guideProgress(step: GuideStep) {
    this.guideData1 = step;
    if (!this.isOpen) return undefined;
    this.guideClose.visible = true;
    this.step = step;
    this.guideData1 = undefined;
    g.GuideCtrl.openGuideUi(this.guideClose, step);
    return this.guideClose;
  }

  override onDestroy(): void {
    for (const one of [this.turns, this.titleView, this.talentGroup]) removeTweens(one);
    for (const slot of this.slots) slot.destroy();
    disposeDataGroup(this.list);
    this.titleView.destroy();
    super.onDestroy();
  }
}
