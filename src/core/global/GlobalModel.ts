import { ModelBase } from '../mvc/ModelBase.ts';

/** The tables that serve the whole client, and the dispatcher of the global events. */
export class GlobalModel extends ModelBase {}
