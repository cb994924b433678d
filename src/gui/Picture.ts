/** Shows a picture: of a package, or a file by its path; or any Pixi object, such as a skeleton. */
import { type Container, Graphics, NineSliceSprite, Sprite } from 'pixi.js'
import { getPicture, type LoadedPicture } from './pictures.ts'
import type { Axis } from './shared/layout.ts'
import { View } from './View.ts'

export type Fit = 'stretch' | 'inside' | 'cover' | 'none'

export class Picture extends View {
  /** How the picture uses the element's size; `inside` keeps its proportions. */
  fit: Fit = 'stretch'

  private address = ''
  private picture?: LoadedPicture
  private drawn?: Container
  private sector?: Graphics

  get src() {
    return this.address
  }

  set src(address: string) {
    if (address === this.address) return
    this.address = address

    const found = address ? getPicture(address) : undefined
    if (found instanceof Promise) {
      found.then(picture => {
        if (this.address === address && !this.destroyed) this.show(picture)
      })
    } else this.show(found)
  }

  /** Shows only a part of the circle, from the top clockwise: 0 nothing, 1 everything. For rings that tell time. */
  set pie(share: number) {
    this.sector?.destroy()
    const radius = this.width + this.height
    this.sector = this.addChild(
      new Graphics()
        .moveTo(0, 0)
        .arc(0, 0, radius, -Math.PI / 2, Math.PI * (2 * share - 0.5))
        .fill('white'),
    )
    this.sector.position.set(this.width / 2, this.height / 2)
    this.mask = this.sector
  }

  /** Puts a Pixi object into the element, centred. It is destroyed with the element. */
  hold(content: Container) {
    this.show(undefined)
    content.position.set(this.width / 2, this.height / 2)
    this.drawn = this.addChild(content)
  }

  override naturalSize(axis: Axis) {
    return this.picture?.size[axis] ?? 0
  }

  private show(picture: LoadedPicture | undefined) {
    this.drawn?.destroy()
    this.drawn = undefined
    this.picture = picture

    if (picture?.cuts) {
      const [leftWidth, topHeight, rightWidth, bottomHeight] = picture.cuts
      this.drawn = this.addChild(
        new NineSliceSprite({ texture: picture.texture, leftWidth, topHeight, rightWidth, bottomHeight }),
      )
    } else if (picture) {
      this.drawn = this.addChild(new Sprite(picture.texture))
    }

    if (this.rules.size.includes('content')) this.sizeChanged()
    this.onResize()
  }

  protected override onResize() {
    if (!this.picture || !this.drawn) return

    const {
      size: [naturalWidth, naturalHeight],
      bleed: [left, top, right, bottom],
    } = this.picture
    let { width, height } = this

    if (this.fit !== 'stretch') {
      const ratios = [width / naturalWidth, height / naturalHeight]
      const scale = this.fit === 'none' ? 1 : this.fit === 'cover' ? Math.max(...ratios) : Math.min(...ratios)
      width = naturalWidth * scale
      height = naturalHeight * scale
    }

    // What is painted outside the picture's size (shadows) grows with it; nine-slicing keeps it as it is.
    const { cuts, onlySideways } = this.picture
    const growX = cuts ? (onlySideways ? height / naturalHeight : 1) : width / naturalWidth
    const growY = cuts ? growX : height / naturalHeight

    if (cuts) this.drawn.scale.set(growX)
    this.drawn.width = cuts ? width / growX + left + right : width + (left + right) * growX
    this.drawn.height = cuts ? height / growY + top + bottom : height + (top + bottom) * growY
    this.drawn.position.set((this.width - width) / 2 - left * growX, (this.height - height) / 2 - top * growY)
  }
}

/** <loader>: for pictures that the game sets. Keeps their proportions. */
export class Loader extends Picture {
  override fit: Fit = 'inside'
}
