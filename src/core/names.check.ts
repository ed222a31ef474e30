/** What the compiler must refuse: nothing runs this file. */
import { tell } from './g.ts';
import { openFeature, type Way, way } from './view/openFeature.ts';

export function misspelt() {
  // @ts-expect-error -- a way to a controller
  openFeature('BackpakCtrl', 'openBagSys');
  // @ts-expect-error -- a way by its method
  openFeature('WeixinCtrl', 'opWeixinShareUi');
  // @ts-expect-error -- and one for a table
  way('ShopCtrl', 'opShopUi');
  // @ts-expect-error -- names that `way` hasn't checked
  const unchecked: Way = ['ShopCtrl', 'openShopUi'];
  // @ts-expect-error -- what it is given
  tell('WelfareCtrl', 'openLimitGift', 'yes');
  return unchecked;
}
