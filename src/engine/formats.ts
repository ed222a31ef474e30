/** The files that art/ paints and the engine loads: plain JSON beside a picture of the same name. */

/** x, y, width, height. */
export type Box = [x: number, y: number, width: number, height: number];

/** A picture's place in its sheet; the last four only where transparent edges were cut off: offset and full size. */
export type FrameBox = Box | [...Box, offsetX: number, offsetY: number, fullWidth: number, fullHeight: number];

/** A table of what lies where in a picture. */
export interface PlateFile {
  /** How many of its pixels lie in one of the game's; 1 if it isn't said. */
  density?: number;
}

/** Many pictures in one, by name. */
export interface SheetFile extends PlateFile {
  frames: Record<string, FrameBox>;
  /** The middle fields of the pictures that stretch as nine-slices. */
  grids?: Record<string, Box>;
}

/** Letters painted beforehand, for numbers that change often or look special. */
export interface BitmapFontFile extends PlateFile {
  size: number;
  lineHeight: number;
  /** By character: its box in the picture, the offset at which it is drawn, and the way to the next letter. */
  letters: Record<string, [...Box, offsetX: number, offsetY: number, advance: number]>;
}

/** A font in pieces: which letters each file beside this one holds, as CSS writes it ("U+4e00-4e03, U+4e08"). */
export type FontPieces = Record<string, string>;

/** Frame animations that share a picture. */
export interface ClipFile extends PlateFile {
  frames: Record<string, FrameBox>;
  /** By clip name ("action" as a rule). */
  clips: Record<string, ClipData>;
}

export interface ClipData {
  /** Frames a second. */
  rate: number;
  /** One entry a frame: the picture and where its corner lies from the clip's origin. */
  frames: [frame: string, x: number, y: number][];
  /** Labels that are reported when their frame (from 1) is reached. */
  labels?: Record<number, string>;
}

/** How a file is read: `sheet` and `font` are JSON tables of the WebP pictures beside them, `json` any other table. */
export type ResourceType = 'image' | 'sheet' | 'font' | 'json' | 'text' | 'binary' | 'sound';

export interface ResourceRow {
  /** Relative to the resource folder. */
  url: string;
  type: ResourceType;
  /** The pictures of a sheet, so that each can be asked for by its own name. */
  frames?: string[];
  /** The middle field of an image that stretches as a nine-slice. */
  grid?: Box;
}

/** `default.res.json`: everything that the game loads by key, and the groups that load together. */
export interface ResourceFile {
  groups: Record<string, string[]>;
  resources: Record<string, ResourceRow>;
}
