/**
 * Buildings at work or with finished goods. Such a skeleton takes the building's place, so it shows the building too;
 * the game hangs the picture of one good, by its middle, on the bone of that name.
 */
import { tables } from '../../tables/tables.ts'
import { liesOnField, type State } from '../buildings/goods-signs.ts'
import type { Pt } from '../kit/index.ts'
import { once } from '../sprites/once.ts'
import type { Sprite } from '../sprites/Sprite.ts'
import type { OnSheet } from '../sprites/sheetJobs.ts'
import { atlasOf } from './atlasOf.ts'
import { goodsSprite, readMount } from './goodsSprite.ts'
import type { Model } from './listModels.ts'
import { productionSkeleton } from './productionSkeleton.ts'

export interface Production {
  anim: string
  state: State
  /** Of the building. */
  file: string
  /** Bones, and the pictures that they carry (see `readMount`). */
  mounts: string[]
  /** Where sign and tray point at the building, from its anchor. */
  tip: Pt
}

/** The signs of so many kinds of workshops share an atlas; crops and herds are large and have one each. */
const SIGNS_TOGETHER = 5

export function productionAssets(models: Model[]): OnSheet[] {
  const productions = listProductions()
  const looksOf = ({ file }: Production) => models.filter(model => model.file === file)
  const workshops = [...new Set(productions.map(one => looksOf(one)[0].slug))].filter(slug => !liesOnField(slug))
  /** All levels of a building show the same pictures. */
  const drawn = new Map<string, () => Sprite>()

  function pictureOf({ anim, state }: Production, model: Model, mount: string): OnSheet {
    const { item } = readMount(mount)
    const picture = drawn.get(state + mount) ?? once(() => goodsSprite(model, mount, state))
    drawn.set(state + mount, picture)
    const signs = `signs-${Math.floor(workshops.indexOf(model.slug) / SIGNS_TOGETHER) + 1}`
    return {
      atlas: `atlas/goods/${liesOnField(model.slug) ? item : signs}`,
      path: `spine/build/${anim}/${mount}`,
      picture,
    }
  }

  return productions.flatMap(production => [
    ...production.mounts.map(mount => pictureOf(production, looksOf(production)[0], mount)),
    ...looksOf(production).map(model => ({
      atlas: atlasOf(model),
      path: `spine/build/${production.anim}${model.suffix}/spine`,
      skeleton: () => productionSkeleton(production, model),
    })),
  ])
}

function listProductions() {
  const productions = new Map<string, Production>()
  for (const row of Object.values(tables.Building)) {
    const lists = { working: row.produce_anim, ready: row.finish_anim }
    for (const state of ['working', 'ready'] as const) {
      for (const { anim, mount_list } of lists[state].map(entry => tables.SpineInfo[entry.anim])) {
        const mounts = [...new Set([...(productions.get(anim)?.mounts ?? []), ...mount_list])]
        productions.set(anim, { anim, state, file: row.model, mounts, tip: [row.ui_offX, -row.ui_offY] })
      }
    }
  }
  return [...productions.values()]
}
