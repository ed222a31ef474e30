export { WeixinCtrl } from './WeixinCtrl.ts';
