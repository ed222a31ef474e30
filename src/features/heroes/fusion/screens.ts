export { HFuChUi } from './HFuChUi.ts';
export { HFuUi } from './HFuUi.ts';
export { HTranTip } from './HTranTip.ts';
