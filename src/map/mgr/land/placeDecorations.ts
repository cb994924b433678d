/** Puts the moving scenery of the table `InitMapObjects` on the map: boats and ripples. */
import { Log } from '../../../core/Log.ts'
import { SpineNode } from '../../../core/SpineNode.ts'
import type { TileLayer } from '../../../engine/index.ts'
import { areaData } from '../../area/areaData.ts'

/** `levels` are the layers that the rows can name. */
export function placeDecorations(levels: (TileLayer | undefined)[]) {
  for (const row of Object.values(areaData.getInitMapObjectsConf() ?? {})) {
    const layer = levels[row.level]?.node
    if (!layer) {
      Log.e('没有这一层', row.level)
      continue
    }
    const node = new SpineNode(`${row.spine_model}/spine`, loaded => loaded.play(row.anima_name, true))
    node.setScale(row.scale)
    node.rotation = row.rotation
    node.setPosition(row.pixelX, layer.height - row.pixelY)
    layer.addChild(node)
  }
}
