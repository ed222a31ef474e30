import type { Sound } from '../engine/sound.ts';
import { g } from '../core/g.ts';
import { SoundNode } from './SoundNode.ts';

type Kind = 'sound' | 'music';

/** How loud sounds and music are when they may be heard. */
const usualVolume = 0.5;

/** Music, and the sounds of screens and battles, by name. All are silent until the player's settings have come. */
export class SoundMgr {
  /** By kind and name; none while the file is on its way. */
  private readonly nodes = new Map<string, SoundNode | undefined>();
  private readonly isHeard: Record<Kind, boolean> = { sound: false, music: false };
  /** The music that is to play, if any. */
  private m_curMusicName = '';

  /** Plays a sound; one that isn't there yet is loaded for the next time. */
  playSound(name: string, _isSkill = false): void {
    const node = this.nodes.get(`sound/${name}`);
    if (node) node.playSound();
    else this.loadSound(name);
  }

  loadSound(name: string): void {
    this.load('sound', name);
  }

  /** Changes to another music. */
  playMusic(name: string): void {
    if (name === this.m_curMusicName) return;
    this.stopMusic();
    this.m_curMusicName = name;
    this.load('music', name, node => name === this.m_curMusicName && node.playMusic());
  }

  /** The same music begins anew when it is asked for again. */
  stopMusic(): void {
    this.nodes.get(`music/${this.m_curMusicName}`)?.stopMusic();
    this.m_curMusicName = '';
  }

  private load(kind: Kind, name: string, ready?: (node: SoundNode) => void) {
    const key = `${kind}/${name}`;
    const present = this.nodes.get(key);
    if (present) ready?.(present);
    if (this.nodes.has(key)) return;
    this.nodes.set(key, undefined);
    g.ResMgr.loadUrlRes(`assets/audio/${key}.m4a`, 'sound', (sound?: Sound) => {
      if (!sound) return this.forget(key);
      const node = new SoundNode(sound, this.volumeOf(kind));
      this.nodes.set(key, node);
      ready?.(node);
    });
  }

  /** It couldn't be had: the next wish tries again. */
  private forget(key: string) {
    this.nodes.delete(key);
    if (key === `music/${this.m_curMusicName}`) this.m_curMusicName = '';
  }

  // ---- the player's switches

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

  private setHeard(kind: Kind, isHeard: boolean) {
    this.isHeard[kind] = isHeard;
    for (const [key, node] of this.nodes) if (node && key.startsWith(kind)) node.volume = this.volumeOf(kind);
  }

  private volumeOf(kind: Kind): number {
    return this.isHeard[kind] ? usualVolume : 0;
  }
}
