export { ChatHBInfoUi } from './ChatHBInfoUi.ts';
export { ChatHBMainUi } from './ChatHBMainUi.ts';
