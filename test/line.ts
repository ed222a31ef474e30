import type { Zone } from '../zone/zone.ts';

/** A WebSocket within one process: both ends hear each other without waiting for a network. */
export class NearLine {
  binaryType = 'arraybuffer';
  onopen?: () => void;
  onmessage?: (event: { data: ArrayBuffer }) => void;
  onclose?: () => void;
  onerror?: () => void;
  private open = true;
  private readonly session;

  /** @param hear gets each packet's command on its way to the client. */
  constructor(zone: Zone, hear: (command: number) => void) {
    this.session = zone.connect({
      bufferedAmount: 0,
      send: bytes => {
        const { buffer } = bytes.slice();
        queueMicrotask(() => {
          if (!this.open) return;
          hear(new DataView(buffer).getUint16(4, true));
          this.onmessage?.({ data: buffer });
        });
      },
      close: () => this.end(),
      terminate: () => this.end(),
    });
    queueMicrotask(() => this.onopen?.());
  }

  send(bytes: Uint8Array): void {
    const message = bytes.slice();
    queueMicrotask(() => this.open && this.session.receive(message));
  }

  close(): void {
    this.session.end();
    this.end();
  }

  private end() {
    queueMicrotask(() => {
      if (!this.open) return;
      this.open = false;
      this.onclose?.();
    });
  }
}
