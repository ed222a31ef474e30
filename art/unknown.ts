const warned = new Set<string>();

/** Says once that nobody wrote a recipe for a name, so that it is painted plainly. */
export function warnUnknown(name: string): void {
  if (!warned.has(name)) console.warn(`art: no recipe for "${name}", so it is painted plainly`);
  warned.add(name);
}
