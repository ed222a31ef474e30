/** What stages pay on a day: the first ones what their rows say, all others the same. */
const counted = 5;
const [coin, heroExp] = [4, 13];
const later = ['4,0,2000', '13,0,2500'];

/** What the stage pays that is passed as the n-th of a day, counted from 0. */
export const payOf = (award: readonly string[] | undefined, place: number): readonly string[] => place < counted ? award ?? [] : later;

/** What stages have paid together, in the order in which they were passed. */
export function earnedBy(awards: readonly (readonly string[] | undefined)[]): { coin: number; exp: number } {
  const gains = awards.flatMap(payOf).map(text => text.split(',').map(Number));
  const sum = (id: number) => gains.reduce((total, [base_id, , num]) => base_id === id ? total + num : total, 0);
  return { coin: sum(coin), exp: sum(heroExp) };
}
