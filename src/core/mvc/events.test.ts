import { expect, test } from 'vitest';
import { CtrlBase } from './CtrlBase.ts';
import { ModelBase } from './ModelBase.ts';
import type { NotifyViewEvent } from './NotifyViewEvent.ts';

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
  ctrl.addEventListener('news', (event: NotifyViewEvent) => heard.push(event.getDataArray()));
  ctrl.getCurlModel().sendEvent('news', ...values);
  ctrl.sendEvent('news', ...values);
  expect(heard).toEqual([byModel, byCtrl]);
});
