import { bold, color } from '../../src/core/text/HtmlUtil.ts';
import type { Service } from '../server/http.ts';

const title = (text: string) => bold(color(text, '#a93322'));
const name = (text: string) => bold(color(text, '#1f6a5a'));

/** What the operator has to say, by the kinds of notices: news, new zones, advice, and what shows in play. */
const notices: Record<number, string[]> = {
  1: [
    title('三区 藏剑阁 维护中'),
    '阁中万剑齐鸣，长老正在安抚，暂闭山门。',
    '道友不妨先往别处一游。',
    '',
    title('山门初开'),
    '云雾散尽，青石仙山今日点灯迎客。',
    '',
    title('此番可游'),
    `${name('仙城')}　亭台灯火俱已点亮，轻触楼阁便可入内。`,
    `${name('修士')}　四方来客各怀绝技，养成、换装、排兵布阵，全凭心意。`,
    `${name('行囊')}　宝物的来历与去处一触便知，零碎之物亦可合成佳品。`,
    '',
    title('一并修缮'),
    '渡口风浪再急也不必忧心：仙路中断后会自行续上，修为分毫不少。',
  ],
  2: [
    `${name('五区 问天崖')}　明日上午十时开山。想在崖顶留下第一行脚印的道友，记得早起。`,
    '',
    `${name('二区 望月台')}　新月初升，灵气正盛，最宜初入仙途之人落脚。`,
    '',
    `${name('四区 忘忧谷')}　谷中已无空屋，只迎旧友归来。`,
  ],
  3: [
    '修行千日，不争一夕。灯下久坐，不妨起身看看窗外的真山真水。',
    '',
    `运营团队${bold('绝不会')}向你索要口令或验证码。若有自称长老者私信讨要，那必是山下的狐狸。`,
  ],
  5: [
    title('道友，里面请'),
    '三位同伴已在山门等候，行囊里也备下了几样见面礼，别忘了打开看看。',
    '',
    '长夜将至，檐下的灯会一直为你亮着。',
  ],
};

const tell = () => ({
  message: 'success', data: Object.entries(notices).map(([type, lines]) => ({ type: Number(type), content: lines.join('\n') })),
});

export const noticeBoard: Service = { '/Client/notice': tell, '/resource/config/global/notice.json': tell };
