import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { SkinName } from '../../../../engine/ui/skins.ts';
import { g } from '../../../../core/g.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import { EHeadWayType } from '../../../../ui/tips/TipsConst.ts';
import { type Bracket, type BracketEntry, fullName, nameInMarkup } from '../records.ts';
import type { TournamentCtrl } from '../TournamentCtrl.ts';
import { TOURNAMENT_BRACKET_EVT, TOURNAMENT_STATE_EVT } from '../WarlordsConst.ts';
import { TournamentPage } from './TournamentPage.ts';

/**
 * A part of the bracket: the places "item0", "item1" … of who has come so far, two and two, and between them "video0" … to watch their
 * match; "itemFirst" is who has won it all.
 */
export abstract class BracketPage extends TournamentPage {
  declare itemFirst: Group;
  /** Whose results these are, or when there will be some. */
  declare noteLab: Label;
  private readonly heads = new Map<Group, HeadSlot>();
  private entries: readonly (BracketEntry | undefined)[] = [];
  protected bracket?: Bracket;

  /** @param waiting says when the first places are taken. */
  constructor(skin: SkinName, ctrl: TournamentCtrl, private readonly placeCount: number, private readonly waiting: string) {
    super(skin, ctrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (let match = 0; match < this.placeCount / 2; match++) {
      this.button(this.part(`video${match}`), () => this.ctrl.oWarCtVUi(this.entries.slice(match * 2, match * 2 + 2).filter(one => one !== undefined)));
    }
    this.draw([], undefined);
    this.aDEvtLit(TOURNAMENT_BRACKET_EVT, this.take, this);
    this.aDEvtLit(TOURNAMENT_STATE_EVT, this.follow, this);
  }

  override onShow(): void {
    super.onShow();
    this.ctrl.askBracket();
  }

  /** A bout has begun or ended: who looks on sees what it has changed. */
  private follow() {
    this.showNote();
    if (this.visible) this.ctrl.askBracket();
  }

  private take(event: Notice<typeof TOURNAMENT_BRACKET_EVT>) {
    this.bracket = event.getData();
    this.showBracket();
  }

  /** Until the next one begins, the last one shows. */
  private showNote() {
    const { isRunning } = this.model;
    const isEmpty = !this.entries.some(one => one);
    this.noteLab.text = isEmpty ? this.waiting : isRunning ? '' : '上届赛果';
  }

  /** Draws it from `bracket`. */
  protected abstract showBracket(): void;

  private part<Part extends DisplayObject>(name: string): Part {
    return (this as unknown as Record<string, Part>)[name];
  }

  /** Places that nobody has reached yet are empty. */
  protected draw(entries: readonly (BracketEntry | undefined)[], champion: BracketEntry | undefined): void {
    this.entries = entries;
    for (let place = 0; place < this.placeCount; place++) this.showEntry(this.part(`item${place}`), entries[place], entries[place ^ 1]);
    for (let match = 0; match < this.placeCount / 2; match++) this.part(`video${match}`).visible = !!entries[match * 2] && !!entries[match * 2 + 1];
    this.showHead(this.itemFirst, champion);
    (this.itemFirst.getChildByName('nameLabel') as Label).text = champion ? fullName(champion) : '';
    this.showNote();
  }

  /** Whoever has lost to his rival steps back. */
  private showEntry(view: Group, one?: BracketEntry, rival?: BracketEntry) {
    this.showHead(view, one);
    view.getChildByName('head')!.alpha = rival?.result === 1 ? .5 : 1;
    const isOwn = !!one && !!g.RoleCtrl.getRoleInfo()?.rid.isEqual(one.id);
    // Where he comes from has a line of its own: four stand side by side.
    const name = one ? nameInMarkup(one).replace('】', '】\n') : '';
    setHtml(view.getChildByName('nameLabel') as Label, isOwn ? `<font color='#8bff70'>${name}</font>` : name);
    (view.getChildByName('winNum') as Label).text = one?.win ? `${one.win}胜` : '';
    view.getChildByName('winner')!.visible = one?.result === 1;
  }

  private showHead(view: Group, one?: BracketEntry) {
    let head = this.heads.get(view);
    if (!head) {
      head = Object.assign(new HeadSlot(view.getChildByName('head') as Group), { wayType: EHeadWayType.warlordsFirst, needNoHeroBg: false });
      this.heads.set(view, head);
    }
    head.updateData(one);
  }

  override onDestroy(): void {
    for (const head of this.heads.values()) head.destroy();
    super.onDestroy();
  }
}
