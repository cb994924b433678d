/** The window that asks before an update; it cannot use the screens, which are not loaded yet. */
import { C } from '../../palette.ts'
import { eave, panel, plaque } from '../../ui/surfaces.ts'
import { buttonPicture, captioned } from '../buttons.ts'
import { inked } from '../letters.ts'
import { label, node, picture, STRETCHED } from '../nodes.ts'
import { drawn, plain, stretchable } from '../pictures.ts'
import { WHOLE_SCREEN } from './landscape.ts'

export const prompt = () =>
  node(
    'tips',
    { ...WHOLE_SCREEN, hidden: true, blocksTouches: true },
    picture('shade', 'shade', { size: [750, 1200], align: STRETCHED, opacity: 130 }),
    picture('panel', 'panel', { size: [600, 400] }),
    picture('eave', 'eave', { y: 218 }),
    label('desc', { ...inked(30), wrapAt: 510 }, { y: 46 }),
    captioned('btnCancel', 'secondary', { text: '取消', x: -130, y: -114 }),
    captioned('btnOk', 'primary', { text: '确定', x: 130, y: -114 }),
  )

export const promptPictures = () => ({
  ...buttonPicture('primary'),
  ...buttonPicture('secondary'),
  shade: plain(C.ink),
  panel: stretchable(panel(-50, -55, 100, 110), [100, 110], true),
  eave: { ...drawn(eave(-296, 0, 592) + plaque(0, 8, '提示'), 330), scale: 1.5 },
})
