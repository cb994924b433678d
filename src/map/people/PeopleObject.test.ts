/** A person's walks, pauses and errands. A tile takes a little over two seconds. */
import { expect, test, vi } from 'vitest'
import { freshPeople } from '../../../test/player/freshPeople.ts'
import { WinType } from '../../core/Define.ts'
import { Camera } from '../../engine/index.ts'
import { mainData } from '../../module/main/mainData.ts'
import { buildCtrl } from '../build/buildCtrl.ts'
import { BuildState, BuildType } from '../build/buildDefine.ts'
import { mapMgr } from '../mapMgr.ts'
import type { PeopleObject } from './PeopleObject.ts'
import { peopleCtrl } from './peopleCtrl.ts'
import { peopleData } from './peopleData.ts'
import { PeopleState, PeopleType } from './peopleDefine.ts'

/**
 * What is played and which way he is turned: a negative scaleX means that the picture is mirrored.
 */
const look = ({ node }: PeopleObject) => [node.spine?.animation, node.scaleX]
/**
 * The footprint runs from the given tile towards lower x and y: (56, 65) with 3 by 2 covers x 54
 * to 56 and y 64 to 65.
 */
const block = (x: number, y: number, width = 1, height = 1) =>
  mapMgr.grids.setTilesPointType(x, y, { width, height }, 0, 0)

// The four neighbours cover the four headings. Two of them share each animation and differ only in
// the sign of scaleX.
test.each([
  [55, 64, 'walk_ld', 'idle_d', 0.4],
  [56, 65, 'walk_rt', 'idle_t', 0.4],
  [55, 66, 'walk_rt', 'idle_t', -0.4],
  [54, 65, 'walk_ld', 'idle_d', -0.4],
])('from (55, 65) to (%i, %i) he plays %s with firm feet, then %s', (x, y, walk, idle, scale) => {
  const { addPerson, pass } = freshPeople()
  const person = addPerson(PeopleType.Npc)
  person.doWalkToTilePos(x, y)
  // The path begins with the tile under his feet, which gains no ground, so it has to be dealt
  // with before the start is noted.
  pass()
  const start = { x: person.node.x, y: person.node.y }
  pass(1)
  expect(look(person)).toEqual([walk, scale])
  // In one second he covers 40 pixels. With the figures below, the animation has to run at 40 ×
  // 0.5 / 10 = 2.
  expect(Math.hypot(person.node.x - start.x, person.node.y - start.y)).toBeCloseTo(40)
  // A round of half a second covers 25 × 0.4 pixels.
  expect(person.node.spine?.speed).toBeCloseTo(2)
  pass(1.3)
  expect([...look(person), person.node.spine?.speed, person.PeopleState]).toEqual([idle, scale, 1, PeopleState.idle])
  expect(person.node).toMatchObject(mapMgr.grids.convertTileCenterToPixelPos(x, y))
})

test('a villager decides every three seconds, and strolls far on a draw above 800', () => {
  const { addPerson, pass, luck } = freshPeople()
  const person = addPerson(PeopleType.Npc)
  // A draw of 800 still keeps him standing, and 801 is the lowest that sends him off. The second
  // draw is due only when his pause is over.
  luck.mockReturnValueOnce(800)
  person.toNextState()
  luck.mockReturnValueOnce(801)
  pass(2.9)
  expect(person.PeopleState).toBe(PeopleState.idle)
  pass(0.2)
  expect(person.PeopleState).toBe(PeopleState.moving)
  pass(35)
  expect(person.tile).toEqual({ x: 65, y: 60 })
})

test('a tip given on the way shows for its five seconds from the arrival, and he talks', () => {
  const { addPerson, pass } = freshPeople()
  const person = addPerson(PeopleType.Npc)
  person.doWalkToTilePos(58, 65)
  // These five seconds run out while he is still walking. The tip survives, because onUpdate drops
  // it only in the state showTip.
  person.toShowTips(1, 5)
  pass(6)
  expect(person.uiNode).toBeUndefined()
  pass(5)
  expect(person.uiNode).toMatchObject({ x: person.node.x, y: person.node.y + 75 })
  expect(look(person)[0]).toBe('talk')
  // By now 11.8 seconds have gone by. He arrived between 6 and 6.8, so the five seconds counted
  // from there are over.
  pass(0.8)
  expect([person.uiNode, person.PeopleState, look(person)[0]]).toEqual([undefined, PeopleState.idle, 'idle_t'])
})

test('a pedlar waits for level 2, deals, and is gone at the exit', () => {
  const { addPerson, pass, opened } = freshPeople()
  // The exit is put one tile from the stand, so that the 2.5 seconds at the end are enough for the
  // way out.
  vi.spyOn(peopleData, 'pedlarDieTilePos', 'get').mockReturnValue({ x: 56, y: 65 })
  const stands = vi.spyOn(peopleData, 'setPedlarDealPoint').mockImplementation(() => {})
  mainData.playerInfo.level.value = 1
  const walker = addPerson(PeopleType.Pedlar)
  walker.toDeal(7, { x: 55, y: 65 })
  pass(3)
  walker.onHit()
  expect([walker.PeopleState, opened]).toEqual([PeopleState.idle, []])
  mainData.playerInfo.level.value = 2
  // A pedlar who may not deal yet asks again after each pause of two seconds, so the new level is
  // noticed within this time.
  pass(2)
  walker.onHit()
  expect(opened).toEqual([[WinType.Pedelar, { pID: 7 }]])
  const bubble = walker.uiNode
  walker.finishDeal()
  expect([bubble?.isValid, stands.mock.calls.map(([, taken]) => taken)]).toEqual([false, [true, false]])
  pass(2.5)
  expect([peopleCtrl.getPeopleObject(walker.peopleId), walker.node.isValid]).toEqual([undefined, false])
})

// The ring around (55, 65) is tried from (55, 64) clockwise. In the second row (55, 64), (56, 64)
// and (56, 65) are taken, which leaves (56, 66). The pedlar stays where he is in every row.
test.each<[string, Parameters<typeof block>, number[]]>([
  ['the tile above', [55, 65], [55, 64]],
  ['further along the ring', [56, 65, 3, 2], [56, 66]],
  ['the second ring', [56, 66, 3, 3], [54, 63]],
  ['nowhere on a full map', [69, 69, 20, 10], [55, 65]],
])('built over, he moves to %s', (_, footprint, tile) => {
  const { addPerson, pass } = freshPeople()
  const [villager, pedlar] = [addPerson(PeopleType.Npc), addPerson(PeopleType.Pedlar)]
  block(...footprint)
  pass()
  expect([villager.tileX, villager.tileY, pedlar.tileX, pedlar.tileY]).toEqual([...tile, 55, 65])
})

test('he goes round what is built across his way', () => {
  const { addPerson, pass } = freshPeople()
  const person = addPerson(PeopleType.Npc)
  person.doWalkToTilePos(59, 65)
  const reached = vi.spyOn(person, 'reachTilePos')
  block(57, 65)
  // Time for six tiles: the four of the straight way, and two for leaving the row and coming back.
  pass(14)
  expect(reached).not.toHaveBeenCalledWith(57, 65)
  expect(person.tile).toEqual({ x: 59, y: 65 })
})

test.each([
  ['farmland_2', BuildType.Material, BuildState.normal, 54, /hoe|water/],
  ['tofushop_1', BuildType.Productive, BuildState.producing, 57, /stir/],
  ['tailor_1', BuildType.Productive, BuildState.normal, 54, /sweep/],
  ['hut_1', BuildType.Resident, BuildState.upgrading, 54, /hammer/],
  ['hut_1', BuildType.Resident, BuildState.normal, 54, /idle/],
  ['farmland_2', BuildType.Material, BuildState.normal, 58, /idle/],
])('a pause by %s (type %i, state %i, x %i) is spent on %s', (model, type, state, tileX, animation) => {
  const { addPerson, pass } = freshPeople()
  const person = addPerson(PeopleType.Npc)
  // He stands at x 55. Buildings at 54 and 57 count as beside him, while the one at 58 is too far
  // off, though it is the same farmland as in the first row.
  const building = { tileX, tileY: 65, tileSize: { width: 2, height: 2 }, BuildState: state, row: { model, type } }
  pass()
  vi.spyOn(buildCtrl, 'getAllBuildObjects').mockReturnValue([building as never])
  person.toNextState()
  expect(look(person)[0]).toMatch(animation)
  expect(person.PeopleState).toBe(PeopleState.idle)
})

test('neighbours turn to each other and chat', () => {
  const { addPerson, pass } = freshPeople()
  const pair = [addPerson(PeopleType.Npc), addPerson(PeopleType.Npc, 56)]
  for (const person of pair) person.toNextState()
  pass()
  // The first faces right, seen from the front and not mirrored; the second faces left, seen from
  // behind and mirrored.
  expect(pair.flatMap(look)).toEqual(['talk', 0.4, 'talk_back', -0.4])
})

test('only a painted pixel within the box of a shown person is a hit', () => {
  const { addPerson, pass } = freshPeople()
  const person = addPerson(PeopleType.StaticNpc)
  pass()
  const pixel = vi.spyOn(Camera, 'pixelAt').mockReturnValue({ alpha: 1 } as never)
  const hits = (x: number) => person.hitTest(person.node.toWorld({ x, y: 100 }))
  // Only the first of the three calls below meets the unpainted pixel. The last fails although its
  // pixel would be painted, because 55 lies outside the box.
  pixel.mockReturnValueOnce({ alpha: 0 } as never)
  expect([hits(45), hits(45), hits(55)]).toEqual([false, true, false])
  person.node.active = false
  expect(hits(0)).toBe(false)
})
