import type { Sound, SoundChannel } from '../engine/sound.ts';

/** A loaded sound with all that plays of it. */
export class SoundNode {
  /** Plays that come to an end by themselves; they sound over one another. */
  private readonly m_soundChannels = new Set<SoundChannel>();
  private m_curMusic?: SoundChannel;
  /** How loud it is when it may be heard, from 0 to 1. */
  private m_outsideVol = 1;
  private m_isQuiet = false;

  constructor(private m_sound: Sound) {}

  setSound(sound: Sound): void {
    this.destroy();
    this.m_sound = sound;
  }

  playSound(times = 1): void {
    const channel = this.start(times);
    this.m_soundChannels.add(channel);
    channel.addEventListener('complete', () => this.m_soundChannels.delete(channel));
  }

  /** Plays it without end, from the beginning. */
  playMusic(): void {
    this.stopMusic();
    this.m_curMusic = this.start();
  }

  private start(times?: number): SoundChannel {
    const channel = this.m_sound.start(0, times);
    channel.volume = this.m_curVol;
    return channel;
  }

  stopMusic(): void {
    this.m_curMusic?.stop();
    this.m_curMusic = undefined;
  }

  removeAllSound(): void {
    for (const channel of this.m_soundChannels) channel.stop();
    this.m_soundChannels.clear();
  }

  destroy(): void {
    this.removeAllSound();
    this.stopMusic();
  }

  // ---- how loud it is

  set volume(value: number) {
    this.m_outsideVol = value;
    this.applyVolume();
  }

  stopVol(): void {
    this.m_isQuiet = true;
    this.applyVolume();
  }

  resumeVol(): void {
    this.m_isQuiet = false;
    this.applyVolume();
  }

  private get m_curVol(): number {
    return this.m_isQuiet ? 0 : this.m_outsideVol;
  }

  private applyVolume() {
    for (const channel of this.m_soundChannels) channel.volume = this.m_curVol;
    if (this.m_curMusic) this.m_curMusic.volume = this.m_curVol;
  }
}
