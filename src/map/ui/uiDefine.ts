/** The kinds of widget that float over buildings, people and land, and what each is made with. */

export enum UIType {
  BuildFinishUI = 2,
  UpgradeFinishUI = 3,
  BuildProgressUI = 4,
  ProduceProgressUI = 5,
  UpProgressUI = 6,
  ProduceWaitUI = 7,
  DealUI = 8,
  LayoutProgressUI = 9,
  AreaProgressUI = 10,
  SpeakUI = 14,
  BuildInfoUI = 15,
  ProduceWaitingUI = 16,
  AreasignUI = 17,
  NpcSpeakUI = 18,
  BuildNoticeUI = 19,
  BuildEarningUI = 20,
  BuildRepairReadyUI = 21,
  UpgradeNumEffect = 22,
  BuildNameUI = 23,
  BuildRedPointUI = 24,
  BuildBaseUI = 25,
  NpcTaskUI = 26,
  GiftUI = 27,
}

/** A bare number is the id of the building, unless said otherwise. */
export interface UIParams {
  [UIType.BuildFinishUI]: number
  [UIType.UpgradeFinishUI]: number
  [UIType.BuildProgressUI]: number
  [UIType.ProduceProgressUI]: number
  [UIType.UpProgressUI]: number
  [UIType.ProduceWaitUI]: number
  [UIType.DealUI]: { peopleID: number; pedlarID: number }
  [UIType.LayoutProgressUI]: number
  /** The area's id. */
  [UIType.AreaProgressUI]: number
  [UIType.SpeakUI]: { peopleID: number; storyID: number }
  [UIType.BuildInfoUI]: number
  [UIType.ProduceWaitingUI]: number
  /** The area's id. */
  [UIType.AreasignUI]: number
  [UIType.NpcSpeakUI]: { peopleID: number; tipID: number }
  [UIType.BuildNoticeUI]: undefined
  [UIType.BuildEarningUI]: number
  [UIType.BuildRepairReadyUI]: number
  [UIType.UpgradeNumEffect]: { buildID: number; type: number; param1: number }
  [UIType.BuildNameUI]: number
  [UIType.BuildRedPointUI]: number
  /** A row of `Building`. */
  [UIType.BuildBaseUI]: number
  [UIType.NpcTaskUI]: { switchState?: ((setState: (state: number) => void) => void) | null; id: number }
  [UIType.GiftUI]: { objectID: number; giftID: number }
}
