/** What lies around the start video. The game puts the clip itself on `videoPlayer`. */
import type { ClipData } from '../../../src/engine/formats/PrefabData.ts'
import { circle, dim, fade, lit, path, points, rect, soft } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { buttonPicture, captioned } from '../buttons.ts'
import type { Family } from '../Family.ts'
import { bright } from '../letters.ts'
import { label, node, picture, STRETCHED } from '../nodes.ts'
import { drawn, plain } from '../pictures.ts'

const TURNING: ClipData = {
  seconds: 2.4,
  loop: true,
  tracks: {
    '': {
      rotation: [
        [0.4, 0, 'smooth'],
        [1, -90],
        [1.8, -90, 'smooth'],
        [2.4, 0],
      ],
    },
  },
}

const phone = () =>
  rect(-52, -92, 104, 184, C.paper, 20) +
  rect(-43, -76, 86, 144, fade(C.sky, lit(C.sky, 0.6)), 8) +
  circle(0, 80, 6, C.woodLit) +
  path(soft(points('-22 -20, 22 -20, 0 20'), 7), C.white)

export const START_VIDEO: Family = {
  atlas: 'atlas/startVideo',
  pictures: () => ({ dark: plain(dim(C.ink, 0.2)), phone: drawn(phone()), ...buttonPicture('secondary') }),
  prefabs: {
    'prefab/startVideo/startVideo': () =>
      node(
        'ui',
        { size: [750, 1200], align: STRETCHED },
        picture('bg', 'dark', { size: [750, 1200], align: STRETCHED }),
        // The clip lies over all that the game draws, so it has to stay clear of the button.
        node('videoPlayer', { align: { left: 0, right: 0, top: 210, bottom: 210 } }),
        picture('rotationTips', 'phone', { y: 60, animation: TURNING }),
        label('touchTips', bright(36), { text: '点击播放', y: -120 }),
        captioned('btnJump', 'secondary', { text: '跳过', align: { top: 110, right: 30 } }),
      ),
  },
}
