export { TaskMainUi } from './TaskMainUi.ts';
export { TaskPrv } from './TaskPrv.ts';
