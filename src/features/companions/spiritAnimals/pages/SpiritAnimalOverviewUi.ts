import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import { toRewardList } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import { ERecruitIndex } from '../../../../core/lists/RecruitConst.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { tabType as shopTab } from '../../../../core/lists/ShopConst.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import type { AnimalStarRow } from '../rows.ts';
import { SPIRIT_ANIMALS_CHANGED_EVT } from '../SpiritAnimalConst.ts';
import { tabType as workshopTab } from '../../../items/forge/workshop/TianGongLuConst.ts';
import { AnimalPage, showShare } from './AnimalPage.ts';


/** An animal, as the overview shows it. What the player doesn't have counts -1. */
interface SpiritAnimalOverviewItemVo {
  zeroCofVo: AnimalStarRow;
  /** None at its last star. */
  nextCfgVo?: AnimalStarRow;
  base_id: number;
  star: number;
  star_lv: number;
  stage: number;
  isHas: boolean;
  isFight: boolean;
  /** Its pieces: which they are, how many there are, and how many the next step takes. */
  suiPianBaseId?: number;
  hasNum: number;
  needNum: number;
  /** It can be woken, raised by a step, or fed. */
  canAct: boolean;
  canUpStar: boolean;
  canStage: boolean;
}

function describe(zeroCofVo: AnimalStarRow): SpiritAnimalOverviewItemVo {
  const { SpiritAnimalCtrl: ctrl, RedMgr } = g;
  const { base_id } = zeroCofVo;
  const isHas = !!ctrl.getAnimalInfo(base_id);
  const nextCfgVo = ctrl.nextStarRow(base_id);
  const cost = toRewardList(nextCfgVo, 'loss')?.[0];
  const isStarDue = RedMgr.getStatus(`${RedType.getSpiritAnimalUpStarRed}${base_id}`, true);
  return {
    zeroCofVo, nextCfgVo, base_id, isHas, star: ctrl.getAnimalStar(base_id), star_lv: ctrl.getAnimalStarLv(base_id), stage: ctrl.getAnimalStage(base_id),
    isFight: ctrl.animalIsFight(base_id), suiPianBaseId: cost?.base_id, hasNum: cost ? g.PropsCtrl.findGoodsNum(cost.base_id) : 0, needNum: cost?.quantity ?? 0,
    canAct: !isHas && isStarDue, canUpStar: isHas && isStarDue,
    canStage: isHas && RedMgr.getStatus(`${RedType.getSpiritAnimalUpStageRed}${base_id}`, true),
  };
}

class SpiritAnimalOverviewItem extends VRdBase<SpiritAnimalOverviewItemVo> {
  declare goodItem: Group;
  declare nameLb: Label;
  declare stageLb: Label;
  declare progressBar: ProgressBar;
  declare progressLb: Label;
  declare asleepImg: DisplayObject;
  declare readyGp: DisplayObject;
  declare fightImg: DisplayObject;
  declare redImg: DisplayObject;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalOverviewItemSkin';
    this.slot = this.hold(new ItemSlot(this.goodItem, true));
    this.button(this, this.act);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { zeroCofVo, nextCfgVo, base_id, star, stage, isHas, isFight, hasNum, needNum, canAct, canUpStar, canStage } = this.data;
    this.slot.updateData({ base_id, star, isShowGrayStar: true, remoteIcon: `animal_${base_id}` });
    this.nameLb.text = zeroCofVo.name;
    Object.assign(this.progressBar, nextCfgVo ? { maximum: needNum, value: Math.min(hasNum, needNum) } : { maximum: 1, value: 1 });
    this.progressLb.text = nextCfgVo ? `${hasNum}/${needNum}` : '已满星';
    this.stageLb.text = `${stage}阶`;
    this.stageLb.visible = isHas;
    this.asleepImg.visible = !isHas && !canAct;
    this.readyGp.visible = canAct;
    this.fightImg.visible = isFight;
    this.redImg.visible = canUpStar || canStage;
  }

  /** Grows, wakes, or tells where its pieces are. */
  private act() {
    const { base_id, isHas, canAct, suiPianBaseId } = this.data!;
    if (isHas) g.SpiritAnimalCtrl.openSpiritAnimalUpStarMainUi(base_id);
    else if (canAct) g.SpiritAnimalCtrl.send32012(base_id);
    else if (suiPianBaseId) g.BackpackCtrl.openItemTipsUi(suiPianBaseId, false);
  }
}

/** All animals that there are: what the player has of each, and what he can do for it. */
export class SpiritAnimalOverviewUi extends AnimalPage {
  declare descLb: Label;
  declare countLb: Label;
  declare attBtn: Group;
  declare tipsBtn: Group;
  declare resolveBtn: Group;
  declare exchangeBtn: Group;
  declare recruitGp: Group;
  declare recruitRed: DisplayObject;

  constructor() {
    super('SpiritAnimalOverviewUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.itemRenderer = SpiritAnimalOverviewItem;
    showShare(this.descLb);
    this.recruitGp.visible = g.FunOpenCtrl.check(FunOpenType.SPIRIT_ANIMAL_RECRUIT, false);
    this.button(this.attBtn, () => g.SpiritAnimalCtrl.openSpiritAnimalAttTips());
    this.button(this.tipsBtn, () => g.TipsCtrl.showStringTips({ str: this.gLang(11001) }));
    this.button(this.resolveBtn, () => openFeature('TianGongLuCtrl', 'openUi', workshopTab.SpiritAnimalDecompose));
    this.button(this.exchangeBtn, () => openFeature('ShopCtrl', 'openShopExchangeTypeUi', shopTab.SPIRIT_ANIMAL_EXCHAGNE));
    this.button(this.recruitGp, () => openFeature('RecruitCtrl', 'showRecruitView', ERecruitIndex.spirit_animal_type));
    this.bindRedType(RedType.SP_recruit_RedType, this.recruitRed);
    this.aDEvtLit(SPIRIT_ANIMALS_CHANGED_EVT, this.refresh, this);
  }

  protected refresh(): void {
    const animals = g.SpiritAnimalCtrl.getCurlModel().getSpiritAnimalUpStarAllZeroArr();
    this.fill(this.itemList, animals.map(describe).reverse());
    this.countLb.text = `${g.SpiritAnimalCtrl.animalHasNum}/${animals.length}`;
  }
}
