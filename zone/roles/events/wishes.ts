export const wishes = () => ({
  /** For what he wishes in this week's draws, since its beginning in seconds: one restriction of each library … */
  jade_wishes: { start: 0, is_seen: false, stones: {} as Record<number, number> },
  /** … and a hero, 0 for none; `had` counts how often each has come. */
  hero_wishes: { start: 0, is_seen: false, hero: 0, had: {} as Record<number, number> },
});
