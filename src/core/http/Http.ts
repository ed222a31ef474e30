/** How the body of a POST is written. */
export const EHPostType = { text: 0, kvalue: 1 } as const;
export type PostType = (typeof EHPostType)[keyof typeof EHPostType];

const contentTypes = ['text/plain', 'application/x-www-form-urlencoded'];

/** A request without an answer after so many ms counts as failed. */
const timeLimit = 20_000;

/** Gets the text of the answer, or nothing if it is empty. */
export type SuccessCallback = (text?: string) => void;

/** Requests over HTTP: sent again after a failure until their attempts are used up; then one of the two callbacks runs. */
export class Http {
  /** Asks for a fresh answer: the browser itself sends "Cache-Control: no-cache", so that servers elsewhere needn't permit it. */
  httpGet(address: string, attempts = 1, success?: SuccessCallback, fail?: () => void, owner?: unknown): void {
    void this.send(address, attempts, { cache: 'reload' }, success, fail, owner);
  }

  httpUrlGet(address: string, attempts = 1, success?: SuccessCallback, fail?: () => void, owner?: unknown): void {
    void this.send(address, attempts, {}, success, fail, owner);
  }

  httpPost(
    address: string, attempts = 1, type: PostType = EHPostType.text, body = '', success?: SuccessCallback, fail?: () => void, owner?: unknown,
  ): void {
    const options = { method: 'POST', headers: { 'Content-Type': contentTypes[type] }, body: body || undefined };
    void this.send(address, attempts, options, success, fail, owner);
  }

  private async send(
    address: string, attempts: number, options: RequestInit, success?: SuccessCallback, fail?: () => void, owner?: unknown,
  ) {
    if (!address) return;
    const text = await this.ask(address, attempts, options);
    try {
      if (text === undefined) fail?.call(owner);
      else if (text) success?.call(owner, text);
      else success?.call(owner);
    } catch (error) {
      // Said on the console only: a report of it would be a request too.
      console.error(`what waited for ${address} failed:`, error);
    }
  }

  /** The text of the answer; none when all attempts have failed. */
  private async ask(address: string, attempts: number, options: RequestInit): Promise<string | undefined> {
    for (let left = attempts; left > 0; left--) {
      const limit = new AbortController();
      const timer = setTimeout(() => limit.abort(), timeLimit);
      try {
        const answer = await fetch(address, { ...options, signal: limit.signal });
        if (answer.ok) return await answer.text();
      } catch {
        // No line, or too slow a one: the next attempt may do better.
      } finally {
        clearTimeout(timer);
      }
    }
    return undefined;
  }
}
