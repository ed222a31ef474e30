import { EPlayerType, type PlayerType } from '../../land/actors/EntityConst.ts';
import { joined } from '../../../core/utils/join.ts';
import { g } from '../../../core/g.ts';
import type { FightRoundListVo } from '../../../net/schema/battles/fight.ts';
import type { GhostActor } from '../../land/idleFight/GhostActor.ts';
import * as party from '../../land/idleFight/party.ts';
import type { OpenSceneNode } from '../../land/scene/OpenSceneNode.ts';
import * as fighters from './field/fighters.ts';
import * as rounds from './field/rounds.ts';
import { Side } from './field/Side.ts';
import { SkillPreloads } from './field/SkillPreloads.ts';
import type { RoundFightNode } from './stage/RoundFightNode.ts';

/** Who moves on the scenes: the fighters of battles, whose reports it goes through frame by frame, and the heroes of the idle campaign. */
export class EntityMgr extends joined(Object as new () => object, fighters, rounds, party) {
  /** How many battle speeds there are to choose from. */
  maxFightSpeed = 1;

  // ---- the stage's map

  /** Stands as soon as the game's world does. */
  m_openSceneNode?: OpenSceneNode;
  /** Who leads the party, and who leads the monsters; each stays from the first time on. */
  myActor?: GhostActor;
  enemyActor?: GhostActor;
  /** The heroes of the idle campaign fight. */
  isHangUping = false;

  // ---- the battle

  readonly sides: Readonly<Record<PlayerType, Side>> = { [EPlayerType.attack]: new Side(), [EPlayerType.defend]: new Side() };
  readonly preloads = new SkillPreloads();
  /** All heroes of both sides stand on the field. */
  isAllPlayerCreated = false;
  /** The side whose hero was built last. */
  lastBuilt?: PlayerType;
  m_isFighting = false;
  roundListVoArr: readonly FightRoundListVo[] = [];
  /** Where the playback is: the round from 0 on, its order, and the number of the frame in that. */
  crt_round_index = 0;
  crt_order = 1;
  crt_sub_order = 1;
  m_maxRoundCount = 0;

  /** Stands from the first battle on. */
  get stage(): RoundFightNode {
    return g.GameWorld.m_roundFightNode ?? g.GameWorld.openFight();
  }

  setMaxFightSpeed(count: number): void {
    this.maxFightSpeed = count;
    const fightUi = g.GameWorld.m_roundFightNode?.fightUi;
    fightUi?.setPlayScale(fightUi.curPlayScale, count);
  }
}
