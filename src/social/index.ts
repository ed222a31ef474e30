export { ChatCtrl } from './ChatCtrl.ts';
export { ChatHBCtrl } from './ChatHBCtrl.ts';
export { FriendCtrl } from './FriendCtrl.ts';
