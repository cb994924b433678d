/**
 * An isometric map of size × size tiles. Tile (0, 0) is the top corner; x runs to the lower right, y to the lower
 * left. Map pixels start at the lower left corner of the map, y upwards.
 */
export interface TileMapData {
  size: number
  tileWidth: number
  tileHeight: number
  /** The part that can be seen, in map pixels; nothing is drawn far outside it. */
  scenery: { left: number; right: number; bottom: number; top: number }
  tileset: TilesetData
  /** The atlases that hold the pictures of the objects. */
  atlases: string[]
  /** Back to front. */
  layers: Record<string, TileLayerData>
  /** Back to front, and so are the objects of each. */
  groups: Record<string, MapObjectData[]>
}

/** All tiles as diamonds on one picture. Divide a place by `width` and `height` to get its texture coordinates. */
export interface TilesetData {
  /** In map pixels. */
  width: number
  height: number
  /** The middle of each tile by its id, in map pixels from the upper left. */
  centres: Record<number, [x: number, y: number]>
  /** The same picture in several sizes, sharpest first: its file among the assets, and pixels for each map pixel. */
  images: { file: string; scale: number }[]
}

export interface TileLayerData {
  /** The ids of a drawn layer are tiles of the tileset, 0 = nothing; those of a data layer mean what the game says. */
  kind: 'drawn' | 'data'
  /** Drawn half a tile lower: the middle of a picture lies on the front corner of its tile. */
  shifted?: true
  /** Row after row from the top corner: id, count, id, count … */
  runs: number[]
}

/** It is as large as its picture. */
export interface MapObjectData {
  id: number
  /** A frame of one of the map's atlases. */
  image: string
  /** Where the picture's anchor stands, in map pixels. */
  x: number
  y: number
}
