/** What the workbench switches, until the page is closed. */
export const gmData = {
  /** While it is off, a debug build starts no guide. */
  guideEnable: true,
  init() {},
}
