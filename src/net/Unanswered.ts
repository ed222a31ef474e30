import { answers } from './schema/known.ts';

/** The heartbeat, which goes out whatever waits. */
const heartbeat = 10010;
/** Answered by what came of them: purchases, red envelopes, and what is done on the ancient gods' land. */
const deeds = [11067, 11069, 11072, 11077, 11091, 12101, 31700];

/** Other deeds are answered by whether they are done, or under another number. What somebody only wants to know he may ask anew. */
function isDeed(command: number): boolean {
  const answer = answers[command as keyof typeof answers];
  return command !== heartbeat && (!answer || 'res' in answer || deeds.includes(command));
}

/** Sent again and again as long as a finger holds their button, however late the answers are: each raises a hero, feeds the lucky beast, or raises a god animal. */
const held = [20004, 19062, 31303];

interface Asked {
  command: number;
  packet: Uint8Array;
  /** The deed whose answer has led to this request: the player sees what became of it when both are answered. */
  cause?: Uint8Array;
}

/**
 * What the server has been asked and hasn't answered yet. Whoever taps twice asks once: the same words again would buy a second one, or take
 * the next and dearer one, before he has seen the first.
 */
export class Unanswered {
  private waiting: Asked[] = [];
  private cause?: Uint8Array;

  /** Whether a packet may go out: it waits from now on. None that only repeats what waits. */
  add(command: number, packet: Uint8Array): boolean {
    if (isDeed(command) && !held.includes(command) && this.isRepeated(command, packet)) return false;
    this.waiting.push({ command, packet, cause: this.cause });
    return true;
  }

  /** Who turns something on, off and on again means each of them. What an answer makes the game ask for is nobody's second tap. */
  private isRepeated(command: number, packet: Uint8Array): boolean {
    const last = this.waiting.findLast(one => one.command === command);
    return isSame(last?.packet, packet) || !this.cause && this.waiting.some(one => isSame(one.cause, packet));
  }

  /**
   * An answer has come, and is dealt with. That to a heartbeat ends all before it: what was answered under another number, with a refusal,
   * or not at all. Answers which requests have ended.
   */
  end(command: number, deal: () => void): number[] {
    const place = this.waiting.findIndex(one => one.command === command);
    const first = command === heartbeat ? 0 : place;
    const ended = place < 0 ? [] : this.waiting.splice(first, place - first + 1);
    this.cause = ended.at(-1)?.packet;
    try {
      deal();
    } finally {
      this.cause = undefined;
    }
    return ended.map(one => one.command);
  }

  has(command: number): boolean {
    return this.waiting.some(one => one.command === command);
  }

  /** Something waits, and no heartbeat behind it. */
  get isOpen(): boolean {
    return this.waiting.length > 0 && this.waiting.at(-1)!.command !== heartbeat;
  }

  clear(): void {
    this.waiting = [];
  }
}

const isSame = (one: Uint8Array | undefined, other: Uint8Array) =>
  one?.length === other.length && one.every((byte, index) => byte === other[index]);
