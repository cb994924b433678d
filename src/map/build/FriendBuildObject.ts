/** A building of a visited village: shown, not played. It has no widgets, hears no events and raises none. */
import { friendManorData } from '../../module/friendManor/friendManorData.ts'
import { BuildObject } from './BuildObject.ts'
import { BuildState } from './buildDefine.ts'

export class FriendBuildObject extends BuildObject {
  override registEvent() {}

  override _getBuildData() {
    return friendManorData.getBuildData(this.buildId)
  }

  override _getProductQueue() {
    return friendManorData.getProductQueue(this.buildId)
  }

  override _getFinishProduct() {
    return friendManorData.getFinishProduct(this.buildId)
  }

  override _getBuildQueue() {
    return friendManorData.getBuildQueue(this.buildId)
  }

  override onStateChange(_previous: BuildState | undefined, state: BuildState) {
    if (state === BuildState.normal) {
      this.takeOffMap()
      this.updateLayout()
    }
    if ([BuildState.normal, BuildState.producing, BuildState.produceFinish].includes(state)) this.changeBuildNode()
  }
}
