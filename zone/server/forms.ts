/** What clients post to the operator's service: forms, each signed over exactly its text. */
import settings from '../../resource/config/global/DynamicConfig.json' with { type: 'json' };
import { publicInterfaceKey, signed } from '../../src/core/http/signing.ts';

const key = (settings as { interfaceKey?: string }).interfaceKey || publicInterfaceKey;

/** The fields of a form; nothing if it isn't signed. A blank may follow the signature. */
export function readForm(body: string): Record<string, string> | undefined {
  const text = body.slice(0, body.lastIndexOf('&sign='));
  return body.trimEnd() === signed(text, key) ? Object.fromEntries(new URLSearchParams(text)) : undefined;
}
