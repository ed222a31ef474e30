import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { getRealmIconUrl, getStarTypeStr, HERO_QUALITY_SGC2, HERO_RESONANCE_EVT } from '../../../../core/lists/HeroConst.ts';
import { setComponentGray, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';

/** Who fights well beside a hero, and what both gain by it; in colour those whom the player has. */
export class HeroResonanceUi extends Popup {
  declare titleLabel: Label;
  declare members: Group;
  declare gainLabel: Label;
  declare aloneLabel: Label;

  constructor() {
    super('HeroResonanceUiSkin', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(HERO_RESONANCE_EVT, event => this.show(event.getData()), this);
  }

  private show({ base_id, star }: HeroVo) {
    const group = g.HeroCtrl.getHeroResonanceConfigById(g.HeroCtrl.getHeroBaseByBaseId(base_id)?.group ?? 0);
    if (!group) return;
    this.titleLabel.text = group.group_name;
    const kinds = group.group_hero.split(',').map(Number);
    (this.members.children as Group[]).forEach((place, index) => this.showMember(place, kinds[index]));
    this.gainLabel.text = group.buff_desc;
    this.aloneLabel.text = `修士升至无双5星后自身上阵可激活共鸣（当前：${getStarTypeStr(star)}）`;
  }

  private showMember(place: Group, baseId: number | undefined) {
    const row = baseId ? g.HeroCtrl.getHeroBaseByBaseId(baseId) : undefined;
    setVisibleAndLayout(place, !!row);
    if (!row) return;
    const icon = place.getChildByName('icon') as CustomImage;
    this.addLoadIcon(icon, `hero/${baseId}.png`);
    setComponentGray(icon, !!g.HeroCtrl.getHeroDataByBaseId(baseId!));
    (place.getChildByName('name') as Label).text = row.name;
    (place.getChildByName('quality') as Image).source = HERO_QUALITY_SGC2[row.quality];
    (place.getChildByName('realm') as Image).source = getRealmIconUrl(row.realm);
  }

  override closeBackFunc(): void {
    g.HeroCtrl.cpHeroResonanceUi();
  }
}
