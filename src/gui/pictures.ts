/** Pictures of the packages (one atlas each) and single files. */
import { Assets, Rectangle, Texture } from 'pixi.js'
import type { PictureData, PicturesData } from './shared/data.ts'
import type { Edges, Pair } from './shared/layout.ts'

export interface LoadedPicture {
  texture: Texture
  size: Pair
  /** Nine-slice borders, if it may be stretched. */
  cuts?: Edges
  /** Pieces that stretch only sideways are enlarged as a whole to reach another height. */
  onlySideways?: boolean
  bleed: Edges
}

const NO_BLEED: Edges = [0, 0, 0, 0]
const pictures = new Map<string, LoadedPicture>()

export async function loadAtlas(pack: string, folder: string) {
  const response = await fetch(`${folder}/${pack}.pictures.json`)
  const { image, scale, pictures: entries }: PicturesData = await response.json()
  const atlas = await Assets.load<Texture>({ src: `${folder}/${image}`, data: { resolution: scale } })

  for (const [name, entry] of Object.entries(entries)) pictures.set(`${pack}/${name}`, cutOut(atlas, entry, scale))
}

function cutOut(atlas: Texture, { frame, size, cuts, bleed = NO_BLEED }: PictureData, scale: number): LoadedPicture {
  const [x, y, width, height] = frame.map(value => value / scale)
  const texture = new Texture({ source: atlas.source, frame: new Rectangle(x, y, width, height) })
  const onlySideways = cuts && cuts[1] + cuts[3] === 0
  return { texture, size, bleed, onlySideways, cuts: cuts?.map((cut, edge) => cut + bleed[edge]) as Edges }
}

/** The picture at once when it is there, otherwise later. */
export function getPicture(address: string): LoadedPicture | Promise<LoadedPicture> {
  const name = address.replace('ui://', '')
  return pictures.get(name) ?? loadFile(name)
}

async function loadFile(name: string) {
  const texture = await Assets.load<Texture>(`${name}.webp`)
  const picture: LoadedPicture = { texture, size: [texture.width, texture.height], bleed: NO_BLEED }
  pictures.set(name, picture)
  return picture
}
