/** One component after its tags have been turned into data. */
import type { ComponentData, ElementData } from '../../../src/gui/shared/data.ts'
import type { Place } from '../Problems.ts'
import type { Source } from '../read/readProject.ts'
import type { Tag } from '../read/readXml.ts'

export interface Built {
  source: Source
  data: ComponentData
  /** For gallery and checks: name of an element or controller → what it shows, one value for each use. */
  samples: Record<string, string[]>
  /** The tag of each element, for the checks that come later. */
  tags: Map<ElementData, Tag>
  /** The addresses of the components and pictures that it shows. */
  uses: Set<string>
  /** What it and its samples load by path. */
  assets: AssetUse[]
}

export interface AssetUse {
  path: string
  kind: 'picture' | 'skeleton'
  place: Place
}
