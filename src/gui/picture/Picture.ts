/** Shows a picture: of a package ("ui://Common/lock"), or any other by its path or web address. */
import { Graphics, NineSliceSprite, Sprite, type Texture } from 'pixi.js'
import { Assets, AtlasAsset, Engine, grayCopyOf, PictureAsset, type PictureFrame } from '../../engine/index.ts'
import { Packages } from '../packages/Packages.ts'
import { atlasOf, isAddress, partsOf } from '../shared/addresses.ts'
import type { Edges } from '../shared/layout.ts'
import { AssetSlot, warnOnce } from './AssetSlot.ts'
import { FittedView } from './FittedView.ts'

const NO_EDGES: Edges = [0, 0, 0, 0]

export class Picture extends FittedView {
  readonly #slot = new AssetSlot(asset => asset instanceof PictureAsset && this.freeExternal(asset))
  #url = ''
  #picture?: PictureFrame
  #drawn?: Sprite | NineSliceSprite
  #sector?: Graphics
  #pie = 1

  constructor() {
    super()
    this.fit = 'stretch'
    this.on('destroyed', () => this.#slot.clear())
  }

  /** The former picture goes at once, so that a reused row never shows that of another. Empty for none. */
  get url() {
    return this.#url
  }
  set url(url) {
    if ((url === this.#url && !!url === !!this.#picture) || this.destroyed) return
    this.#url = url
    this.#slot.clear()
    this.#show(undefined)
    if (isAddress(url)) this.#loadFromPackage(Packages.resolve(url))
    else if (url) this.#slot.fill(Assets.get(url, PictureAsset) ?? this.loadExternal(url), asset => this.#show(asset))
  }

  /** What it shows now. */
  get picture() {
    return this.#picture
  }

  /** Shows a texture that belongs to the caller. */
  set texture(texture: Texture) {
    this.url = ''
    this.#show({ texture, width: texture.width, height: texture.height, anchor: [0.5, 0.5] })
  }

  /** Shows only a part of the circle, from the top clockwise: 0 nothing, 1 everything. For rings that tell time. */
  get pie() {
    return this.#pie
  }
  set pie(share) {
    this.#pie = Math.min(1, Math.max(0, share))
    this.#sector ??= this.addChild(new Graphics())
    this.onResize()
  }

  /** Fetches a picture that is not in a package, unless it is loaded already. */
  protected loadExternal(url: string) {
    return Assets.load(url, PictureAsset)
  }

  /** The view has given back its reference on such a picture. */
  protected freeExternal(_picture: PictureAsset) {}

  protected override get takesTouches() {
    return !!this.#picture || super.takesTouches
  }

  protected override onGrayChange() {
    this.#show(this.#picture)
  }

  #loadFromPackage(address: string) {
    const [pack, name] = partsOf(address)
    this.#slot.fill(Assets.get(atlasOf(pack), AtlasAsset) ?? Packages.loadPictures(pack), ({ frames }) => {
      if (!frames.has(name)) warnOnce(`There is no picture "${address}"`)
      this.#show(frames.get(name))
    })
  }

  #show(picture: PictureFrame | undefined) {
    if (this.destroyed) return
    if (this.#drawn?.mask) this.#drawn.mask = null
    this.#sector?.clear()
    this.#drawn?.destroy()
    this.#picture = picture
    this.#drawn = undefined
    const [left, top, right, bottom] = picture?.bleed ?? NO_EDGES
    this.setSourceSize(picture ? [picture.width - left - right, picture.height - top - bottom] : [0, 0])
  }

  protected override onResize() {
    // What is on another page has no size yet, and needs no sprite.
    if (!this.#picture || !(this.#drawn || this.width > 0 || this.height > 0)) return
    this.#drawn ??= this.addChildAt(spriteOf(this.#picture, this.looksGray), 0)
    const drawn = this.#drawn

    const { cuts, bleed: [left, top, right, bottom] = NO_EDGES } = this.#picture
    const { x, y, scaleX, scaleY } = this.fitted
    // Shadows grow with a picture, but not with one that is cut. One that stretches only sideways grows to its height.
    const cutScale = cuts && cuts[1] + cuts[3] === 0 ? scaleY || 1 : 1
    const [growX, growY] = cuts ? [cutScale, cutScale] : [scaleX, scaleY]
    const [width, height] = [this.sourceSize[0] * scaleX, this.sourceSize[1] * scaleY]

    if (cuts) drawn.setSize(width / growX + left + right, height / growY + top + bottom)
    drawn.scale.set(growX, growY)
    drawn.position.set(x - left * growX, y - top * growY)
    if (this.#sector) drawn.mask = drawSector(this.#sector, this)
  }
}

function spriteOf({ texture: coloured, cuts, bleed = NO_EDGES }: PictureFrame, isGray: boolean) {
  const texture = isGray ? grayTexture(coloured) : coloured
  if (!cuts) return new Sprite({ texture, eventMode: 'none' })
  const [leftWidth, topHeight, rightWidth, bottomHeight] = cuts.map((cut, edge) => cut + bleed[edge])
  return new NineSliceSprite({ texture, leftWidth, topHeight, rightWidth, bottomHeight, eventMode: 'none' })
}

function drawSector(sector: Graphics, { width, height, pie }: Picture) {
  const [x, y] = [width / 2, height / 2]
  return sector
    .clear()
    .moveTo(x, y)
    .arc(x, y, width + height, -Math.PI / 2, Math.PI * (2 * pie - 0.5))
    .fill('white')
}

const copies = new WeakMap<Texture, Texture>()

/**
 * The grey copy of a texture: made once, drawn in one batch with everything else, and destroyed with its original. A
 * texture whose pixels exist only on the graphics card may change, so it keeps its colours.
 */
function grayTexture(texture: Texture) {
  if (!texture.source.resource || !Engine.renderer) return texture

  let copy = copies.get(texture)
  if (!copy) {
    copy = grayCopyOf(texture)
    copies.set(texture, copy)
    texture.once('destroy', () => copies.get(texture)?.destroy(true))
  }
  return copy
}
