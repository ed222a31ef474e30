/** What the description of a stage's map holds. */

/** Something that has its place on a map. Places count in pixels from the bottom, until the map shows. */
export interface EditObjData {
  type: string;
  objId: string;
  x: number;
  y: number;
}

/** Where monsters wait. */
export interface EditMonsterData extends EditObjData {
  /** Where they look, as on the keys of a number pad. */
  direction: number;
}

/** Where the party enters. */
export interface EditSpawnPointData extends EditObjData {
  spawnId: number;
  defaultSpawn: boolean;
}

export class MapData {
  name = '';
  bgName = '';
  /** `MapType` */
  type = 0;
  mapWidth = 0;
  mapHeight = 0;
  /** Of a cell of the road grid. */
  nodeWidth = 0;
  nodeHeight = 0;
  /** Rows of `RoadNodeVale`, the lowest first if the alignment is 1. */
  roadDataArr: number[][] = [];
  mapItems: EditObjData[] = [];
  alignment = 0;
}
