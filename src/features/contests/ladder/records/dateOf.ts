/** "2024-3-5", by the player's own clock. */
export function dateOf(time: number): string {
  const date = new Date(time * 1000);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()].join('-');
}
