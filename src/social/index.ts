export { FriendCtrl } from './FriendCtrl.ts';
