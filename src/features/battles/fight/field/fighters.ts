/** Operations of the entity manager: the fighters of a battle come, are found, and go. */
import { BonesActor } from '../../../land/actors/BonesActor.ts';
import { EPlayerType, type PlayerType } from '../../../land/actors/EntityConst.ts';
import type { BonesFiles } from '../../../../core/global/GlobalModel.ts';
import { g } from '../../../../core/g.ts';
import type { FightHeroListVo, FightRoleListVo } from '../../../../net/schema/battles/fight.ts';
import { EResHttpItemType } from '../../../../core/lists/NResMgrConst.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';
import { lightning } from './SkillPreloads.ts';

/** The mark of heroes who are sworn to each other. */
const swornEffect = 1000162;

/** One side of a report comes: its heroes one a frame, in turns with those of the other side; its animals at once. */
export function fightPlayerAppear(role: FightRoleListVo, isFirst = false): void {
  const { EntityMgr } = g;
  const side = EntityMgr.sides[role.group as PlayerType];
  if (isFirst) {
    EntityMgr.isAllPlayerCreated = false;
    EntityMgr.stage.awaitFighters();
  }
  side.begin(role);
  EntityMgr.stage.fightUi?.updateHaloIcon(role.halo_id, role.group === EPlayerType.attack);
  for (const { id, base_id } of role.ga_list) addAnimal(role.group as PlayerType, id, base_id);
  if (!g.Schedule.isExistFrameCall(buildNextHero)) g.Schedule.addFrameCall(buildNextHero);
}

function buildNextHero() {
  const { EntityMgr } = g;
  const { attack, defend } = EPlayerType;
  const [next, other] = EntityMgr.lastBuilt === attack ? [defend, attack] : [attack, defend];
  const side = EntityMgr.sides[next].waiting.length ? next : other;
  const hero = EntityMgr.sides[side].waiting.shift();
  if (!hero) {
    g.Schedule.removeFrameCall(buildNextHero);
    EntityMgr.isAllPlayerCreated = true;
    EntityMgr.stage.fightUi!.btnCon.visible = true;
    return;
  }
  EntityMgr.lastBuilt = side;
  const actor = buildHero(hero, side);
  // In the endless trial the heroes stand there already; all others run in.
  const visible = g.FightCtrl.m_isShowEndless && side === attack;
  if (actor) Object.assign(actor, { visible, name: `${side}_${hero.pos}_${hero.name}` });
}

/** Nobody without a model. */
function buildHero(hero: FightHeroListVo, group: PlayerType): BonesActor | undefined {
  const { base_id, star, skin_id, pos } = hero;
  const model = g.GlobalCtrl.getHeroModelRes(base_id, star, skin_id);
  if (!model) return undefined;
  const actor = createActor(model);
  actor.createTopView();
  actor.setShowRect(g.GlobalCtrl.getHeroRect(base_id, star, skin_id));
  actor.setShadowSprite(g.EntityMgr.stage.newShadowItem());
  actor.setHandler(hero.id);
  actor.wakeLv = hero.wake_lev;
  describe(actor, hero);
  actor.setIsRight(group === EPlayerType.attack);
  if (hero.sworn === 1 && !g.GameConfig.PING_BI_FIGHT_BUFF_EFF) {
    const mark = g.GlobalCtrl.getAnimation(swornEffect, EResHttpItemType.roundFightEft);
    mark.playAni(-1);
    actor.setStatusMark('sworn', mark);
  }
  actor.setPlaySpeed(g.GameConfig.globalSpeed);
  g.EntityMgr.stage.addBonesActor(actor, pos - 1, group === EPlayerType.attack);
  g.EntityMgr.sides[group].heroes.set(pos, actor);
  return actor;
}

function describe(actor: BonesActor, { base_id, skin_id, lev, stage, pos, anger, hp, hp_max, star, name, wake_lev, realm }: FightHeroListVo) {
  const known = {
    level: lev, stage, pos, anger, curHp: hp.dataNum, maxHp: hp_max.dataNum, star, name: g.HeroCtrl.getHName(wake_lev, name),
    baseId: base_id, skinId: skin_id && 100 * base_id + skin_id + 20, campId: realm || g.GlobalCtrl.getHeroCountry(base_id),
  };
  for (const [key, value] of Object.entries(known)) actor.updateFightAttri(key as keyof typeof known, value);
}

export function createActor({ bonesDataUrl, texDataUrl, texUrl, bonesName }: BonesFiles): BonesActor {
  const actor = new BonesActor();
  const body = new BonesAni();
  body.loadBones(bonesDataUrl, texDataUrl, texUrl, bonesName);
  actor.setBody(body);
  actor.fixCurActionPlay();
  return actor;
}

/** A fallen hero stands up again, as he entered the battle. */
export function fightActorRevive(group: PlayerType, id: number): BonesActor | undefined {
  const hero = g.FightCtrl.getFightActorData(group, id);
  return hero ? buildHero(hero, group) : undefined;
}

export function getHeroById(id: number, group: PlayerType): BonesActor | undefined {
  return g.EntityMgr.sides[group]?.findHero(id);
}

export function removeHero(actor: BonesActor): void {
  for (const side of Object.values(g.EntityMgr.sides)) if ([...side.heroes.values()].includes(actor)) side.removeHero(actor);
}

/** The endless trial goes on: the attackers come anew. */
export function clearLeftHero(): void {
  g.EntityMgr.sides[EPlayerType.attack].clearHeroes();
}

// ---- animals, which come in only for their skills

export function getArtifactById(id: number, group: PlayerType): BonesActor | undefined {
  return g.EntityMgr.sides[group]?.findAnimal(id);
}

function addAnimal(group: PlayerType, id: number, baseId: number) {
  const side = g.EntityMgr.sides[group];
  if (baseId === lightning.animal) g.EntityMgr.preloads.holdLightning();
  const files = g.GlobalCtrl.getArtifactModelInfo(baseId);
  const parked = side.takeParked(baseId);
  if (parked && parked.getFightAttri('baseId') !== baseId) {
    parked.reloadBody(files.bonesDataUrl, files.texDataUrl, files.texUrl, files.bonesName);
  }
  parked?.clearOldInfo();
  parked?.fixCurActionPlay();
  const actor = parked ?? createActor(files);
  actor.setHandler(id);
  actor.updateFightAttri('baseId', baseId);
  actor.setIsRight(group === EPlayerType.attack);
  actor.setPlaySpeed(g.GameConfig.globalSpeed);
  g.EntityMgr.stage.addArtifactActor(actor);
  side.animals.add(actor);
}
