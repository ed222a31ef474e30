import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { removeTweens, tween } from '../../engine/tween.ts';
import { g } from '../../core/g.ts';
import { EBlendType } from '../../core/lists/GlobalConst.ts';
import { EEftTweenType } from '../../core/lists/FightConst.ts';
import { EResHttpItemType } from '../../core/lists/NResMgrConst.ts';
import { classes } from '../../core/registry.ts';
import { setAddBlendModel } from '../../core/utils/display.ts';
import { PosData } from '../../core/utils/geometry.ts';
import { getLengthByTwoPos } from '../../core/utils/TwVector.ts';
import { ViewUiBase } from '../../core/view/ViewUiBase.ts';
import type { AnimationNode } from '../../res/AnimationNode.ts';
import type { BattleEffectRow } from '../battles/fight/FightModel.ts';
import { EEffectNodeType, EMovieClipDir, NBonesActNameGroup } from '../land/actors/EntityConst.ts';
import type { HangupHeroActor } from '../land/idleFight/HangupHeroActor.ts';

/** So far they fly to each side, in pixels; and so many in each frame. */
const [reach, speed] = [200, 10];

/** Shows testers where the effects of an idle skill begin, how they are turned, and how they fly. */
export class HgModelTest extends ViewUiBase {
  declare skillBtn: DisplayObject;
  declare origBtn: DisplayObject;
  declare closeBtn: DisplayObject;
  private actor?: HangupHeroActor;
  /** An `EMovieClipDir`. */
  private direction = 0;
  private skill = 0;
  private standing: AnimationNode[] = [];
  private readonly flying = new Set<AnimationNode>();

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.GmCtrl;
    this.skinName = 'HgModelTestSkin';
    this.setIsNeedTween(false);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.skillBtn, () => this.actor?.playSkill(NBonesActNameGroup.atk));
    this.button(this.origBtn, this.showStanding);
    this.button(this.closeBtn, this.onHide);
  }

  /** Takes "hero;facing;direction;skill", by their numbers; a facing of 0 is to the left. */
  setData(text: string): void {
    const fields = text.split(';');
    const [hero, facing, direction, skill] = fields;
    const files = fields.length === 4 && g.GlobalCtrl.getHeroModelRes(parseInt(hero));
    if (!files) return;
    this.clear();
    const actor = this.actor = this.addChild(new classes.HangupHeroActor());
    Object.assign(actor, { x: g.GameWorld.winWidth / 2, y: g.GameWorld.winHeight / 2 });
    actor.setBody(new classes.BonesAni(files.bonesDataUrl, files.texDataUrl, files.texUrl, files.bonesName));
    actor.setShowRect(g.GlobalCtrl.getHeroRect(parseInt(hero)));
    actor.setIsRight(facing !== '0');
    actor.playIdle();
    actor.setMtCallback(() => this.launch());
    this.direction = parseInt(direction);
    this.skill = parseInt(skill);
    for (const row of this.rows) this.isAtHand(row);
  }

  override onDestroy(): void {
    this.clear();
    super.onDestroy();
  }

  private clear() {
    this.dropStanding();
    for (const effect of this.flying) {
      removeTweens(effect);
      effect.destroy();
    }
    this.flying.clear();
    this.actor?.destroy();
    this.actor?.removeFromParent();
    this.actor = undefined;
  }

  // ---- the effects

  private get rows(): (BattleEffectRow & { id: number })[] {
    return (g.GlobalCtrl.getHgSkillFlyEffect(this.skill) ?? []).flatMap(id => {
      const row = g.FightCtrl.getEffectData(id);
      return row ? [{ ...row, id }] : [];
    });
  }

  /** What hasn't loaded comes by the next time. */
  private isAtHand({ ani_id }: BattleEffectRow): boolean {
    const isThere = g.GlobalCtrl.isAniExist(ani_id);
    if (!isThere) g.GlobalCtrl.preLoadAniRes(ani_id, EResHttpItemType.uiEft);
    return isThere;
  }

  private dropStanding() {
    for (const effect of this.standing) effect.destroy();
    this.standing = [];
  }

  /** They stay where they begin. */
  private showStanding() {
    this.dropStanding();
    this.standing = this.place().map(({ effect }) => effect);
  }

  private launch() {
    this.dropStanding();
    for (const { effect, target } of this.place()) {
      this.flying.add(effect);
      const { x, y } = target;
      const time = Math.ceil(getLengthByTwoPos(new PosData(effect.x, effect.y), target) / speed * g.GameConfig.frameTime);
      tween<DisplayObject>(effect).to({ x, y }, time).call(() => {
        this.flying.delete(effect);
        effect.destroy();
      });
    }
  }

  private place(): { effect: AnimationNode; target: PosData }[] {
    const { actor } = this;
    if (!actor) return [];
    return this.rows.filter(row => this.isAtHand(row)).map(row => {
      const effect = this.addChild(g.GlobalCtrl.getAnimation(row.ani_id, EResHttpItemType.uiEft));
      const start = this.startOf(row, actor);
      const target = this.targetFrom(start, actor);
      Object.assign(effect, { x: start.x, y: start.y, rotation: row.angle, scaleX: row.scaleX, scaleY: row.scaleY });
      effect.playAni(-1, row.delay);
      if (row.blend_type === EBlendType.add) setAddBlendModel(effect);
      for (const { type, param } of g.FightCtrl.getEffectTweenInfos(row.id) ?? []) {
        if (type === EEftTweenType.rotate) effect.rotation = parseInt(param) || effect.getRotateByPos(target.x, target.y) || 0;
      }
      return { effect, target };
    });
  }

  private startOf(row: BattleEffectRow, actor: HangupHeroActor): PosData {
    const { top, bottom, height } = actor.getBodyBounds();
    const fixed = this.direction === EMovieClipDir.down ? g.GlobalCtrl.getHgSkillDownDifferPos(this.skill) : undefined;
    const { x, y } = fixed ?? { x: row.offsetX, y: row.offsetY };
    const rise = row.node_type === EEffectNodeType.head ? top : row.node_type === EEffectNodeType.middle ? bottom - height / 2 : 0;
    return new PosData(actor.x + x * (actor.dirIsRight() ? 1 : -1), actor.y + y + rise);
  }

  /** Without a direction they fly to the screen's upper left corner. */
  private targetFrom({ x, y }: PosData, actor: HangupHeroActor): PosData {
    const { up, down } = EMovieClipDir;
    if (this.direction !== up && this.direction !== down) return new PosData(0, 0);
    return new PosData(x + (actor.dirIsRight() ? reach : -reach), y + (this.direction === down ? reach : -reach));
  }
}
