/** How wide a tab is, at most; and how much room the tabs of a bar share, with the gaps between them. */
const [widest, room, gap] = [128, 608, 4];
/** What a letter of a tab's name takes, and what stays free beside the name. */
const [letter, margin] = [22, 10];

/** All tabs of a bar show at once, as long as there is room for their names: the more there are, the narrower. */
export function tabWidth(names: string[]): number {
  const least = Math.max(0, ...names.map(name => name.length)) * letter + margin;
  return Math.min(widest, Math.max(least, Math.floor((room + gap) / names.length) - gap));
}
