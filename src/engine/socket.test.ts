/*
 * Runs the socket against a real server in the same process, which sends every message back. Each
 * test has a new `Socket` and notes its notices in `heard`: with the bytes if there are any,
 * otherwise with the state of `connected` at that moment. The tests wait for notices instead of
 * fixed times.
 */
import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { WebSocket as NodeSocket, WebSocketServer } from 'ws';
import { Socket } from './socket.ts';

/**
 * Port 0 lets the system choose a free one; the address is put together once the server listens.
 */
const server = new WebSocketServer({ port: 0, host: '127.0.0.1' });
let address: string;
let socket: Socket;
let heard: string[];

/** The next notice of a type. */
const notice = (type: string) => new Promise<void>(done => socket.listenOnce(type, () => done()));

beforeAll(async () => {
  Socket.connect = to => new NodeSocket(to) as unknown as WebSocket;
  // Sent back as binary, because the socket passes over messages that arrive as strings.
  server.on('connection', line => line.on('message', data => line.send(data, { binary: true })));
  if (!server.address()) await once(server, 'listening');
  address = `ws://127.0.0.1:${(server.address() as AddressInfo).port}`;
});

afterAll(() => {
  for (const line of server.clients) line.terminate();
  server.close();
});

beforeEach(() => {
  socket = new Socket();
  heard = [];
  for (const type of ['connect', 'data', 'error', 'close']) {
    socket.addEventListener(type, ({ data }) => heard.push(data ? `${type} ${data}` : `${type} ${socket.connected}`));
  }
});

test('connects, carries bytes both ways, and reports its end', async () => {
  // Dropped, as there is no line yet: no "data 9" may turn up below.
  socket.send(Uint8Array.of(9));
  socket.open(address);
  await notice('connect');
  socket.send(Uint8Array.of(0, 1, 2, 3).subarray(1));
  await notice('data');
  for (const line of server.clients) line.close();
  await notice('close');
  expect(heard).toEqual(['connect true', 'data 1,2,3', 'close false']);
});

test('reports a close at once when the peer is dead, and can be opened again', async () => {
  socket.open(address);
  const [peer] = await once(server, 'connection');
  await notice('connect');
  // A paused peer doesn't answer the closing handshake, so the notice can only come from the
  // microtask that close() queues.
  peer.pause();
  socket.close();
  await Promise.resolve();
  expect(heard).toEqual(['connect true', 'close false']);
  socket.open(address);
  await notice('connect');
  // Now the first line really ends, but its turn is over, so no second "close" is heard.
  peer.terminate();
  socket.send(Uint8Array.of(7));
  await notice('data');
  expect(heard.slice(2)).toEqual(['connect true', 'data 7']);
  socket.close();
});

test('a line that is replaced stays silent', async () => {
  socket.open(address);
  await notice('connect');
  socket.send(Uint8Array.of(1));
  socket.close();
  // Opening again raises the turn from 2 to 3 before the queued "close" of turn 2 runs, which
  // therefore stays silent, like the echo of 1.
  socket.open(address);
  await notice('connect');
  socket.send(Uint8Array.of(2));
  await notice('data');
  expect(heard).toEqual(['connect true', 'connect true', 'data 2']);
  socket.close();
});

// The first address fails later, through the line's own events; the second already throws while
// the line is made, and both must sound the same.
test.each(['ws://127.0.0.1:1', 'not an address'])('%s ends in an error and a close', async wrong => {
  socket.open(wrong);
  await notice('close');
  expect(heard).toEqual(['error false', 'close false']);
});
