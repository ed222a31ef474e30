/** The zone's people: invented players, the same ones each time, among whom the players live. They own what players own. */
import figures from '../../resource/config/game/figure_data.json' with { type: 'json' };
import heads from '../../resource/config/game/image_data.json' with { type: 'json' };
import heroTables from '../../resource/config/game/hero_data.json' with { type: 'json' };
import { embattleType } from '../../src/core/lists/EmbattleConst.ts';
import { lookType } from '../../src/core/lists/SettingConst.ts';
import { int64 } from '../../src/net/int64.ts';
import { Random } from '../battle/random.ts';
import { settle } from '../rules/guilds/guildPeople.ts';
import { hero, heroIds } from '../rules/heroes/heroes.ts';
import { outfits } from './outfits.ts';
import { Role } from '../role.ts';
import { appraiseAll } from '../rules/heroes/roster.ts';

/** What they call themselves, women first: nobody is offered such a name by chance. */
const names = [
  '醉花阴', '半盏清茶', '雨打芭蕉', '月下折枝', '一帘幽梦', '浅笑嫣然', '南山采菊', '素手调羹', '灯火阑珊', '桃花坞主', '小楼听雨', '霜天晓角',
  '纸鸢', '红豆生南国', '苏打汽水', '今天也要早睡', '白鹭洲', '绣春刀', '青梅煮酒', '鱼戏莲叶', '云深不知处', '雪落无声', '柳絮因风', '琵琶半遮',
  '糖炒栗子', '剪烛西窗', '蝶恋花', '烟雨江南', '海棠依旧', '一只小狐狸', '青衫客', '一剑霜寒', '醉里挑灯', '独钓寒江', '老街剑客', '大漠孤烟',
  '山中一夜雨', '铁马冰河', '不吃香菜', '竹杖芒鞋', '北冥有鱼', '御剑乘风', '莫问前程', '野渡无人', '十步一人', '逍遥散人', '孤舟蓑笠', '长安故里',
  '把酒问青天', '修仙不加班', '横刀立马', '沧海一粟', '松下问童子', '石上清泉', '忘忧酒馆', '隔壁老张', '踏雪寻梅', '风雪夜归人', '万里觅封侯', '渔樵耕读',
];
const women = 30;

/** Players' ids begin above theirs. */
export const firstPlayerId = 100001;
/** They are numbered by their zones. */
const numbersOfZone = 100;

/** The zone of an invented player, by his id; none for others. */
export const zoneOfPerson = ({ dataNum: id }: int64): number | undefined => id < firstPlayerId ? Math.floor(id / numbersOfZone) : undefined;

/** Whether somebody is one of them, and no player. */
export const isPerson = ({ rid }: Readonly<Role>): boolean => zoneOfPerson(rid) !== undefined;

/** How far an invented player has come among his neighbours: 1 is the weakest. */
export const placeAmongPeople = (id: int64): number | undefined =>
  zoneOfPerson(id) === undefined ? undefined : id.dataNum % numbersOfZone;

const rowsOf = (table: { 1: Record<string, { icon: number }> }) => Object.entries(table[1]);
/** What shows a hero, as a head or as a figure. */
const showing = (rows: [string, { icon: number }][], baseId: number) => Number((rows.find(([, { icon }]) => icon === baseId) ?? rows[0])[0]);

/** Heroes of these careers stand in front of others: tanks, then who deals blows. */
export const order: readonly number[] = [3, 1, 2, 4];
const kinds: Record<number, { career: number; star: number; max_star: number }> = heroTables.heroBase;
/** How far a hero's level goes with so many stars, and where each stage ends. */
const levelLimit = (star: number) => (heroTables.star as Record<string, { lv_limit: number }>)[`1${String(star).padStart(2, '0')}`].lv_limit;
const stageAt = (lev: number) => Object.values(heroTables.stage).findIndex(row => lev <= row.lev_limit) + 1;

const made = new Map<number, Role[]>();

/** Who lives in a zone, the weakest first. They are made once; each store gets its own. */
export function peopleOf(zoneId: number): Role[] {
  if (!made.has(zoneId)) {
    const random = new Random(zoneId);
    made.set(zoneId, random.shuffled(names).map((name, index) => person(name, zoneId, index, random)));
  }
  return made.get(zoneId)!.map(copied);
}

function copied<T>(one: T): T {
  if (Array.isArray(one)) return one.map(copied) as T;
  if (!(one instanceof Object)) return one;
  const copy = Object.create(Object.getPrototypeOf(one));
  for (const key of Object.keys(one)) copy[key] = copied(one[key as keyof T]);
  return copy;
}

function person(name: string, zone_id: number, index: number, random: Random): Role {
  /** From the first steps to mastery. */
  const progress = (index / (names.length - 1)) ** 1.25;
  const role = Object.assign(new Role(), {
    name, zone_id, rid: new int64(0, zone_id * numbersOfZone + index + 1), sex: names.indexOf(name) < women ? 0 : 1,
    lev: Math.round(12 + 98 * progress), stage: Math.round(6 + 153 * progress), vip_lev: Math.floor(random.between(0, 2 + 8 * progress)),
  });
  const choice = progress < 0.3 ? heroIds : heroIds.filter(baseId => kinds[baseId].max_star > 6);
  const team = random.some(choice, Math.min(6, 2 + Math.floor(progress * 60)))
    .toSorted((one, other) => order.indexOf(kinds[one].career) - order.indexOf(kinds[other].career));
  role.heroes = team.map((baseId, place) => {
    const { star: first, max_star } = kinds[baseId];
    const star = Math.min(max_star, first + Math.round(6 * progress));
    const lev = Math.min(levelLimit(star), Math.round(1 + random.between(0.95, 1.05) * 119 * progress));
    return hero(place + 1, baseId, { star, lev, stage: stageAt(lev), field_list: [{ type: embattleType.base }], attr_list: [] });
  });
  role.last_hero_id = team.length;
  role.lineups = { [embattleType.base]: team.map((_, place) => ({ pos: place + 1, id: place + 1 })) };
  const shown = team[Math.floor(random.next() * team.length)];
  const worn: Record<number, number> = {
    [lookType.head]: showing(rowsOf(heads), shown), [lookType.figure]: showing(rowsOf(figures), shown),
  };
  role.looks = role.looks.map(look => ({ ...look, val: worn[look.key] ?? look.val }));
  settle(role, index + 1);
  for (const dress of outfits) dress(role, new Random(role.rid.dataNum));
  appraiseAll(role);
  return role;
}
