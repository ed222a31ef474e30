export { JingJieCheckUi } from './JingJieCheckUi.ts';
export { JingJieUpSuccessUi } from './JingJieUpSuccessUi.ts';
export { VipItem } from './RealmTasks.ts';
export { VipUi } from './VipUi.ts';
