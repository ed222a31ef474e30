/** How far a bar is filled whose stages stand at equal distances, however many draws each takes: from 0 to 1. */
export function stageShare(draws: number, stages: readonly number[]): number {
  const reached = stages.filter(stage => stage <= draws).length;
  if (reached === stages.length) return Number(reached > 0);
  const before = stages[reached - 1] ?? 0;
  return (reached + (draws - before) / (stages[reached] - before)) / stages.length;
}
