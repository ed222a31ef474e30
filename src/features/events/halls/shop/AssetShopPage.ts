import { g } from '../../../../core/g.ts';
import { update_role_attribute } from '../../../../core/lists/GlobalConst.ts';
import type { CtrlBase } from '../../../../core/mvc/CtrlBase.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import type { EventPurchase } from './EventBatchBuyUi.ts';
import type { EventGoods } from './EventGoods.ts';
import { EventShopPage } from './EventShopPage.ts';

/** What such a shop's table tells of its goods, and how often the player has bought them. */
interface Ware extends Pick<EventGoods, 'id' | 'price' | 'limit' | 'level' | 'bought'> {
  award: string[];
  /** 1 for a bargain. */
  value: number;
}

/** A shop whose currency stands among the player's own attributes. */
export abstract class AssetShopPage extends EventShopPage {
  /** `currency` is its small picture. */
  constructor(
    ctrl: CtrlBase, activity: number, private readonly asset: 'attr_assets_secret' | 'attr_assets_devote_score', private readonly currency: string,
  ) {
    super('CycleExchangeShopSkin', ctrl, activity);
  }

  /** Opens what asks how many. */
  protected abstract choose(purchase: EventPurchase): void;

  private get owned(): number {
    return g.RoleCtrl.getRoleInfo()?.[this.asset] ?? 0;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.roleAssetImg.source = this.currency;
    this.showOwned(this.owned);
    g.RoleCtrl.addEventListener(update_role_attribute, this.attributeChanged, this);
  }

  protected goodsOf({ award, value, ...ware }: Ware, buy: (count: number) => void): EventGoods {
    const { base_id, quantity } = g.PropsCtrl.getRewardVo(award[0])!;
    const goods: EventGoods = {
      ...ware, base_id, quantity, currency: this.currency, isBargain: value === 1, choose: () => this.choose({ goods, owned: this.owned, buy }),
    };
    return goods;
  }

  private attributeChanged(event: Notice<typeof update_role_attribute>) {
    if (event.getData() === this.asset) this.showOwned(this.owned);
  }

  override onDestroy(): void {
    g.RoleCtrl.removeEventListener(update_role_attribute, this.attributeChanged, this);
    super.onDestroy();
  }
}
