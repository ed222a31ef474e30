import { ERoundFightType } from '../../../src/core/lists/FightConst.ts';
import { EOpClct, SGC1, SGC5 } from '../../../src/features/contests/videos/VdoConst.ts';
import type { int64 } from '../../../src/net/int64.ts';
import { answer, type Desk, type Feature, refuse } from '../../desk.ts';
import type { Role } from '../../role.ts';
import { recall, recordAt } from '../../rules/battles/records.ts';
import { countView, idOf, listFor, viewsOf } from '../../rules/contests/videos/lists.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';

const [played, shared, liked] = [0, 1, 2] as const;
/** So many likes are remembered. */
const mostLiked = 200;

const likes = keptByClient(14046, ({ videos }) => ({ res: 1, msg: '', like_num: Math.max(0, SGC1 - videos.liked_today) }));

/** The battle, which the client has seen in a list; it may be forgotten by now. */
function battleAt(id: int64, command: 14041 | 14042 | 14043, zone: Zone) {
  return recordAt(id, zone) ?? refuse(command, '战报已经过期');
}

const desk = {
  14040: (role, { id }, zone) => ({ res: 1, msg: '', id, record_list: listFor(role, id, zone) ?? refuse(14040, '没有这个榜单') }),
  14041: (role, { id, record_id }, zone) => {
    const { time = 0, fight: { sides } } = battleAt(record_id, 14041, zone);
    const { videos } = role;
    if (sides.some(side => side.id.isEqual(role.rid))) refuse(14041, '不能为自己的对战点赞');
    if (videos.liked.includes(record_id.dataStr)) refuse(14041, '已经赞过这场对战');
    if (videos.liked_today >= SGC1) refuse(14041, '今日剩余点赞数量不足');
    videos.liked_today++;
    videos.liked = [record_id.dataStr, ...videos.liked].slice(0, mostLiked);
    countView(record_id, liked, zone);
    return { res: 1, msg: '', id, record_id, new_like_num: viewsOf(record_id, time, zone)[liked] };
  },
  14042: ({ videos }, { id, type, record_id }, zone) => {
    const isKept = videos.favourites.includes(record_id.dataStr);
    if (type === EOpClct.add) {
      battleAt(record_id, 14042, zone);
      if (isKept) refuse(14042, '已经收藏过这场对战');
      // Those of a tournament are forgotten by the next one.
      videos.favourites = videos.favourites.filter(one => recordAt(idOf(one), zone));
      if (videos.favourites.length >= SGC5) refuse(14042, '收藏已满，请先取消一些');
      videos.favourites.unshift(record_id.dataStr);
    } else {
      if (!isKept) refuse(14042, '尚未收藏这场对战');
      videos.favourites = videos.favourites.filter(one => one !== record_id.dataStr);
    }
    return { res: 1, msg: '', id, type, record_id };
  },
  14043: (_, { id, record_id }, zone) => {
    const { time = 0 } = battleAt(record_id, 14043, zone);
    countView(record_id, shared, zone);
    return { res: 1, msg: '', id, record_id, share_num: viewsOf(record_id, time, zone)[shared] };
  },
  14044: (_, { id, record_id }, zone) => {
    const report = recall(record_id, zone, 14044);
    countView(record_id, played, zone);
    const play_num = viewsOf(record_id, recordAt(record_id, zone)?.time ?? 0, zone)[played];
    return [answer(14002, { ...report, type: ERoundFightType.video }), answer(14044, { res: 1, msg: '', id, record_id, play_num })];
  },
  /** By a line of the chat. It has no answer of its own: the one above refuses. */
  14045: (_, { record_id }, zone) => {
    const report = recall(record_id, zone, 14044);
    countView(record_id, played, zone);
    return answer(14002, { ...report, type: ERoundFightType.share });
  },
  14046: (role, _, zone) => likes.list(role, zone),
} satisfies Desk;

/** The hall of recorded battles. */
export const videos = {
  desk, tell: likes.tell, missed: likes.missed,
  newDay(role: Role) {
    role.videos.liked_today = 0;
  },
} satisfies Feature;
