import { expect, test } from 'vitest';
import { rooms } from '../../rooms.ts';
import { CtrlBase } from '../mvc/CtrlBase.ts';
import { REGISTER_CTRL_GROUP, REQ_DATA_CTRL_GROUP } from './GlobalConst.ts';

const ctrls = rooms.flatMap(room => Object.entries<any>(room)).filter(([, one]) => one?.prototype instanceof CtrlBase);

test.each([
  { group: REGISTER_CTRL_GROUP, methods: ['regNetLit', 'newDay'] as const },
  { group: REQ_DATA_CTRL_GROUP, methods: ['enterMain', 'initBeforeData', 'registerRed', 'reqDataBeforeEnter'] as const },
])('who has $methods is listed, or nobody calls them', ({ group, methods }) => {
  const has = ([, { prototype }]: (typeof ctrls)[number]) => methods.some(name => prototype[name] !== CtrlBase.prototype[name]);
  expect(ctrls.filter(has).map(([name]) => name).filter(name => !(group as readonly string[]).includes(name))).toEqual([]);
});
