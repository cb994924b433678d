/** Equal looks share one style, and with it Pixi shares the textures of equal texts. */
import { TextStyle } from 'pixi.js'
import type { LabelLook } from '../formats/PrefabData.ts'
import { FACES } from '../text/FACES.ts'

const LINE_HEIGHT = 1.4

const styles = new Map<string, TextStyle>()

export function styleOf({ face, size, color, edge, align, wrapAt }: LabelLook) {
  const key = [face, size, color, edge, align, wrapAt].join('/')
  const style =
    styles.get(key) ??
    new TextStyle({
      ...FACES[face],
      fontSize: size,
      lineHeight: Math.round(size * LINE_HEIGHT),
      fill: color,
      stroke: edge && { color: edge[0], width: edge[1], join: 'round' },
      align: align ?? 'center',
      // Chinese has no blanks to break at.
      ...(wrapAt && { wordWrap: true, wordWrapWidth: wrapAt, breakWords: true }),
    })
  styles.set(key, style)
  return style
}
