/** The list at the side: all names in their folders, narrowed by the words of a search. */
import { element } from './element.ts'

const MOST_OPEN = 150

export function listNames(list: HTMLElement, names: string[], search: string) {
  const words = search.toLowerCase().split(/\s+/)
  const found = names.filter(name => words.every(word => name.toLowerCase().includes(word)))
  const folders = [...new Set(found.map(folderOf))]
  const link = (name: string, text: string) => element('a', { href: `#${name}` }, text)
  list.replaceChildren(
    ...folders.map(folder => {
      const inside = found.filter(name => folderOf(name) === folder)
      return element(
        'details',
        { open: found.length <= MOST_OPEN },
        element('summary', {}, link(folder, `${folder} (${inside.length})`)),
        ...inside.map(name => link(name, name.slice(folder.length))),
      )
    }),
  )
}

/** Most prefabs and skeletons lie in a folder of their own; only these three are worth a second level. */
const folderOf = (name: string) => /^(?:(?:spine|texture|ui)\/[^/]+\/|[^/]+\/)/.exec(name)?.[0] ?? ''
