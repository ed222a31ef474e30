/*
 * Redraws a page for the animal whose id the controller holds in crtUpStarAnimalBaseId. Changed
 * animal records, a newly chosen animal and a changed bag all lead to refresh, which looks up the
 * record and passes it to the subclass's showAnimal, with a flag that tells whether the animal
 * differs from the one drawn last.
 */
import { g } from '../../../../core/g.ts';
import { bagChanged } from '../../../../core/lists/BackpackConst.ts';
import type { SpiritAnimalInfo } from '../../../../net/schema/companions/spiritAnimals.ts';
import { AnimalPage } from '../pages/AnimalPage.ts';
import { SPIRIT_ANIMAL_CHOSEN_EVT, SPIRIT_ANIMALS_CHANGED_EVT } from '../SpiritAnimalConst.ts';

/** A page where the chosen animal grows. It follows the bag too: players leave to get what is missing, and come back. */
export abstract class GrowthPage extends AnimalPage {
  private shownAnimal = 0;

  protected get baseId(): number {
    return g.SpiritAnimalCtrl.crtUpStarAnimalBaseId;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const event of [SPIRIT_ANIMALS_CHANGED_EVT, SPIRIT_ANIMAL_CHOSEN_EVT]) this.aDEvtLit(event, this.refresh, this);
    g.BackpackCtrl.addEventListener(bagChanged, this.refresh, this);
  }

  protected refresh(): void {
    const info = g.SpiritAnimalCtrl.getAnimalInfo(this.baseId);
    // Without a record the page keeps what it shows, and shownAnimal still names the animal drawn
    // last.
    if (!info) return;
    const isAnother = info.base_id !== this.shownAnimal;
    this.shownAnimal = info.base_id;
    this.showAnimal(info, isAnother);
  }

  protected abstract showAnimal(info: SpiritAnimalInfo, isAnother: boolean): void;

  override onDestroy(): void {
    g.BackpackCtrl.removeEventListener(bagChanged, this.refresh, this);
    super.onDestroy();
  }
}
