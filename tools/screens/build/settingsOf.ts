/** From the attributes of a tag to the properties that its view is given. */
export type Attributes = Record<string, unknown>

/** Where the view calls it otherwise. */
const PROPERTIES: Record<string, string> = {
  src: 'url',
  size: 'fontSize',
  rotation: 'angle',
  pivot: 'pivotPoint',
  touch: 'touchable',
  scroll: 'scrollable',
  item: 'kinds',
}

export const propertyOf = (attribute: string) => PROPERTIES[attribute] ?? attribute

/** These become rules of the layout, or have a place of their own in the data. */
const ELSEWHERE = 'name width height maxWidth maxHeight at shift inset show selects sample back'.split(' ')

export function settingsOf(attributes: Attributes, isBox: boolean) {
  const forTheBox = isBox ? ['layout', 'padding', 'gap', 'align', 'justify', 'wrap'] : []
  const own = Object.entries(attributes).filter(([name]) => !ELSEWHERE.includes(name) && !forTheBox.includes(name))
  // `gap` is short for both gaps, so either of them must come after it.
  const ordered = own.toSorted(([a], [b]) => Number(b === 'gap') - Number(a === 'gap'))
  return ordered.length > 0 ? Object.fromEntries(ordered.map(([name, value]) => [propertyOf(name), value])) : undefined
}
