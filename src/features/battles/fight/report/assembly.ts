/** Gathers the plays of a report that are shown at once into one frame. */
import { EPlayerType, ERoundObjType, type PlayerType } from '../../../land/actors/EntityConst.ts';
import type { FightRoundListVo } from '../../../../net/schema/battles/fight.ts';
import type { AttrChange, FrameAttkInfo, FrameBuffInfo, TargetChanges } from '../playback/frames.ts';
import type { BuffPlay, SkillPlay } from './numbering.ts';

/** What the tables and the actor's looks add to the use of a skill. */
export type SkillShow = Pick<FrameAttkInfo, 'atkAct' | 'atkActInfo' | 'frameInfo' | 'effectInfo'>;

export interface Frame {
  /** Whether the round has anything of this order at all. */
  isOrderFound: boolean;
  /** None without a play of this number. */
  attack?: FrameAttkInfo;
  /** The last one first; none without any. */
  buffs?: FrameBuffInfo[];
}

/** The frame of one number of one order of a round. Only the first action of an order is ever played. */
export function assembleFrame(round: FightRoundListVo, order: number, number: number, showOf: (play: SkillPlay) => SkillShow): Frame {
  const skills = round.skill_action_list.find(action => action.order === order);
  const buffs = round.buff_action_list.find(action => action.order === order);
  const shown = (play: SkillPlay | BuffPlay) => play.sub_order_play === number;
  const plays = (skills?.skill_play_list ?? []).filter(shown).reverse();
  const buffPlays = (buffs?.buff_play_list ?? []).filter(shown).reverse();
  return {
    isOrderFound: !!(skills || buffs),
    attack: plays.length ? attackFrame(plays, showOf) : undefined,
    buffs: buffPlays.length ? buffPlays.map(buffFrame) : undefined,
  };
}

function attackFrame(plays: SkillPlay[], showOf: (play: SkillPlay) => SkillShow): FrameAttkInfo {
  const [first] = plays;
  const playerType = first.self_group as PlayerType;
  const frame: FrameAttkInfo = {
    playerType,
    enemyType: playerType === EPlayerType.attack ? EPlayerType.defend : EPlayerType.attack,
    atkId: first.self_id,
    atkType: first.action_type,
    atkObjType: first.self_type,
    skillId: first.skill_id,
    ...first.skill_id ? showOf(first) : {},
    own: [], enemies: [], friends: [],
  };
  for (const play of plays) addPlay(frame, play);
  return frame;
}

function addPlay(frame: FrameAttkInfo, { self_change_effs, target_group, target_id, target_change_effs }: SkillPlay) {
  const isHero = frame.atkObjType === ERoundObjType.hero;
  if (isHero) sumUp(frame.own, self_change_effs);
  if (target_group !== frame.playerType) addTarget(frame.enemies, target_id, target_change_effs);
  else if (isHero && target_id === frame.atkId) sumUp(frame.own, target_change_effs);
  else addTarget(frame.friends, target_id, target_change_effs);
}

function addTarget(targets: TargetChanges[], id: number, changes: readonly AttrChange[]) {
  const known = targets.find(one => one.id === id);
  if (known) sumUp(known.changes, changes);
  else targets.push({ id, changes: sumUp([], changes) });
}

/** Adds changes to a list with one entry for each key; the report's own entries stay as they are. */
function sumUp(sums: AttrChange[], changes: readonly AttrChange[]): AttrChange[] {
  for (const { key, val } of changes) {
    const known = sums.find(one => one.key === key);
    if (known) known.val += val;
    else sums.push({ key, val });
  }
  return sums;
}

function buffFrame(play: BuffPlay): FrameBuffInfo {
  return {
    onlyId: play.auto_id,
    tagId: play.target_id,
    tagBuffId: play.buff_id,
    tagType: play.target_group as PlayerType,
    tagExeType: play.action_type,
    atkId: play.caster_id,
    atkType: play.caster_group as PlayerType,
    tagAttrGroup: play.target_change_effs.map(change => ({ ...change })),
  };
}
