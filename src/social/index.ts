export { ChatHBCtrl } from './ChatHBCtrl.ts';
export { FriendCtrl } from './FriendCtrl.ts';
