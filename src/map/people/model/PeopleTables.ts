/** The part of `peopleData` that only reads tables: characters, their pictures, and the settings. */
import { rowOrTable } from '../../../core/rowOrTable.ts'
import { Utils } from '../../../core/Utils.ts'
import { mainData } from '../../../module/main/mainData.ts'
import { PEOPLE_DISPLAY_PATH, PEOPLE_IMAGE_PATH, type TilePos } from '../peopleDefine.ts'

/** Rows of `Global`. */
const SETTING = {
  stands: 27,
  pedlarGap: 58,
  walkRadius: 59,
  scale: 64,
  entry: 65,
  pedlarWalk: 67,
  chatterGap: 71,
  chatterers: 72,
  bubbleTime: 73,
  helpTaskTile: 89,
}

export class PeopleTables {
  readonly getPeopleConf = rowOrTable('People', 0)
  readonly getNoramlNpcConf = rowOrTable('NormalNpc', 0)
  readonly getStaticNpcConf = rowOrTable('StaticNpc', 0)
  readonly getNpcPointConf = rowOrTable('NpcPoint', 0)
  readonly getBubbleTalkingConf = rowOrTable('BubbleTalking', 0)
  readonly getAnimalConf = rowOrTable('Animal', 0)
  readonly getInitAnimalsConf = rowOrTable('InitAnimals', 0)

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
    return number(SETTING.scale) / 100
  }

  /** The stands: greatest x, greatest y, columns, rows. */
  get pedlarArea() {
    return numbers(SETTING.stands)
  }

  get pedlarAreaMaxTilePos() {
    return tile(SETTING.stands)
  }

  get pedlarBornTilePos() {
    return tile(SETTING.entry)
  }

  get pedlarDieTilePos() {
    return tile(SETTING.entry)
  }

  /** Seconds between two pedlars setting off. */
  get pedlarCD() {
    return number(SETTING.pedlarGap)
  }

  get pedlarMoveTime() {
    return number(SETTING.pedlarWalk)
  }

  get peopleWalkRadius() {
    return number(SETTING.walkRadius)
  }

  get npcShowTipTime() {
    return number(SETTING.bubbleTime)
  }

  /** How many villagers speak at once; drawn anew at every reading. */
  get npcShowTipCount() {
    return drawn(SETTING.chatterers)
  }

  /** Seconds until they speak again; drawn anew at every reading. */
  get npcShowTipCDTime() {
    return drawn(SETTING.chatterGap)
  }

  get helpTaskTilePos() {
    return tile(SETTING.helpTaskTile)
  }

  private picture(peopleNo: number, kind: 'image' | 'photo' | 'head' | 'cardhead') {
    const name = this.getPeopleConf(peopleNo)?.[kind]
    return name === undefined ? undefined : PEOPLE_IMAGE_PATH + name
  }
}

const numbers = (row: number) => mainData.getGlobalConf(row)?.param2 ?? []
const number = (row: number) => numbers(row)[0] ?? 0

function tile(row: number): TilePos {
  const [x = 0, y = 0] = numbers(row)
  return { x, y }
}

function drawn(row: number) {
  const [most = 0, least = 0] = numbers(row)
  return Utils.randomFromTo(least, most, true)
}
