/** How far the player has got with a letter. */
export enum MailState {
  UnRead = 0,
  Read = 1,
  /** The items are taken. */
  Recv = 2,
}
