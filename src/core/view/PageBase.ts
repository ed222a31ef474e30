import { ViewUiBase } from './ViewUiBase.ts';

/**
 * A page that another screen creates and shows itself. The screen manager doesn't know it: leaving it closes nothing.
 * Whoever creates one adds it first, and then calls its `onShow`.
 */
export class PageBase extends ViewUiBase {
  override onHide(): void {}
}
