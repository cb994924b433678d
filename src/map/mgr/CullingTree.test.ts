/** What is shown of the things on the map, as the view moves. */
import { beforeEach, expect, test } from 'vitest'
import { freshMap } from '../../../test/player/freshMap.ts'
import { Engine, Node } from '../../engine/index.ts'
import { mapMgr } from '../mapMgr.ts'
import type { MapNode } from './MapNodes.ts'

beforeEach(() => void freshMap())

function populate() {
  const at = () => ({ node: new Node() as MapNode, tileX: 55, tileY: 65, hitTest: () => false, onHit() {} })
  const [building, person, animal, widget] = [{ ...at(), tileSize: { width: 2, height: 2 } }, at(), at(), at().node]
  mapMgr.nodes.addBuildNode(building)
  mapMgr.nodes.addPeopleNode(person)
  mapMgr.nodes.addAnimalNode(animal)
  widget.setPosition(person.node.x, person.node.y)
  mapMgr.nodes.addUINode(widget)
  const nodes = {
    building: building.node,
    pine: mapMgr.land.StaticNodes[0],
    person: person.node,
    animal: animal.node,
    widget,
  }
  const active = () => Object.entries(nodes).flatMap(([name, node]) => (node.active ? [name] : []))
  const shown = () => {
    Engine.step(0)
    return active()
  }
  return { ...nodes, active, shown }
}

test('small things are hidden below scale 0.8, and all outside the view', () => {
  const { shown } = populate()
  mapMgr.camera.scaleMap(0.79)
  expect(shown()).toEqual(['building', 'pine'])
  mapMgr.camera.moveMapToTile(80, 80)
  expect(shown()).toEqual([])
  mapMgr.camera.scaleMap(0.8)
  mapMgr.camera.moveMapToTile(55, 65)
  expect(shown()).toEqual(['building', 'pine', 'person', 'animal', 'widget'])
})

test('roofs and treetops stay while the ground under them is below the screen', () => {
  const { building, shown } = populate()
  mapMgr.camera.moveMap({ x: 0, y: (mapMgr.layers.TiledMap!.view.y - building.y - 240) * 1.1 })
  expect(shown()).toEqual(expect.arrayContaining(['building', 'pine']))
})

test('items follow their nodes, and go with them or when their owner takes them out', () => {
  const { person, animal, widget, shown } = populate()
  person.x += 2000
  animal.destroy()
  mapMgr.layers.QuadTree.remove({ ...widget.old_pos!, width: 1, height: 1, userdata: { object: widget, type: 'ui' } })
  expect(shown()).not.toContain('person')
  const items = mapMgr.layers.QuadTree.retrieve({ x: 0, y: 0, ...mapMgr.grids.MapPixelSize })
  const left = items.filter(item => item.userdata.type !== 'static').map(({ userdata, x }) => [userdata.type, x])
  expect(left.sort()).toEqual([
    ['build', 9600],
    ['people', 11750],
  ])
  mapMgr.camera.scaleMap(0.5)
  expect(shown()).toContain('widget')
})

test('a capture shows all but the animals, for one frame', () => {
  const { active, shown } = populate()
  mapMgr.camera.moveMapToTile(80, 80)
  shown()
  mapMgr.overlays.beginClipScreen()
  expect(active()).toEqual(['building', 'pine', 'person', 'widget'])
  mapMgr.overlays.endClipScreen()
  expect(shown()).toEqual([])
})
