/** One line of text, set from characters that are already drawn: a change costs no drawing and no upload. */
import { Container, Sprite, type Texture } from 'pixi.js'
import type { LabelLook } from '../formats/PrefabData.ts'
import { glyphOf } from './glyphOf.ts'
import type { Lettering } from './Lettering.ts'
import { styleOf } from './styleOf.ts'

export class GlyphRow extends Container implements Lettering {
  constructor(private readonly look: LabelLook) {
    super()
  }

  write(text: string, resolution: number) {
    const glyphs = Array.from(text, character => glyphOf(character, this.look, resolution))
    const width = glyphs.reduce((sum, { advance }) => sum + advance, 0)
    // The middle of the row is 0: advances of 10 and 20 start at -15 and put the characters at -10
    // and 5.
    let left = -width / 2
    for (const [index, { edge, face, advance }] of glyphs.entries()) {
      this.place(index, edge, left + advance / 2)
      // Faces come after all edges, and later children are drawn on top. With three characters the
      // edges are 0 to 2 and the faces 3 to 5.
      this.place(glyphs.length + index, face, left + advance / 2)
      left += advance
    }
    // Sprites are kept for longer texts, so those left over must be hidden.
    for (const [index, sprite] of this.children.entries()) sprite.visible = index < 2 * glyphs.length
    return { width, height: styleOf(this.look).lineHeight }
  }

  private place(index: number, texture: Texture, x: number) {
    // Index 3 may come right after 0; the loop then adds 1 to 3 at once.
    while (this.children.length <= index) this.addChild(new Sprite({ anchor: 0.5 }))
    Object.assign(this.children[index], { texture, x })
  }
}
