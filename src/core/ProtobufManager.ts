/** Turns messages into frames and back. So far only its place in the start-up order exists. */
export const ProtobufManager = {
  /** It keeps nothing of a player. */
  init() {},
}
