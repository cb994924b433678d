/** Checks that components have the named parts on which the run time relies, and that none contains itself. */
import type { ElementData } from '../../../src/gui/shared/data.ts'
import type { Built } from '../build/Built.ts'
import type { Problems } from '../Problems.ts'

type All = Map<string, Built>

/**
 * The first element of that name in the component's own file, or undefined; nested components are
 * not searched.
 */
const partOf = (component: Built, name: string) => [...component.tags.keys()].find(element => element.name === name)

/**
 * An element gets one message at most, because mistakeIn returns at the first mistake it finds.
 */
export function checkParts(component: Built, all: All, problems: Problems) {
  for (const [element, { place }] of component.tags) {
    const mistake = mistakeIn(element, component, all)
    if (mistake) problems.add(place, mistake)
  }
}

function mistakeIn(element: ElementData, component: Built, all: All) {
  const { is, name, set = {} } = element
  // Undefined for built-in tags such as list, so the checks of inner skip them.
  const inner = all.get(is)

  if (inner && contains(inner, component, all)) return `${inner.source.name} would contain itself`
  if (inner && set.title && partOf(inner, 'title')?.is !== 'text') return `${inner.source.name} has no text named title`
  if (inner && set.icon && partOf(inner, 'icon')?.is !== 'loader')
    return `${inner.source.name} has no loader named icon`
  if (is === 'list' && !set.kinds) return 'a list needs the component of its rows: item="ItemGrid"'
  // The bar is looked for in the whole component, not just below this element.
  if ((is === 'progress' || is === 'slider') && !partOf(component, 'bar')) return `<${is}> needs an element named bar`
  if (is === 'combo') {
    const dropdown = all.get(set.dropdown as string)
    if (!dropdown || partOf(dropdown, 'list')?.is !== 'list') return '<combo> needs a dropdown with a list named list'
  }
  // A pin alone is not enough: the height must be fill too, which layoutRules sets for at="fill"
  // when no other height is given.
  if (name === 'safeArea' && !(component.data.children?.includes(element) && element.at && element.h === 'fill')) {
    return 'safeArea must stand directly in the component, with at="fill"'
  }
  return undefined
}

function contains(outer: Built, wanted: Built, all: All, seen = new Set<Built>()): boolean {
  if (outer === wanted) return true
  // Every component is searched once, so a circle among other components ends here instead of
  // running on.
  if (seen.has(outer)) return false
  seen.add(outer)
  return [...outer.tags.keys()].some(({ is }) => all.has(is) && contains(all.get(is)!, wanted, all, seen))
}
