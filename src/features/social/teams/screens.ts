export {
  XianYuanApplyUi, XianYuanChangeNameUi, XianYuanCreateUi, XianYuanHasTeamApplyUi, XianYuanInviteUi, XianYuanLevelUi, XianYuanListAlertUi,
} from './popups.ts';
export { XianYuanAwardPreviewUI, XianYuanHaoLiUI } from './XianYuanHaoLiUI.ts';
