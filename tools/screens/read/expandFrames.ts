/** Frames are pieces of screen with a hole: <window title="仓库">…</window> becomes what frames/window.xml says. */
import type { Problems } from '../Problems.ts'
import type { Tag } from './readXml.ts'

export function expandFrames(tag: Tag, frames: Map<string, Tag>, problems: Problems) {
  tag.children = tag.children.flatMap(child => {
    expandFrames(child, frames, problems)
    const frame = frames.get(child.name)
    return frame ? fill(frame, child, frames, problems) : [child]
  })
}

/** A copy of the frame's children with this use's values and content. */
function fill(frame: Tag, use: Tag, frames: Map<string, Tag>, problems: Problems) {
  const values: Record<string, string> = {}
  for (const [name, { value }] of frame.attributes) values[name] = value

  for (const [name, { value, place }] of use.attributes) {
    if (name in values) values[name] = value
    else problems.unknown(place, `attribute of <${use.name}>`, name, Object.keys(values))
  }

  const insert = (text: string) => text.replace(/\{(\w+)\}/g, (place, name) => (name in values ? values[name] : place))

  const copy = (tag: Tag): Tag => {
    const attributes = new Map<string, { value: string; place: Tag['place'] }>()
    for (const [name, { value, place }] of tag.attributes) {
      const text = insert(value)
      if (text !== '' || value === '') attributes.set(name, { value: text, place })
    }
    const isHole = tag.name === 'content'
    return {
      name: isHole ? 'column' : tag.name,
      attributes,
      children: isHole ? use.children : tag.children.map(copy),
      text: insert(tag.text),
      place: tag.place,
    }
  }

  const result: Tag = { ...frame, children: frame.children.map(copy) }
  expandFrames(result, new Map([...frames].filter(([name]) => name !== use.name)), problems)
  return result.children
}
