/** The first small teams: the zones' people have founded them, and most wait for a partner. */
import { Random } from '../../../battle/random.ts';
import { isPerson } from '../../../people/people.ts';
import type { Store } from '../../../server/store.ts';
import { takesNewRoles, zones } from '../../../server/zones.ts';
import { newMember, newTeam, type Team } from './team.ts';

const teamNames = [
  '松风明月', '半山听雨', '并蒂莲', '长亭短亭', '两袖清风', '同心结', '云水禅心', '对影成双', '煮雪烹茶', '琴瑟和鸣', '山海之约', '青梅时节', '渔火江枫',
  '一苇渡江', '执子之手', '竹杖芒鞋', '桃李春风', '天涯比邻', '双剑合璧', '灯下棋子', '星河入梦', '花间一壶', '雁过留声', '千里婵娟',
];

/** Of each zone so many captains wait, and so many have found somebody. */
const [waiting, matched] = [10, 2];

/** Whoever has come far enough may be among their captains. */
export function firstTeams(store: Store): Team[] {
  const rest = [...teamNames];
  return zones.map((_, index) => index + 1).filter(takesNewRoles).flatMap(zoneId => {
    const random = new Random(zoneId * 77);
    const people = store.inhabitants(zoneId).filter(one => isPerson(one) && one.team_level >= 0);
    const chosen = random.some(people, waiting + 2 * matched);
    const partners = chosen.splice(-matched);
    return chosen.map((captain, place): Team => {
      const partner = partners[place - waiting];
      const team = newTeam(captain.rid, rest.shift()!);
      if (partner) team.members.push(newMember(partner.rid));
      return { ...team, lv: partner ? captain.team_level : 0, score: 20 * Math.floor(random.between(0, 14)) };
    });
  });
}
