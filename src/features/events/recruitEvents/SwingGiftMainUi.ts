import { g } from '../../../core/g.ts';
import { ActivityHallUi } from '../halls/ActivityHallUi.ts';
import { feastPages } from './pages.ts';

/** Where heroes are recruited while a feast is on. */
export class SwingGiftMainUi extends ActivityHallUi {
  constructor() {
    super(g.SwingGiftCtrl, feastPages);
  }
}
