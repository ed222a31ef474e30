/** Files over HTTP; an answer that isn't the file counts as a failure. */
async function fetchFile(address: string): Promise<Response> {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`status ${answer.status}`);
  return answer;
}

export const fetchBytes = async (address: string): Promise<ArrayBuffer> => (await fetchFile(address)).arrayBuffer();
export const fetchText = async (address: string): Promise<string> => (await fetchFile(address)).text();
export const fetchJson = async (address: string): Promise<any> => (await fetchFile(address)).json();
