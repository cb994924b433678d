/** Reads everything the compile step needs to know before it can look at a single element. */
import { addressOf } from '../../../src/gui/shared/addresses.ts'
import type { ControllerData, StylesData } from '../../../src/gui/shared/data.ts'
import type { Edges, Pair } from '../../../src/gui/shared/layout.ts'
import type { Problems } from '../Problems.ts'
import { NOTES, ROOTS } from '../vocabulary.ts'
import { expandFrames } from './expandFrames.ts'
import { readStyles, type Surface } from './readStyles.ts'
import { readXml, type Tag } from './readXml.ts'

export interface Source {
  pack: string
  name: string
  root: Tag
  controllers: (ControllerData & { samples?: string[] })[]
}

export interface PictureSize {
  size: Pair
  cuts?: Edges
}

/** By package and name. */
export type PictureSizes = Record<string, Record<string, PictureSize>>

export interface Project {
  /** All components by address. */
  sources: Map<string, Source>
  /** All pictures by address. */
  pictures: Map<string, PictureSize>
  frames: Map<string, Tag>
  styles: StylesData
  surfaces: Map<string, Surface>
}

export function readProject(files: Record<string, string>, pictures: PictureSizes, problems: Problems): Project {
  const trees = Object.entries(files).flatMap(([file, text]) => {
    const [name, folder] = file
      .replace(/\.xml$/, '')
      .split('/')
      .reverse()
    const root = readXml(file, text, problems)
    return root ? [{ folder, name, root }] : []
  })
  const frames = new Map(trees.filter(tree => tree.folder === 'frames').map(({ name, root }) => [name, root]))
  const sources = new Map<string, Source>()

  for (const { folder: pack, name, root } of trees) {
    if (pack === 'frames' || pack === 'screens') continue
    if (!(root.name in ROOTS)) problems.unknown(root.place, 'outermost tag', root.name, Object.keys(ROOTS))
    if (!/^\w+$/.test(pack + name)) problems.add(root.place, 'folder and file need names of letters, digits and _')
    expandFrames(root, frames, problems)
    sources.set(addressOf(pack, name), { pack, name, root, controllers: readControllers(root, problems) })
  }

  const styles = trees.find(tree => tree.folder === 'screens' && tree.name === 'styles')
  return { sources, frames, pictures: byAddress(pictures), ...readStyles(styles?.root, problems) }
}

const byAddress = (pictures: PictureSizes) =>
  new Map(
    Object.entries(pictures).flatMap(([pack, own]) =>
      Object.entries(own).map(([name, picture]) => [addressOf(pack, name), picture] as const),
    ),
  )

/** Controllers may stand anywhere in the file, so that a frame can bring its own. */
function readControllers(tag: Tag, problems: Problems, found: Source['controllers'] = []) {
  if (tag.name === 'controller') {
    const controller = readController(tag, problems)
    if (found.some(other => other.name === controller.name)) {
      problems.add(tag.place, `there are two controllers "${controller.name}"`)
    }
    found.push(controller)
  }
  for (const child of tag.children) readControllers(child, problems, found)
  return found
}

function readController({ attributes, place }: Tag, problems: Problems) {
  const name = attributes.get('name')?.value ?? ''
  const pages = attributes.get('pages')?.value.match(/\S+/g) ?? []
  const samples = attributes.get('sample')?.value.split('|')

  if (!/^\w+$/.test(name) || pages.length === 0) {
    problems.add(place, 'a controller needs a name and pages: <controller name="state" pages="open locked"/>')
  }
  for (const [word, attribute] of attributes) {
    if (word in NOTES.controller) continue
    problems.unknown(attribute.place, 'attribute of <controller>', word, Object.keys(NOTES.controller))
  }
  for (const sample of samples ?? []) {
    if (!(pages as string[]).includes(sample)) problems.unknown(place, `page of ${name}`, sample, pages)
  }
  return { name, pages: [...pages], samples }
}
