import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { HANDBOOK_HERO_SHOWN_EVT, HERO_HANDBOOK_EVT } from '../../../../core/lists/HeroConst.ts';
import { setComponentGray, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { HandbookEntry } from './entries.ts';
import type { HandbookRecord } from '../records.ts';
import { HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import { EItemType, EWayType } from '../../../../ui/tips/TipsConst.ts';
import { gainsOfStar } from './gains.ts';

const isWaiting = ({ star, max_star }: HandbookEntry) => star < max_star;

/** An entry of the handbook: it is activated here, and gains its stars; then the next one follows that waits for the player. */
export class HeroTJSJTips extends Popup {
  declare window: Group;
  /** An entry before and after its next step; or one that has come as far as it can. */
  declare stepGroup: Group;
  declare mostGroup: Group;
  declare nowHero: Group;
  declare nextHero: Group;
  declare mostHero: Group;
  declare nowGains: Group;
  declare nextGains: Group;
  declare mostGains: Group;
  declare rewardGroup: Group;
  declare rewardLabel: Label;
  declare activateBtn: Button;
  declare starUpBtn: Button;
  declare nextBtn: Button;
  private cells: HeroItemSlot[] = [];
  private hero?: HandbookRecord;

  constructor() {
    super('HeroTJSJTipsSkin', g.HeroCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTweenObject(this.window);
    this.cells = [this.nowHero, this.nextHero, this.mostHero].map(view => Object.assign(new HeroItemSlot(view), {
      wayType: EWayType.heroChoiceUi, itemType: EItemType.itemType, isShowLev: false,
    }));
    this.button(this.activateBtn, () => this.hero && g.HeroCtrl.send20067(this.hero.base_id));
    this.button(this.starUpBtn, () => this.hero && g.HeroCtrl.send20068(this.hero.base_id));
    this.button(this.nextBtn, this.goOn);
    this.aDEvtLit(HANDBOOK_HERO_SHOWN_EVT, event => this.show(event.getDataArray()![0]), this);
    this.aDEvtLit(HERO_HANDBOOK_EVT, this.goOn, this);
    g.HeroCtrl.exeHBMUi();
  }

  override onDestroy(): void {
    for (const cell of this.cells) cell.destroy();
    super.onDestroy();
  }

  /** All that wait for the player, core heroes first. */
  private get waiting() {
    return (g.HeroCtrl.getHeroTuJianList() ?? []).filter(isWaiting);
  }

  /** The same entry, as long as it has a next step; then one to activate, then one of the same faction. */
  private goOn() {
    if (!this.hero) return;
    const { hero, waiting } = this;
    const realmOf = (baseId: number) => g.HeroCtrl.getHeroBaseByBaseId(baseId)?.realm;
    const next = waiting.find(one => one.base_id === hero.base_id) ?? waiting.find(one => !one.star)
      ?? waiting.find(one => realmOf(one.base_id) === realmOf(hero.base_id)) ?? waiting[0];
    this.show(next ? { ...hero, base_id: next.base_id, career: g.HeroCtrl.getHeroBaseByBaseId(next.base_id)?.career } : hero);
  }

  private show(hero: HandbookRecord) {
    this.hero = hero;
    const row = g.HeroCtrl.getHeroBaseByBaseId(hero.base_id);
    if (!row) return;
    const entry = g.HeroCtrl.getHeroTuJianListById(hero.base_id);
    const star = entry?.star ?? 0;
    const isMost = star >= row.max_star;
    const next = star ? Math.min(star + 1, row.max_star) : row.star;
    setVisibleAndLayout(this.stepGroup, !isMost);
    setVisibleAndLayout(this.mostGroup, isMost);
    [star || row.star, next, star].forEach((stars, i) => this.cells[i].updateData({ ...hero, star: stars }));
    const gains = [[this.nowGains, star], [this.nextGains, next], [this.mostGains, star]] as const;
    for (const [group, stars] of gains) this.showGains(group, Math.min(stars, row.max_star));
    this.rewardLabel.text = `${row.guide_reward[0]?.num ?? 0}`;
    this.offer(entry);
  }

  private showGains(group: Group, star: number) {
    gainsOfStar(star).forEach((value, i) => (group.getChildByName(`gain${i}`) as Label).text = `+${value}`);
  }

  /** The one button for what can be done now. */
  private offer(entry: HandbookEntry | null) {
    const canActivate = !!entry && !entry.star;
    const canRise = !!entry?.star && isWaiting(entry);
    this.rewardGroup.visible = this.activateBtn.visible = canActivate;
    this.starUpBtn.visible = canRise;
    this.nextBtn.visible = !canActivate && !canRise;
    setComponentGray(this.nextBtn, this.waiting.length > 0, true);
  }
}
