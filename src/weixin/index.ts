export { WeixinCtrl } from './WeixinCtrl.ts';
export { WeixinGameHubTabUi } from './WeixinGameHubTabUi.ts';
