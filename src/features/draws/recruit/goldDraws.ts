/** Draws that gold pays for, here and in other features: what the player is asked, and what follows if he agrees. */
import { g, tell } from '../../../core/g.ts';
import {
  EShowType, ERecruitType, FAMOUS_ONCE_GOLD, FAMOUS_TEN_GOLD, PETJSETS_ONCE_GOLD, PETJSETS_TEN_GOLD, RECRUIT_TEN_COUNT, type ShowType,
} from '../../../core/lists/RecruitConst.ts';
import { color } from '../../../core/text/HtmlUtil.ts';
import type { RewardSource } from '../../../ui/item/rewards.ts';

const gold = color('仙玉', '#d97b0b');

/** What is bought in truth: so much of it for each draw; the draw itself comes along. */
const goods: Partial<Record<ShowType, [name: string, present: string]>> = {
  [EShowType.kit]: ['修士经验', '枚东汉秘宝'],
  [EShowType.godAnimal]: ['锻器石', '次抽奖次数'],
  [EShowType.godAnimalShootUp]: ['锻器石', '次宝阁抽取次数'],
  [EShowType.heroRecruitNew]: ['修士经验', '次招募'],
  [EShowType.xjRecruit]: ['修士经验', '次招募'],
  [EShowType.pjSets]: ['修士经验', '次点将'],
};
/** What pays there for draws, where it isn't the usual token. */
const tokens: Partial<Record<ShowType, string>> = {
  [EShowType.heroRecruit]: '群贤帖', [EShowType.kit]: '东汉秘宝', [EShowType.godAnimalShootUp]: '赤金锭', [EShowType.heroRecruitNew]: '雨前酿', [EShowType.xjRecruit]: '雨前酿',
};
const amountOfEach = 5000;

/** The question, as markup. */
export function goldQuestion(count: number, way: ShowType): string {
  const isTen = count === RECRUIT_TEN_COUNT;
  const owned = `（拥有：${g.RoleCtrl.getRoleInfo()?.gold ?? 0}）`;
  const [name, present] = goods[way] ?? [];
  const purchase = name
    ? `${gold}购买${color(amountOfEach * count, '#448822')}${color(name, '#da720d')}（同时附赠${color(count, '#448822')}${present}）` : '';
  const price = isTen ? FAMOUS_TEN_GOLD : FAMOUS_ONCE_GOLD;
  if (way === EShowType.godAnimal) return `是否使用${color(g.GACtrl.searchPrice(count), '#DA7C2A')}${purchase}？\n${owned}`;
  if (way === EShowType.pjSets) return `是否使用${gold}${color(isTen ? PETJSETS_TEN_GOLD : PETJSETS_ONCE_GOLD, '#DA7C2A')}${owned}${purchase}`;
  if (way === EShowType.jadeDraw || way === EShowType.charger) return `是否使用${rewardSentence(way, isTen)}`;
  const draws = isTen ? RECRUIT_TEN_COUNT : 1;
  return `是否使用${color(price, '#DA7C2A')}${gold}购买${draws}个${tokens[way] ?? '寻仙令'}\n并进行${draws}次招募？${purchase && `\n${purchase}`}`;
}

/** What the open event asks for its draws, and what it gives besides. */
function rewardSentence(way: ShowType, isTen: boolean): string {
  const model = tell('DesenoActivityCtrl', 'getCurlModel');
  const row = way === EShowType.jadeDraw ? model?.restrictions.run(model.scmd19305Data?.unique_id) : model?.swords.run(model.scmd30611Data?.term_id);
  const [cost, bonus] = (isTen ? [row?.multi_gold_loss, row?.multi_award] : [row?.single_gold_loss, row?.single_award]).map(list => list?.[0]);
  const item = (one?: RewardSource) =>
    color(one?.num ?? 0, '#DA7C2A') + color(g.PropsCtrl.getItemDataConfigByBaseId(one?.base_id ?? 0)?.name ?? '', '#d97b0b');
  return `${item(cost)}进行一次${isTen ? '十连' : ''}招募？并额外获得${item(bonus)}。`;
}

/** What the player's consent sends, by whose draws they are. */
const requests: Record<ShowType, (count: number) => unknown> = {
  [EShowType.recruit]: count => g.RecruitCtrl.reqRecruitHero(ERecruitType.famous, count),
  [EShowType.heroRecruit]: count => tell('SwingGiftCtrl', 'send19037', count),
  [EShowType.kit]: count => tell('MidAutumnActivityCtrl', 'send19056', count),
  [EShowType.godAnimal]: count => tell('GACtrl', 'send31402', count),
  [EShowType.godAnimalShootUp]: count => tell('DesenoActivityCtrl', 'send19072', count),
  [EShowType.heroRecruitNew]: count => tell('SwingGiftCtrl', 'send19079', count),
  [EShowType.jadeDraw]: count => tell('DesenoActivityCtrl', 'send19308', count),
  [EShowType.pjSets]: count => tell('DesenoActivityCtrl', 'sd30609', count),
  [EShowType.charger]: count => tell('DesenoActivityCtrl', 'sd30612', count),
  [EShowType.xjRecruit]: count => tell('SwingGiftCtrl', 'send19341', count),
};

export function confirmGoldRecruit(): void {
  const { m_wayType, m_goldTime } = g.RecruitCtrl;
  requests[m_wayType](m_goldTime);
}
