/** What boards are called, and how they write the value that they rank by. */
import { RankType } from './RankConst.ts';

interface Words {
  title?: string;
  /** Its tab among the boards of its group, and the tab's picture. */
  tab?: string;
  picture?: string;
  write?: (value: number, desc: string) => string;
}

const [swords, rise, laurels] = ['phb_tab_ph_1', 'phb_tab_ph_2', 'phb_tab_ph_3'];
const floors = (value: number) => `第${value}层`;

const words: Record<number, Words | undefined> = {
  [RankType.level]: { title: '等级', tab: '等级', picture: rise, write: value => `${value}级` },
  [RankType.fc]: { title: '战力', tab: '战力', picture: swords },
  [RankType.campagin]: { title: '征战进度', tab: '主线', picture: laurels, write: (_, desc) => desc },
  [RankType.runningMan]: { title: '通天塔', tab: '通天塔', picture: rise, write: floors },
  [RankType.endlessTrial]: { title: '守卫四派', tab: '守卫四派', picture: laurels, write: floors },
  [RankType.guild]: { title: '宗门', tab: '宗门', picture: swords },
  [RankType.arena]: { title: '斗仙台', tab: '斗仙台', picture: laurels, write: value => `${value}积分` },
  [RankType.fairyland]: { title: '四国秘境', tab: '四国秘境', picture: laurels, write: value => `第${value}关` },
  ...Object.fromEntries([RankType.singCamp_wei, RankType.singCamp_shu, RankType.singCamp_wu, RankType.singCamp_qun]
    .map((type, place) => [type, { title: ['魔灵塔', '仙灵塔', '逆灵塔', '异灵塔'][place], tab: '四灵塔', picture: rise, write: floors }])),
  [RankType.propitious]: { title: '良缘', write: value => `${value}良缘` },
  [RankType.taxes]: { write: value => `灵石兑换${value}次` },
  [RankType.dailyCharge]: { tab: '充值排行', picture: laurels, write: value => `充值:${value}元` },
};

export const getRankTypeStr = (type: number): string => words[type]?.title ?? `未知排行:${type}`;

export const tabOf = (type: number): { nameStr?: string; sourceUrl?: string } => ({ nameStr: words[type]?.tab, sourceUrl: words[type]?.picture });

/** These rank by combat power, which is written as a number beside its sign. */
export const isOfPower = (type: number): boolean => type === RankType.fc || type === RankType.guild;

/** The value of who stands on a board; "" where it isn't written as a text. */
export const textOf = (type: number, value: number, desc = ''): string => words[type]?.write?.(value, desc) ?? '';

/** The same where combat power is a text as well. */
export const lineOf = (type: number, value: number, desc?: string): string => isOfPower(type) ? `战力:${value}` : textOf(type, value, desc);
