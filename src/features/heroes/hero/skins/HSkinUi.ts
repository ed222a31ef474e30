import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { HERO_SKINS_EVT, HeroModelScale } from '../../../../core/lists/HeroConst.ts';
import { EBtnSoundType } from '../../../../core/utils/clickEffect.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { IdleShow } from '../figures/IdleShow.ts';
import type { SkinScreenVo, SkinVo } from './wardrobe.ts';
import { HSkinItem } from './HSkinItem.ts';

/** What the button says, and so does. */
const words = { worn: '穿戴中', change: '更 换', get: '前往获取' };

/** The skins of a hero: one is tried on, and worn or looked for. */
export class HSkinUi extends Popup {
  declare figureGroup: Group;
  declare titleLabel: Label;
  /** Empty for a hero's own looks. */
  declare gainGroup: Group;
  declare gainLabel: Label;
  declare skinList: List;
  declare actBtn: Button;
  /** Shows in place of the button for what can't be bought, and leads to where it comes from. */
  declare linkGroup: Group;
  declare linkLabel: Label;
  declare returnBtn: DisplayObject;
  private readonly rows = new ArrayCollection<SkinVo>();
  private figure!: IdleShow;
  private record?: SkinScreenVo;
  /** Whom the figure shows, and how. */
  private shown = '';

  constructor() {
    super('HSkUiSk', g.HeroCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.figure = new IdleShow(this.figureGroup);
    this.skinList.itemRenderer = HSkinItem;
    this.skinList.dataProvider = this.rows;
    this.button(this.actBtn, this.act);
    this.button(this.linkGroup, () => g.GetWayCtrl.getWayHandler(this.way));
    this.button(this.returnBtn, this.onHide, EBtnSoundType.voice3);
    this.aDEvtLit(HERO_SKINS_EVT, event => this.show(event.getData()), this);
  }

  private show(record: SkinScreenVo) {
    this.record = record;
    this.rows.source = record.list;
    if (record.skinCfg) {
      this.titleLabel.text = record.skinCfg.title_name;
      this.gainLabel.text = record.skinCfg.att_txt;
      this.gainGroup.visible = !!record.skinCfg.att_txt;
    }
    this.showFigure(record);
    this.showButton(record);
  }

  /** The same skin goes on standing there. */
  private showFigure({ heroBaseId, curSkinId, wakeLev }: SkinScreenVo) {
    const now = [heroBaseId, curSkinId, wakeLev].join();
    if (now === this.shown) return;
    this.shown = now;
    this.figure.show(heroBaseId, curSkinId, wakeLev, HeroModelScale.tgl_ui_scale);
  }

  private get way() {
    return g.GetWayCtrl.getGetWayDataByKey(this.record?.skinCfg?.link ?? 0);
  }

  private showButton({ leftTime, curSkinId, wearSkinId, skinCfg }: SkinScreenVo) {
    const isOwned = leftTime !== undefined;
    const isWorn = isOwned && curSkinId === wearSkinId;
    this.linkGroup.visible = !isOwned && !!skinCfg?.link;
    this.linkLabel.text = this.way?.name ?? '';
    this.actBtn.visible = !this.linkGroup.visible;
    this.actBtn.label = isWorn ? words.worn : isOwned ? words.change : words.get;
    setComponentGray(this.actBtn, !isWorn);
  }

  private act() {
    if (this.actBtn.label === words.get) g.HeroCtrl.onOpenShop();
    else if (this.record) g.HeroCtrl.send20046(this.record.heroBaseId, this.record.curSkinId);
  }

  /** The hero's own screen shows what he wears now. */
  override closeBackFunc(): void {
    g.HeroCtrl.upMainUi();
    super.closeBackFunc();
  }

  override onDestroy(): void {
    this.figure.destroy();
    disposeDataGroup(this.skinList);
    super.onDestroy();
  }
}
