/** `catalog.json`: every asset that can be loaded, by its path. The files of an asset begin with its path and a dot. */
export type Catalog = Record<string, CatalogEntry>

export type CatalogEntry =
  /** `<path>.webp`, with `scale` pixels for each unit of its size. Its anchor is its middle. */
  | { kind: 'picture'; scale: number }
  /** The frame named like the path, in that atlas. */
  | { kind: 'picture'; atlas: string }
  /** `<path>.mp3`; one that loops has its `LoopData` in `<path>.json`. */
  | { kind: 'sound'; loops?: true }
  /** `<path>.json`, in the format of that name. A picture sequence is an atlas. */
  | { kind: 'atlas' | 'skeleton' | 'prefab' | 'tilemap' | 'json' }
  /** Files that their reader fetches by itself, such as fonts. */
  | { kind: 'files' }

export type AssetKind = CatalogEntry['kind']

/** Seconds: a loop plays from `start` and jumps from `end` back to it. */
export interface LoopData {
  start: number
  end: number
}
