/*
 * Checks a tile map as the engine runs it: put into the scene with its data, stepped by hand, then
 * read through its Pixi meshes and nodes. Image loading is replaced by bare texture sources, and
 * `card` decides whether the sharp picture counts as being on the graphics card. Tests change the
 * map and then step by zero seconds, since edits, movement and another picture are taken up just
 * before a drawing. `card` is shared, so a test that empties it must fill it again.
 */
import { type Mesh, TextureSource } from 'pixi.js'
import { afterEach, expect, test, vi } from 'vitest'
import { Engine } from '../Engine.ts'
import type { TileMapData } from '../formats/TileMapData.ts'
import { Node } from '../scene/Node.ts'
import { Scene } from '../scene/Scene.ts'
import { TileMap } from './TileMap.ts'
import { TileMapAsset } from './TileMapAsset.ts'

/**
 * Vitest lifts the mock above the imports, so what its factory uses must be lifted too.
 */
const card = vi.hoisted(() => ({ isEmpty: false, prepare: vi.fn() }))
vi.mock('../assets/loadImage.ts', () => ({
  loadImage: async (label: string) =>
    Object.defineProperty(
      Object.assign(new TextureSource({ label }), { prepare: () => card.prepare(label) }),
      'isOnCard',
      {
        // A getter, because `Object.assign` would copy the value once: flipping `isEmpty` has to
        // reach pictures already loaded.
        get: () => label === 'far' || !card.isEmpty,
      },
    ),
}))

/** 4000 × 2000 pixels; its meshes are 14, 14 and 12 tiles wide. */
const SIZE = 40
const DATA: TileMapData = {
  size: SIZE,
  tileWidth: 100,
  tileHeight: 50,
  scenery: { left: 0, right: 4000, bottom: 0, top: 2000 },
  tileset: {
    width: 200,
    height: 100,
    centres: { 1: [50, 25], 2: [150, 75] },
    images: [
      { file: 'sharp', scale: 1.5 },
      { file: 'far', scale: 0.5 },
    ],
  },
  atlases: [],
  layers: {
    earth: { kind: 'drawn', shifted: true, runs: [1, SIZE * SIZE] },
    ground: { kind: 'drawn', runs: [0, SIZE * SIZE] },
    areas: { kind: 'data', runs: [0, SIZE + 2, 7, SIZE - 2, 0, SIZE * (SIZE - 2)] },
  },
  groups: { trees: [{ id: 5, image: 'pine', x: 2100, y: 1500 }] },
}

async function showMap() {
  const map = Scene.addChild(new Node()).addComponent(TileMap)
  map.asset = new TileMapAsset('map', DATA, {
    pine: { sheet: 0, rect: [0, 0, 80, 200], scale: 2, anchor: [0.25, 0.9] },
  })
  await map.allLoaded
  Engine.step(0)
  return map
}

const meshesOf = (map: TileMap, layer: string) =>
  (map.getLayer(layer)!.node.display.children[0].children as Mesh[]).filter(mesh => mesh.visible)

const picturesOf = (map: TileMap) => [...new Set(meshesOf(map, 'earth').map(mesh => mesh.texture.source.label))]

afterEach(() => {
  for (const node of Scene.children) node.destroy()
  Engine.step(0)
})

test('a data layer is read by tile, draws nothing, and is gone with its node', async () => {
  const map = await showMap()
  const areas = map.getLayer('areas')!
  // The runs put 7 at indices 42 to 79, row 1 from x = 2 on. Without a check of bounds, [-1, 2]
  // would read index 79 and [42, 0] index 42, both a 7.
  const read = ([x, y]: number[]) => areas.getTile(x, y)
  expect(
    [
      [1, 1],
      [2, 1],
      [39, 1],
      [1, 2],
      [-1, 2],
      [42, 0],
    ].map(read),
  ).toEqual([0, 7, 7, 0, 0, 0])
  expect(areas.node.display.children).toEqual([])
  areas.node.destroy()
  expect(map.getLayer('areas')).toBeUndefined()
})

test('a tile that is set is drawn on its diamond, and only a real change builds its mesh again', async () => {
  const map = await showMap()
  const ground = map.getLayer('ground')!
  ground.culling = false
  ground.setTile(30, 1, 2)
  Engine.step(0)
  const [mesh] = meshesOf(map, 'ground')
  // The middle is 40 + 30 - 1 = 69 half tiles across and 30 + 1 + 1 - 80 = -48 down, so the back
  // corner is (69 × 50, -49 × 25).
  expect([...mesh.geometry.positions]).toEqual([3450, -1225, 3500, -1200, 3450, -1175, 3400, -1200])
  expect([...mesh.geometry.uvs]).toEqual([0.75, 0.5, 1, 0.75, 0.75, 1, 0.5, 0.75])

  ground.setTile(30, 1, 2)
  ground.setTile(0, 0, 1)
  Engine.step(0)
  expect(mesh.destroyed).toBe(false)
  ground.setTile(30, 1, 0)
  Engine.step(0)
  // The emptied chunk drops its mesh and makes no new one; what remains is the mesh of tile (0,
  // 0).
  expect([mesh.destroyed, meshesOf(map, 'ground').length]).toEqual([true, 1])
})

test('exactly the meshes that reach into the view are drawn; without culling all, at once', async () => {
  const map = await showMap()
  const earth = map.getLayer('earth')!
  const reachesIn = ({ geometry: { positions } }: Mesh) => {
    const { x, y, width, height } = map.view
    const isIn = (px: number, py: number) => px >= x && px <= x + width && py >= y && py <= y + height
    // Mesh positions count y downwards and the view upwards, hence the minus.
    return positions.some((value, i) => i % 2 === 0 && isIn(value, -positions[i + 1]))
  }
  for (const [x, y] of [
    [0, 0],
    [-1600, -1900],
    [-1500, 700],
    [-3300, -400],
  ]) {
    map.node.setPosition(x, y)
    earth.culling = true
    Engine.step(0)
    const drawn = meshesOf(map, 'earth')
    earth.culling = false
    expect(meshesOf(map, 'earth')).toHaveLength(9)
    expect(drawn.map(mesh => mesh.uid)).toEqual(
      meshesOf(map, 'earth')
        .filter(reachesIn)
        .map(mesh => mesh.uid),
    )
  }
})

// A picture serves up to 1.2 times its scale: far to 0.6, sharp to 1.8. Beyond that, as at 2.6,
// the largest stays.
test.each([
  [0.35, 'far'],
  [1.1, 'sharp'],
  [2.6, 'sharp'],
])('at scale %s the tiles come from the %s picture', async (scale, file) => {
  const map = await showMap()
  map.node.setScale(scale)
  map.node.setPosition(-2000 * scale, -1000 * scale)
  Engine.step(0)
  expect(picturesOf(map)).toEqual([file])
})

test('the far picture stands in while the sharp one comes back to the graphics card', async () => {
  const map = await showMap()
  card.isEmpty = true
  Engine.step(0)
  // The view has not moved; the changed texture alone makes the layer refresh.
  expect(picturesOf(map)).toEqual(['far'])
  expect(card.prepare).toHaveBeenCalledWith('sharp')
  card.isEmpty = false
  Engine.step(0)
  expect(picturesOf(map)).toEqual(['sharp'])
})

test('an object counts from the middle of the map, and has its size before its picture has come', async () => {
  const map = await showMap()
  const tree = map.getGroup('trees')!.node.getChildByName('img5')!
  expect([tree.x, tree.y]).toEqual([100, 500])
  // 80 × 200 at scale 2 gives 40 × 100; the anchor puts the corner 0.25 × 40 = 10 left and 0.1 ×
  // 100 = 10 below.
  expect(tree.getWorldBounds()).toEqual({ x: 2090, y: 1490, width: 40, height: 100 })
})
