/** The pages of guilds in framed windows with tabs; nothing leads to these. */
import { g } from '../../../core/g.ts';
import { type PageClass, SystemBaseWin } from '../../../core/view/SystemBaseWin.ts';
import { Positions } from './GuildConst.ts';
import { GuildInfoUi } from './GuildInfoUi.ts';
import { GuildListUi } from './GuildListUi.ts';
import { GuildAPpproveUi } from './officers.ts';

const [width, height] = [612, 940];
/** So much smaller pages find room in the frame. */
const pageScale = 0.8;
/** How far the hall and the list move down, below the tabs. */
const [hallDown, listDown] = [150, 36];

abstract class GuildWindow extends SystemBaseWin {
  constructor() {
    super();
    this.setSize(width, height);
    this.vCtrl = g.GuildCtrl;
  }

  protected showTabs(names: string[], pages: PageClass[]): void {
    this.setTitle('宗门');
    this.addTabGroup(names, pages);
    this.selectTab(0);
  }

  override setPageVisible(index: number, visible: boolean): void {
    super.setPageVisible(index, visible);
    const page = this.pages.get(index);
    if (!page) return;
    page.setMaskVisible(false);
    Object.assign(page, { scaleX: pageScale, scaleY: pageScale, currentState: 'framed' });
  }
}

/** The window has no place for the bars of the main screen. */
class FramedHall extends GuildInfoUi {
  constructor() {
    super();
    this.isMainUp = false;
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.y += hallDown;
  }
}

class FramedList extends GuildListUi {
  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.y += listDown;
  }
}

/** The guild's hall, and for officers who has applied. */
export class GuildHallUi extends GuildWindow {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.showTabs(['宗门信息', '申请列表'], [FramedHall, GuildAPpproveUi]);
    this.setTagIsVisible(1, g.GuildCtrl.getGuildPost() > Positions.Member);
  }
}

/** The guilds to choose from. */
export class GuildUi extends GuildWindow {
  constructor() {
    super();
    this.setMaskClickFunc(() => {});
    Object.assign(this.m_maskImage!, { source: 'guild_main_bg_jpg', scale9Grid: null });
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.hideBackBtn();
    this.showTabs(['宗门列表'], [FramedList]);
  }
}
