/** Where the player stands in the step tutorial. */
export const FIRST_GUIDE_STEP = 10011

export const GuideData = {
  guideId: FIRST_GUIDE_STEP,

  init() {
    this.guideId = FIRST_GUIDE_STEP
  },
}
