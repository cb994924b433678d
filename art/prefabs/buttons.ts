/** Buttons with a caption, as the windows have them. */
import type { LabelLook } from '../../src/engine/formats/PrefabData.ts'
import { dim } from '../kit/index.ts'
import { C } from '../palette.ts'
import { button } from '../ui/buttons.ts'
import { bright } from './letters.ts'
import { label, node, picture, type Traits } from './nodes.ts'
import { stretchable } from './pictures.ts'

const SIZE: [number, number] = [220, 84]
const CAPTIONS = {
  primary: bright(34, dim(C.leafDim, 0.4)),
  secondary: { face: 'heavy', size: 34, color: C.woodDim },
} satisfies Record<string, LabelLook>
type Kind = keyof typeof CAPTIONS

export const captioned = (name: string, kind: Kind, { text, ...traits }: Traits & { text: string }) =>
  node(
    name,
    { size: SIZE, button: true, ...traits },
    picture('Background', `button-${kind}`, { size: SIZE }, label('Label', CAPTIONS[kind], { text, y: 2 })),
  )

export const buttonPicture = (kind: Kind) => ({
  [`button-${kind}`]: stretchable(button(-38, -42, 76, 84, kind), [76, 84]),
})
