/** The whole map, with a switch for each of its groups. */
import { Assets, Node, TileMap, TileMapAsset } from '../../src/engine/index.ts'
import { element } from './element.ts'
import { Table } from './Table.ts'

/**
 * Builds the map from its asset and frames it before its parts have loaded, but returns only when
 * they have. A button switches the node of its group on or off.
 */
export async function showMap(path: string, controls: HTMLElement) {
  const asset = await Assets.load(path, TileMapAsset)
  const table = new Table()
  const map = table.top.addChild(new Node()).addComponent(TileMap)
  map.asset = asset
  const { left, right, bottom, top } = asset.data.scenery
  // Edges become a corner and a size: left -100 and right 300 give x -100 and width 400.
  table.frame({ x: left, y: bottom, width: right - left, height: top - bottom })
  for (const name of Object.keys(asset.data.groups)) {
    const { node } = map.getGroup(name)!
    const button = controls.appendChild(element('button', { ariaPressed: 'true' }, name))
    button.onclick = () => {
      node.active = !node.active
      button.ariaPressed = String(node.active)
    }
  }
  await map.allLoaded
  return () => table.node.destroy()
}
