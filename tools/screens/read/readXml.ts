/** Reads one file into a tree that remembers where everything stood. */
import { SaxesParser } from 'saxes'
import type { Place, Problems } from '../Problems.ts'

export interface Attribute {
  value: string
  place: Place
}

export interface Tag {
  name: string
  attributes: Map<string, Attribute>
  children: Tag[]
  /** Words between the tags, spaces trimmed. */
  text: string
  place: Place
}

export function readXml(file: string, source: string, problems: Problems): Tag | undefined {
  const parser = new SaxesParser({ position: true })
  const open: Tag[] = []
  let root: Tag | undefined
  let broken = false

  /** The parser tells of a word when it has passed it; an editor should jump to its beginning. */
  const placeOf = (word: string): Place => {
    const lines = source.slice(0, source.lastIndexOf(word, parser.position - 2)).split('\n')
    return { file, line: lines.length, column: lines.at(-1)!.length + 1 }
  }

  parser.on('error', error => {
    const place = { file, line: parser.line, column: parser.column }
    if (!broken) problems.add(place, error.message.replace(/^\d+:\d+: /, ''))
    broken = true
  })
  parser.on('opentagstart', ({ name }) => {
    const tag: Tag = { name, attributes: new Map(), children: [], text: '', place: placeOf(`<${name}`) }
    open.at(-1)?.children.push(tag)
    root ??= tag
    open.push(tag)
  })
  parser.on('attribute', ({ name, value }) => open.at(-1)?.attributes.set(name, { value, place: placeOf(`${name}=`) }))
  parser.on('text', text => {
    const tag = open.at(-1)
    if (tag) tag.text = (tag.text + text).trim()
  })
  parser.on('closetag', () => open.pop())

  parser.write(source).close()
  return broken ? undefined : root
}
