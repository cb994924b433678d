/** Text in one texture, which is drawn anew at every change. */
import { Text } from 'pixi.js'
import type { LabelLook } from '../formats/PrefabData.ts'
import type { Lettering } from './Lettering.ts'
import { styleOf } from './styleOf.ts'

export class WholeText extends Text implements Lettering {
  constructor(look: LabelLook) {
    super({ style: styleOf(look), anchor: 0.5, autoGenerateMipmaps: true })
  }

  write(text: string, resolution: number) {
    this.text = text
    this.resolution = resolution
    return this.getSize()
  }
}
