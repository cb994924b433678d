/** Decides when the player is shown the next step. So far only the entry that others call exists. */
export const GuideAdviseCtrl = {
  /** Something has changed that a guide may wait for. There are no guides yet. */
  checkGuide() {},
}
