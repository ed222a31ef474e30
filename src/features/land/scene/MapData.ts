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

/** So many cells are more than any map has. */
const mostCells = 250_000;

/** A map as its file tells it, with places that count from the top; null for what isn't a map with roads. */
export function readMap(content: unknown): MapData | null {
  const { roadDataArr = [], mapItems = [], ...rest } = (content ?? {}) as Partial<MapData>;
  const columns = Array.isArray(roadDataArr) ? roadDataArr[0]?.length : 0;
  if (!columns || columns * roadDataArr.length > mostCells) return null;
  const map = Object.assign(new MapData(), rest, { roadDataArr });
  // Whatever the file says, its lowest row comes first.
  map.alignment = 1;
  map.mapItems = mapItems.map(one => ({ ...one, y: map.mapHeight - one.y }));
  return map;
}
