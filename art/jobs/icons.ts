/** Goods, buttons, faces, furniture and titles: a file each, since a window shows few of them. */
import { HouseDressType } from '../../rules/houseDress.ts'
import { tables } from '../../tables/tables.ts'
import type { Job } from '../baking/Job.ts'
import { centred } from '../baking/Picture.ts'
import { pictureJob } from '../baking/pictureJob.ts'
import { FILES } from '../icons/files.ts'
import { good } from '../icons/index.ts'
import { title } from '../icons/lettering.ts'
import { TREASURES } from '../icons/treasures/index.ts'
import { emptyPlace, inRoom, slugOfPiece } from '../room/index.ts'
import { CHAPTER_LANDS } from '../screens/chapterLands.ts'
import { rareBuilding } from '../screens/rareBuildings.ts'

/** Like the windows that show them. */
const SCALE = 1.5
/** Old things are shown half as large again as other icons. */
const FIND_SCALE = 2.2
/** Walls and floor are twice as wide as a phone's screen. */
const ROOM_SCALE = 1.2
/** They are shown larger than all others. */
const RARE_SCALE = 1.15

const picture = (file: string, draw: Parameters<typeof pictureJob>[2], scale = SCALE) =>
  pictureJob(`texture/${file}`, scale, draw)
const icon = (file: string, slug: string, size: number) =>
  picture(file, () => ({ svg: good(slug, 0, 0, size), field: centred(size) }), slug in TREASURES ? FIND_SCALE : SCALE)

const icons = Object.entries(FILES).flatMap(([folder, files]) =>
  Object.entries(files).map(([file, slug]) => icon(`${folder}/${file}`, slug, folder === 'smallitem' ? 64 : 128)),
)

const furniture = Object.values(tables.MainHouseDecoration).map(piece =>
  picture(`housedress/${piece.image}`, () => inRoom(slugOfPiece(piece)), ROOM_SCALE),
)
/** Walls and floors are never missing. */
const emptyPlaces = Object.values(tables.MainHouseDecoration)
  .filter(({ type, level }) => type > HouseDressType.Floor && level === 1)
  .map(piece => picture(`housedress/btns/${piece.type}`, () => emptyPlace(slugOfPiece(piece))))

/** Rare buildings and wonders: name and portrait. */
const greatBuildings = Object.values(tables.Ornament).flatMap(row => {
  const { name } = tables.Building[row.building]
  return [
    picture(`decoration/name/${row.name}`, () => title(name)),
    picture(`decoration/icon/${row.icon}`, () => rareBuilding(name), RARE_SCALE),
  ]
})

/** Of "Chapter one, Coming home" only the title is drawn. */
const chapters = Object.values(tables.TaskPart).map(({ name_source, part_name }) =>
  picture(`taskicon/${name_source}`, () => title(part_name.split(/[ :：]/)[1])),
)
const lands = CHAPTER_LANDS.map(({ svg, size }, i) =>
  picture(`taskicon/chapter_back_${i + 1}`, () => ({ svg: svg(), field: [-3, -3, size[0] + 6, size[1] + 6] })),
)

export const jobs: Job[] = [...icons, ...furniture, ...emptyPlaces, ...greatBuildings, ...chapters, ...lands]
