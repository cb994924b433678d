/** Follows a path of the guide, such as "main.listTask.[2].btnSure", through the screen files. */
import { addressOf } from '../../src/gui/shared/addresses.ts'
import type { Project, Source } from './read/readProject.ts'
import type { Tag } from './read/readXml.ts'

type Sources = Project['sources']

/** `window` is the name of a component. Answers with the part of the path that leads nowhere, if there is one. */
export function brokenStep(sources: Sources, window: string, path = '') {
  let source = [...sources.values()].find(({ name }) => name === window)
  if (!source) return window
  let tag = source.root
  for (const step of path.split('.').filter(Boolean)) {
    const found = step.startsWith('[') ? itemOf(tag) : namedIn(tag.children, step)
    if (!found) return step
    // The next step goes on in the component that stands there.
    const component = componentOf(sources, source, typeof found === 'string' ? found : found.name)
    if (!component && typeof found === 'string') return step
    source = component ?? source
    tag = component?.root ?? (found as Tag)
  }
  return undefined
}

const itemOf = (list: Tag) => list.attributes.get('item')?.value.split(' ')[0]

function namedIn(tags: Tag[], name: string): Tag | undefined {
  for (const tag of tags) {
    const found = tag.attributes.get('name')?.value === name ? tag : namedIn(tag.children, name)
    if (found) return found
  }
  return undefined
}

function componentOf(sources: Sources, { pack }: Source, name: string) {
  const [other, own = name] = name.split('.')
  const packs = name.includes('.') ? [other] : [pack, 'Common']
  return packs.map(each => sources.get(addressOf(each, own))).find(Boolean)
}
