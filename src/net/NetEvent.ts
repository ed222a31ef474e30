import { GameEvent } from '../engine/events.ts';

/** An answer or a push: its type is the command as text. Without a record, if its body didn't fit the schema. */
export class NetEvent extends GameEvent {
  constructor(command: number, readonly netData: object | null) {
    super(`${command}`);
  }
}
