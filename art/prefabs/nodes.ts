/** The few words in which prefabs are written. y points up here, and down in the drawings. */
import type { LabelLook, NodeData } from '../../src/engine/formats/PrefabData.ts'

export type Traits = Omit<NodeData, 'name' | 'children'>

/** Anchors. */
export const FOOT: [number, number] = [0.5, 0]
export const LEFT: [number, number] = [0, 0.5]

export const STRETCHED = { left: 0, top: 0, right: 0, bottom: 0 }

export const node = (name: string, traits: Traits = {}, ...children: NodeData[]): NodeData => ({
  name,
  ...traits,
  ...(children.length > 0 && { children }),
})

export const picture = (name: string, frame: string, traits: Traits = {}, ...children: NodeData[]) =>
  node(name, { sprite: { picture: frame }, ...traits }, ...children)

/** A square into which the game puts a picture. */
export const holder = (name: string, side: number, traits: Traits = {}) =>
  node(name, { sprite: {}, size: [side, side], ...traits })

export const label = (
  name: string,
  look: LabelLook,
  { text = '', ...traits }: Traits & { text?: string } = {},
  ...children: NodeData[]
) => node(name, { label: { text, look }, ...traits }, ...children)

/** The track's rim, around what fills it. */
const RIM = 5

type Sized = Traits & Required<Pick<Traits, 'size'>>

/** The look of a progress bar, of an atlas that has the `barPictures`. Its filling is the child `bar`. */
export function track(name: string, traits: Sized, ...children: NodeData[]) {
  const [width, height] = traits.size
  const fill = picture('bar', `fill-${height}`, {
    x: RIM - width / 2,
    size: [width - 2 * RIM, height - 2 * RIM],
    anchor: LEFT,
  })
  return picture(name, `track-${height}`, traits, fill, ...children)
}

export const bar = (name: string, traits: Sized, ...children: NodeData[]) =>
  track(name, { progressBar: { bar: 'bar' }, ...traits }, ...children)
