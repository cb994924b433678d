/** The card that offers a piece of furniture. The game sets its middle 90 above or below the unlock button. */
import { path, rect, sized } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { buttonPicture } from '../buttons.ts'
import { bright, inked } from '../letters.ts'
import { holder, LEFT, label, node, picture } from '../nodes.ts'
import { drawn, outlined, stretchable } from '../pictures.ts'
import { heart } from '../signs.ts'

const HEIGHT = 148

const price = () =>
  node(
    'coinNode',
    { y: -26 },
    picture('plate', 'button-primary', { size: [310, 84], scale: 0.8 }),
    label('labelCoin', bright(30, '#3c6f2c'), { x: -26, y: 3, anchor: LEFT }, holder('coin', 44, { x: -28 })),
  )

const comfort = () =>
  node(
    'cozyNode',
    { x: 52, y: 38 },
    picture('icon', 'comfort'),
    label('labelCozy', { face: 'heavy', size: 26, color: C.leafDim }, { x: 18, anchor: LEFT }),
  )

export const offer = () =>
  node(
    'ui',
    {},
    picture(
      'bg',
      'card',
      { size: [290, HEIGHT], button: true },
      label('labelName', inked(28), { x: -124, y: 38, anchor: LEFT }),
      price(),
      comfort(),
      picture('arrowTop', 'card-arrow', { y: HEIGHT / 2, rotation: 180, hidden: true }),
      picture('arrowBottom', 'card-arrow', { y: -HEIGHT / 2 }),
    ),
  )

export const offerPictures = () => ({
  ...buttonPicture('primary'),
  card: stretchable(rect(-32, -32, 64, 64, C.ink, 26) + rect(-29, -29, 58, 58, C.paper, 23), [64, 64], true),
  'card-arrow': drawn(path('M-19 -2L-2 15Q0 17 2 15L19 -2Z', C.ink) + path('M-17 -5L0 12L17 -5Z', C.paper)),
  comfort: drawn(outlined(sized(0.75, heart()), 1.6)),
})
