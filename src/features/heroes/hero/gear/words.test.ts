import { expect, test } from 'vitest';
import jade from '../../../../../resource/config/game/hero_jade_data.json' with { type: 'json' };
import silkBags from '../../../../../resource/config/game/hero_jinnang_data.json' with { type: 'json' };
import items from '../../../../../resource/config/game/item_data.json' with { type: 'json' };
import { type AttributeMap, GETATTRNAME, ISSPECIALPROPETRY } from '../../../../core/role/AttrNameConst.ts';

/** A row that gives attributes, and the words that promise them. */
type Promised = [what: string, attributes: AttributeMap, words: string];

/** Words that name each attribute with its value, after whatever else they say. */
const isKept = ([, attributes, words]: Promised) => {
  const parts = words.slice(0, -1).split(/[：。？，]/).slice(-Object.keys(attributes).length);
  return parts.toSorted().join() === Object.entries(attributes).map(([id, value]) => `${GETATTRNAME(Number(id))}提升${
    ISSPECIALPROPETRY(Number(id)) ? `${value! / 100}%` : `${value}点`}`).toSorted().join();
};

test('what silk bags and jade promise is what they give', () => {
  const kinds = items.get_data as Record<string, { desc: string }>;
  const promised: Promised[] = [
    ...Object.entries(silkBags.infoBase).flatMap(([id, { attr, desc2 }]): Promised[] => [[id, attr, desc2], [id, attr, kinds[id].desc]]),
    ...Object.entries(silkBags.desc).map(([id, { attr, desc }]): Promised => [id, attr, desc.replaceAll('再提升', '提升')]),
    ...Object.entries(jade.hero_jade_data).map(([id, { attr, desc2 }]): Promised => [id, attr, desc2]),
  ];
  expect(promised.filter(one => !isKept(one))).toEqual([]);
});
