/** The cells of the adventure's floor: twenty with something behind them, and five that somebody guards. */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { rUiClkEft, uRUiClkEft } from '../../../../core/utils/clickEffect.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';
import { IconCell } from '../../../../ui/parts/IconCell.ts';
import { playOnce } from '../../../../ui/parts/playOnce.ts';
import { bossGrid, NEXT_SGC } from '../AdvConst.ts';
import type { AdvGridVo } from '../records.ts';

/** The light in which a cell opens, by its cover. */
const openings = [1000217, 1000218];

abstract class GridCell extends IconCell {
  protected data?: AdvGridVo;

  constructor(view: Group, readonly gridId: number) {
    super(view, '', view.getChildByName('clickGroup'));
  }

  /** Acts on a cell that is open. */
  protected abstract go(grid: AdvGridVo): void;

  override itemClick(): void {
    if (this.data?.isOpen) this.go(this.data);
    else if (this.data) g.ViewMgr.showTips('击败附近禁地守卫后可探索该区域');
  }

  protected get tapArea(): Group {
    return this.part<Group>('clickGroup')!;
  }
}

export class AdvGridItem extends GridCell {
  /** The first record never shows a cell opening. */
  private isOpen = true;
  private opening?: DisplayObject;

  updateData(grid: AdvGridVo): void {
    this.data = grid;
    const { isOpen, isFsh, icKey, imgType } = grid;
    const isClosed = !isOpen;
    const hasIcon = !isClosed && !isFsh && icKey > 0;
    this.setSource('gridImg', `gszd_grid_bg_${imgType === 1 ? 1 : 2}`);
    this.showPart('gridImg', isClosed);
    this.showPart('displayGroup', !isClosed && !isFsh);
    this.markOpening(!isClosed);
    if (hasIcon) this.setSource('iconImg', `gszd_icon_${icKey}`);
    this.showPart('iconImg', hasIcon);
    this.tapArea.touchEnabled = isClosed || hasIcon;
  }

  /** It opens before the player's eyes: once. */
  private markOpening(isOpen: boolean) {
    const opens = isOpen && !this.isOpen;
    this.isOpen = isOpen;
    this.opening?.destroy();
    this.opening = opens ? playOnce(this.part<Group>('effectGroup')!, openings[this.data!.imgType === 1 ? 0 : 1]) : undefined;
  }

  /** All icons float up and down together. */
  tweenIconImg(y: number): void {
    const icon = this.part<Image>('iconImg');
    if (icon?.visible) icon.y = y;
  }

  protected override go(grid: AdvGridVo): void {
    g.AdvCtrl.clkNmlGrid(grid);
  }

  override destroy(): void {
    this.opening?.destroy();
    super.destroy();
  }
}

/** What only shows while there is somebody to challenge. */
const challenge = ['displayGroup', 'nameLabel', 'tzImg', 'changeLb'];

/** Where a guard stands, or the main boss, and later the stairs. */
export class AdvBsGridItem extends GridCell {
  private figure?: BonesAni;

  constructor(view: Group, gridId: number) {
    super(view, gridId);
    rUiClkEft(this.tapArea);
    if (gridId === bossGrid) this.setSource('bossImg', 'gszd_grid_god');
  }

  updateData(grid: AdvGridVo): void {
    this.data = grid;
    const { isOpen, isFsh, isBsGrid, bossLv, eType, bossBsId } = grid;
    const isThere = isOpen > 0 && !isFsh;
    this.part<Label>('nameLabel')!.style = `gszdSwStyle${isBsGrid ? 5 : bossLv}`;
    this.setText('nameLabel', isBsGrid ? '禁地首领' : `禁地守卫LV.${bossLv}`);
    this.showPart('bossImg', !isOpen);
    this.showPart('clickGroup', !isFsh);
    for (const name of challenge) this.showPart(name, isThere && !(isBsGrid && eType === NEXT_SGC));
    this.showFigure(isThere ? bossBsId : 0);
  }

  private showFigure(baseId: number) {
    if (baseId) this.figure = g.GlobalCtrl.getHBonesAni(this.figure ?? this.part<Group>('displayGroup')!.addChild(new BonesAni()), baseId);
    if (this.figure) this.figure.visible = baseId > 0;
  }

  protected override go(grid: AdvGridVo): void {
    g.AdvCtrl.clkBossGrid(grid);
  }

  override destroy(): void {
    uRUiClkEft(this.tapArea);
    this.figure?.destroy();
    super.destroy();
  }
}
