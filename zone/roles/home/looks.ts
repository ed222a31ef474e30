import { lookType } from '../../../src/core/lists/SettingConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import type { OwnedLook } from '../../rules/home/looks.ts';

export const looks = () => ({
  looks: [
    { key: lookType.head, val: 100001, str: '' }, { key: lookType.headBorder, val: 0, str: '' },
    { key: lookType.figure, val: 20501001, str: '' }, { key: lookType.title, val: 3000001, str: '' },
    { key: lookType.vip, val: 0, str: '' }, { key: lookType.bubble, val: 20000001, str: '' },
  ] as Answer<12011>['looks'],
  /** What else it could wear; heads and figures come with its heroes. */
  wardrobe: [
    { key: lookType.headBorder, id: 1000801, time: 0 },
    { key: lookType.title, id: 3000001, time: 0 }, { key: lookType.title, id: 3000002, time: 0 },
    ...[20000001, 20000002, 20000003].map(id => ({ key: lookType.bubble, id, time: 0 })),
  ] as OwnedLook[],
});
