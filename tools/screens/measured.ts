/** A component with sample content, arranged as the game would arrange it, so that the checks can look at it. */
import type { ElementData } from '../../src/gui/shared/data.ts'
import { isOnPage, type Pages, rulesOf, settingsOn } from '../../src/gui/shared/elements.ts'
import { type Axis, arrange, type Item, type Pair, type Rules } from '../../src/gui/shared/layout.ts'
import { breakLines } from '../../src/gui/shared/lines.ts'
import { parseMarkup } from '../../src/gui/shared/markup.ts'
import type { Built } from './build.ts'
import { lineHeight, measureWith, styleOf } from './measureText.ts'
import type { Project } from './project.ts'

/**
 * Axis 0 asks for the width, 1 for the height. The width matters to texts that break into lines;
 * pictures ignore it.
 */
type NaturalSize = (axis: Axis, width: number) => number

/** One component being looked at: which pages are open, which of its samples are shown, what title it was given. */
interface Scene {
  component: Built
  pages: Pages
  /**
   * Which sample to take; textOf starts again from the first when the number exceeds the list.
   */
  use: number
  title?: string
}

/**
 * One node of the tree that Stage builds. The arithmetic in arrange works on it through the Item
 * interface, and moveTo and resize write the results into the same pairs that the checks read
 * later.
 */
export class Measured implements Item {
  readonly need: Pair = [0, 0]
  readonly start: Pair = [0, 0]
  readonly size: Pair = [0, 0]
  readonly yields: boolean

  constructor(
    readonly data: ElementData,
    /** The component in whose file the element stands. */
    readonly owner: Built,
    readonly rules: Rules,
    readonly absent: boolean,
    readonly items: Measured[],
    readonly text: string,
    private readonly natural: NaturalSize,
  ) {
    this.yields = data.is === 'text'
  }

  naturalSize(axis: Axis) {
    // The height of a text with any number of lines depends on the current width, so the width
    // must be set before axis 1 is asked.
    return this.natural(axis, this.size[0])
  }

  moveTo(axis: Axis, start: number) {
    this.start[axis] = start
  }

  resize(axis: Axis, size: number) {
    this.size[axis] = size
  }
}

export class Stage {
  constructor(
    private readonly project: Project,
    private readonly built: Map<string, Built>,
  ) {}

  /**
   * Builds a fresh tree for each call, so showing one page leaves nothing behind for the next.
   */
  show(component: Built, pages: Pages, use = 0) {
    const root = this.create(component.data, { component, pages, use })
    arrange(root)
    return root
  }

  private create(data: ElementData, scene: Scene): Measured {
    const settings = settingsOn(data, scene.pages)
    const inner = this.built.get(data.is)
    const content = inner?.data ?? data
    // Below a nested component its own pages, samples and ownership apply, while the element that
    // uses it still belongs to the outer scene.
    const inside = inner ? this.sceneOf(inner, data, settings.title as string) : scene

    const text = data.is === 'text' ? textOf(data, scene, settings) : ''
    // Goes down through nested components too, so it ends only if no component contains itself.
    const items = (content.children ?? []).map(child => this.create(child, inside))
    // An absent element stays in the tree with its children and is merely marked.
    const absent = !!data.hidden || !isOnPage(data, scene.pages)

    return new Measured(
      data,
      scene.component,
      rulesOf(data, content),
      absent,
      items,
      text,
      this.naturalSize(data, text, settings),
    )
  }

  private sceneOf(component: Built, use: ElementData, title?: string): Scene {
    // Pages by position of the controller: with controllers "kind" and "state" and a pick of state
    // 1 this gives 0 and 1.
    const pages = component.source.controllers.map(({ name }) => use.pick?.[name] ?? 0)
    return { component, pages, use: 0, title }
  }

  private naturalSize(data: ElementData, text: string, settings: Record<string, unknown>): NaturalSize {
    if (data.is === 'text') return this.textSize(text, settings)
    const picture = this.project.pictures.get(settings.src as string)
    return axis => picture?.size[axis] ?? 0
  }

  private textSize(text: string, settings: Record<string, unknown>): NaturalSize {
    const style = styleOf(this.project.styles, settings.style as string)
    const size = (settings.size as number) ?? style.size
    const runs = settings.markup === false ? [{ text }] : parseMarkup(text)
    const measure = measureWith(style, size)

    return (axis, width) => {
      // An infinite width keeps lines from breaking for lack of room. The 0 covers a text without
      // lines, where max alone would give -Infinity.
      if (axis === 0) return Math.max(0, ...breakLines(runs, Infinity, measure).map(line => line.width))
      // A fixed number of lines counts in full, whatever the words need.
      const lines = settings.lines === 'any' ? breakLines(runs, width, measure).length : Number(settings.lines ?? 1)
      return lines * lineHeight(size)
    }
  }
}

function textOf(data: ElementData, { component, use, title }: Scene, settings: Record<string, unknown>) {
  if (data.name === 'title' && title) return title
  // An empty list of samples yields undefined here, and the element's own text is taken.
  const samples = data.name ? component.samples[data.name] : undefined
  return samples?.[use % samples.length] ?? String(settings.text ?? '')
}
