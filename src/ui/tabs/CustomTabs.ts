import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Image } from '../../engine/display/Image.ts';
import type { Label } from '../../engine/text/Label.ts';
import { g } from '../../core/g.ts';
import { SOUND_VIEWCLICK } from '../../core/lists/LoadConst.ts';
import { VRdBase } from '../../core/view/VRdBase.ts';
import type { CustomImage } from '../parts/CustomImage.ts';

/** A tab of a list that brings its own skin, as its screen describes it. */
export interface CustomTab {
  /** Its text, or its picture. */
  tabName?: string;
  /** Where its pictures lie in the folder of tab icons; they win over `tabName`. */
  sourceUrl?: string;
  skinName?: string;
  nameStr?: string;
  w?: number;
  h?: number;
  isShowLine?: boolean;
  /** The badge follows a key of the red-dot tree; without one, a flag. */
  redType?: string;
  isShowRed?: boolean;
  isRedVisible?: boolean;
  clickCb?: (exData: any) => void;
  exData?: unknown;
  /** Written by the row: the pictures while it isn't chosen, and while it is. */
  upRes?: string;
  downRes?: string;
}

/** What they share; each skin has the parts that it needs. */
abstract class CustomTabRow extends VRdBase<CustomTab> {
  declare lineImg?: DisplayObject;
  declare labelDisplay?: Label;
  declare redImg?: DisplayObject;
  declare redPoint?: DisplayObject;
  /** Whether the line between tabs shows where the record doesn't say. */
  protected readonly isLineUsual: boolean = true;

  protected callBack(): void {
    const { clickCb, exData } = this.data ?? {};
    clickCb?.(exData);
  }

  /** Its skin is that of its record, if that names one. */
  protected takeSkin(): void {
    const { skinName } = this.data;
    if (skinName && skinName !== this.skinName) this.skinName = skinName;
  }

  protected drawFrame(): void {
    const { w, h, isShowLine = this.isLineUsual, nameStr } = this.data;
    if (w) this.width = w;
    if (h) this.height = h;
    if (this.lineImg) this.lineImg.visible = isShowLine;
    if (nameStr && this.labelDisplay) this.labelDisplay.text = nameStr;
  }

  protected showRed(badge: DisplayObject | undefined, shown: boolean | undefined): void {
    this.bindRedType(this.data.redType, badge);
    if (badge && !this.data.redType) badge.visible = !!shown;
  }
}

/** A tab with a picture for each of its states. */
export class CustomTabImageItem extends CustomTabRow {
  declare clickCon: DisplayObject;
  declare _img1?: CustomImage;
  declare _img2?: CustomImage;
  /** For skins that show the pictures in their own way. */
  upRes?: string;
  downRes?: string;

  protected override childrenCreated(): void {
    this.aRdTapLit(this.clickCon, this.tapped);
  }

  private tapped() {
    this.callBack();
    g.SoundMgr.playSound(SOUND_VIEWCLICK);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { tabName, sourceUrl, isShowRed } = this.data;
    if (sourceUrl) this.showPictures(`resource/assets/icon/tab/${sourceUrl}_1.png`, `resource/assets/icon/tab/${sourceUrl}_2.png`);
    else if (tabName) this.showPictures(`${tabName}1`, `${tabName}2`);
    this.drawFrame();
    this.showRed(this.redImg, isShowRed);
  }

  private showPictures(upRes: string, downRes: string) {
    Object.assign(this.data, { upRes, downRes });
    Object.assign(this, { upRes, downRes });
    if (this._img1) this._img1.source = upRes;
    if (this._img2) this._img2.source = downRes;
  }
}

/** A tab with one picture, in a column at the side. */
export class CustomTabLeftImageItem extends CustomTabRow {
  declare clickCon: DisplayObject;
  declare iocnImg: Image;
  protected override readonly isLineUsual = false;

  protected override childrenCreated(): void {
    this.aRdTapLit(this.clickCon, this.callBack);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.iocnImg.source = this.data.tabName;
    this.drawFrame();
    this.showRed(this.redImg, this.data.isShowRed);
  }
}

/** A tab that looks as its record says, and is tapped anywhere. */
export class CustomTabSpecialItem extends CustomTabRow {
  protected override childrenCreated(): void {
    this.aRdTapLit(this, this.callBack);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.takeSkin();
    this.drawFrame();
    this.showRed(this.redImg, this.data.isShowRed);
    this.showRed(this.redPoint, this.data.isShowRed);
  }
}

/** A tab that looks as its record says, and is chosen by its list. */
export class CustomTabItem extends CustomTabRow {
  protected override dataChanged(): void {
    if (!this.data) return;
    this.takeSkin();
    if (this.labelDisplay) this.labelDisplay.text = this.data.tabName ?? '';
    this.showRed(this.redPoint, this.data.isRedVisible);
  }
}
