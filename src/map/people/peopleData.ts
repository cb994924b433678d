/** Who is on the map, which of the pedlars' stands are taken, and the way into their tables. */
import { setting } from '../../core/ConfigManager.ts'
import { Log } from '../../core/Log.ts'
import { rowOrTable } from '../../core/rowOrTable.ts'
import { Utils } from '../../core/Utils.ts'
import { PEOPLE_DISPLAY_PATH, PEOPLE_IMAGE_PATH, type PeopleInfo, PeopleType, type TilePos } from './peopleDefine.ts'

class PeopleModel {
  readonly getPeopleConf = rowOrTable('People', 0)
  readonly getNoramlNpcConf = rowOrTable('NormalNpc', 0)
  readonly getStaticNpcConf = rowOrTable('StaticNpc', 0)
  readonly getNpcPointConf = rowOrTable('NpcPoint', 0)
  readonly getBubbleTalkingConf = rowOrTable('BubbleTalking', 0)
  readonly getAnimalConf = rowOrTable('Animal', 0)
  readonly getInitAnimalsConf = rowOrTable('InitAnimals', 0)
  private readonly infos = new Map<number, PeopleInfo>()
  /** By row and column, counted back from the corner with the greatest x and y. */
  private standsTaken: boolean[][] = []

  init() {
    this.infos.clear()
    this.standsTaken = []
  }

  addPeopleInfo(id: number, info: PeopleInfo) {
    this.infos.set(id, info)
  }

  removePeopleInfo(id: number) {
    this.infos.delete(id)
  }

  clearPeopleInfo() {
    this.infos.clear()
  }

  getPeopleInfo(id: number) {
    return this.infos.get(id)
  }

  getPeopleList() {
    return [...this.infos.keys()]
  }

  getNpcPeopleIDs() {
    return this.getPeopleList().filter(id => this.infos.get(id)?.type === PeopleType.Npc)
  }

  initPedlarDealPoint() {
    const [, , columns = 0, rows = 0] = this.pedlarArea
    this.standsTaken = Array.from({ length: rows }, () => Array<boolean>(columns).fill(false))
  }

  setPedlarDealPoint(tile: TilePos, taken: boolean) {
    const corner = this.pedlarAreaMaxTilePos
    const row = this.standsTaken[corner.y - tile.y]
    const column = corner.x - tile.x
    if (row?.[column] === undefined) Log.w('访问pedlarAreaPoint越界', tile)
    else row[column] = taken
  }

  /** A free stand, or the corner when all are taken. The pedlar takes it himself when he sets off. */
  randomTilePos4Pedlar(): TilePos {
    const [x = 0, y = 0, columns = 0, rows = 0] = this.pedlarArea
    const cells = [[Utils.randomFromTo(0, columns - 1, true), Utils.randomFromTo(0, rows - 1, true)]]
    for (let column = 0; column < columns; column++) for (let row = 0; row < rows; row++) cells.push([column, row])
    const [column, row] = cells.find(([column, row]) => !this.standsTaken[row]?.[column]) ?? [0, 0]
    return { x: x - column, y: y - row }
  }

  getFullPhoto(peopleNo: number) {
    return this.picture(peopleNo, 'image')
  }

  getHalfPhoto(peopleNo: number) {
    return this.picture(peopleNo, 'photo')
  }

  getHeadPhoto(peopleNo: number) {
    return this.picture(peopleNo, 'head')
  }

  getCardHeadPhoto(peopleNo: number) {
    return this.picture(peopleNo, 'cardhead')
  }

  /** The moving portrait, for the few who have one. */
  getDisplayAni(peopleNo: number) {
    const display = this.getPeopleConf(peopleNo)?.display
    if (!display || display.res === '') return undefined
    return { res: `${PEOPLE_DISPLAY_PATH}${display.res}/spine`, premultipliedAlpha: display.premultipliedAlpha !== 0 }
  }

  get peopleScale() {
    return setting('peopleScale') / 100
  }

  /** The stands: greatest x, greatest y, columns, rows. */
  get pedlarArea() {
    return setting('pedlarStands')
  }

  get pedlarAreaMaxTilePos() {
    return tile(setting('pedlarStands'))
  }

  get pedlarBornTilePos() {
    return tile(setting('pedlarEntry'))
  }

  get pedlarDieTilePos() {
    return tile(setting('pedlarEntry'))
  }

  /** Seconds between two pedlars setting off. */
  get pedlarCD() {
    return setting('pedlarGap')
  }

  get pedlarMoveTime() {
    return setting('pedlarWalkingTime')
  }

  get peopleWalkRadius() {
    return setting('villagerWalkRadius')
  }

  get npcShowTipTime() {
    return setting('chatterSeconds')
  }

  /** How many villagers speak at once; drawn anew at every reading. */
  get npcShowTipCount() {
    return drawn(setting('chatterers'))
  }

  /** Seconds until they speak again; drawn anew at every reading. */
  get npcShowTipCDTime() {
    return drawn(setting('chatterGap'))
  }

  get helpTaskTilePos() {
    return tile(setting('helpTaskTile'))
  }

  private picture(peopleNo: number, kind: 'image' | 'photo' | 'head' | 'cardhead') {
    const name = this.getPeopleConf(peopleNo)?.[kind]
    return name === undefined ? undefined : PEOPLE_IMAGE_PATH + name
  }
}

const tile = ([x, y]: readonly number[]): TilePos => ({ x, y })
const drawn = ([most, least]: readonly number[]) => Utils.randomFromTo(least, most, true)

export const peopleData = new PeopleModel()
