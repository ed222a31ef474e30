/** Files over HTTP. An answer that isn't the file counts as a failure, and so does a line that breaks or falls silent for good. */

/** So many seconds the line may bring nothing. */
const patience = 10;
/** After so many ms a broken line is tried once more. */
const pause = 4000;

/** Counts all that comes, of whichever file: one that still waits for its turn isn't lost. */
let received = 0;

/** How many bytes the files have whose answers tell it, pictures above all, and how many of those have come. */
export const traffic = { told: 0, come: 0 };

/** Nothing came any more, for nobody. */
export class LineDown extends Error {}

export async function fetchBytes(address: string): Promise<ArrayBuffer> {
  const before = received;
  const { ok, status, content } = await ask(address).catch(async () => {
    await new Promise(done => setTimeout(done, pause));
    return ask(address);
  }).catch((error: Error) => {
    throw received === before ? new LineDown(error.message) : error;
  });
  if (!ok) throw new Error(`status ${status}`);
  return content;
}

async function ask(address: string) {
  const line = new AbortController();
  let before = received;
  let silence = 0;
  const timer = setInterval(() => {
    silence = received === before ? silence + 1 : 0;
    before = received;
    if (silence === patience) line.abort(new Error('the line has gone silent'));
  }, 1000);
  try {
    const { ok, status, body, headers } = await fetch(address, { signal: line.signal });
    // A compressed one tells how long it is on the line: nobody sees how much of that has come.
    const size = headers.get('content-encoding') ? 0 : Number(headers.get('content-length'));
    traffic.told += size;
    const pieces: Uint8Array<ArrayBuffer>[] = [];
    const reader = body?.getReader();
    for (let piece = await reader?.read(); piece?.value; piece = await reader!.read()) {
      pieces.push(piece.value);
      received++;
      if (size) traffic.come += piece.value.length;
    }
    return { ok, status, content: await new Blob(pieces).arrayBuffer() };
  } finally {
    clearInterval(timer);
  }
}

export const fetchText = async (address: string): Promise<string> => new TextDecoder().decode(await fetchBytes(address));

/** The files of which parts were asked for, as they come or lie there. */
const joined = new Map<string, Promise<Record<string, unknown>>>();

/** Tables may lie together in one file: "tables.json#items" is one of them. */
export async function fetchJson(address: string): Promise<any> {
  const [file, part] = address.split('#');
  if (!part) return JSON.parse(await fetchText(file));
  const tables = joined.get(file) ?? fetchJson(file);
  joined.set(file, tables);
  tables.catch(() => joined.delete(file));
  return (await tables)[part];
}
