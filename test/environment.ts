/** Stands before each file of tests, and cleans up behind it. */
import './canvases.ts';
import { afterAll, vi } from 'vitest';
import { closeRooms } from '../src/core/g.ts';
import { Logger } from '../src/core/log/Logger.ts';
import { endGame } from '../src/engine/end.ts';
import { storage } from '../src/engine/page.ts';
import { Socket } from '../src/engine/socket.ts';
import { clock } from '../src/engine/ticker.ts';

/** What waits for its time when this file ends. */
const timers: NodeJS.Timeout[] = [];
const starts: Record<string, Function> = { setTimeout, setInterval };
for (const [name, start] of Object.entries(starts)) {
  const startAndKeep = (...words: unknown[]) => timers[timers.push(start(...words)) - 1];
  Object.assign(globalThis, { [name]: Object.assign(startAndKeep, start) });
}

const { now } = clock;
const { connect } = Socket;
const globals = new Set(Object.keys(globalThis));

/** The next file finds all as this one has found it: they share their modules. */
afterAll(() => {
  endGame();
  closeRooms();
  storage.clear();
  Logger.clearEnabledTypes();
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
  for (const timer of timers) clearTimeout(timer);
  Object.assign(globalThis, starts);
  clock.now = now;
  Socket.connect = connect;
  for (const name of Object.keys(globalThis)) if (!globals.has(name)) delete (globalThis as Record<string, unknown>)[name];
});
