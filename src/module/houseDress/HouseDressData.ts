/** The player's room: its pieces, plans, store and visitors; and the pieces of a room that is visited. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { hasKind, isUnlocked, KEPT_VISITS, pointsAnHour } from '../../../rules/houseDress.ts'
import { ConfigManager, setting } from '../../core/ConfigManager.ts'
import { LocalData } from '../../core/LocalData.ts'
import { rowOrTable } from '../../core/rowOrTable.ts'
import { buildData } from '../../map/build/buildData.ts'

type PlanData = Proto.Dect.PlanData
type VisitData = Proto.Dect.VisitData
type DectShopData = Proto.Dect.DectShopData

/** A row of the visitors' window: a visit, or the line between new and old ones, or the end. */
export type VisitRow = { data: VisitData; isNew: boolean } | { isLimit: true } | { isEnd: true }

const IN_A_ROW = 3

class HouseDressModel {
  name = ''
  cozy = 0
  dectValue = 0
  refreshCount = 0
  /** The room that is shown is another player's. */
  other = false
  otherName = ''
  otherCozy = 0
  /** The piece that the player looks at in the room before he takes it; 0 for none. */
  tried = 0

  private shop: DectShopData[] = []
  private visits: VisitData[] = []
  private readonly owned = new Set<number>()
  private readonly plans = new Map<number, PlanData>()
  /** By type: as the server has it, as the player has arranged it, and as it stands in the visited room. */
  private readonly use = new Map<number, number>()
  private readonly tempUse = new Map<number, number>()
  private readonly otherUse = new Map<number, number>()

  readonly getDecorationCfgs = rowOrTable('MainHouseDecoration')

  init() {
    Object.assign(this, { name: '', cozy: 0, dectValue: 0, refreshCount: 0, other: false, tried: 0 })
    this.resetMyDatas()
    this.resetOtherDatas()
  }

  /** What the player has arranged stays, unless it has gone. */
  setData(reply: Proto.Dect.G2C_DectData) {
    const arranged = [...this.tempUse].flatMap(([type, id]) => (this.use.get(type) === id ? [] : [id]))
    this.resetMyDatas()
    const { name, cozy, dectValue, refreshCount } = reply
    Object.assign(this, { name, cozy, dectValue, refreshCount })
    this.updateShopList(reply.shopList)
    this.visits = [...reply.visitList].sort((a, b) => b.time - a.time)
    for (const id of reply.dectList) this.updateDectMap(id)
    for (const plan of reply.planList) this.updatePlanMap(plan)
    this.applyUse(reply.useList)
    for (const id of arranged) if (this.owned.has(id)) this.updateTempUseMap(id)
  }

  setOtherData({ name, cozy, useList }: Proto.Dect.G2C_DectOtherData) {
    this.resetOtherDatas()
    Object.assign(this, { otherName: name, otherCozy: cozy })
    for (const id of useList) this.setPiece(this.otherUse, id)
  }

  resetMyDatas() {
    this.shop = []
    this.visits = []
    for (const part of [this.owned, this.use, this.tempUse, this.plans]) part.clear()
  }

  resetOtherDatas() {
    Object.assign(this, { otherName: '', otherCozy: 0 })
    this.otherUse.clear()
  }

  // ---- the house ---------------------------------------------------------------------------------

  /** Of the main house. */
  get openingLevel() {
    return setting('roomOpeningLevel')
  }

  isOpen() {
    return buildData.getBuildMainHouseLv() >= this.openingLevel
  }

  /** Decoration points an hour. */
  getCozyValueIncome() {
    return pointsAnHour(ConfigManager.getConfig('DecorationCoin') ?? {}, this.cozy)
  }

  // ---- pieces ------------------------------------------------------------------------------------

  isMyOwnDecoration(id: number) {
    return this.owned.has(id)
  }

  /** By type. */
  getMyOwnCfgs() {
    const rows = [...this.owned].flatMap(id => this.getDecorationCfgs(id) ?? [])
    return rows.sort((a, b) => a.type - b.type)
  }

  /** Their ids, the simplest first. */
  getDecorationCfgData(type: number) {
    return pieces()
      .filter(piece => piece.type === type)
      .map(piece => piece.id)
  }

  /** The piece that opens its place in the room; 0 when it stands there already. */
  getDecorantionLVOne(type: number) {
    return pieces().find(piece => piece.type === type && piece.level === 1 && !this.owned.has(piece.id))?.id ?? 0
  }

  /** The types of which none is owned, and whose first piece can be bought now. */
  getCanUnlockTypeNow() {
    const owned = [...this.owned]
    return pieces()
      .filter(piece => piece.level === 1 && !hasKind(owned, piece.type) && isUnlocked(piece, owned))
      .map(piece => piece.type)
  }

  updateDectMap(id: number) {
    if (this.getDecorationCfgs(id)) this.owned.add(id)
  }

  /** A new kind stands in its place at once; a better piece is only tried out. */
  addBought(id: number) {
    const piece = this.getDecorationCfgs(id)
    if (!piece || this.owned.has(id)) return
    this.cozy += piece.cozy
    this.owned.add(id)
    if (piece.level === 1) this.setPiece(this.use, id)
    this.updateTempUseMap(id)
  }

  // ---- layout ------------------------------------------------------------------------------------

  getUseList() {
    return [...this.use.values()]
  }

  /** What the room shows: of a visited one its pieces, else what the player is trying out. */
  getTempUseList() {
    return [...this.shown.values()]
  }

  getTempUseByType(type: number) {
    return this.shown.get(type)
  }

  tempUseEqualsUse() {
    return this.use.size === this.tempUse.size && [...this.use].every(([type, id]) => this.tempUse.get(type) === id)
  }

  updateTempUseMap(id: number) {
    this.setPiece(this.tempUse, id)
  }

  /** The server has taken this layout. */
  applyUse(ids: readonly number[]) {
    for (const id of ids) {
      this.setPiece(this.use, id)
      this.setPiece(this.tempUse, id)
    }
  }

  private get shown() {
    if (this.other) return this.otherUse
    const shown = new Map(this.tempUse)
    this.setPiece(shown, this.tried)
    return shown
  }

  private setPiece(map: Map<number, number>, id: number) {
    const piece = this.getDecorationCfgs(id)
    if (piece) map.set(piece.type, id)
  }

  // ---- plans -------------------------------------------------------------------------------------

  /** From 1 on. */
  getPlan(index: number) {
    return this.plans.get(index)
  }

  updatePlanMap(plan: PlanData) {
    this.plans.set(plan.index, plan)
  }

  updatePlanName(index: number, planName: string) {
    const plan = this.plans.get(index)
    if (plan) this.plans.set(index, { ...plan, planName })
  }

  // ---- store -------------------------------------------------------------------------------------

  /** In rows of three. */
  getStoreList(): { list: DectShopData[] }[] {
    const rows = Math.ceil(this.shop.length / IN_A_ROW)
    return Array.from({ length: rows }, (_, row) => ({ list: this.shop.slice(row * IN_A_ROW, (row + 1) * IN_A_ROW) }))
  }

  updateShopList(offers: readonly DectShopData[]) {
    this.shop = [...offers].sort((a, b) => a.id - b.id)
  }

  addPurchase(id: number, dectValue: number) {
    this.dectValue = dectValue
    this.shop = this.shop.map(offer => (offer.id === id ? { ...offer, times: offer.times + 1 } : offer))
  }

  canRefresh() {
    return this.refreshCount < setting('roomMostRefreshes')
  }

  /** Nothing when there is none left. */
  getRefreshConsume() {
    const itemNum = setting('roomRefreshPrices')[this.refreshCount]
    return itemNum === undefined ? undefined : { itemNo: setting('roomRefreshItem'), itemNum }
  }

  // ---- visitors ----------------------------------------------------------------------------------

  getVisitList(): readonly VisitData[] {
    return this.visits
  }

  /** Those that the player has not read yet come first, and count as read from now on. */
  getVisitHandleList(visitRecord = LocalData.user.visitRecord): VisitRow[] {
    const isSeen = (visit: VisitData) =>
      visitRecord.some(each => each.roleId === visit.roleId && each.time === visit.time)
    const [seen, unseen] = [this.visits.filter(isSeen), this.visits.filter(visit => !isSeen(visit))]
    // The latest last, since the record forgets from its beginning.
    const read = [...unseen].reverse().map(({ roleId, time }) => ({ roleId, time }))
    LocalData.user.visitRecord = [...visitRecord, ...read].slice(-KEPT_VISITS)
    LocalData.saveUser()
    const rows: VisitRow[] = unseen.map(data => ({ data, isNew: true }))
    if (seen.length === 0) return rows
    return [...rows, { isLimit: true }, ...seen.map(data => ({ data, isNew: false })), { isEnd: true }]
  }
}

const pieces = () => Object.values(ConfigManager.getConfig('MainHouseDecoration') ?? {})

export const HouseDressData = new HouseDressModel()
