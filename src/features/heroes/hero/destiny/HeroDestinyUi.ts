import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import { HERO_DESTINY_EVT, HEROES_CHANGED_EVT } from '../../../../core/lists/HeroConst.ts';
import { ATTR_POS_INDEX } from '../../../../core/role/attributes.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { format } from '../../../../core/text/StringUtil.ts';
import { EBtnSoundType } from '../../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';
import { playOnce } from '../../../../ui/parts/playOnce.ts';

/** One of the six who carry destiny, and where he stands. */
interface Place {
  place: Group;
  level: Label;
  figure: BonesAni;
  /** Whom it shows, and how. */
  shown: string;
}

/** Destiny: the six who carry it, the level that they have reached together, and what the player makes of it for all his heroes. */
export class HeroDestinyUi extends ViewUiBase {
  declare levelLabel: Label;
  declare heroGroup: Group;
  declare masterLabel: Label;
  declare gainGroup: Group;
  declare hintLabel: Label;
  declare riseGroup: Group;
  declare riseBtn: Button;
  declare riseRed: DisplayObject;
  declare effectGroup: Group;
  declare helpBtn: DisplayObject;
  declare closeBtn: DisplayObject;
  private places: Place[] = [];

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.HeroCtrl;
    this.skinName = 'HeroDestinyUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.places = [0, 1, 2, 3, 4, 5].map(index => this.placeAt(index));
    this.button(this.riseGroup, this.rise);
    this.button(this.helpBtn, () => g.TipsCtrl.showTipsByNum(8507));
    this.button(this.closeBtn, () => this.onHide(), EBtnSoundType.voice3);
    this.aDEvtLit(HERO_DESTINY_EVT, event => {
      this.refresh();
      if (event.getData()) this.celebrate();
    }, this);
    this.aDEvtLit(HEROES_CHANGED_EVT, this.refresh, this);
    this.refresh();
  }

  private placeAt(index: number): Place {
    const place = this.heroGroup.getChildByName(`gpMod${index}`) as Group;
    const figure = (place.getChildByName('gpMod') as Group).addChild(new BonesAni());
    this.button(place, () => g.HeroCtrl.chkHeroDt(index));
    return { place, figure, level: place.getChildByName('lbLv') as Label, shown: '' };
  }

  private refresh() {
    const { destiny_lev, destiny_big_lev, hero_list = [] } = g.HeroCtrl.heroDestinyData;
    if (destiny_lev === undefined) return;
    this.levelLabel.text = `天命等级：${destiny_lev}级`;
    this.masterLabel.text = `${destiny_big_lev}级`;
    this.heroGroup.visible = hero_list.length > 0;
    this.places.forEach((place, index) => this.showHero(place, g.HeroCtrl.getHeroDataByHeroId(hero_list[index]?.id ?? 0), index));
    this.showGains();
  }

  /** The last of them is the one for whom the others wait. */
  private showHero(one: Place, hero: HeroVo | null, index: number) {
    one.place.visible = !!hero;
    if (!hero) return;
    const { base_id, star, wakeLev, lev } = hero;
    const skin = g.HeroCtrl.getSkinId(base_id);
    const now = [base_id, skin, wakeLev].join();
    if (now !== one.shown) g.GlobalCtrl.getHBonesAni(one.figure, base_id, star, skin, wakeLev);
    one.shown = now;
    Object.assign(one.level, { text: `${lev}级`, style: index === this.places.length - 1 ? 'newfontStyle3' : 'newfontStyle2', size: 20 });
  }

  private showGains() {
    const { destiny_big_lev = 0 } = g.HeroCtrl.heroDestinyData;
    const gains = g.HeroCtrl.getHeroDestinyLvConfig(destiny_big_lev)?.attr;
    const next = g.HeroCtrl.getNextDestiny();
    for (const id of ATTR_POS_INDEX) (this.gainGroup.getChildByName(`gain${id}`) as Label).text = `${gains?.[id] ?? 0}`;
    this.hintLabel.visible = !!next;
    if (next) {
      const level = `<font color='#2D8948'>${next.need_all_hero_lv}</font>`;
      setHtml(this.hintLabel, format('点击修士可前往升级，所有修士达到[0]级时激活天命大师[1]级', level, next.lv));
    }
    this.riseBtn.enabled = !!next;
    this.riseBtn.label = next ? '升级' : '已满级';
    this.riseRed.visible = g.HeroCtrl.getHeroDestinyRed();
  }

  private rise() {
    const next = g.HeroCtrl.getNextDestiny();
    if (g.HeroCtrl.getHeroDestinyRed()) g.HeroCtrl.send31902();
    else if (next) g.ViewMgr.showTips(format('所有修士达到[0]级时可激活天命大师[1]级', next.need_all_hero_lv, next.lv));
  }

  private celebrate() {
    disposeDataGroup(this.effectGroup);
    for (const effect of [EffID.EFF_1000020, EffID.EFF_1000021]) playOnce(this.effectGroup, effect);
  }

  override onDestroy(): void {
    for (const { figure } of this.places) figure.destroy();
    disposeDataGroup(this.effectGroup);
    super.onDestroy();
  }
}
