/** Operations of the animals' controller: its screens open and close. */
import { g } from '../../../core/g.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { SpiritAnimalMainIndexId, SpiritAnimalUpStarIndexId } from './SpiritAnimalConst.ts';

/** An animal of another player. */
export interface FriendAnimal {
  /**
   * Which animal it is; the other two fields say how far its owner has brought it.
   */
  base_id: number;
  star: number;
  /** Its stage. */
  lev: number;
}

/**
 * The sheet that each screen opened here names among its resources.
 */
const sheet = 'spiritAnimal.json';
/**
 * For screens that need no resource but the sheet; those with more call showView themselves.
 * `extra` reaches the view as it is, and `void` drops whatever showView returns.
 */
const open = (name: string, extra?: unknown) => void g.ViewMgr.showView(name, [sheet], extra);
const close = (name: string) => g.ViewMgr.closeView(name);

/** At a tab; who may not yet is told why. */
export function openSpiritAnimalMainUi(tab: number = SpiritAnimalMainIndexId.overview): void {
  // Of the openers here, this one alone asks whether the feature is open. The others go straight
  // to the view, so a caller that might come too early has to check first.
  if (g.FunOpenCtrl.check(FunOpenType.SPIRIT_ANIMAL, true)) open(ViewConst.spiritAnimalMainUi, tab);
}
/**
 * Openers and closers meet only in the ViewConst entry, so both must name the same one.
 */
export const closeSpiritAnimalMainUi = (): void => close(ViewConst.spiritAnimalMainUi);

/** Where an animal of the player grows. */
export function openSpiritAnimalUpStarMainUi(animalBaseId: number, indexId: number = SpiritAnimalUpStarIndexId.upStage): void {
  // The conditional is spread as a whole: with isEqualHeight the only picture is lssjBg.jpg, and
  // without it lssjBgUp.jpg and lssjBgDown.jpg are added.
  const landscape = ['', ...g.GameWorld.isEqualHeight ? [] : ['Up', 'Down']].map(part => `spiritAnimal/lssjBg${part}.jpg`);
  // Doesn't go through `open`, because the backgrounds must be listed beside the sheet.
  g.ViewMgr.showView(ViewConst.spiritAnimalUpStarMainUi, [sheet, ...landscape], { animalBaseId, indexId });
}
export const closeSpiritAnimalUpStarMainUi = (): void => close(ViewConst.spiritAnimalUpStarMainUi);

/** The card of an animal: at its best, or as another player has it. */
export const openSpiritAnimalInfoUi = (baseId: number, friendGodAnimalInfo?: FriendAnimal): void =>
  open(ViewConst.spiritAnimalInfoUi, { baseId, friendGodAnimalInfo });
/**
 * Takes no id: the view is closed by its name, whichever animal it shows.
 */
export const closeSpiritAnimalInfoUi = (): void => close(ViewConst.spiritAnimalInfoUi);

/** Tells of the animal that grows by these pieces. */
export function openSpiritAnimalInfoUiBySuiPianId(piecesId: number): void {
  // An id of 0 means no pieces, and ends here before the table is walked.
  if (!piecesId) return;
  // Each row pairs an animal with what it costs; the first entry of that cost is taken as its
  // pieces.
  for (const { base_id, loss } of g.SpiritAnimalCtrl.getCurlModel().getSpiritAnimalUpStarAllZeroArr()) {
    // The loop doesn't stop at a match, so it relies on pieces belonging to a single animal. With
    // no match nothing opens and the caller isn't told.
    if (g.PropsCtrl.getRewardVo(loss[0])?.base_id === piecesId) openSpiritAnimalInfoUi(base_id);
  }
}

/**
 * The place is wrapped in an object, unlike the bare number that openSpiritAnimalMainUi and
 * openSpiritAnimalTypeInfoUi pass. The view reads the shape it was given, so the two sides must
 * change together.
 */
export const openSpiritAnimalDeployListUi = (pos: number): void => open(ViewConst.spiritAnimalDeployListUi, { pos });
export const closeSpiritAnimalDeployListUi = (): void => close(ViewConst.spiritAnimalDeployListUi);

/**
 * Takes the id of the animal, not of an entry in the handbook.
 */
export const openSpiritAnimalBookUpLevelUi = (baseId: number): void => open(ViewConst.spiritAnimalBookUpLevelUi, { baseId });
export const closeSpiritAnimalBookUpLevelUi = (): void => close(ViewConst.spiritAnimalBookUpLevelUi);

// ---- the garden

export const openSpiritAnimalTypeInfoUi = (type: number): void => open(ViewConst.spiritAnimalTypeInfoUi, type);
/**
 * No data is passed: the window reads the levels and claims from the controller whenever it draws.
 */
export const openSpiritAnimalHomeLevUi = (): void => open(ViewConst.spiritAnimalHomeLevUi);
/**
 * Like the one above it needs no data, as it takes the garden's level from the controller.
 */
export const openSpiritAnimalHomeListUi = (): void => open(ViewConst.spiritAnimalHomeListUi);
/**
 * The view's constant is spelled differently, with UpLevSuc, so a search for the function's name
 * won't lead to it.
 */
export const openSpiritAnimalHomeUpSucUi = (): void => open(ViewConst.spiritAnimalHomeUpLevSucUi);
/** Passes share their pictures. */
export const openSpiritAnimalZlUi = (): void => void g.ViewMgr.showView(ViewConst.spiritAnimalZlUi, [sheet, 'zhanling.json']);

// ---- tips

export const openSpiritAnimalAttTips = (): void => open(ViewConst.spiritAnimalAttTips);
export const closeSpiritAnimalAttTips = (): void => close(ViewConst.spiritAnimalAttTips);

/** `needTweenDown`: the list moves to its end; `forceIndex` a `SkillTipsIndexId`, or -1. */
export const openSpiritAnimalSkillTips = (baseId: number, skillLv: number, needTweenDown = false, forceIndex = -1): void =>
  open(ViewConst.spiritAnimalSkillTips, { baseId, skillLv, needTweenDown, forceIndex });
/**
 * Skill, skill talent and attribute talent tips are separate views, and closing one leaves the
 * others open.
 */
export const closeSpiritAnimalSkillTips = (): void => close(ViewConst.spiritAnimalSkillTips);

export const openSpiritAnimalSkillTalentTips = (baseId: number, showStar: number, isAwake: boolean): void =>
  open(ViewConst.spiritAnimalSkillTalentTips, { baseId, showStar, isAwake });
/**
 * Closes the tips about stars and awakening; those about stages have their own closer below.
 */
export const closeSpiritAnimalSkillTalentTips = (): void => close(ViewConst.spiritAnimalSkillTalentTips);

export const openSpiritAnimalAttTalentTips = (baseId: number, showStage: number): void =>
  open(ViewConst.spiritAnimalAttTalentTips, { baseId, showStage });
export const closeSpiritAnimalAttTalentTips = (): void => close(ViewConst.spiritAnimalAttTalentTips);

/**
 * Needs just the animal, as no star or stage is chosen for the preview.
 */
export const openSpiritAnimalAttPreviewUi = (baseId: number): void => open(ViewConst.spiritAnimalAttPreviewUi, { baseId });
export const closeSpiritAnimalAttPreviewUi = (): void => close(ViewConst.spiritAnimalAttPreviewUi);

// ---- what is celebrated

export const openSpiritAnimalActSuccessUi = (baseId: number): void => open(ViewConst.spiritAnimalActSuccessUi, { baseId });
/**
 * This and the closers below each end a single celebration, so a caller has to know which one is
 * open.
 */
export const closeSpiritAnimalActSuccessUi = (): void => close(ViewConst.spiritAnimalActSuccessUi);
/**
 * Only the id is passed, with no old or new values, so the window has to find out elsewhere what
 * has risen.
 */
export const openSpiritAnimalUpSuccessUi = (baseId: number): void => open(ViewConst.spiritAnimalUpSuccessUi, { baseId });
export const closeSpiritAnimalUpSuccessUi = (): void => close(ViewConst.spiritAnimalUpSuccessUi);
/**
 * A view apart from spiritAnimalUpSuccessUi, despite the like name; stages are celebrated here.
 */
export const openSpiritAnimalUpStageSuccessUi = (baseId: number): void => open(ViewConst.spiritAnimalUpStageSuccessUi, { baseId });
export const closeSpiritAnimalUpStageSuccessUi = (): void => close(ViewConst.spiritAnimalUpStageSuccessUi);
/**
 * Takes the same data as the other celebrations, so the choice of opener alone decides what is
 * celebrated.
 */
export const openSpiritAnimalAwakeSuccessUi = (baseId: number): void => open(ViewConst.spiritAnimalAwakeSuccessUi, { baseId });
export const closeSpiritAnimalAwakeSuccessUi = (): void => close(ViewConst.spiritAnimalAwakeSuccessUi);
