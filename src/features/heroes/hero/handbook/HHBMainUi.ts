import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import * as HeroConst from '../../../../core/lists/HeroConst.ts';
import { EBtnSoundType } from '../../../../core/utils/clickEffect.ts';
import { filling } from '../../../../core/view/Pages.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { IdleShow } from '../figures/IdleShow.ts';
import type { HandbookRecord } from '../records.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import type { MiddleStar } from '../../../../ui/parts/MiddleStar.ts';
import { fillHeight } from '../pages/heroEffects.ts';
import type { HeroResonanceGroupUi } from '../pages/HeroResonanceGroupUi.ts';
import { HHBInfoUi } from './HHBInfoUi.ts';

/** A kind of hero as far as it can come: how it looks, and on a sheet below what it can do. */
export class HHBMainUi extends ViewUiBase {
  declare closeBtn: DisplayObject;
  /** His name, his stars and who goes with him. */
  declare headGp: Group;
  declare leftBtn: DisplayObject;
  declare rightBtn: DisplayObject;
  declare heroModellCon: Group;
  declare nameLabel: Label;
  declare positionLabel: Label;
  declare realmImg: Image;
  declare careerImg: Image;
  declare careerLabel: Label;
  declare qualityBg: Image;
  declare qualityImg: Image;
  declare middleStar: MiddleStar;
  declare resonance: HeroResonanceGroupUi;
  declare tabList: List;
  declare subPageCon: Group;
  declare tabBg: CustomImage;
  private figure!: IdleShow;
  private readonly page = new HHBInfoUi();

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.HeroCtrl;
    this.skinName = 'HHBMainUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.headGp.y += g.GameWorld.haireHeight;
    this.figure = new IdleShow(this.heroModellCon);
    fillHeight(this.heroModellCon, this.height);
    this.addLoadIcon(this.tabBg, 'hero1/wj_tab_bg.png');
    this.addPage();
    this.button(this.closeBtn, () => this.onHide(), EBtnSoundType.voice3);
    this.button(this.leftBtn, () => this.sendViewEvent(HeroConst.HANDBOOK_PREVIOUS_HERO_EVT));
    this.button(this.rightBtn, () => this.sendViewEvent(HeroConst.HANDBOOK_NEXT_HERO_EVT));
    this.aDEvtLit(HeroConst.HANDBOOK_HERO_SHOWN_EVT, event => this.show(event.getDataArray()![0]), this);
  }

  override onDestroy(): void {
    this.figure.destroy();
    this.page.onDestroy();
    this.resonance.vRDestroy();
    super.onDestroy();
  }

  /** Its only tab. */
  private addPage() {
    this.tabList.dataProvider = new ArrayCollection([{ sourceUrl: 'wj_tab_attr', nameStr: '属性' }]);
    this.tabList.selectedIndex = 0;
    this.page.vCtrl = g.HeroCtrl;
    this.subPageCon.addChild(filling(this.page));
  }

  private show(hero: HandbookRecord) {
    const { base_id, star = 0, wakeLev = 0 } = hero;
    const row = g.HeroCtrl.getHeroBaseByBaseId(base_id);
    if (row) {
      this.positionLabel.text = row.position;
      this.nameLabel.text = g.HeroCtrl.getHName(wakeLev, row.name);
      this.realmImg.source = HeroConst.getRealmIconUrl(row.realm);
      this.careerImg.source = HeroConst.HERO_CAREER_SGC[row.career];
      this.careerLabel.text = HeroConst.getCareerLabByCareer(row.career);
      const quality = HeroConst.HERO_QUALITY_SGC[row.quality];
      this.qualityBg.source = quality && 'wj_pz_bg1';
      this.qualityImg.source = quality;
    }
    this.resonance.visible = !!row?.group;
    this.resonance.data = row;
    this.middleStar.starNum = star;
    this.figure.show(base_id, g.HeroCtrl.getSkinId(base_id), wakeLev);
    this.sendViewEvent(HeroConst.HANDBOOK_HERO_TAB_EVT, hero);
  }
}
