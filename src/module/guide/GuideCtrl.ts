/** What the village asks of the step tutorial. */
import { buildData } from '../../map/build/buildData.ts'
import { mapMgr } from '../../map/mapMgr.ts'

export const GuideCtrl = {
  /** Nothing starts the tutorial yet, so there is no step to leave. */
  nextStep() {},

  /** The main screen calls it only where the tutorial's mask is registered, and that is not yet so. */
  startGuide() {},

  /** Takes a row of `Building`, despite its name. Of several buildings the last stays in the middle. */
  jumpToBuildingById(buildNo: number) {
    for (const buildId of buildData.getBuildList()) {
      const build = buildData.getBuildData(buildId)
      if (build?.buildNo === buildNo) mapMgr.camera.moveMapToTile(build.posX, build.posY)
    }
  },
}
