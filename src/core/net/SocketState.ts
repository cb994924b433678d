/** Where the connection stands. It is `Reconnecting` also in the pause between two attempts. */
export enum SocketState {
  Closed = 0,
  Connecting = 1,
  Reconnecting = 2,
  Connected = 3,
}
