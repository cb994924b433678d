/** The `type` of a row of the table `Sound`: its channel. */
export enum SoundType {
  Bgm = 0,
  Effect = 1,
}
