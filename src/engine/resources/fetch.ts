/** Files over HTTP. An answer that isn't the file counts as a failure, and so does a line that breaks or falls silent for good. */

/** So many seconds the line may bring nothing. */
const patience = 10;
/** A broken line is tried again after so many ms. */
const pauses = [500, 3000];

/** Counts all that comes, of whichever file: one that still waits for its turn isn't lost. */
let received = 0;

export async function fetchBytes(address: string): Promise<ArrayBuffer> {
  const { ok, status, content } = await askAgain(address);
  if (!ok) throw new Error(`status ${status}`);
  return content;
}

async function askAgain(address: string) {
  for (const pause of pauses) {
    try {
      return await ask(address);
    } catch {
      await new Promise(done => setTimeout(done, pause));
    }
  }
  return ask(address);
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
    const { ok, status, body } = await fetch(address, { signal: line.signal });
    const pieces: Uint8Array<ArrayBuffer>[] = [];
    const reader = body?.getReader();
    for (let piece = await reader?.read(); piece?.value; piece = await reader!.read()) {
      pieces.push(piece.value);
      received++;
    }
    return { ok, status, content: await new Blob(pieces).arrayBuffer() };
  } finally {
    clearInterval(timer);
  }
}

export const fetchText = async (address: string): Promise<string> => new TextDecoder().decode(await fetchBytes(address));
export const fetchJson = async (address: string): Promise<any> => JSON.parse(await fetchText(address));
