import type { Texture } from 'pixi.js';
import { Image } from '../../engine/display/Image.ts';
import { resources } from '../../engine/resources/ResourceManager.ts';
import type { Stage } from '../../engine/Stage.ts';
import { g } from '../../core/g.ts';
import { isComponentGray, setComponentGray, setVisibleAndLayout } from '../../core/utils/display.ts';

/** A picture that may come from afar. It loads while it is on the stage, and is let go when it leaves. */
export class CustomImage extends Image {
  /** Whether it lets go of its picture when it leaves the stage. */
  isRemoveAutoDestory = true;
  /** Called after each remote picture has come. */
  loadCb?: () => void = undefined;
  /** The remote picture that it holds, or waits for. */
  private path = '';
  private isFullPath = false;
  /** As it was given. */
  private declare wanted: Image['source'];

  override get source(): Image['source'] {
    return this.wanted;
  }
  /** Off the stage it is only kept. */
  override set source(value: Image['source']) {
    this.wanted = value;
    if (this.stage) this.showSource();
  }

  private showSource() {
    const address = addressOf(this.wanted);
    if (address) return this.load(address, true);
    this.removeIcon();
    super.source = this.wanted;
  }

  /** Shows a picture of the icon folder; with `isFullPath` any other. */
  loadRemoteIcon(path: string, isFullPath = false): void {
    this.wanted = undefined;
    this.load(path, isFullPath);
  }

  private load(path: string, isFullPath: boolean) {
    if (path === this.path) return;
    this.removeIcon();
    this.path = path;
    this.isFullPath = isFullPath;
    this.isUnderWay = true;
    if (isFullPath) return this.ask(path);
    g.ResMgr.loadRemoteIcon(path, this.arrived, this);
    if (this.isUnderWay) this.clear();
  }

  /** An icon says what the number or the name beside it is about: until it has come, the last one would tell something wrong. */
  private clear() {
    super.source = null;
    this.isUnderWay = true;
  }

  protected ask(path: string): void {
    g.ResMgr.loadRemoteFullIcon(path, this.arrived, this);
  }

  protected arrived(texture: Texture | null) {
    super.source = texture;
    this.isUnderWay = false;
    if (texture) this.loadCb?.();
  }

  /** Gives the remote picture back. */
  removeIcon(): void {
    if (!this.path) return;
    if (this.isFullPath) g.ResMgr.removeFullIcon(this.path, this);
    else g.ResMgr.removeIcon(this.path, this);
    this.path = '';
    this.isUnderWay = false;
  }

  /** Lets go of the picture; it stays where it stands, and can show another. */
  override destroy(): void {
    this.removeIcon();
    this.loadCb = undefined;
    this.wanted = undefined;
    super.source = null;
  }

  override enterStage(stage: Stage): void {
    const enters = !this.stage;
    super.enterStage(stage);
    if (!enters || !this.stage) return;
    this.onAddEvt();
    if (this.wanted) this.showSource();
  }

  override leaveStage(): void {
    if (!this.stage) return;
    super.leaveStage();
    this.onRmEvt();
    if (this.isRemoveAutoDestory) this.destroy();
  }

  /** It has entered the stage. */
  protected onAddEvt(): void {}

  /** It has left the stage. */
  protected onRmEvt(): void {}

  get isGray(): boolean {
    return isComponentGray(this);
  }
  set isGray(value: boolean) {
    setComponentGray(this, !value);
  }

  /** Shown, and with a place in the layout. */
  get isVisibleAndLayout(): boolean {
    return this.visible && this.includeInLayout;
  }
  set isVisibleAndLayout(value: boolean) {
    setVisibleAndLayout(this, value);
  }
}

/** Where a picture comes from that isn't loaded for good; none for others. */
function addressOf(source: Image['source']): string | undefined {
  if (!source || typeof source !== 'string') return undefined;
  if (source.includes('resource/')) return source.replace('resource/', '');
  const item = resources.find(source);
  return item?.type === 'image' && !g.ResMgr.isLasting(source) ? item.url : undefined;
}
