/** The local zone: answers as the game server and the operator's service would. */
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { features, gate } from './desks/index.ts';
import { serveHttp } from './server/http.ts';
import { takeLines } from './server/lines.ts';
import { Store } from './server/store.ts';
import { Zone } from './zone.ts';

export interface ZoneOptions {
  /** Any free one by default. */
  port?: number;
  /** Where roles are kept; by default in the folder that ZONE_FOLDER names, else in .cache/zone. */
  folder?: string;
  /** How long changes are gathered before they are written, in milliseconds. */
  gatherTime?: number;
  /** The clock, in milliseconds. */
  now?: () => number;
}

const usualFolder = resolve(import.meta.dirname, '../.cache/zone');

export function openZone({ folder = process.env.ZONE_FOLDER ?? usualFolder, gatherTime, now }: ZoneOptions = {}): Zone {
  return new Zone(new Store(folder, role => features.forEach(feature => feature.mend?.(role)), gatherTime), gate, features, now);
}

/** Serves a zone on a port of its own, on this machine only. */
export async function startZone(options: ZoneOptions = {}) {
  const zone = openZone(options);
  const server = createServer((request, response) => {
    serveHttp(request, response, () => zone).then(
      served => served || response.writeHead(404).end(),
      error => {
        console.error(`zone: ${request.url} failed:`, error);
        response.writeHead(500).end();
      },
    );
  });
  takeLines(server, () => zone);
  server.listen(options.port ?? 0, '127.0.0.1');
  await once(server, 'listening');
  return {
    zone,
    port: (server.address() as AddressInfo).port,
    /** Everything is on disk afterwards. */
    async close() {
      server.close();
      server.closeAllConnections();
      await zone.close();
    },
  };
}
