export { GuildCreateUi } from './GuildCreateUi.ts';
export { GuildInfoItemUi, GuildInfoUi } from './GuildInfoUi.ts';
export { GuildListItemUi, GuildListUi } from './GuildListUi.ts';
export { GuildMainUi } from './GuildMainUi.ts';
export { JoinLimits } from './JoinLimits.ts';
export { GuildApproveItemUi, GuildAPpproveUi, GuildJoinSettingUi, GuildManagerSettingUi, GuildRecruitUi } from './officers.ts';
export { GdMailUi, GuildChangeNameUi, GuildChangeNoticeUi } from './writing.ts';
export { GuildFeteUi } from './worship/GuildFeteUi.ts';
export { GuildHallUi, GuildUi } from './windows.ts';
