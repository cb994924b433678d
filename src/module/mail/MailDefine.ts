/** What the mailbox's one button does with all letters; also the pages of its controller. */
export enum MailBtnState {
  read = 0,
  get = 1,
  redDel = 2,
  del = 3,
}
