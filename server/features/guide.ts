/** The stages of the guide that a player has finished. */
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import type { Player } from '../game/Player.ts'
import { rolePart } from '../game/rolePart.ts'
import { Refusal } from '../Refusal.ts'
import { mainHouseLevel } from './building/village.ts'

/** A village that has grown before it met the guide needs no lesson about its early days. */
export const guideOf = rolePart<{ finished: number[] }>('guide', player => ({
  finished: stagesWhere(stage => stage.house_lv < mainHouseLevel(player)),
}))

/** Whoever has all of them finished is left alone. */
export function leaveOnly(player: Player, pending: readonly number[]) {
  guideOf(player).finished = stagesWhere(({ id }) => !pending.includes(id))
}

export const guide: Feature = {
  handlers: {
    GameGuideList: player => ({ guideList: guideOf(player).finished }),

    GameGuideFinish(player, { guide: id }) {
      if (!(id in tables.GuideEx)) throw new Refusal('noSuchStep')
      const { finished } = guideOf(player)
      if (!finished.includes(id)) finished.push(id)
      return {}
    },
  },
}

function stagesWhere(matches: (stage: (typeof tables.GuideEx)[number]) => boolean) {
  return Object.values(tables.GuideEx).flatMap(stage => (matches(stage) ? stage.id : []))
}
