/** The game with its local zone, as `npm start` serves it, on a port and with roles of its own. */
import { createServer } from 'vite';

export async function serveGame(): Promise<{ address: string; close(): Promise<void> }> {
  // Nothing reloads the page under the eyes of whoever looks at it.
  const server = await createServer({ server: { port: 0, host: '127.0.0.1', hmr: false, watch: null }, logLevel: 'warn' });
  await server.listen();
  return { address: server.resolvedUrls!.local[0], close: () => server.close() };
}
