/** What the creator of the start video is told. */
export enum StartVideoState {
  /** The clip can be played. */
  ready = 0,
  play = 1,
  /** The view is gone. */
  finish = 2,
}
