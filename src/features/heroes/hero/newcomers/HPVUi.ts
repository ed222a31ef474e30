import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { g } from '../../../../core/g.ts';
import {
  getCareerLabByCareer1, getRealmName, HBARTICLS_SGC, HERO_CAREER_SGC, NEW_HERO_PRESENTED_EVT,
} from '../../../../core/lists/HeroConst.ts';
import { setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { IdleShow } from '../figures/IdleShow.ts';
import type { HeroSkill } from '../kinds/kinds.ts';
import type { HeroBaseRow } from '../kinds/rows.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import type { MiddleStar } from '../../../../ui/parts/MiddleStar.ts';
import { Arrival, type Gate } from './Arrival.ts';

/** In ms: so long a player may still be on his way past the one before. */
const pause = 133;
/** How large he is, of his usual size. */
const scale = .8;

/** A hero whom the player has just won steps through the gate. A tap anywhere leads to the next one. */
export class HPVUi extends ViewUiBase implements Gate {
  declare bigBgCon: Group;
  declare closeGp: Group;
  declare light: DisplayObject;
  declare rays: DisplayObject;
  declare pillar: DisplayObject;
  declare wave: DisplayObject;
  /** Where he stands. */
  declare cp5: Group;
  declare nameGp: Group;
  declare bannerGp: Group;
  declare nameBg: CustomImage;
  declare nameLab: Label;
  declare star: MiddleStar;
  declare panelGp: Group;
  declare realmImg: Image;
  declare realmLab: Label;
  declare careerImg: Image;
  declare careerLab: Label;
  /** What he is good at; some have two sides. */
  declare posDes: Label;
  declare posGp2: Group;
  declare posDes2: Label;
  /** His two skills, and his talents. */
  declare normalSkillBtn: CustomImage;
  declare normalSkillLab: Label;
  declare skillBtn: CustomImage;
  declare skillLab: Label;
  declare talentBtn: CustomImage;
  private figure!: IdleShow;
  private arrival!: Arrival;
  private skills: HeroSkill[] = [];
  private talents?: Parameters<typeof g.TipsCtrl.showTalentTips>[0];
  /** The next one waits on this. */
  private readonly turn = {};

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.HeroCtrl;
    this.skinName = 'HPVUiSk';
    this.showMask(false);
    this.setMaskClickFunc(this.goOn);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.nameGp.y += g.GameWorld.haireHeight;
    this.figure = new IdleShow(this.cp5, true);
    this.arrival = new Arrival(this);
    this.figure.arrived = () => {
      this.arrival.land();
      // While the player looks at this one, the next one's figure comes.
      g.HeroCtrl.expectNewcomers(g.HeroCtrl.preLs.slice(0, 1));
    };
    for (const part of [this.bigBgCon, this.panelGp, this.closeGp]) this.addVTapLit(part, this.goOn);
    const explain = (index: number) => () => {
      const skill = this.skills[index];
      if (skill) g.TipsCtrl.showSkillTips(skill.normalSkill, skill.angerSkill);
    };
    const taps: [DisplayObject, () => void][] = [
      [this.normalSkillBtn, explain(0)],
      [this.skillBtn, explain(1)],
      [this.talentBtn, () => this.talents && g.TipsCtrl.showTalentTips(this.talents, 0)],
    ];
    for (const [button, act] of taps) {
      this.vSRegUiClkEft(button, undefined, undefined, true);
      this.addVTapLit(button, event => {
        // The panel below leads on.
        event.stopPropagation();
        act();
      });
    }
    this.aDEvtLit(NEW_HERO_PRESENTED_EVT, event => this.updateInfo(event.getData()), this);
  }

  private goOn() {
    g.HeroCtrl.cHPrevUi();
  }

  private updateInfo({ base_id, base_data }: { base_id: number; base_data?: HeroBaseRow }) {
    this.cp5.visible = false;
    this.arrival.prepare();
    removeTweens(this.turn);
    tween(this.turn).wait(pause).call(() => this.tweenShow(base_id, base_data));
  }

  private tweenShow(baseId: number, row?: HeroBaseRow) {
    if (row) this.showRow(baseId, row);
    this.arrival.begin(row?.quality);
    this.figure.show(baseId, 0, 0, scale);
  }

  private showRow(baseId: number, { name, realm, career, position, position2, quality, star, stage }: HeroBaseRow) {
    this.realmImg.source = HBARTICLS_SGC[realm];
    this.realmLab.text = getRealmName(realm);
    this.careerImg.source = HERO_CAREER_SGC[career];
    this.careerLab.text = getCareerLabByCareer1(career);
    this.nameLab.text = name;
    this.showPicture(this.nameBg, `recruit/xunx_quality${quality}.png`);
    this.star.starNum = star;
    this.posDes.text = position;
    setVisibleAndLayout(this.posGp2, !!position2);
    this.posDes2.text = position2 ?? '';
    this.talents = { base_id: baseId, talentLevList: g.HeroCtrl.gHTalentLevLs(star, stage) };
    this.showPicture(this.talentBtn, `talentSkill/${baseId}.png`);
    this.skills = g.HeroCtrl.gHSkill(baseId);
    this.showSkill(this.skills[0], this.normalSkillBtn, this.normalSkillLab);
    this.showSkill(this.skills[1], this.skillBtn, this.skillLab);
  }

  private showSkill(skill: HeroSkill | undefined, button: CustomImage, label: Label) {
    const row = skill && g.FightCtrl.getCurlModel().getSkillData(skill.skillId);
    button.parent!.visible = !!row;
    if (!row) return;
    label.text = row.name;
    this.showPicture(button, `skill/${row.icon}.png`);
  }

  /** What the one before had there goes at once. */
  private showPicture(image: CustomImage, path: string) {
    image.source = null;
    this.addLoadIcon(image, path);
  }

  override onDestroy(): void {
    removeTweens(this.turn);
    this.arrival.end();
    this.figure.destroy();
    super.onDestroy();
  }
}
