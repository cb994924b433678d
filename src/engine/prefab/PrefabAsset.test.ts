/** Instances, copies and what they hold. */
import { expect, test } from 'vitest'
import { AtlasAsset } from '../assets/AtlasAsset.ts'
import { Engine } from '../Engine.ts'
import type { NodeData } from '../formats/PrefabData.ts'
import { PrefabAsset } from './PrefabAsset.ts'

const emptyAtlas = () => new AtlasAsset('atlas', { sheets: 0, frames: {} }, [])
const prefabOf = (root: NodeData, atlas: AtlasAsset) =>
  new PrefabAsset('fixture', { atlases: ['atlas'], root }, [atlas])

test('a copy is made as the prefab has it, and the atlas lives as long as any instance or copy', () => {
  const atlas = emptyAtlas()
  const prefab = prefabOf({ name: 'ui', children: [{ name: 'slot', x: 5, children: [{ name: 'mark' }] }] }, atlas)
  const ui = prefab.instantiate()
  // Only the instance is changed. The copy is built from the prefab's data, so its x must be 5 and
  // not 99.
  ui.find('slot')!.x = 99
  const copy = PrefabAsset.copy(ui.find('slot')!)
  expect([copy.x, copy.find('mark')?.parent]).toEqual([5, copy])

  // The two go one after the other. Without `ui` the copy still holds the prefab, and the prefab
  // the atlas, so the count stays 1; without the copy it falls to 0.
  const held = [ui, copy].map(node => {
    node.destroy()
    Engine.step(0)
    return atlas.refCount
  })
  expect(held).toEqual([1, 0])
})

test('a prefab with an unknown picture is refused, and holds nothing', () => {
  const atlas = emptyAtlas()
  const root = { name: 'ui', children: [{ name: 'bg', sprite: { picture: 'misspelt' } }] }
  // The constructor looks up pictures before it calls `super`, so the count below must still be 0.
  expect(() => prefabOf(root, atlas)).toThrow('"misspelt"')
  expect(atlas.refCount).toBe(0)
})
