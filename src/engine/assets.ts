/** How pictures, fonts and other things named in a skin are fetched: set once, before the first skin is built. */

/** Gets the content, or none, and the source as it was given. */
export type AssetCallback = (content: unknown, source: string) => void;

export interface AssetAdapter {
  /** Answers within the call when the content is loaded already. */
  getAsset(source: string, callback: AssetCallback, owner: unknown): void;
}

let adapter: AssetAdapter | undefined;

export function setAssetAdapter(value: AssetAdapter): void {
  adapter = value;
}

export function getAsset(source: string, callback: AssetCallback, owner: unknown): void {
  if (adapter) adapter.getAsset(source, callback, owner);
  else callback.call(owner, undefined, source);
}
