import { g } from '../../../../core/g.ts';
import { update_role_attribute } from '../../../../core/lists/GlobalConst.ts';
import type { CtrlBase } from '../../../../core/mvc/CtrlBase.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { EventShopPage } from './EventShopPage.ts';

/** A shop whose currency stands among the player's own attributes. */
export abstract class AssetShopPage extends EventShopPage {
  /** `currency` is its small picture. */
  constructor(
    ctrl: CtrlBase, activity: number, private readonly asset: 'attr_assets_secret' | 'attr_assets_devote_score', protected readonly currency: string,
  ) {
    super('CycleExchangeShopSkin', ctrl, activity);
  }

  protected get owned(): number {
    return g.RoleCtrl.getRoleInfo()?.[this.asset] ?? 0;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.roleAssetImg.source = this.currency;
    this.showOwned(this.owned);
    g.RoleCtrl.addEventListener(update_role_attribute, this.attributeChanged, this);
  }

  private attributeChanged(event: Notice<typeof update_role_attribute>) {
    if (event.getData() === this.asset) this.showOwned(this.owned);
  }

  override onDestroy(): void {
    g.RoleCtrl.removeEventListener(update_role_attribute, this.attributeChanged, this);
    super.onDestroy();
  }
}
