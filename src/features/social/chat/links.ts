/** What a tap on a link in a line does: the link tells its tag, and what belongs to it. */
import { g } from '../../../core/g.ts';
import { EItmGp } from '../../../core/lists/BackpackConst.ts';
import { openFeature } from '../../../core/view/openFeature.ts';
import { int64 } from '../../../net/int64.ts';
import { teamAnswer } from '../teams/XianYuanConst.ts';

/** Players may have written it: what is no number names nothing. */
const idOf = (digits = ''): int64 => Object.assign(new int64(0, 0), { dataStr: /^\d{1,20}$/.test(digits) ? digits : '0' });

const joinGuild = '1';
const watch = (record?: string) => g.ChatCtrl.lookRecord(idOf(record));

/** Gear that somebody has: the server kept it as it was then. Of other gear only the kind is known. */
const showKept = (_id: string, _baseId: string, platform: string, zone: string, kept: string) => {
  if (Number(kept)) g.ChatCtrl.send10417(platform, Number(zone), Number(kept));
};

const taps: Readonly<Record<string, (...fields: string[]) => void>> = {
  handle_1: (action, guild) => action === joinGuild && g.GuildCtrl.send18004Msg(idOf(guild)),
  open_1: id => {
    g.ChatCtrl.closeChatMainUi();
    g.ChatCtrl.openHandler(Number(id));
  },
  item_show: (id, baseId) => {
    const row = g.PropsCtrl.getItemDataConfigByBaseId(Number(baseId));
    if (row?.group === EItmGp.gp5) g.TipsCtrl.showSilkTips(g.TipsCtrl.getSilkTipsData(row.base_id, Number(id)));
    else if (row) g.BackpackCtrl.showItemTips([], row);
  },
  equip_show: (_id, baseId) => g.TipsCtrl.showEquipTips(g.TipsCtrl.getEquipTipsDataByData({ base_id: Number(baseId) })),
  magical_show: showKept,
  seal_show: showKept,
  jade_show: (id, baseId, platform, zone, kept) => {
    if (Number(kept)) showKept(id, baseId, platform, zone, kept);
    else g.TipsCtrl.sYsTips(g.TipsCtrl.gYsTipsDt(Number(baseId)));
  },
  share_running: watch,
  qiecuo_share: watch,
  hero_share: (kept, platform, zone) => g.ChatCtrl.send12091(platform, Number(zone), Number(kept)),
  video: record => openFeature('VdoCtrl', 'send14045', idOf(record)),
  team_id: team => openFeature('XianYuanCtrl', 'send32107', teamAnswer.apply, idOf(team)),
};

export function onLink(link: string): void {
  const [tag, ...fields] = link.split(',');
  taps[tag]?.(...fields);
}
