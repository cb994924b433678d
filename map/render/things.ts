/** What stands on the land beside the map's own scenery: buildings, signs, things on the water. */

import { whole } from '../../art/buildings/art.ts'
import { FILES } from '../../art/buildings/files.ts'
import { GOODS_SHOWN, liesOnField } from '../../art/buildings/goods-signs.ts'
import { drawBuilding } from '../../art/buildings/index.ts'
import { PICTURES } from '../../art/buildings/pictures.ts'
import type { Place } from '../../art/house/order.ts'
import { good } from '../../art/icons/index.ts'
import { at, g } from '../../art/kit/index.ts'
import { InitMapObjects } from '../../tables/data/village.ts'
import { INIT_AREA } from '../areas/table.ts'
import { MAP_H, toGround } from '../geometry.ts'
import type { Building } from '../plan/start.ts'

/** A drawing whose (0, 0) stands on the ground point x, y. */
export interface Thing extends Place {
  x: number
  y: number
  svg: string
  /** Hovers over everything that stands. */
  above?: boolean
}
export const onPoint = (x: number, y: number, svg: string): Thing => ({ x, y, box: [x, y, x, y], depth: x + y, svg })

/** A moment of idle motion at which smoke and flags look well. */
const MOMENT = 0.1

function goodsOf(picture: string, shown: string) {
  const drawing = GOODS_SHOWN[`${picture.replace(/_\d$/, '')}_${shown}`]
  if (!drawing) throw new Error(`${picture} does not show ${shown}`)
  return whole(drawing())
}
/** "shown" is a good: working/tex-10030001, ready/tex-10031012. */
export function building({ picture, width, length, front: [x, y], sign }: Building, shown?: string): Thing[] {
  const { slug, level } = FILES[picture]
  const house = whole(drawBuilding(slug, level), MOMENT)
  const goods = shown ? goodsOf(picture, shown) : ''
  const standing: Thing = {
    x: x + 1,
    y: y + 1,
    box: [x + 1 - width, y + 1 - length, x + 1, y + 1],
    depth: x + y + 2 - (width + length) / 2,
    svg: liesOnField(picture) ? house + goods : house,
  }
  const hangs = goods && !liesOnField(picture)
  return hangs ? [standing, { ...standing, svg: at(sign[0], -sign[1], goods), above: true }] : [standing]
}

/** Boats and ripples, where the tables put them. */
export const ON_WATER = Object.values(InitMapObjects).map(({ spine_model, pixelX, pixelY, scale }): Thing => {
  const { x, y } = toGround(pixelX, MAP_H - pixelY)
  return onPoint(x, y, g(whole(PICTURES[spine_model](), MOMENT), { transform: `scale(${scale})` }))
})

/** Land that the player may reclaim next. */
export function landSign(area: number): Thing {
  const [x, y] = INIT_AREA[area].ui_tile_pos
  return { ...onPoint(x + 0.5, y + 0.5, good('wasteland', 0, -26, 92)), above: true }
}
