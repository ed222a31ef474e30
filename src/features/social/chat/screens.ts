export { ChatMainUi } from './ChatMainUi.ts';
export { FacePanel } from './FacePanel.ts';
export { ChatItemRenderer, ChatPrivateRenderer, ChatSystemRenderer } from './rows.ts';
