export { FloatTips } from './FloatTips.ts';
