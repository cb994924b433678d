/** Reports of what a role does. So far only its place in the start-up order exists. */
export const ReportsManager = {
  /** Nothing to listen to until a role can enter the game. */
  init() {},
}
