import { HallUi } from '../HallUi.ts';

/** A hall of shops: there is nothing in them to be done. */
export abstract class EventShopHall extends HallUi {
  protected override isRed(): boolean {
    return false;
  }
}
