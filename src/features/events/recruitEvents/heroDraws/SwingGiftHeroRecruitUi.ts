import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import { g } from '../../../../core/g.ts';
import { color, setHtml } from '../../../../core/text/HtmlUtil.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { StandingHero } from '../../../heroes/hero/figures/StandingHero.ts';
import { goalStatus } from '../../activityHall/goals.ts';
import { DrawPage } from '../../halls/draws/DrawPage.ts';
import { feast, type HeroDraw, newcomers } from './heroDraws.ts';

/** The feast: heroes are drawn, one of them is promised, and so many draws bring more. */
export class SwingGiftHeroRecruitUi extends DrawPage {
  declare protected readonly draw: HeroDraw;
  declare titlePic: Image;
  declare assetIcon: Image;
  declare guest: StandingHero;
  declare realmImg: Image;
  declare nameLab: Label;
  declare promiseLab: Label;
  declare recordBtn: DisplayObject;
  // ---- the next stage
  declare stageGroup: Group;
  declare stageLab: Label;
  declare stageBar: ProgressBar;
  declare stageItem: Group;
  declare stageRed: DisplayObject;
  private readonly prize: ItemSlot;

  constructor(activity: number, draw = feast) {
    super('SwingGiftHeroRecruitSkin', g.SwingGiftCtrl, draw, activity);
    this.prize = new ItemSlot(this.stageItem, true);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { draw } = this;
    this.titlePic.source = draw.title;
    this.assetIcon.source = draw.tokenIcon;
    const scene = `assets/ui/${draw.scene}`;
    Object.assign(this.scene!, { picture: `${scene}.jpg`, above: `${scene}Up.jpg`, below: `${scene}Down.jpg` });
    this.button(this.recordBtn, () => void (draw.battle() && this.watch(draw.battle()!)));
    this.button(this.stageGroup, () => this.ifOpen(() => this.tapStage()));
    for (const event of draw.changes) this.aDEvtLit(event, this.refresh, this);
    this.aDEvtLit(draw.counted, this.showToday, this);
  }

  protected override showAward(): void {
    this.draw.showInfo();
  }

  override onShow(): void {
    super.onShow();
    this.draw.ask(this.activity);
  }

  override onDestroy(): void {
    this.prize.destroy();
    super.onDestroy();
  }

  // ---- what is known

  protected override refresh(): void {
    super.refresh();
    const record = this.draw.record();
    if (!record) return;
    const [promised] = this.draw.table().chances(record.unique_id, 1);
    const hero = g.HeroCtrl.getHeroBaseByBaseId(promised?.hero_id ?? 0);
    this.guest.hero = promised?.hero_id;
    this.nameLab.text = hero?.name ?? '';
    this.realmImg.source = hero && `sys_icon_zy${hero.realm}`;
    setHtml(this.promiseLab, `剩余${color(record.left_up_times, '#8bff70')}次招募内必出UP修士`);
    this.countTo(record.end_time);
    this.showStage(record);
    this.showToday();
  }

  private showStage({ cur_stage, stage_list }: Answer<19344>) {
    const next = stage_list.find(({ status }) => status !== goalStatus.taken) ?? stage_list.at(-1);
    if (!next) return;
    this.stageLab.text = `下一阶段 : ${cur_stage}/${next.stage}`;
    this.stageBar.maximum = next.stage;
    this.stageBar.value = Math.min(cur_stage, next.stage);
    this.prize.updateData(next.items[0]);
    this.prize.setGetStatus(next.status === goalStatus.taken);
    this.stageRed.visible = next.status === goalStatus.due;
    if (this.stageRed.visible) this.prize.playEff();
  }

  /** The reward that is due is taken; otherwise the player sees what all stages bring. */
  private tapStage() {
    const due = this.draw.record()?.stage_list.find(({ status }) => status === goalStatus.due);
    if (due) this.draw.claim(due.stage);
    else this.draw.showStages();
  }
}

/** New heroes are introduced in the same way. */
export class SwingGiftHeroRecruitNewUi extends SwingGiftHeroRecruitUi {
  constructor(activity: number) {
    super(activity, newcomers);
  }
}
