/** Whether there is a placement, and all its tiles are free. */
import { mapMgr } from '../../mapMgr.ts'
import type { BuildInitInfo } from '../../mgr/MapModes.ts'

export const placementFits = (placement?: BuildInitInfo) =>
  !!placement && mapMgr.grids.isTileBuildable({ x: placement.tileX, y: placement.tileY }, placement.tileSize)
