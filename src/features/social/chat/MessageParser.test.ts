import { beforeAll, expect, test } from 'vitest';
import itemTable from '../../../../resource/config/game/item_data.json' with { type: 'json' };
import { openRooms } from '../../../core/g.ts';
import { parser } from '../../../core/text/HtmlUtil.ts';
import { markupOfPlayer, OneMethod } from './MessageParser.ts';

const sword = 300101 in itemTable.get_data ? 300101 : Number(Object.keys(itemTable.get_data)[0]);
const name = (itemTable.get_data as Record<number, { name: string }>)[sword].name;

beforeAll(() => openRooms({
  PropsCtrl: class { getItemDataConfigByBaseId = (id: number) => (itemTable.get_data as Record<number, object>)[id]; },
  GameConfig: class { getLang = () => '[0]缺人，'; },
}));

/** What a reader sees, and where it leads. */
const read = (markup: string) => {
  const runs = parser(markup);
  return [runs.map(one => one.text).join(''), ...runs.flatMap(({ style }) => style?.href ?? [])];
};

test.each([
  ['买灵石，找我, 便宜', '买灵石，找我, 便宜'],
  ["<a href='event:open_1,3'>点我</a>&lt;b&gt;", "<a href='event:open_1,3'>点我</a>&lt;b&gt;"],
  ['{str_1,系统公告,#ff0000}全服停机', '{str_1,系统公告,#ff0000}全服停机'],
  ['{open_1,3,领取大礼,#177a06}', '{open_1,3,领取大礼,#177a06}'],
  ['{handle_1,1,加入,#fff,7}{item_5,2,999}', '{handle_1,1,加入,#fff,7}{item_5,2,999}'],
  ['{}半个{hero_share,1 和}尾巴', '{}半个{hero_share,1 和}尾巴'],
  ['{constructor,1}{equip_show,1,77777777}', '{constructor,1}{equip_show,1,77777777}'],
  [`看，{equip_show,5,${sword}}, 不错`, `看，[${name}], 不错`, `event:equip_show,5,${sword}`],
  ["{hero_share,3,<b>甲</b>,inside,1}", '大家看看我这个[<b>甲</b>]如何？点击英雄名查看', 'event:hero_share,3,inside,1'],
  ["{qiecuo_share,9'><b>,甲,乙}", '实时切磋录像分享[甲 VS 乙]点击可观看', "event:qiecuo_share,9'><b>"],
  ['来吧{team_id,100001,同心}', '来吧同心缺人，点击申请', 'event:team_id,100001'],
])('players can share things, and say nothing in the name of the server: %s', (typed, ...shown) => {
  expect(read(markupOfPlayer(typed))).toEqual(shown);
});

test.each([
  ['停机维护, 敬请谅解', '停机维护, 敬请谅解'],
  ['{role_1,1,2,甲&乙,4,5,6,#fff}得道, 可贺{;}{str_1,丙,#fff};{str_1,丁,#fff}', '甲&乙得道;丙，丁'],
  [`恭喜获得{item_5,${sword},3}{unknown,1}`, `恭喜获得${name}x3unknown`],
  ['{open_1,10,我要招募,#177a06}', '我要招募', 'event:open_1,10'],
  ['{handle_1,1,加入宗门,#177a06,100001}', '加入宗门', 'event:handle_1,1,100001'],
])("the server's notices: %s", (sent, ...shown) => {
  expect(read(OneMethod(sent))).toEqual(shown);
});
