export { ChatCtrl } from './chat/ChatCtrl.ts';
export { FaceText } from './chat/FaceText.ts';
export { ChatHBCtrl } from './envelopes/ChatHBCtrl.ts';
export { EmailCtrl } from './mail/EmailCtrl.ts';
export { FriendCtrl } from './friends/FriendCtrl.ts';
export { XianYuanCtrl } from './teams/XianYuanCtrl.ts';
