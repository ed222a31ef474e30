export { WeixinGameHubTabUi } from './WeixinGameHubTabUi.ts';
