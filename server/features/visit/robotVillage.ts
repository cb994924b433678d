/** The village of everybody's first neighbour: how a settled village can look. */
import { AreaStatus } from '../../../rules/area.ts'
import { ROBOT } from '../../../rules/friend.ts'
import { tables } from '../../../tables/tables.ts'

/** Houses and workshops stand at the highest level up to this. */
const BUILDING_LEVEL = 20
const AREAS = 13

/** Each kind with the tiles where it stands. */
const PLACES = `
  主屋 | 52 62
  仓库 | 47 75
  摇钱果树 | 59 67; 59 62
  茶摊 | 47 70
  货运站 | 65 79
  火车站 | 64 98
  串门亭 | 52 75
  阅览室 | 48 66
  信箱 | 53 60
  老物件馆 | 65 71
  告示牌 | 55 61
  小摇钱树 | 57 61
  八角亭 | 51 67; 59 59
  桃花树 | 55 67; 46 67; 61 67; 65 59; 56 52
  石桌石凳 | 53 67; 56 56
  牡丹坛 | 51 64; 59 63; 52 57
  木长椅 | 53 64; 55 59; 61 66
  红灯笼架 | 55 60; 57 60; 45 69; 57 69
  荷花缸 | 55 66; 57 56
  菊花坛 | 53 65
  许愿树 | 57 64
  秋千 | 59 64; 70 58
  郁金香 | 59 60
  石雕锦鲤 | 56 67
  点心铺 | 49 74
  辣椒架 | 45 72
  老水缸 | 46 72; 53 72
  瓦房 | 45 67; 48 63; 62 64
  茅屋 | 45 64; 63 66; 64 61
  老水井 | 46 61
  晾衣架 | 48 67; 64 66
  二八自行车 | 48 64
  农田 | 44 70; 42 70; 39 70; 43 72; 42 74; 41 72; 56 78; 60 78; 60 80
  稻草人 | 38 74; 57 80
  风车 | 39 74; 56 80
  粮囤 | 38 71
  稻草垛 | 38 73; 62 72
  向日葵 | 44 73; 39 72; 65 72; 64 75; 57 77; 58 77
  粮铺 | 54 70
  豆坊 | 60 73
  糖坊 | 55 75
  奶坊 | 57 71
  线坊 | 58 75
  石磨 | 60 75
  报刊栏 | 54 72
  小池塘 | 59 57
  小木桥 | 54 57
  竹林 | 56 58; 58 51
  假山 | 53 59
  鸽子笼 | 57 59
  砖房 | 65 65
  小花盆 | 64 67; 63 58
  排房 | 62 60
  露天棋桌 | 65 58
  旧邮筒 | 61 61
  养殖场 | 63 75
  兔子窝 | 65 73
  蜂箱 | 65 74; 59 50
  林场 | 59 54
  木工坊 | 56 55
  柴火堆 | 53 55
  滑梯 | 68 59
  乒乓球台 | 70 65
  跷跷板 | 70 60
  篮球架 | 67 61
  小黑板 | 69 62
`

/**
 * Finds the kind by its name, then its highest row within the level limit. An unknown name leaves
 * no rows and so throws; as this runs while the module loads, a misspelt name in the list stops
 * the loading.
 */
function highestRow(name: string) {
  const kind = Object.values(tables.BuildingDesc).find(each => each.name === name)
  const rows = Object.values(tables.Building).filter(row => row.building === kind?.id && row.level <= BUILDING_LEVEL)
  if (rows.length === 0) throw new Error(`There is no building "${name}"`)
  return rows.reduce((best, row) => (row.level > best.level ? row : best)).id
}

/**
 * Each line gives one building per tile, so two tiles after a name make two buildings of the same
 * row. Ids are numbered after flattening and run on across lines: a line put in between shifts the
 * ids of all that follow.
 */
const buildData = PLACES.trim()
  .split('\n')
  .flatMap(line => {
    const [name, places] = line.split('|')
    const buildNo = highestRow(name.trim())
    return places.split(';').map(place => {
      // The trim matters: " 59 62" would otherwise split into an empty first part and be read as 0
      // and 59.
      const [posX, posY] = place.trim().split(' ').map(Number)
      return { buildNo, posX, posY, direction: 0, queueLimit: 0 }
    })
  })
  .map((building, index) => ({ buildId: index + 1, ...building }))

/**
 * Built once and spread into the reply of GameRoleData for each visitor, so its lists are shared
 * and must not be changed. The field names match those that shownOf gives for a real player.
 */
export const ROBOT_VILLAGE = {
  roleData: { nickName: { value: ROBOT.name }, level: { value: ROBOT.level }, icon: { value: 0 } },
  buildData,
  areaDataList: Array.from({ length: AREAS }, (_, index) => ({
    areaId: index + 1,
    status: AreaStatus.finish,
    unlockEnd: 0,
    areaNo: 0,
  })),
}
