/** What a workshop or field makes: its jobs, their cost, output and time. */
import type { Proto } from '../proto/generated/Proto.ts'
import type { BuildingRow, ProductRow, Tables } from '../tables/generated/Tables.ts'
import { BuildType, EFFECT, grantOf } from './building.ts'
import { ATTRIBUTE_UNIT, type Effect, effectSum, SkillEffect } from './card.ts'
import { GOLD_ITEM_ID, ItemPackType, type Need } from './items.ts'

/** Where the materials that a job lacks come from: the `type` of `AddProductToQueue`. */
export enum MaterialSource {
  /** None may be missing. */
  Stock = 0,
  Diamonds = 1,
  Ad = 2,
}

/** The `status` of a job in a production queue. */
export enum ProductQueueType {
  unknown = 0,
  producing = 1,
  /** It waits for the job before it, or for workers. */
  lineup = 2,
  /** Done, but the box has no free cell. */
  finish = 3,
}

/** The places in a building's queue that nobody has to unlock. */
export const FREE_SLOTS = 2

/** What a job costs. A card saves whole pieces of the materials, and no coins. */
export function jobCost(product: ProductRow, cardEffects: readonly Effect[] = []): Need[] {
  const saving = effectSum(cardEffects, SkillEffect.Materials)
  return product.cost.map(({ id, num }) => ({
    id,
    num: id === GOLD_ITEM_ID ? num : num - Math.floor((num * saving) / 10000),
  }))
}

const NO_CARD = { attribute: 0, effects: [] as Effect[] }

/**
 * What a job makes: the product first, then what a card finds beside it. The building's share and the card's are
 * rounded up apart, so that the panel's count holds with any card.
 */
export function jobOutput(
  product: ProductRow,
  row: BuildingRow,
  { attribute, effects } = NO_CARD,
): Proto.Common.Item[] {
  const [{ id, num }] = product.products
  const share = (rate: number) => Math.ceil((num * rate) / 10000)
  const cardRate = (attribute * 10000) / ATTRIBUTE_UNIT + effectSum(effects, SkillEffect.Output)
  const more = share(grantOf([row], EFFECT.output)) + share(cardRate) + effectSum(effects, SkillEffect.ExtraProducts)
  const finds = effects.filter(effect => effect.type === SkillEffect.ExtraItem)
  return [{ itemNo: id, itemNum: num + more }, ...finds.map(find => ({ itemNo: find.param1, itemNum: find.param2 }))]
}

/** Where a job is done. */
interface JobPlace {
  row: BuildingRow
  /** One for each building on the map. */
  villageRows: readonly BuildingRow[]
  /** See `timeCut`. */
  timeCut: number
  cardEffects: readonly Effect[]
}

/** Fractions come out a hair too large, which must not cost a whole second. */
const ROUNDING_ERROR = 1e-9

/** How long a job takes: the bonus of newcomers and lovers, the wonders and the card each shorten what the others have left. */
export function jobSeconds(product: ProductRow, { row, villageRows, timeCut, cardEffects }: JobPlace): number {
  const wonders = grantOf(villageRows, row.type === BuildType.Material ? EFFECT.fieldTime : EFFECT.workshopTime)
  const cuts = [timeCut, wonders, effectSum(cardEffects, SkillEffect.ProcessingTime)]
  const seconds = cuts.reduce((left, cut) => (left * (10000 - cut)) / 10000, product.time)
  return Math.max(1, Math.ceil(seconds - ROUNDING_ERROR))
}

/** The price of a building's next queue slot; nothing when it has them all. */
export function nextSlotCost(row: BuildingRow, queueLimit: number) {
  return queueLimit < row.queue_limit ? row.queue_cost.find(({ slot }) => slot === queueLimit + 1) : undefined
}

/** The products that a building makes at its level, for a player of some level. */
export function offeredProducts(products: Tables['Product'], row: BuildingRow, playerLevel: number): ProductRow[] {
  return row.product
    .map(productNo => products[productNo])
    .filter(({ building_limit, condition }) => building_limit <= row.level && condition <= playerLevel)
}

/** The products that a village offers, each once. */
export function villageProducts(
  products: Tables['Product'],
  rows: readonly BuildingRow[],
  playerLevel: number,
): ProductRow[] {
  return [...new Set([...new Set(rows)].flatMap(row => offeredProducts(products, row, playerLevel)))]
}

/** An advertisement pays only for goods that one job of the village really needs, and never for more of them. */
export function areForOneJob(items: Tables['Item'], wanted: readonly Need[], offered: readonly ProductRow[]): boolean {
  const isGood = (id: number) => items[id]?.pack_type === ItemPackType.Storehouse
  const isNeeded = ({ cost }: ProductRow, need: Need) => cost.some(({ id, num }) => id === need.id && num >= need.num)
  return offered.some(product => wanted.every(need => isGood(need.id) && isNeeded(product, need)))
}
