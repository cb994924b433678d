/** The unit of baking. Every module of `art/jobs/` exports a list of them as `jobs`. */
import type { Catalog } from '../../src/engine/formats/Catalog.ts'

export interface Job {
  /** What it makes; known without drawing anything, since all jobs are listed before the first one runs. */
  assets: Catalog
  /** The quick part of the work: says what is to be seen or heard. */
  draw(): Draft | Promise<Draft>
}

export interface Draft {
  /** All that the files depend on: while it stays the same, they are kept. Without it, any change of a source counts. */
  fingerprint?: string
  /** The slow part. */
  bake(): Files | Promise<Files>
}

/** Contents by file name, such as "texture/item/rice.webp". */
export type Files = Record<string, Uint8Array | string>
