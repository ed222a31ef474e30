/** The pages of what a player is seen by: his figure, and his head. */
import { g } from '../../../../core/g.ts';
import {
  FIGURE_WORN_EVT, FIGURES_LISTED_EVT, HEAD_WORN_EVT, HEADS_LISTED_EVT, SELECT_FIGURE_CHANGE, SELECT_HEAD_CHANGE,
} from '../../../../core/lists/SettingConst.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { setComponentGray } from '../../../../core/utils/display.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import { LookPage } from './LookPage.ts';
import type { Look } from './LookRow.ts';

type Entry = Omit<Look, 'selected' | 'event'>;

/** The one in use leads, then come those that the player has. */
const inOrder = (looks: (Entry & { sort: number })[]): Entry[] =>
  looks.sort((a, b) => Number(b.isUsed) - Number(a.isUsed) || Number(b.isOwned) - Number(a.isOwned) || a.sort - b.sort);

/**
 * Both alternatives bring the bracket that closes the opening font tag, so a change to either
 * colour has to keep it.
 */
const condition = (text: string, isMet: boolean) => `${text}<font color=${isMet ? '#00ff00>(已达成)' : '#ff0000>(未完成)'}</font>`;

abstract class BodyPage extends LookPage {
  protected override obtain(): void {
    openFeature('RecruitCtrl', 'showRecruitView');
  }

  /**
   * Sets the button's label to match what btnClick will do: put on an owned look, or lead to where
   * it can be had. Both subclasses call this first and then add their own details.
   */
  protected override showDetail({ isOwned }: Look): void {
    this.changeBtn.label = isOwned ? '更换' : '前往获取';
  }
}

export class ChangeLookFigureUi extends BodyPage {
  protected readonly prompt = '请选择要更换的形象';
  protected readonly selectEvent = SELECT_FIGURE_CHANGE;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(FIGURES_LISTED_EVT, () => this.fill(), this);
    // Moves the mark without filling the list again. Sorting here would make the figure just put
    // on jump to the front under the player's finger.
    this.aDEvtLit(FIGURE_WORN_EVT, event => this.use(event.getData()), this);
    this.aDEvtLit(SELECT_FIGURE_CHANGE, event => this.select(event.getData()), this);
    g.SettingCtrl.send12241();
  }

  /**
   * Sorted anew on each fill. If 9 is in use, 2 and 4 are owned with sort 5 and 1, and 6 isn't
   * owned, the order is 9, 4, 2, 6.
   */
  protected listLooks(): Entry[] {
    const model = g.SettingCtrl.getCurlModel();
    const { arr = [], cur_id } = model.scmd12241Data ?? {};
    return inOrder(arr.map(({ id, cond1, cond2 }) => {
      const { name = '', icon, sort = 0 } = model.getFigureConfigById(id) ?? {};
      // Lit and owned differ: with cond1 at 1 and cond2 at 0 the figure is in colour, yet the
      // button still leads to where it can be had. Owning it takes both conditions at exactly 1.
      return { id, name, sort, head: { icon }, isLit: cond1 > 0, isOwned: cond1 === 1 && cond2 === 1, isUsed: id === cur_id };
    }));
  }

  protected override showDetail(look: Look): void {
    super.showDetail(look);
    const { id } = look;
    this.figure.show(id);
    const model = g.SettingCtrl.getCurlModel();
    // The row gives the texts of the two conditions, the state whether the player has met them.
    // Without a state both read as unmet.
    const [row, state] = [model.getFigureConfigById(id), model.getFigureDataById(id)];
    if (row) setHtml(this.detailLabel, `${condition(row.cond1_txt, state?.cond1 === 1)}\n${condition(row.cond2_txt, state?.cond2 === 1)}`);
  }

  protected putOn(id: number): void {
    g.SettingCtrl.send12242(id);
  }
}

export class ChangeLookHeadUi extends BodyPage {
  protected readonly prompt = '请选择要更换的头像';
  protected readonly selectEvent = SELECT_HEAD_CHANGE;
  private slot?: HeadSlot;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(HEADS_LISTED_EVT, () => this.fill(), this);
    this.aDEvtLit(HEAD_WORN_EVT, event => this.use(event.getData()), this);
    this.aDEvtLit(SELECT_HEAD_CHANGE, event => this.select(event.getData()), this);
    g.SettingCtrl.send12231();
  }

  override onDestroy(): void {
    super.onDestroy();
    // The slot exists only once a head has been shown, hence the optional call.
    this.slot?.destroy();
  }

  protected listLooks(): Entry[] {
    const model = g.SettingCtrl.getCurlModel();
    const { arr = [], cur_id } = model.scmd12231Data ?? {};
    return inOrder(arr.map(({ id, cond1 }) => {
      const { name = '', icon, sort = 0 } = model.getHeadConfigById(id) ?? {};
      // A head has one condition, so being lit and being owned are the same here.
      return { id, name, sort, head: { icon }, isLit: cond1 > 0, isOwned: cond1 > 0, isUsed: id === cur_id };
    }));
  }

  protected override showDetail(look: Look): void {
    super.showDetail(look);
    this.slot ??= new HeadSlot(this.head, true);
    this.slot.updateData(look.head);
    // The same group serves every head chosen, so its colour has to be set again each time.
    setComponentGray(this.head, look.isOwned);
    this.detailLabel.text = `获取途径：获得${look.name}`;
  }

  protected putOn(id: number): void {
    g.SettingCtrl.send12232(id);
  }
}
