/** Fills a component with its samples and arranges it as the game would, so that the checks can look at it. */
import { breakLines, lineHeightOf } from '../../../src/gui/shared/breakLines.ts'
import type { ElementData } from '../../../src/gui/shared/data.ts'
import { isOnPage, type Pages, rulesOf, settingsOn } from '../../../src/gui/shared/elements.ts'
import { arrange, type Pair, type Size } from '../../../src/gui/shared/layout.ts'
import { parseMarkup } from '../../../src/gui/shared/parseMarkup.ts'
import type { Built } from '../build/Built.ts'
import type { Project } from '../read/readProject.ts'
import { type Facts, Measured } from './Measured.ts'
import { measureWith } from './measureWith.ts'

type Settings = Facts['settings']

/** One component being looked at: which pages are open, and the title and icon that it was given. */
interface Scene {
  component: Built
  pages: Pages
  given: Settings
}

/**
 * Builds a new tree for each look, so sizes from one set of pages cannot leak into the next.
 */
export class Stage {
  constructor(
    private readonly project: Project,
    private readonly built: Map<string, Built>,
  ) {}

  show(component: Built, pages: Pages) {
    const root = this.create(component.data, { component, pages, given: {} })
    // Sizes and starts are all zero until this has run, so the tree is of no use to the checks
    // before it.
    arrange(root)
    return root
  }

  private create(data: ElementData, scene: Scene): Measured {
    const settings = settingsOn(data, scene.pages)
    // Found only when the element is an embedded component. Its children then come from that
    // component's data, while settings still come from the element that embeds it.
    const inner = this.built.get(data.is)
    const content = inner?.data ?? data
    const firstPages = inner?.source.controllers.map(({ name }) => data.pick?.[name] ?? 0) ?? []
    // Children of an embedded component follow its own controllers, opened on the picked page or
    // else the first. They receive the element's settings as `given`. Children of a plain element
    // stay in the same scene.
    const inside = inner ? { component: inner, pages: firstPages, given: settings } : scene

    const rules = rulesOf(data, content)
    // A size set for the open pages goes before that of the rules, for each direction separately.
    rules.size = [(settings.width as Size) ?? rules.size[0], (settings.height as Size) ?? rules.size[1]]
    rules.shift = (settings.shift as Pair) ?? rules.shift

    const shows = contentOf(data, scene, settings)
    // An optional element with nothing to show counts as absent, so it takes no room in a row or
    // column.
    const isEmpty = !!settings.optional && !shows
    return new Measured({
      data,
      owner: scene.component,
      settings,
      rules,
      absent: settings.visible === false || isEmpty || !isOnPage(data, scene.pages),
      items: (content.children ?? []).map(child => this.create(child, inside)),
      ...(data.is === 'text' ? this.text(shows, settings) : this.picture(shows)),
    })
  }

  /**
   * Also serves boxes and anything else that is not a text; without a known picture the size is 0.
   */
  private picture(address: string): Pick<Facts, 'text' | 'measure'> {
    return { text: '', measure: axis => this.project.pictures.get(address)?.size[axis] ?? 0 }
  }

  private text(text: string, settings: Settings): Pick<Facts, 'text' | 'measure' | 'fixedHeight'> {
    const style = this.project.styles.texts[(settings.style as string) ?? 'body']
    // A size of 0 means that of the style, hence || and not ??.
    const size = (settings.fontSize as number) || style.size
    const runs = settings.markup === false ? [{ text }] : parseMarkup(text)
    const linesAt = (width: number) => breakLines(runs, width, measureWith(style, size))

    return {
      text: runs.map(run => run.text).join(''),
      fixedHeight: settings.lines === 'any' ? undefined : Number(settings.lines ?? 1) * lineHeightOf(size),
      // The width is that of the longest line without wrapping. The height depends on the width
      // passed in, so the width must be settled before the height is asked for.
      measure: (axis, width) =>
        axis === 0
          ? Math.ceil(Math.max(...linesAt(Number.POSITIVE_INFINITY).map(line => line.width)))
          : linesAt(width).reduce((sum, line) => sum + lineHeightOf(size, line), 0),
    }
  }
}

/** The words of a text, or the address of a picture. */
function contentOf({ name = '' }: ElementData, { component, given }: Scene, settings: Settings) {
  const fromOutside = name === 'title' || name === 'icon' ? given[name] : undefined
  // The first value present wins: given from outside, then the first sample, then the element's
  // own text or url. An empty string counts as present, so an empty title hides the sample.
  return String(fromOutside ?? component.samples[name]?.[0] ?? settings.text ?? settings.url ?? '')
}
