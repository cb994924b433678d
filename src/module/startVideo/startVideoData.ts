/** The model of the start video; all its state lies in the view. */
export const startVideoData = {
  init() {},
}
