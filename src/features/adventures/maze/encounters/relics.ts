/** Relics: the choice after a victory, the bag, and one by itself. */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import { Component } from '../../../../engine/ui/Component.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { getRealmIconUrl } from '../../../../core/lists/HeroConst.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { loopEffect, playThrough } from '../../../../ui/parts/loopEffect.ts';
import {
  ERmUi, MAZE_RELIC_BAG_EVT, MAZE_RELIC_CHOICE_EVT, MAZE_RELIC_EVT, type MzRelicVo, type RelicRow, SGC1, SGC2, SGC3,
} from '../MzConst.ts';

interface EffectParts {
  detailLab: Label;
  typeBg: Image;
  typeImg: CustomImage;
  realmImg: Image;
  typeLab: Label;
}

/** What all pictures of a relic have. */
interface RelicParts extends EffectParts {
  nameLab: Label;
  qualityLab: Label;
  iconImg: CustomImage;
}

function show(parts: RelicParts, row: RelicRow) {
  const { name, color, icon } = row;
  parts.nameLab.text = name;
  Object.assign(parts.qualityLab, { text: SGC2[color - 1], style: SGC1[color - 1] });
  parts.iconImg.loadRemoteIcon(`maze/${icon}.png`);
  showEffect(parts, row);
}

/** What it does, and for whom. */
function showEffect(parts: EffectParts, { color, detail, type_icon, type_realm, type_desc }: RelicRow) {
  setHtml(parts.detailLab, detail);
  parts.typeBg.source = SGC3[color - 1];
  parts.typeImg.loadRemoteIcon(`item/${type_icon}.png`);
  parts.realmImg.source = type_realm ? getRealmIconUrl(type_realm) : '';
  Object.assign(parts.typeLab, { text: type_desc, style: SGC1[color - 1] });
}

// ---- the choice

/** A relic that could be taken. */
export class MzRmRd extends Component implements RelicParts {
  declare nameLab: Label;
  declare qualityLab: Label;
  declare iconImg: CustomImage;
  declare detailLab: Label;
  declare typeBg: Image;
  declare typeImg: CustomImage;
  declare realmImg: Image;
  declare typeLab: Label;
  declare groundImg: Image;
  declare chosenImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'MzRmRdSk';
  }

  show(row: RelicRow): void {
    this.groundImg.source = `mz_relic${row.color}`;
    show(this, row);
  }
}

const [glow, burst] = [1000301, 1000302];
const [chosenScale, otherScale, scaleTime] = [1.06, .94, 100];

export class MzRmSel extends Popup {
  declare descLab: Label;
  declare choice1: Group;
  declare choice2: Group;
  declare choice3: Group;
  declare sureBtn: DisplayObject;
  private relics: MzRelicVo[] = [];
  /** Its place, from 1. */
  private chosen = -1;
  private readonly light = Object.assign(new Group(), { width: 212, height: 460, touchEnabled: false, touchChildren: false });

  constructor() {
    super('MzRmSelSk', g.MzCtrl, 'panel');
  }

  private get choices(): Group[] {
    return [this.choice1, this.choice2, this.choice3];
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    setHtml(this.descLab, this.gLang(7703));
    const { width, height } = this.light;
    Object.assign(loopEffect(this.light, glow), { x: 10, y: 30 });
    Object.assign(loopEffect(this.light, glow), { x: width - 10, y: height - 35, rotation: 180 });
    for (const [index, choice] of this.choices.entries()) this.addVTapLit(choice, () => this.choose(index + 1));
    this.button(this.sureBtn, this.confirm);
    this.aDEvtLit(MAZE_RELIC_CHOICE_EVT, event => this.showRelics(event.getData()), this);
  }

  private cardOf(choice: Group) {
    return choice.getChildByName('card') as MzRmRd;
  }

  private showRelics(relics: MzRelicVo[]) {
    this.relics = relics.map(relic => ({ ...relic, ui: ERmUi.sel }));
    for (const [index, choice] of this.choices.entries()) {
      const row = this.relics[index]?.config;
      choice.visible = !!row;
      if (row) this.cardOf(choice).show(row);
    }
  }

  private choose(place: number) {
    if (place === this.chosen) return;
    this.chosen = place;
    for (const [index, choice] of this.choices.entries()) {
      const isChosen = index + 1 === place;
      const scale = isChosen ? chosenScale : otherScale;
      removeTweens(choice);
      tween(choice).to({ scaleX: scale, scaleY: scale }, scaleTime);
      this.cardOf(choice).chosenImg.visible = isChosen;
      if (!isChosen) continue;
      choice.addChildAt(this.light, 0);
      for (const [x, y] of [[10, 30], [this.light.width, this.light.height]]) this.flash(x, y);
    }
  }

  private flash(x: number, y: number) {
    const effect = this.light.addChild(Object.assign(g.GlobalCtrl.getComAni(burst), { x, y, scaleX: 1.6, scaleY: 1.6 }));
    playThrough(effect, burst, () => effect.destroy());
  }

  private confirm() {
    const relic = this.relics[this.chosen - 1];
    if (!relic) return g.MzCtrl.shLang(7731);
    g.MzCtrl.sd20212(relic.index);
    g.ViewMgr.closeView(this.m_viewName);
  }

  override onDestroy(): void {
    for (const choice of this.choices) removeTweens(choice);
    if (!this.light.parent) this.light.destroy();
    super.onDestroy();
  }
}

// ---- the bag

const nameColours = [0x606d93, 0x914bba, 0xd97b0b];

/** A relic that the player has, and how many of it. */
class MzRmBagItem extends VRdBase<MzRelicVo | undefined> implements RelicParts {
  declare nameLab: Label;
  declare qualityLab: Label;
  declare iconImg: CustomImage;
  declare detailLab: Label;
  declare typeBg: Image;
  declare typeImg: CustomImage;
  declare realmImg: Image;
  declare typeLab: Label;
  declare titleImg: Image;
  declare countLab: Label;

  constructor() {
    super();
    this.skinName = 'MzRmBagItemSk';
  }

  protected override dataChanged(): void {
    const { config, count = 0 } = this.data ?? {};
    if (!config) return;
    show(this, config);
    this.nameLab.textColor = nameColours[config.color - 1];
    this.titleImg.source = `dj_title_bg${config.color}`;
    this.countLab.text = count > 1 ? `×${count}` : '';
  }
}

export class MzRmBag extends Popup {
  declare descLab: Label;
  declare relicScroller: Scroller;
  declare relicList: List;
  declare emptyGp: DisplayObject;

  constructor() {
    super('MzRmBagSk', g.MzCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    setHtml(this.descLab, this.gLang(7715));
    this.relicList.itemRenderer = MzRmBagItem;
    this.aDEvtLit(MAZE_RELIC_BAG_EVT, event => {
      const relics = event.getData();
      this.relicList.dataProvider = new ArrayCollection(relics);
      this.relicScroller.visible = relics.length > 0;
      this.emptyGp.visible = !relics.length;
    }, this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.relicList);
    super.onDestroy();
  }
}

// ---- one by itself

/** Its picture. */
export class MzRmItem extends Component {
  declare frameImg: Image;
  declare iconImg: CustomImage;
  declare nameLab: Label;
  declare qualityLab: Label;

  constructor() {
    super();
    this.skinName = 'MzRmItemSk';
  }

  show({ name, color, icon }: RelicRow): void {
    Object.assign(this.nameLab, { text: name, style: SGC1[color - 1] });
    Object.assign(this.qualityLab, { text: SGC2[color - 1], style: SGC1[color - 1] });
    this.frameImg.source = `dj_icon_ywbg${color}`;
    this.iconImg.loadRemoteIcon(`maze/${icon}.png`);
  }
}

export class MzRmInfo extends Popup {
  declare relicGp: MzRmItem;
  declare detailLab: Label;
  declare typeBg: Image;
  declare typeImg: CustomImage;
  declare realmImg: Image;
  declare typeLab: Label;

  constructor() {
    super('MzRmInfoSk', g.MzCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(MAZE_RELIC_EVT, event => {
      const row = event.getData();
      this.relicGp.show(row);
      showEffect(this, row);
    }, this);
  }
}
