import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import type { ConversionRow } from './records.ts';

/** What conversions take. */
export class HeroFuseModel extends ModelBase {
  gHeroTranData(): Record<string, ConversionRow> | undefined {
    return this.gConfData('hero_change_data_json', 'hero_change_data');
  }
}
