/** The connection to the servers. So far only its place in the start-up order exists. */
export const NetManger = {
  /** Nothing to reset until the client connects. */
  init() {},
}
