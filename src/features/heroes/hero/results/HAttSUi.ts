import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { HERO_ATTRIBUTES_EVT } from '../../../../core/lists/HeroConst.ts';
import { funcGroup } from '../../../../core/lists/MainConst.ts';
import { ADDITION_ATTR_LIST, ADDITION_ATTR_NAME_LIST } from '../../../../core/role/attributes.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { HeroAttrShowVo } from '../records.ts';
import { HeroAttSItem } from './HeroAttSItem.ts';

type AttributeGroup = HeroAttrShowVo['list'][number];
type Attribute = AttributeGroup['attrList'][number];

/** The group of what comes from elsewhere, with the ways there. */
const additions = 2;

/** All attributes of a hero. */
export class HAttSUi extends Popup {
  declare list: List;

  constructor() {
    super('HAttSUiSkin', g.HeroCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = HAttSRen;
    this.aDEvtLit(HERO_ATTRIBUTES_EVT, event => this.list.dataProvider = new ArrayCollection(event.getData().list), this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.list);
    super.onDestroy();
  }
}

export class HAttSRen extends VRdBase<AttributeGroup | undefined> {
  declare titleLb: Label;
  declare attrList: List;

  constructor() {
    super();
    this.skinName = 'HAttSRenSk';
    this.touchChildren = true;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { titleName, type, attrList } = this.data;
    this.titleLb.text = titleName;
    this.attrList.itemRenderer = type === additions ? HAttSIRen2 : HAttSIRen1;
    this.attrList.dataProvider = new ArrayCollection(attrList);
  }

  override vRDestroy(): void {
    disposeDataGroup(this.attrList);
    super.vRDestroy();
  }
}

export class HAttSIRen1 extends VRdBase<Attribute | undefined> {
  declare item: Group;
  private readonly cell: HeroAttSItem;

  constructor() {
    super();
    this.skinName = 'HAttSIRenSkin1';
    this.cell = new HeroAttSItem(this.item);
  }

  protected override dataChanged(): void {
    this.cell.setData(this.data);
  }
}

/** A level of the guild's skills, and the way there. */
export class HAttSIRen2 extends VRdBase<Attribute | undefined> {
  declare nameLb: Label;
  declare valueLb: Label;
  declare goBtn: Button;

  constructor() {
    super();
    this.skinName = 'HAttSIRenSkin2';
    this.touchChildren = true;
    this.button(this.goBtn, () => {
      g.MainCtrl.selectMainFunc(funcGroup.city);
      openFeature('GuildCtrl', 'openGuildSkillUi');
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.nameLb.text = ADDITION_ATTR_NAME_LIST[ADDITION_ATTR_LIST.indexOf(this.data.key)];
    this.valueLb.text = `lv.${this.data.value}`;
  }
}
