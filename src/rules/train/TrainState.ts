/** Where a train is. One that the player doesn't own has no record, and is shown as `Lock`. */
export enum TrainState {
  Lock = 0,
  Waitting = 1,
  Transporting = 2,
  Transported = 3,
}
