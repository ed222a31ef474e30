/** Brings WebSockets to a zone. */
import type { IncomingMessage, Server } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer, type WebSocket } from 'ws';
import { longestPacket } from '../../src/net/packets.ts';
import { isFromHere } from './visitors.ts';
import type { Zone } from '../zone.ts';

/**
 * Takes the upgrades of an HTTP server, except those that its bundler takes for itself. The client gives no path, only
 * host and port.
 */
export function takeLines(server: Server, zone: () => Zone): void {
  const lines = new WebSocketServer({ noServer: true, maxPayload: longestPacket * 2 });
  server.on('upgrade', (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    if (request.headers['sec-websocket-protocol']?.startsWith('vite-')) return;
    if (!isFromHere(request)) {
      // Who is turned away may have left before the answer: an error that nobody hears would end the process.
      socket.on('error', () => {});
      return socket.end('HTTP/1.1 403 Forbidden\r\n\r\n');
    }
    lines.handleUpgrade(request, socket, head, line => serve(line, zone()));
  });
}

function serve(line: WebSocket, zone: Zone) {
  const session = zone.connect(line);
  line.on('message', data => session.receive(data as Buffer));
  line.on('close', () => session.end());
  line.on('error', () => line.terminate());
}
