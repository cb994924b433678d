/** A building of a visited village: shown, not played. It has no widgets, hears no events and raises none. */
import { friendManorData } from '../../module/friendManor/friendManorData.ts'
import { BuildObject } from './BuildObject.ts'
import { BuildState } from './buildDefine.ts'

export class FriendBuildObject extends BuildObject {
  constructor(buildId: number) {
    super(buildId, friendManorData.builds)
  }

  override registEvent() {}

  override onStateChange(_previous: BuildState | undefined, state: BuildState) {
    if (state === BuildState.normal) {
      this.takeOffMap()
      this.updateLayout()
    }
    if ([BuildState.normal, BuildState.producing, BuildState.produceFinish].includes(state)) this.changeBuildNode()
  }
}
