import { atEnd } from './end.ts';
import { EventDispatcher } from './events.ts';

/** Those with a line. */
const open = new Set<Socket>();
atEnd(() => {
  for (const one of open) one.leave();
});

/** A binary WebSocket client that can be opened again. Notices: 'connect', 'data' (with the bytes), 'error', 'close'. */
export class Socket extends EventDispatcher {
  /** How a line is opened. Node 20 has no WebSocket of its own: there, whoever runs the client puts one here. */
  static connect: (address: string) => WebSocket = address => new WebSocket(address);

  connected = false;
  private line?: WebSocket;
  /** Counts the lines: what an earlier one still reports is not heard. */
  private turn = 0;

  /** Leaves an earlier line without a notice. */
  open(address: string): void {
    this.leave();
    try {
      const line = this.line = Socket.connect(address);
      open.add(this);
      line.binaryType = 'arraybuffer';
      line.onopen = this.whileCurrent(() => {
        this.connected = true;
        this.dispatchEventWith('connect');
      });
      line.onmessage = this.whileCurrent(({ data }: MessageEvent) => {
        if (typeof data !== 'string') this.dispatchEventWith('data', false, new Uint8Array(data));
      });
      line.onerror = this.whileCurrent(() => this.dispatchEventWith('error'));
      line.onclose = this.whileCurrent(() => this.end());
    } catch {
      // An address that no line can be opened to fails like one where nobody answers.
      queueMicrotask(this.whileCurrent(() => this.dispatchEventWith('error')));
      queueMicrotask(this.whileCurrent(() => this.end()));
    }
  }

  /** The notice follows at once, without waiting for a peer that may be dead. */
  close(): void {
    if (!this.line) return;
    this.leave();
    queueMicrotask(this.whileCurrent(() => this.end()));
  }

  /** Sends one message; nothing while not connected. */
  send(bytes: Uint8Array): void {
    if (this.connected) this.line!.send(bytes as Uint8Array<ArrayBuffer>);
  }

  /** Drops the line without a notice. */
  leave(): void {
    open.delete(this);
    this.turn++;
    this.connected = false;
    this.line?.close();
    this.line = undefined;
  }

  private end() {
    open.delete(this);
    this.line = undefined;
    this.connected = false;
    this.dispatchEventWith('close');
  }

  private whileCurrent<E = void>(hear: (event: E) => void): (event: E) => void {
    const turn = this.turn;
    return event => {
      if (turn === this.turn) hear(event);
    };
  }
}
