import type { Server } from 'node:http';
import type { Plugin } from 'vite';
import { serveHttp } from './http.ts';
import { openZone } from './index.ts';
import { takeLines } from './lines.ts';
import type { Zone } from './zone.ts';

/** Serves the local zone on the development server's own port. */
export function localZone(): Plugin {
  let zone: Zone | undefined;
  // Opened when first needed: on a restart the old one has then written its roles.
  const open = () => zone ??= openZone();
  return {
    name: 'zone',
    configureServer({ middlewares, httpServer }) {
      middlewares.use((request, response, next) => {
        serveHttp(request, response, open).then(served => served || next(), next);
      });
      if (httpServer) takeLines(httpServer as Server, open);
    },
    closeServer: () => zone?.close(),
  };
}
