import { EBuffExeType, ERoundObjType, type PlayerType } from '../../../land/actors/EntityConst.ts';
import { startTick, stopTick } from '../../../../engine/ticker.ts';
import { g } from '../../../../core/g.ts';
import { ESkillType } from '../../../../core/lists/FightConst.ts';
import type { FightRoundListVo } from '../../../../net/schema/battles/fight.ts';
import { EResHttpItemType } from '../../../../core/lists/NResMgrConst.ts';
import { FightModel } from '../FightModel.ts';
import type { SkillPlay } from '../report/numbering.ts';

const { roundFightEft } = EResHttpItemType;

/** What a battle still has to do with a skill. */
interface Use {
  /** Frames to come that play it. */
  frames: number;
  /** The skins whose effects are there, and all these animations. */
  skins: Set<number>;
  animations: number[];
}

interface Wish {
  skillId: number;
  skin: number;
  /** Whose sound it has: a skill's id, or an animal's kind. */
  sign: number;
}

/** The animal that calls lightning: its effects, and whose sound it has. */
export const lightning = { animal: 13040020, effects: [1010014, 1010015], sound: 130400201 };

/** What shows that somebody's anger rises or falls. */
export const angerEffects = { up: 1010008, down: 1010009 };

/** So many skills have their effects before the battle begins; the others follow one a frame, ahead of their use. */
const atOnce = 2;

/** The effects and sounds of a battle's skills: there when they are needed, and given back after their last use. */
export class SkillPreloads {
  private readonly uses = new Map<number, Use>();
  /** How many hold an animation. */
  private readonly holders = new Map<number, number>();
  private waiting: Wish[] = [];
  /** Those of the buffs to come. */
  private ofBuffs: number[] = [];
  /** They ask for files, one with each picture: to ask for many at once takes time. */
  private due: (() => void)[] = [];

  begin(rounds: readonly FightRoundListVo[]): void {
    this.ofBuffs = animationsOfBuffs(rounds);
    const known = new Set<string>();
    for (const { skill_play_list } of rounds.flatMap(round => round.skill_action_list)) {
      let group = 0;
      for (const play of skill_play_list as SkillPlay[]) {
        const wish = wishOf(play);
        loadSound(play, wish.sign);
        if (!play.skill_id || play.sub_order_play === group) continue;
        group = play.sub_order_play!;
        this.useOf(play.skill_id).frames++;
        const key = `${wish.skillId}_${wish.skin}`;
        if (known.has(key) && known.size <= atOnce) continue;
        known.add(key);
        if (known.size <= atOnce) this.load(wish);
        else this.waiting.push(wish);
      }
    }
  }

  private useOf(skillId: number): Use {
    const use = this.uses.get(skillId) ?? { frames: 0, skins: new Set(), animations: [] };
    this.uses.set(skillId, use);
    return use;
  }

  /** All fighters have come, and run in: there is time before the first blow. */
  loadBuffs(): void {
    for (const aniId of this.ofBuffs.splice(0)) this.want(aniId);
  }

  /** Another frame begins: the next skill that waits has its turn. */
  loadNext(): void {
    const wish = this.waiting.shift();
    if (!wish) return;
    this.soon(() => g.SoundMgr.loadSkillSound(FightModel.getSkillSoundUrl(wish.sign, g.GlobalCtrl.curSpeedIndex)));
    this.load(wish);
  }

  private load({ skillId, skin }: Wish) {
    const use = this.uses.get(skillId);
    const effects = g.FightCtrl.getRdSkiEftInfo(skillId, skin);
    if (!use || use.skins.has(skin) || !effects) return;
    use.skins.add(skin);
    for (const id of [...effects.atkGroup ?? [], ...effects.hitGroup ?? []]) {
      const aniId = g.FightCtrl.getEffectData(id)?.ani_id;
      if (!aniId) continue;
      this.want(aniId);
      use.animations.push(aniId);
    }
  }

  private want(aniId: number) {
    this.hold(aniId);
    this.soon(() => {
      if (this.holders.has(aniId)) g.GlobalCtrl.preLoadAniRes(aniId, roundFightEft);
    });
  }

  private soon(ask: () => void) {
    this.due.push(ask);
    startTick(this.askNext, this);
  }

  /** Not before the picture is drawn: that can't wait, and the line can. */
  private askNext() {
    const ask = this.due.shift();
    if (ask) setTimeout(ask);
    else stopTick(this.askNext, this);
  }

  /** A frame has played a skill; after the last one its animations go. */
  release(skillId: number): void {
    const use = this.uses.get(skillId);
    if (!use || --use.frames > 0) return;
    this.uses.delete(skillId);
    for (const aniId of use.animations) this.letGo(aniId);
  }

  /** No skill names its effects: an animal brings them along. */
  holdLightning(): void {
    for (const id of lightning.effects) {
      const aniId = g.FightCtrl.getEffectData(id)?.ani_id;
      if (aniId && !g.GlobalCtrl.isAniExist(aniId)) this.want(aniId);
    }
    g.SoundMgr.loadSkillSound(FightModel.getSkillSoundUrl(lightning.sound, g.GlobalCtrl.curSpeedIndex));
  }

  private hold(aniId: number) {
    this.holders.set(aniId, (this.holders.get(aniId) ?? 0) + 1);
  }

  private letGo(aniId: number) {
    const left = (this.holders.get(aniId) ?? 0) - 1;
    if (left > 0) return void this.holders.set(aniId, left);
    this.holders.delete(aniId);
    g.GlobalCtrl.clearAniRes(aniId, roundFightEft);
  }

  /** The battle is over. */
  clear(): void {
    this.uses.clear();
    this.waiting = [];
    this.due = [];
    this.ofBuffs = [];
    for (const aniId of this.holders.keys()) g.GlobalCtrl.clearAniRes(aniId, roundFightEft);
    this.holders.clear();
  }
}

/** They come while the fighters run in, so that no buff begins without its effect, nor does anger rise without. */
function animationsOfBuffs(rounds: readonly FightRoundListVo[]): number[] {
  const plays = rounds.flatMap(round => round.buff_action_list).flatMap(action => action.buff_play_list);
  const buffs = new Set(plays.filter(play => play.action_type === EBuffExeType.add).map(play => play.buff_id));
  const ofAnger = Object.values(angerEffects).map(id => g.FightCtrl.getEffectData(id));
  const rows = [...ofAnger, ...[...buffs].flatMap(id => g.FightCtrl.getBuffEffectDatas(id) ?? [])];
  return [...new Set(rows.flatMap(row => row ? [row.ani_id] : []))];
}

function wishOf({ skill_id, self_id, self_type, self_group }: SkillPlay): Wish {
  const group = self_group as PlayerType;
  const isHero = self_type === ERoundObjType.hero;
  return {
    skillId: skill_id,
    skin: isHero ? g.EntityMgr.getHeroById(self_id, group)?.getFightAttri('skinId') ?? 0 : 0,
    sign: isHero ? skill_id : g.EntityMgr.getArtifactById(self_id, group)?.getFightAttri('baseId') ?? 0,
  };
}

/** A great skill is heard before it begins, any other with its blows. */
function loadSound({ skill_id, self_type }: SkillPlay, sign: number) {
  const type = g.FightCtrl.getSkillType(skill_id);
  if (!sign || (self_type === ERoundObjType.hero && type === ESkillType.none)) return;
  const index = type === ESkillType.anger && self_type === ERoundObjType.hero ? 0 : g.GlobalCtrl.curSpeedIndex;
  g.SoundMgr.loadSkillSound(FightModel.getSkillSoundUrl(sign, index));
}
