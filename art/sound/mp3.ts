/** Packs sounds as MP3 files that browsers turn back into exactly as many samples: a loop has no gap at its seam. */
import { RATE, type Wave } from './wave.ts';

const loadEncoder = async () => (await import('wasm-media-encoders')).createMp3Encoder();
let encoderLoads: ReturnType<typeof loadEncoder> | undefined;
const BITRATE = 64;
const FRAME_SAMPLES = 1152;
const FRAME_BYTES = FRAME_SAMPLES / 8 * BITRATE * 1000 / RATE;
/** By how many samples the encoder's output comes late. */
const DELAY = 576;

export async function toMp3(wave: Wave, loops: boolean): Promise<Uint8Array> {
  const encoder = await (encoderLoads ??= loadEncoder());
  encoder.configure({ sampleRate: RATE, channels: 1, bitrate: BITRATE });
  // The encoder hears each end of a loop beside the other, so that the seam sounds like any other place.
  const margin = loops ? FRAME_SAMPLES : 0;
  const parts = [wave.slice(wave.length - margin), wave, wave.slice(0, margin)];
  const music = Buffer.concat([...parts.map(part => Buffer.from(encoder.encode([part]))), Buffer.from(encoder.finalize())]);
  return Buffer.concat([lengthFrame(music, DELAY + margin, wave.length), music]);
}

/** A silent first frame, which tells players how many samples to leave out at both ends. */
function lengthFrame(music: Buffer, before: number, length: number): Buffer {
  const frames = music.length / FRAME_BYTES;
  const after = frames * FRAME_SAMPLES - before - length;
  const frame = Buffer.alloc(FRAME_BYTES);
  music.copy(frame, 0, 0, 4);
  frame.write('Info', 21);
  frame.writeUInt32BE(3, 25);
  frame.writeUInt32BE(frames, 29);
  frame.writeUInt32BE(music.length + FRAME_BYTES, 33);
  frame.write('LAME', 37);
  frame.writeUIntBE(before * 4096 + after, 58, 3);
  return frame;
}
