/** Reads everything the compile step needs to know before it can look at a single element. */
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { ControllerData, PictureData, PicturesData, StylesData } from '../../src/gui/shared/data.ts'
import type { Edges } from '../../src/gui/shared/layout.ts'
import { expandFrames } from './frames.ts'
import type { Problems } from './problems.ts'
import { readXml, type Tag } from './readXml.ts'
import { ROOTS } from './vocabulary.ts'

export interface Source {
  pack: string
  name: string
  root: Tag
  /**
   * A controller is known by its position in this list, as in the arrays of pages that the checks
   * pass around.
   */
  controllers: (ControllerData & { sample?: string })[]
}

/**
 * Still the text from the styles file. The layout rules turn it into numbers where a tag uses the
 * surface.
 */
export interface Surface {
  padding?: string
  gap?: string
}

export interface Project {
  packages: string[]
  /** All components by address "Package/Name". */
  sources: Map<string, Source>
  frames: Map<string, Tag>
  styles: StylesData
  surfaces: Map<string, Surface>
  /** All pictures by address "Package/name". */
  pictures: Map<string, PictureData>
}

/**
 * Styles, pictures and all frames are read before the first component, since any component may use
 * any frame. Mistakes are collected in problems, and a file with a wrong outermost tag is left out
 * while the others are still read.
 */
export function readProject(folder: string, artFolder: string, problems: Problems): Project {
  // Every folder counts as a package, except the one that holds the frames.
  const packages = readdirSync(folder, { withFileTypes: true })
    .filter(entry => entry.isDirectory() && entry.name !== 'frames')
    .map(entry => entry.name)

  const { styles, surfaces } = readStyles(join(folder, 'styles.xml'), problems)
  const project: Project = {
    packages,
    sources: new Map(),
    frames: new Map(),
    styles,
    surfaces,
    pictures: readPictures(packages, artFolder),
  }

  for (const [name, root] of readFolder(join(folder, 'frames'), problems)) project.frames.set(name, root)

  for (const pack of packages) {
    for (const [name, root] of readFolder(join(folder, pack), problems)) {
      if (!(root.name in ROOTS)) {
        problems.unknown(root.place, 'outermost tag', root.name, Object.keys(ROOTS))
        continue
      }
      // Changes the root in place and must come before readControllers, which otherwise misses the
      // controllers that a frame brings.
      expandFrames(root, project.frames, problems)
      project.sources.set(`${pack}/${name}`, { pack, name, root, controllers: readControllers(root, problems) })
    }
  }
  return project
}

/**
 * Sorting makes the order independent of the file system. Files are read while the caller loops,
 * so their problems appear during the loop, and a file without a readable root is skipped.
 */
function* readFolder(folder: string, problems: Problems): Iterable<[string, Tag]> {
  for (const file of readdirSync(folder)
    .filter(name => name.endsWith('.xml'))
    .sort()) {
    const root = readXml(join(folder, file), problems)
    if (root) yield [file.replace('.xml', ''), root]
  }
}

/** Controllers may stand anywhere in the file, so that a frame can bring its own. */
function readControllers(root: Tag, problems: Problems) {
  const found: Source['controllers'] = []

  const visit = (tag: Tag) => {
    if (tag.name === 'controller') {
      const name = tag.attributes.get('name')?.value ?? ''
      // Splitting an empty text gives one empty word; the filter removes it, so that missing pages
      // count as none.
      const pages = (tag.attributes.get('pages')?.value ?? '').split(/\s+/).filter(Boolean)
      if (!name || !pages.length) {
        problems.add(tag.place, 'a controller needs a name and pages: <controller name="state" pages="open locked"/>')
      }
      if (found.some(controller => controller.name === name)) {
        problems.add(tag.place, `there are two controllers "${name}"`)
      }
      // Added even after a mistake was reported, so later elements can still refer to it.
      found.push({ name, pages, sample: tag.attributes.get('sample')?.value })
    }
    tag.children.forEach(visit)
  }

  visit(root)
  return found
}

function readPictures(packages: string[], artFolder: string) {
  const pictures = new Map<string, PictureData>()

  for (const pack of packages) {
    const file = join(artFolder, `${pack}.pictures.json`)
    // A package need not have pictures of its own.
    if (!existsSync(file)) continue
    const data: PicturesData = JSON.parse(readFileSync(file, 'utf8'))
    for (const [name, picture] of Object.entries(data.pictures)) pictures.set(`${pack}/${name}`, picture)
  }
  return pictures
}

function readStyles(file: string, problems: Problems) {
  const styles: StylesData = { colors: {}, texts: {} }
  const surfaces = new Map<string, Surface>()
  // A word that names no colour is kept as it stands, so a style can also hold the value itself.
  // Names are looked up while reading, so a colour must stand above the texts that use it.
  const color = (word: string) => styles.colors[word] ?? word

  for (const { name: kind, attributes } of readXml(file, problems)?.children ?? []) {
    const value = (name: string) => attributes.get(name)?.value ?? ''

    if (kind === 'color') styles.colors[value('name')] = value('value')
    if (kind === 'back') {
      surfaces.set(value('name'), { padding: attributes.get('padding')?.value, gap: attributes.get('gap')?.value })
    }
    if (kind === 'text') {
      // An edge is a colour and a width, such as "ink 2". Without the attribute there is no second
      // word, and the text gets no edge.
      const [edgeColor, edgeWidth] = value('edge').split(' ')
      styles.texts[value('name')] = {
        font: value('font') as 'body',
        size: Number(value('size')),
        color: color(value('color')),
        edge: edgeWidth ? [color(edgeColor), Number(edgeWidth)] : undefined,
      }
    }
  }
  return { styles, surfaces }
}

/** "12", "12 16" or "12 16 4 8" as in CSS (top, right, bottom, left) → left, top, right, bottom. */
export function toEdges(text: string): Edges | undefined {
  const parts = text.trim().split(/\s+/).map(Number)
  // More than four numbers, or a word that is none, gives undefined, and the caller has to deal
  // with that.
  if (!parts.length || parts.length > 4 || parts.some(Number.isNaN)) return undefined

  // Missing sides are copied from those before them: "12 16" gives top 12, right 16, bottom 12 and
  // left 16, returned as 16, 12, 16, 12.
  const [top, right = top, bottom = top, left = right] = parts
  return [left, top, right, bottom]
}
