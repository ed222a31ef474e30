import { expect, test } from 'vitest';
import { CtrlBase } from './CtrlBase.ts';
import { eventNamed, type Notice } from './event.ts';
import { ModelBase } from './ModelBase.ts';

const news = eventNamed<unknown[]>('news');

class Mail extends CtrlBase {
  override m_curModel = new ModelBase();
}

test.each([
  { values: [[1, 2], 3], byModel: [1, 2, 3], byCtrl: [[1, 2], 3] },
  { values: [null, 5], byModel: [5], byCtrl: [null, 5] },
  { values: [[]], byModel: undefined, byCtrl: [[]] },
  { values: [], byModel: undefined, byCtrl: undefined },
])('$values travel flattened from a model, and as they are from a controller', ({ values, byModel, byCtrl }) => {
  const ctrl = new Mail();
  const heard: unknown[] = [];
  ctrl.addEventListener(news, event => heard.push(event.getDataArray()));
  ctrl.getCurlModel().sendEvent(news, ...values);
  ctrl.sendEvent(news, ...values);
  expect(heard).toEqual([byModel, byCtrl]);
});

test('the compiler refuses values that an event does not carry, and a list that a model would take apart', () => {
  const bought = eventNamed<[id: number, names: string[]]>('bought');
  const ctrl = new Mail();
  const model = ctrl.getCurlModel();
  const heard: unknown[] = [];
  ctrl.addEventListener(bought, event => heard.push(event.getDataArray()));
  ctrl.sendEvent(bought, 4, ['灵石']);
  model.sendEvent(bought, [4, ['灵石']]);
  expect(heard).toEqual([[4, ['灵石']], [4, ['灵石']]]);

  // @ts-expect-error -- a text for a number
  ctrl.sendEvent(bought, '4', ['灵石']);
  // @ts-expect-error -- one value is missing
  ctrl.sendEvent(bought, 4);
  // @ts-expect-error -- listeners would hear the names one by one
  model.sendEvent(bought, 4, ['灵石']);
  // @ts-expect-error -- nobody knows what such an event carries
  ctrl.sendEvent('bought', 4, ['灵石']);
  // @ts-expect-error -- it carries a number first
  ctrl.addEventListener(bought, event => event.getData().length);
  // @ts-expect-error -- this listener is for other events
  model.addEventListener(bought, (event: Notice<typeof news>) => event.getData());
});
