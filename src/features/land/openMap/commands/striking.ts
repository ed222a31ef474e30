import type { MajorActor } from '../actors/MajorActor.ts';
import { type ActionType, BaseAction, EActionType, EAPriority } from './BaseAction.ts';

/** Plays one skill; nothing breaks it. */
export class SpellAction extends BaseAction {
  readonly type: ActionType = EActionType.spell;
  override readonly priority = EAPriority.high;
  override readonly isCanBreak = false;
  private isPlaying = false;

  constructor(entity: MajorActor, private readonly m_skillId: number) {
    super(entity);
  }

  protected override onDoing(): void {
    if (this.isPlaying) return;
    this.isPlaying = true;
    this.play();
  }

  protected play(): void {
    this.m_entity.playSkill(`skill${this.m_skillId - 1}`, () => this.finishAction());
  }
}

/** Plays the next blow of the chain; one that was asked for meanwhile follows at once. */
export class NormalSpellAction extends SpellAction {
  override readonly type = EActionType.normalSpell;

  constructor(entity: MajorActor) {
    super(entity, 0);
  }

  protected override play(): void {
    const { m_entity: actor } = this;
    const name = actor.getNormalSkillName();
    if (!name) return this.stopAction();
    actor.playSkill(name, () => {
      if (actor.activeThinkNormalSpell()) return;
      actor.resetNormalSkillIndex();
      this.finishAction();
    });
  }
}
