export { DrawButtons } from './draws/DrawButtons.ts';
export { DrawStages } from './draws/DrawStages.ts';
