import type { Sound, SoundChannel } from '../engine/sound.ts';

/** A loaded sound with all that plays of it, as loud as it may be. */
export class SoundNode {
  private readonly m_soundChannels = new Set<SoundChannel>();
  private m_curMusic?: SoundChannel;

  constructor(private readonly m_sound: Sound, private m_curVol: number) {}

  get volume(): number {
    return this.m_curVol;
  }
  set volume(value: number) {
    this.m_curVol = value;
    for (const channel of this.m_soundChannels) channel.volume = value;
    if (this.m_curMusic) this.m_curMusic.volume = value;
  }

  /** Plays it once, over what plays already. What can't be heard doesn't start. */
  playSound(): void {
    if (!this.m_curVol) return;
    const channel = this.m_sound.start(0, 1);
    channel.volume = this.m_curVol;
    this.m_soundChannels.add(channel);
    channel.addEventListener('complete', () => this.m_soundChannels.delete(channel));
  }

  /** Plays it without end, from the beginning. */
  playMusic(): void {
    this.stopMusic();
    this.m_curMusic = this.m_sound.start();
    this.m_curMusic.volume = this.m_curVol;
  }

  stopMusic(): void {
    this.m_curMusic?.stop();
    this.m_curMusic = undefined;
  }
}
