/** A role's pedlars and energy, as they are stored. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { setting } from '../../../tables/setting.ts'
import { rolePart } from '../../game/rolePart.ts'

/** A slot that has never had a pedlar is in neither list. */
interface Booth extends Proto.Pedlar.PedlarData {
  /** 0 while the energy is full. */
  nextEnergyAt: number
  /** How many of the `PedlarSpecial` rows have come. */
  specials: number
}

export const boothOf = rolePart<Booth>('booth', () => ({
  energy: setting('pedlarFirstEnergy'),
  nextEnergyAt: 0,
  recoverTimes: 0,
  freeRecoverTimes: 0,
  pedlarList: [],
  cdList: [],
  specials: 0,
}))
