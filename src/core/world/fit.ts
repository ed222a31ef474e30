/** How the design is fitted to a stage. All in the stage's pixels, unless they are said to be the design's. */
import { EGameFixType } from '../config/GameConfig.ts';

/** The size that every screen is drawn for. */
export const design = { width: 720, height: 1280 };

export interface Fit {
  /** The game's area on the stage. */
  stageOrigX: number;
  stageOrigY: number;
  fixStageWidth: number;
  fixStageHeight: number;
  /** How large a pixel of the design is. */
  uiScale: number;
  /** The game's area in the design's pixels. */
  winWidth: number;
  winHeight: number;
  /** How much a background of the design's size must grow to cover it. */
  reverseUiScale: number;
  /** The size of a pixel of the idle campaign's scene, which always fills the area. */
  openSceneScale: number;
}

export function fitStage(mode: number, width: number, height: number): Fit {
  const area = gameArea(mode, width, height);
  const uiScale = Math.min(area.width / design.width, area.height / design.height);
  // Whole pixels, where a phone decides on the height.
  const round = mode === EGameFixType.fixHeight ? Math.floor : (length: number) => length;
  const winWidth = round(area.width / uiScale);
  const winHeight = round(area.height / uiScale);
  return {
    stageOrigX: (width - area.width) / 2,
    stageOrigY: (height - area.height) / 2,
    fixStageWidth: area.width,
    fixStageHeight: area.height,
    uiScale,
    winWidth,
    winHeight,
    reverseUiScale: Math.max(winWidth / design.width, winHeight / design.height),
    openSceneScale: Math.max(area.width / design.width, area.height / design.height),
  };
}

/** The whole stage, or the part of it that has the design's proportions. */
function gameArea(mode: number, width: number, height: number) {
  const across = width / design.width;
  const down = height / design.height;
  const isTooWide = across > down && mode !== EGameFixType.auto;
  const isTooHigh = down > across && mode === EGameFixType.fixAll;
  return {
    width: isTooWide ? design.width * down : width,
    height: isTooHigh ? design.height * across : height,
  };
}
