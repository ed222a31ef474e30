import { expect, test, vi } from 'vitest';
import { play } from '../../../../../test/player.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { g } from '../../../../core/g.ts';
import { register } from '../../../../core/registry.ts';
import { HeroItemRdBase } from '../filters/HeroItemRdBase.ts';
import { HeroFilterRelife, HeroFilterUpStar } from './filters.ts';

test('the workshop lists who can begin anew, those who fight first, and kinds of 4 stars; another filter takes its choice back', async () => {
  const line = { field_list: [{ type: 1 }] };
  const player = await play({ heroes: [hero(1, 205010, { star: 8 }), hero(2, 205020, { ...line, star: 6 }), hero(3, 103010)] });
  const taken = vi.fn();
  Object.assign(g.TianGongLuCtrl, { clickRelifeHeroItem: taken, clickStarHeroItem: taken });
  for (const row of ['HeroItemRd_Relife', 'HeroItemRd_UpStar']) register(row, class extends HeroItemRdBase {});
  const show = <List extends HeroFilterRelife | HeroFilterUpStar>(list: List) => {
    player.stage.addChild(Object.assign(list, { skinName: 'HeroFilterCompSkin' }));
    return list;
  };
  const relife = show(new HeroFilterRelife());
  await player.wait(50);
  expect(relife.dataSource()!.map(({ id }) => id)).toEqual([2, 1]);
  relife.onDestroy();
  const kinds = show(new HeroFilterUpStar());
  await player.wait(50);
  taken.mockClear();
  kinds.selectRadioBtn(3);
  expect([taken.mock.calls, kinds.dataSource()!.map(({ base_id }) => base_id)]).toEqual([[[null]], [304010, 304020]]);
  kinds.onDestroy();
});
