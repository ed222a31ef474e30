import { ModelBase } from '../core/mvc/ModelBase.ts';

/** The tables of what heroes wear besides equipment: divine weapons, silk bags, jade, mounts, seals. */
export class TrinketTables extends ModelBase {}
