/** What the player can do with a pedlar: sell to him, raise his price once, or send him away. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { effectSum, SkillEffect } from '../../../rules/card.ts'
import { EXP_ITEM_ID, GOLD_ITEM_ID } from '../../../rules/items.ts'
import { dealTerms } from '../../../rules/pedlar.ts'
import { setting } from '../../../tables/setting.ts'
import { tables } from '../../../tables/tables.ts'
import type { Handlers } from '../../game/Handlers.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { buildingsOf, buildingsOfKind, rowOf } from '../building/village.ts'
import { cardBonus, cardInBuilding } from '../card/cards.ts'
import { gainCardExp } from '../card/experience.ts'
import { boothOf } from './boothOf.ts'
import { changeEnergy, missingEnergy } from './energy.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    pedlarDealDone: Record<string, never>
  }
}

type Pedlar = Proto.Pedlar.Pedlar

export const deals: Handlers = {
  PedlarDeal(player, { id }) {
    const pedlar = pedlarAt(player, id)
    const { card, help } = helpAtBooth(player)
    const terms = dealTerms(tables.Global, pedlar, help)
    player.take(pedlar.itemList, { orRefuse: 'goods' })
    const time = sendAway(player, pedlar, setting('pedlarPauseAfterDeal'))
    player.give([
      { itemNo: GOLD_ITEM_ID, itemNum: terms.price + terms.bonus },
      { itemNo: EXP_ITEM_ID, itemNum: pedlar.exp },
    ])
    changeEnergy(player, Math.min(effectSum(help.card.effects, SkillEffect.EnergyPerDeal), missingEnergy(player)))
    gainCardExp(player, card, { exp: setting('pedlarCardExp'), at: 'booth' })
    player.role.record.pedlar++
    player.emit('pedlarDealDone', {})
    return { id, time }
  },

  PedlarRefuse(player, { id }) {
    return { id, time: sendAway(player, pedlarAt(player, id), setting('pedlarPauseAfterRefusal')) }
  },

  PedlarGoldUp(player, { id }) {
    const pedlar = pedlarAt(player, id)
    if (pedlar.goldUp > 0) throw new Refusal('raised')
    const { riseEnergy } = dealTerms(tables.Global, pedlar, helpAtBooth(player).help)
    if (boothOf(player).energy < riseEnergy) throw new Refusal('energy')
    changeEnergy(player, -riseEnergy)
    pedlar.goldUp = 1
    return { id, goldUp: pedlar.goldUp }
  },
}

function pedlarAt(player: Player, id: number): Pedlar {
  const pedlar = boothOf(player).pedlarList.find(each => each.id === id)
  if (!pedlar) throw new Refusal('gone')
  return pedlar
}

/** Gives the time at which the slot's next pedlar comes. */
function sendAway(player: Player, pedlar: Pedlar, pause: number) {
  const booth = boothOf(player)
  const time = player.now + pause
  booth.pedlarList = booth.pedlarList.filter(each => each !== pedlar)
  booth.cdList.push({ id: pedlar.id, time })
  return time
}

function helpAtBooth(player: Player) {
  const kind = setting('pedlarBoothKind')
  const [building] = buildingsOfKind(player, kind)
  const card = building && cardInBuilding(player, building.buildId)
  return { card, help: { card: cardBonus(player, card, { kind }), villageRows: buildingsOf(player).map(rowOf) } }
}
