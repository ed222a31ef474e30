/** Effects of skills and buffs: placed, started and moved as their rows say. */
import { EEffectBindType, EEffectFloor, EEffectNodeType, EPlayerType } from '../../../land/actors/EntityConst.ts';
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { tween } from '../../../../engine/tween.ts';
import type { BonesActor } from '../../../land/actors/BonesActor.ts';
import { g } from '../../../../core/g.ts';
import { EEftAtkType, EEftTweenType } from '../../../../core/lists/FightConst.ts';
import { EBlendType } from '../../../../core/lists/GlobalConst.ts';
import { setAddBlendModel } from '../../../../core/utils/display.ts';
import { EResHttpItemType } from '../../../../core/lists/NResMgrConst.ts';
import { AnimationNode } from '../../../../res/AnimationNode.ts';
import type { BonesAni } from '../../../../res/BonesAni.ts';
import type { BattleEffectRow, EffectTween } from '../FightModel.ts';
import type { RoundFightAiMgr } from './RoundFightAiMgr.ts';

const { roundFightEft } = EResHttpItemType;
/** The middle of the field, at the height of those in front and of those behind. */
export const middle = { front: 70, back: 170 };
/** Places in the line-up from this one on are behind. */
const firstBehind = 4;
/** Where an effect that comes along a line of fighters stands. */
const lineHeights = [0, 180, 360];

type Player = AnimationNode | BonesAni;

/** The effects on who acts, and towards whom he strikes; those of the blows are on their way meanwhile. */
export function playSkillEffects({ frame, targets }: RoundFightAiMgr, actor: BonesActor): void {
  const { atkGroup = [], hitGroup = [] } = frame!.effectInfo ?? {};
  for (const id of atkGroup) {
    if (g.FightCtrl.getEffectData(id)?.attack_type !== EEftAtkType.single) playEffect(id, actor);
    else for (const target of targets) if (target.actor) playEffect(id, actor, target.actor);
  }
  for (const id of hitGroup) {
    const aniId = g.FightCtrl.getEffectData(id)?.ani_id;
    if (aniId && !g.GlobalCtrl.isAniExist(aniId)) g.GlobalCtrl.preLoadAniRes(aniId, roundFightEft);
  }
}

/** Effects that hang on a fighter hang on `start`; `target` is whom others fly or turn to. */
export function playEffect(effectId: number | string, start?: BonesActor, target?: BonesActor): void {
  const row = g.FightCtrl.getEffectData(effectId);
  const { frame } = g.RoundFightAiMgr;
  if (!row || !frame || (row.bind_type === EEffectBindType.hero && !start?.isExistBody())) return;
  const mirror = frame.playerType === EPlayerType.defend ? -1 : 1;
  const player = g.GlobalCtrl.getComAni(row.ani_id, roundFightEft);
  const isUpper = row.floor_type === EEffectFloor.up;
  const scale = g.GameConfig.globalRoundFightEffScale;
  player.rotation = row.angle;
  if (row.blend_type === EBlendType.add) setAddBlendModel(player);
  begin(player, row, mirror);
  if (row.bind_type === EEffectBindType.hero) {
    player.setMcScale(row.scaleX * scale, row.scaleY * scale);
    start!.addEffect(player, isUpper, row.node_type);
  } else {
    Object.assign(player, { scaleX: row.scaleX * mirror * scale, scaleY: row.scaleY * scale }, placeOf(row.node_type, mirror, start));
    g.EntityMgr.stage.addSceneEffect(player, isUpper);
  }
  for (const move of g.FightCtrl.getEffectTweenInfos(effectId) ?? []) applyTween(player, move, mirror, target);
}

/** Once, and then away with it. */
function begin(player: Player, { ani_id, delay, offsetX, offsetY }: BattleEffectRow, mirror: number) {
  const wait = delay / g.GameConfig.globalSpeed;
  if (player instanceof AnimationNode) {
    player.setOffset(offsetX * mirror, offsetY);
    player.setBackFun(() => {
      g.EntityMgr.stage.dropSceneEffect(player);
      player.destroy();
    });
    player.playAni(1, wait);
  } else {
    player.setOffset(offsetX, offsetY);
    player.playAni(g.GlobalCtrl.getCurlModel().getAniAction(ani_id), 1, wait);
  }
}

/** Where an effect of the scene stands; nowhere in particular without a target on the field. */
function placeOf(nodeType: number, mirror: number, start: BonesActor | undefined): { x: number; y: number } | undefined {
  const { scCenter, scOrder, scHoriz, scVert, scSelf, scVertOrder } = EEffectNodeType;
  const { attacker, faced } = g.RoundFightAiMgr;
  const edge = g.GameWorld.winWidth / 2;
  const place = faced?.getFightAttri('pos') ?? 1;
  if (nodeType === scCenter) return { x: 0, y: 0 };
  if (nodeType === scOrder) return { x: edge * mirror, y: middle.back };
  if (nodeType === scSelf) return placeOfActor(start ?? attacker);
  if (!faced) return undefined;
  if (nodeType === scHoriz) return { x: faced.x, y: place < firstBehind ? middle.front : middle.back };
  if (nodeType === scVert) return placeOfActor(faced);
  return nodeType === scVertOrder ? { x: edge * mirror, y: lineHeights[(place - 1) % 3] } : undefined;
}

const placeOfActor = (actor: BonesActor | undefined) => actor && { x: actor.x, y: actor.y };

function applyTween(player: Player, { type, delayTime, tweenTime, param }: EffectTween, mirror: number, target: BonesActor | undefined) {
  const to = (values: Partial<Record<'rotation' | 'scaleX' | 'scaleY', number>>) =>
    void tween<DisplayObject>(player).wait(delayTime).to(values, tweenTime);
  const { scale, rotate, move } = EEftTweenType;
  if (type === scale) to({ scaleX: Number(param), scaleY: Number(param) });
  if (type === rotate) {
    const rotation = Number(param) || (target && player.getRotateByPos(target.x, target.y)) || 0;
    to({ rotation });
  }
  if (type !== move || !target) return;
  const [x, y] = param.split(',').map(Number);
  player.startMoveTween({ x: target.x + x * mirror, y: target.y + y }, delayTime, tweenTime);
}

/** An effect that goes on as long as its buff does. */
export function playBuffEffect(type: number, row: BattleEffectRow, actor: BonesActor): void {
  const player = g.GlobalCtrl.getAnimation(row.ani_id, roundFightEft);
  Object.assign(player, { scaleX: row.scaleX, scaleY: row.scaleY });
  player.setOffset(row.offsetX, row.offsetY);
  if (row.blend_type === EBlendType.add) setAddBlendModel(player);
  player.playAni(-1, row.delay / g.GameConfig.globalSpeed);
  actor.addBuffEffect(type, player, row.floor_type === EEffectFloor.up, row.node_type);
}
