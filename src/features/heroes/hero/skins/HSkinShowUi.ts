import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { HERO_SKIN_ITEM_EVT } from '../../../../core/lists/HeroConst.ts';
import { GETATTRNAME, ISSPECIALPROPETRY } from '../../../../core/role/AttrNameConst.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { SkinItemVo } from './items.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';
import { EWayType } from '../../../../ui/tips/TipsConst.ts';

/** How large the figure stands there. */
const figureScale = 2;

/** The skin that an item holds. From the bag it is used here. */
export class HSkinShowUi extends Popup {
  declare figureGroup: Group;
  declare nameLabel: Label;
  declare descLabel: Label;
  /** Each an icon with a text beside it. */
  declare gains: Group;
  declare useBtn: Button;
  private readonly figure = new BonesAni();
  private skin?: SkinItemVo;

  constructor() {
    super('HSkShUiSk', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.figureGroup.addChild(Object.assign(this.figure, { scaleX: figureScale, scaleY: figureScale }));
    this.button(this.useBtn, () => {
      if (this.isInBag) g.HeroCtrl.clickUseBtn(this.skin!);
      this.onHide();
    });
    this.aDEvtLit(HERO_SKIN_ITEM_EVT, event => this.show(event.getData()), this);
  }

  private get isInBag() {
    return this.skin?.wayType === EWayType.backpack;
  }

  private show(skin: SkinItemVo) {
    const { base_data, info } = this.skin = skin;
    if (base_data) {
      this.nameLabel.text = base_data.name;
      setHtml(this.descLabel, base_data.desc ?? '');
    }
    const gains = Object.entries(base_data?.attr ?? {});
    for (const [index, place] of (this.gains.children as Group[]).entries()) {
      const gain = gains[index];
      place.visible = place.includeInLayout = !!gain;
      if (gain) this.write(place, Number(gain[0]), Number(gain[1]));
    }
    this.useBtn.label = this.isInBag ? '使 用' : '确 认';
    if (!info) return;
    this.figure.bonesLoadedCb = () => this.figure.playAni('stand');
    this.figure.loadBones(info.bonesDataUrl, info.texDataUrl, info.texUrl, info.bonesName);
  }

  private write(place: Group, id: number, value: number) {
    const [icon, text] = place.children as [Image, Label];
    icon.source = `sys_attr_icon_${id}`;
    text.text = ISSPECIALPROPETRY(id) ? `${GETATTRNAME(id)}：   ${value / 100}%` : `${GETATTRNAME(id)}： ${value}`;
  }

  override onDestroy(): void {
    this.figure.destroy();
    super.onDestroy();
  }
}
