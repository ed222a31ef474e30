/** Sounds and music. A browser lets nothing be heard before the player's first touch. */
import { atEnd } from './end.ts';
import { EventDispatcher } from './events.ts';
import { pageEvents } from './page.ts';
import { startTick, stopTick, tickerTime } from './ticker.ts';

/** A short sound may come this late, in ms: the one that answers the first touch still fits it. */
const LATEST = 300;
/** How long a sound lasts, in ms, where none can be decoded. */
const SILENT_LENGTH = 1000;
/** Enough for what phones can play; a third less memory than the usual 48,000. */
const SAMPLE_RATE = 32000;

let context: AudioContext | undefined;
let prepared = false;
/** What plays without being heard: before the first touch, while the page is hidden, and where there is no sound at all. */
const unheard = new Set<SoundChannel>();
atEnd(() => {
  unheard.clear();
  context = undefined;
  prepared = false;
});

/** A loaded sound, which can play on many channels at once. */
export class Sound {
  constructor(private readonly samples?: AudioBuffer) {}

  /** Plays from a position in ms, a number of times; without a number it repeats until it is stopped. */
  start(position = 0, plays = 0): SoundChannel {
    const channel = new SoundChannel(this.samples, position, plays);
    if (context?.state === 'running') channel.play(context);
    else wait(channel);
    return channel;
  }
}

/** One play of a sound. Raises "complete" when it has come to its end by itself. */
export class SoundChannel extends EventDispatcher {
  private readonly startedAt = tickerTime();
  private level = 1;
  private source?: AudioBufferSourceNode;
  private gain?: GainNode;
  /** By the device's clock, in seconds. */
  private heardAt = 0;

  constructor(
    private readonly samples: AudioBuffer | undefined,
    private readonly position: number,
    private readonly plays: number,
  ) {
    super();
  }

  /** From 0 to 1. */
  get volume(): number {
    return this.level;
  }

  set volume(value: number) {
    this.level = Math.min(Math.max(value, 0), 1);
    if (!this.gain) return;
    // A short slide instead of a step, which would click; but what starts silent is silent from its first sample.
    const { currentTime } = this.gain.context;
    this.gain.gain.setTargetAtTime(this.level, currentTime, currentTime - this.heardAt < .02 ? 0 : .01);
  }

  stop(): void {
    unheard.delete(this);
    if (!this.source) return;
    this.volume = 0;
    this.source.onended = null;
    this.source.stop(this.source.context.currentTime + .06);
    this.source = this.gain = undefined;
  }

  /** @internal Goes on without being heard; by the ticker's clock, so that nobody waits for its end in vain. */
  tick(now: number): void {
    if (this.plays <= 0 || now < this.startedAt + this.length) return;
    unheard.delete(this);
    this.dispatchEventWith('complete');
  }

  /** @internal Can be heard from now on, unless it is a short sound whose moment has passed. */
  play(device: AudioContext): void {
    if (!this.samples || this.plays > 0 && tickerTime() > this.startedAt + LATEST) return wait(this);
    unheard.delete(this);
    this.heardAt = device.currentTime;
    const gain = this.gain = device.createGain();
    gain.gain.value = this.level;
    gain.connect(device.destination);
    const source = this.source = device.createBufferSource();
    source.buffer = this.samples;
    source.loop = this.plays !== 1;
    source.connect(gain);
    source.start(0, this.position / 1000);
    if (this.plays > 0) source.stop(device.currentTime + this.length / 1000);
    source.onended = () => this.dispatchEventWith('complete');
  }

  /** In ms, all plays together. */
  private get length(): number {
    return (this.samples ? this.samples.duration * 1000 : SILENT_LENGTH) * this.plays - this.position;
  }
}

/** Makes a sound of a file's bytes, in any format that the browser knows; fails if they are damaged. */
export async function decodeSound(bytes: ArrayBuffer): Promise<Sound> {
  if (typeof OfflineAudioContext === 'undefined') return new Sound();
  prepare();
  return new Sound(await new OfflineAudioContext(1, 1, SAMPLE_RATE).decodeAudioData(bytes));
}

function wait(channel: SoundChannel) {
  unheard.add(channel);
  startTick(tickUnheard);
}

function tickUnheard(now: number) {
  for (const channel of unheard) channel.tick(now);
  if (!unheard.size) stopTick(tickUnheard);
}

/** Opens the device at the first touch, and again whenever the system has taken it away. */
function prepare() {
  if (prepared) return;
  prepared = true;
  for (const type of ['pointerdown', 'pointerup', 'touchend', 'keydown']) document.addEventListener(type, wake, true);
  pageEvents().addEventListener('pause', () => context?.suspend());
  pageEvents().addEventListener('resume', () => context && wake());
}

function wake() {
  context ??= new AudioContext();
  // Also when it runs already: a new one may do so from the start, without a notice.
  context.resume().then(playAll, () => {});
}

function playAll() {
  for (const channel of [...unheard]) channel.play(context!);
}
