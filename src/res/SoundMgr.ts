import { EResHttpItemType, EResHttpType } from '../core/lists/NResMgrConst.ts';
import type { Sound } from '../engine/sound.ts';
import { g } from '../core/g.ts';
import { printf } from '../core/log/Logger.ts';
import { SoundNode } from './SoundNode.ts';

/** A sound whose name holds one of these is never loaded, nor heard. */
const SHIELD_PLAY_ARR = ['130400201_1', '130400201_2', '130400201_3'];

/** A file that somebody wants to hear. */
interface Wanted {
  address: string;
  /** None while the file is on its way. */
  node?: SoundNode;
}

/** Music, sound effects, the sounds of skills and the voices of heroes, by name. All are silent until the settings have come. */
export class SoundMgr {
  /** By address; the voices of heroes by who shows the hero. */
  private readonly m_soundsCache = new Map<unknown, Wanted>();
  /** By address. */
  private readonly m_musicCache = new Map<unknown, Wanted>();
  /** The address of the music that is to play, if any. */
  private m_curMusicName = '';
  /** The addresses of the sounds of skills. */
  private readonly m_skillSound = new Set<unknown>();

  private m_curGlobalSoundVol = 0.5;
  private m_curGlobalMusicVol = 0.5;
  /** The player's switches, and that of the battle's screen: skills are heard only where sounds are. */
  private readonly isHeard = { music: false, sound: false, skill: false };

  // ---- sound effects

  /** Plays a sound; one that isn't there yet is loaded for the next time. */
  playSound(name: string): void {
    const node = this.m_soundsCache.get(soundAddress(name))?.node;
    if (!node) return this.loadSound(name);
    node.playSound();
    printf(`SoundMgr.playSound,${name}`);
  }

  loadSound(name: string): void {
    if (SHIELD_PLAY_ARR.some(id => name.includes(id))) return;
    const address = soundAddress(name);
    this.load(this.m_soundsCache, address, address);
  }

  isSoundInCache(name: string): boolean {
    return !!this.m_soundsCache.get(soundAddress(name))?.node;
  }

  removeSoundCache(name: string): void {
    this.remove(this.m_soundsCache, soundAddress(name));
  }

  // ---- the sounds of skills: they last as long as the battle

  playSkillSound(name: string): void {
    this.markSkill(soundAddress(name));
    this.playSound(name);
  }

  loadSkillSound(name: string): void {
    this.markSkill(soundAddress(name));
    this.loadSound(name);
  }

  /** One that is there already, for somebody else, obeys the switch of skills from now on. */
  private markSkill(address: string) {
    if (this.m_skillSound.has(address)) return;
    this.m_skillSound.add(address);
    this.applyVolumes();
  }

  removeAllSkillSound(): void {
    for (const address of this.m_skillSound) this.remove(this.m_soundsCache, address);
    this.m_skillSound.clear();
  }

  // ---- the voices of heroes

  /** Whoever shows a hero hears him as soon as his voice is there, and no longer the one shown before. */
  playHeroFreeSound(modelId: number, owner: object | undefined): void {
    if (!owner) return;
    this.removeFreeSoundUse(owner);
    this.load(this.m_soundsCache, owner, soundAddress(`hero/${modelId}_f`), node => node.playSound());
  }

  removeFreeSoundUse(owner: object): void {
    this.remove(this.m_soundsCache, owner);
  }

  // ---- music

  /** Changes to another music, at once or when it has come; the one that plays goes on. */
  playMusic(name: string): void {
    const address = musicAddress(name);
    // One that couldn't be had is tried again.
    if (address === this.m_curMusicName && this.m_musicCache.has(address)) return;
    this.stopMusic();
    this.m_curMusicName = address;
    const node = this.m_musicCache.get(address)?.node;
    if (node) return node.playMusic();
    // It takes seconds on a slow line: the pictures of the screen that it belongs to come before.
    g.ResMgr.whenIdle(EResHttpType.icon, () => this.loadMusic(name));
  }

  /** Once there, it plays if it is the one that was asked for last. */
  loadMusic(name: string): void {
    const address = musicAddress(name);
    this.load(this.m_musicCache, address, address, node => address === this.m_curMusicName && node.playMusic());
  }

  /** The same music begins anew when it is asked for again. */
  stopMusic(): void {
    this.m_musicCache.get(this.m_curMusicName)?.node?.stopMusic();
    this.m_curMusicName = '';
  }

  removeMusicCache(name: string): void {
    const address = musicAddress(name);
    if (address === this.m_curMusicName) this.stopMusic();
    this.remove(this.m_musicCache, address);
  }

  // ---- files

  /** Does nothing if the file is there, or on its way. */
  private load(cache: Map<unknown, Wanted>, key: unknown, address: string, ready?: (node: SoundNode) => void) {
    if (cache.has(key)) return;
    const wanted: Wanted = { address };
    cache.set(key, wanted);
    g.ResMgr.loadGameRemoteRes(address, EResHttpType.icon, EResHttpItemType.sound, wanted, (sound: Sound | null) => {
      if (!sound) return cache.delete(key);
      wanted.node = new SoundNode(sound);
      this.applyVolumes();
      ready?.(wanted.node);
    });
  }

  /** Silences a sound and gives its file back; one that is still on its way is no longer wanted. */
  private remove(cache: Map<unknown, Wanted>, key: unknown) {
    const wanted = cache.get(key);
    if (!wanted) return;
    cache.delete(key);
    wanted.node?.destroy();
    g.ResMgr.removeGameRemoteRes(wanted.address, wanted);
  }

  // ---- how loud all is

  set soundVol(value: number) {
    this.m_curGlobalSoundVol = value;
    this.applyVolumes();
  }

  set musicVol(value: number) {
    this.m_curGlobalMusicVol = value;
    this.applyVolumes();
  }

  quietMusic(): void {
    this.setHeard('music', false);
  }
  resumeMusic(): void {
    this.setHeard('music', true);
  }
  quietSound(): void {
    this.setHeard('sound', false);
  }
  resumeSound(): void {
    this.setHeard('sound', true);
  }
  quietAllSkillSound(): void {
    this.setHeard('skill', false);
  }
  resumeAllSkillSound(): void {
    this.setHeard('skill', true);
  }

  private setHeard(kind: keyof typeof this.isHeard, isHeard: boolean) {
    this.isHeard[kind] = isHeard;
    this.applyVolumes();
  }

  private applyVolumes() {
    const { music, sound, skill } = this.isHeard;
    for (const [key, { node }] of this.m_soundsCache) {
      setVolume(node, this.m_curGlobalSoundVol, sound && (skill || !this.m_skillSound.has(key)));
    }
    for (const { node } of this.m_musicCache.values()) setVolume(node, this.m_curGlobalMusicVol, music);
  }
}

function setVolume(node: SoundNode | undefined, volume: number, isHeard: boolean) {
  if (!node) return;
  node.volume = volume;
  if (isHeard) node.resumeVol();
  else node.stopVol();
}

const soundAddress = (name: string) => addressOf('sound', name);
const musicAddress = (name: string) => addressOf('music', name);

/** Android's app plays another format. */
function addressOf(kind: string, name: string): string {
  const isAndroid = g.PlatformMgr.channelType === 'Android';
  return isAndroid ? `assets/audio/ogg/${kind}/${name}.ogg` : `assets/audio/${kind}/${name}.m4a`;
}
