import { Group } from '../../engine/display/Group.ts';
import { g } from '../g.ts';

/** Where all screens stand. */
export class ViewNode extends Group {
  initView(): void {
    g.ViewMgr.initMgr(this);
  }

  resizeAllView(width: number, height: number): void {
    g.ViewMgr.resizeAllShowUi(width, height);
  }
}
