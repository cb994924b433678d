/** What work a building is under. A repair counts as `Upgrading`. */
export enum BuildQueueType {
  Unknown = 0,
  Building = 1,
  Upgrading = 2,
  Finish = 3,
}
