/** Files over HTTP. An answer that isn't the file counts as a failure, and so does a line that has gone silent. */

/** So long, in ms, a line may bring nothing. */
const patience = 20_000;

export async function fetchBytes(address: string): Promise<ArrayBuffer> {
  const line = new AbortController();
  const giveUp = () => line.abort(new Error('the line has gone silent'));
  let timer = setTimeout(giveUp, patience);
  try {
    const answer = await fetch(address, { signal: line.signal });
    if (!answer.ok) throw new Error(`status ${answer.status}`);
    const pieces: Uint8Array<ArrayBuffer>[] = [];
    const reader = answer.body?.getReader();
    for (let piece = await reader?.read(); piece?.value; piece = await reader!.read()) {
      pieces.push(piece.value);
      clearTimeout(timer);
      timer = setTimeout(giveUp, patience);
    }
    return await new Blob(pieces).arrayBuffer();
  } finally {
    clearTimeout(timer);
  }
}

export const fetchText = async (address: string): Promise<string> => new TextDecoder().decode(await fetchBytes(address));
export const fetchJson = async (address: string): Promise<any> => JSON.parse(await fetchText(address));
