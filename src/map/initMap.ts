/** Brings the services of the village up, at the start and after every logout: after the core, before the features. */
export const initMap = {
  /** The village has no services yet. */
  init() {},
}
