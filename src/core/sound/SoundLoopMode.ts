/** The `loop` of a row of the table `Sound`. */
export enum SoundLoopMode {
  Loop = 0,
  Nor = 1,
}
