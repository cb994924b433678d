/** A building at work: its skeleton, with the goods and workers that its row of `SpineInfo` mounts on the bones. */
import type { SpineInfoRow } from '../../../tables/generated/Tables.ts'
import { ConfigManager } from '../ConfigManager.ts'
import { Log } from '../Log.ts'
import type { OnLoaded } from '../ResNode.ts'
import { SpineNode } from '../SpineNode.ts'
import { SpriteNode } from '../SpriteNode.ts'
import { driveMount, type Mount } from './driveMount.ts'

/** None without such a row. `onReady` comes when the mounts are there too; `turned` takes the turned building. */
export function createBuildProduceSpineNode(
  spineInfoId: number | string,
  onReady?: OnLoaded<SpineNode>,
  turned = false,
) {
  const row = ConfigManager.getConfigByKey('SpineInfo', spineInfoId)
  if (!row) return undefined
  const path = `spine/build/${row.anim}${turned ? '_turned' : ''}/spine`

  return new SpineNode(path, (building, ok) => {
    if (!ok) return onReady?.(building, false)
    const mounts = addMounts(building, row, () => onReady?.(building, true))
    building.spine!.events.on('event', (event, text) => {
      const cut = event.lastIndexOf('_')
      const mount = mounts.get(event.slice(0, cut))
      if (mount) driveMount(mount, event.slice(cut + 1), text)
      else Log.w(`动画${path}不存在挂点${event}`)
    })
    if (mounts.size === 0) onReady?.(building, true)
  })
}

/** A mount that cannot be loaded counts as arrived: the building works without it. */
function addMounts(building: SpineNode, { anim, mount_list }: SpineInfoRow, onAllArrived: () => void) {
  const mounts = new Map<string, Mount>()
  let arrived = 0
  const onArrived = () => {
    if (++arrived === mounts.size) onAllArrived()
  }
  for (const name of new Set(mount_list)) {
    const bone = building.spine!.mount(name)
    if (!bone) continue
    const mount = name.startsWith('tex-')
      ? new SpriteNode(`spine/build/${anim}/${name}`, onArrived)
      : new SpineNode(`spine/people/buildnpc/${name}/spine`, onArrived)
    mount.name = 'mount'
    mounts.set(name, bone.addChild(mount, 0))
  }
  return mounts
}
