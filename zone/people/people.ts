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
import { appraiseForGood } from '../rules/heroes/roster.ts';
import { outfits } from './outfits.ts';
import { Role } from '../role.ts';
import { grownUp, heroLevelOf, levelWhen, stageOfLevel, youngest } from './growth.ts';
import { copied, frozen, isSame } from '../server/copies.ts';

/** What they call themselves, women first: nobody is offered such a name by chance. */
const names = [
  '醉花阴', '半盏清茶', '雨打芭蕉', '月下折枝', '一帘幽梦', '浅笑嫣然', '南山采菊', '素手调羹', '灯火阑珊', '桃花坞主', '小楼听雨', '霜天晓角',
  '纸鸢', '红豆生南国', '苏打汽水', '今天也要早睡', '白鹭洲', '绣春刀', '青梅煮酒', '鱼戏莲叶', '云深不知处', '雪落无声', '柳絮因风', '琵琶半遮',
  '糖炒栗子', '剪烛西窗', '蝶恋花', '烟雨江南', '海棠依旧', '一只小狐狸', '青衫客', '一剑霜寒', '醉里挑灯', '独钓寒江', '老街剑客', '大漠孤烟',
  '山中一夜雨', '铁马冰河', '不吃香菜', '竹杖芒鞋', '北冥有鱼', '御剑乘风', '莫问前程', '野渡无人', '十步一人', '逍遥散人', '孤舟蓑笠', '长安故里',
  '把酒问青天', '修仙不加班', '横刀立马', '沧海一粟', '松下问童子', '石上清泉', '忘忧酒馆', '隔壁老张', '踏雪寻梅', '风雪夜归人', '万里觅封侯', '渔樵耕读',
];
const women = 30;

/** Those who came later, when contests wanted more: they stand between the others, whose luck and numbers stay as they are. */
const laterNames = [
  '杏花微雨', '晚来天欲雪', '折枝问春', '银烛秋光', '画屏', '罗衣轻', '采莲人归', '夜航船', '软糖不软', '雁字回时', '听风吹雪', '绿蚁新醅',
  '胭脂扣', '小满未满', '长亭更短亭', '梨花带雨', '今晚吃火锅', '东篱把酒', '云鬓花颜', '半夏微凉', '草莓大福', '疏影横斜', '暮云收尽', '轻罗小扇',
  '旧时月色', '枕上诗书', '暗香盈袖', '一斛珠', '桂花酿', '猫在屋檐', '落霞孤鹜', '相思木', '朝云暮雨', '芙蓉帐暖', '江湖夜雨', '拔剑四顾',
  '大碗喝酒', '渭城朝雨', '断水刀', '千山暮雪', '熬夜冠军', '老树昏鸦', '策马西风', '碧海潮生', '一蓑烟雨', '黄沙百战', '西出阳关', '茅屋秋风',
  '打铁的阿牛', '金戈入梦', '弹铗而歌', '燕赵悲歌', '不知名剑修', '空山新雨', '落叶满长安', '白马入芦花', '五湖散人', '醉卧沙场', '寒江雪', '关山月',
  '卖炭翁', '乱石穿空', '孤城闭', '饭后百步走', '剑气近', '云中锦书', '易水寒', '斗酒十千',
];
const laterWomen = 34;

/** Players' ids begin above theirs. */
export const firstPlayerId = 100001;
/** They are numbered by their zones; those who came later in a row of their own. */
const [numbersOfZone, laterIds] = [100, 50_000];

/** The zone of an invented player, by his id; none for others. */
export const zoneOfPerson = ({ dataNum: id }: int64): number | undefined =>
  id < firstPlayerId ? Math.floor(id % laterIds / numbersOfZone) : undefined;

/** Whether somebody is one of them, and no player. */
export const isPerson = ({ rid }: Readonly<Role>): boolean => zoneOfPerson(rid) !== undefined;

/** How far an invented player has come among his neighbours: 1 is the weakest. Who came later has a place between two others. */
export function placeAmongPeople({ dataNum: id }: int64): number | undefined {
  if (id >= firstPlayerId) return undefined;
  const number = id % numbersOfZone;
  return id < laterIds ? number : 1 + (number - 0.5) * (names.length - 1) / laterNames.length;
}

const rowsOf = (table: { 1: Record<string, { icon: number }> }) => Object.entries(table[1]);
/** What shows a hero, as a head or as a figure. */
const showing = (rows: [string, { icon: number }][], baseId: number) => Number((rows.find(([, { icon }]) => icon === baseId) ?? rows[0])[0]);

/** Heroes of these careers stand in front of others: tanks, then who deals blows. */
export const order: readonly number[] = [3, 1, 2, 4];
const kinds: Record<number, { career: number; star: number; max_star: number }> = heroTables.heroBase;
/** How far a hero's level goes with so many stars, and where each stage ends. */
const levelLimit = (star: number) => (heroTables.star as Record<string, { lv_limit: number }>)[`1${String(star).padStart(2, '0')}`].lv_limit;
const stageAt = (lev: number) => Object.values(heroTables.stage).findIndex(row => lev <= row.lev_limit) + 1;

/** What luck has made of somebody before he owns anything. */
interface Sketch {
  name: string;
  isWoman: boolean;
  id: number;
  vip_lev: number;
  /** His heroes, each with how far he has come beside what is usual, and the place of the one that he shows. */
  team: { baseId: number; pace: number }[];
  shown: number;
}

/** From the first steps to mastery. */
const progressOf = (id: int64) => ((placeAmongPeople(id)! - 1) / (names.length - 1)) ** 1.25;

function sketch(name: string, isWoman: boolean, id: number, random: Random): Sketch {
  const progress = progressOf(new int64(0, id));
  const vip_lev = Math.floor(random.between(0, 2 + 8 * progress));
  const choice = progress < 0.3 ? heroIds : heroIds.filter(baseId => kinds[baseId].max_star > 6);
  const team = random.some(choice, Math.min(6, 2 + Math.floor(progress * 60)))
    .toSorted((one, other) => order.indexOf(kinds[one].career) - order.indexOf(kinds[other].career))
    .map(baseId => ({ baseId, pace: random.between(0.95, 1.05) }));
  return { name, isWoman, id, vip_lev, team, shown: Math.floor(random.next() * team.length) };
}

/** The weakest first, and behind them those who came later. */
function sketches(zoneId: number): Sketch[] {
  const random = new Random(zoneId);
  const id = zoneId * numbersOfZone + 1;
  return [
    ...random.shuffled(names).map((name, index) => sketch(name, names.indexOf(name) < women, id + index, random)),
    ...new Random(laterIds + zoneId).shuffled(laterNames).map((name, index) =>
      sketch(name, laterNames.indexOf(name) < laterWomen, laterIds + id + index, new Random(laterIds + id + index))),
  ];
}

/** They are made once, to look at: whoever changes one makes a copy of him. */
type People = readonly Readonly<Role>[];

/** By zone and by the level that its best have reached. */
const made = new Map<string, People>();

/** Who lives in a zone, when the best of them have reached a level. */
export function inhabitantsOf(zoneId: number, reached: number): People {
  const key = `${zoneId} ${reached}`;
  if (!made.has(key)) made.set(key, sketches(zoneId).map(one => person(one, reached)));
  return made.get(key)!;
}

/** The same to do with as one likes. */
export const peopleOf = (zoneId: number): Role[] => inhabitantsOf(zoneId, grownUp).map(one => copied(one) as Role);

/** Of all who live in a zone now, the people as they were made at an earlier time; each has the guild that he has now. */
export function asTheyWere(now: readonly Readonly<Role>[], people: People): Readonly<Role>[] {
  const then = new Map(people.map(one => [one.rid.dataNum, one]));
  return now.map(one => {
    const before = then.get(one.rid.dataNum);
    if (!before || before.guild_id.isEqual(one.guild_id)) return before ?? one;
    const { guild_id, guild_name, guild_job, membership } = one;
    return { ...before, guild_id, guild_name, guild_job, membership } as Readonly<Role>;
  });
}

const championCount = 4;
const champions = new Map<string, People>();

/** The best four of a zone, the very best first: made without the others. Nobody meets the other people of servers that aren't ours. */
export function championsOf(zoneId: number, reached = grownUp): People {
  const key = `${zoneId} ${reached}`;
  const best = () => sketches(zoneId).slice(names.length - championCount, names.length).reverse();
  if (!champions.has(key)) champions.set(key, best().map(one => person(one, reached)));
  return champions.get(key)!;
}

/** One has the higher level, another the stronger team, and a third has fought his way further. */
const luck = 0.05;

function person({ name, isWoman, id, vip_lev, team, shown }: Sketch, reached: number): Role {
  const rid = new int64(0, id);
  const level = levelWhen(reached, youngest + (grownUp - youngest) * progressOf(rid));
  const progress = (level - youngest) / (grownUp - youngest);
  const random = new Random(id);
  const [lev, far] = [0, 1].map(() => Math.max(youngest, level * random.between(1 - luck, 1)));
  const role = Object.assign(new Role(), {
    name, zone_id: zoneOfPerson(rid), rid, sex: isWoman ? 0 : 1, vip_lev, lev: Math.round(lev), stage: stageOfLevel(far),
  });
  role.heroes = team.map(({ baseId, pace }, place) => {
    const { star: first, max_star } = kinds[baseId];
    const star = Math.min(max_star, first + Math.round(6 * progress));
    const lev = Math.min(levelLimit(star), Math.round(pace * heroLevelOf(level)));
    return hero(place + 1, baseId, { star, lev, stage: stageAt(lev), field_list: [{ type: embattleType.base }], attr_list: [] });
  });
  role.last_hero_id = team.length;
  role.lineups = { [embattleType.base]: team.map((_, place) => ({ pos: place + 1, id: place + 1 })) };
  const face = team[shown].baseId;
  const worn: Record<number, number> = {
    [lookType.head]: showing(rowsOf(heads), face), [lookType.figure]: showing(rowsOf(figures), face),
  };
  role.looks = role.looks.map(look => ({ ...look, val: worn[look.key] ?? look.val }));
  settle(role, placeAmongPeople(rid)!);
  for (const dress of outfits) dress(role, new Random(role.rid.dataNum));
  appraiseForGood(role);
  return frozen(sharing(role));
}

const beginner = frozen(new Role());

/** There are thousands of people: what they have as all begin takes room once. */
function sharing(role: Role): Role {
  const fields = role as unknown as Record<string, unknown>;
  for (const [key, first] of Object.entries(beginner)) if (isSame(fields[key], first)) fields[key] = first;
  return role;
}
