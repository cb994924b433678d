/** What an app can share. */
export enum ShareType {
  SHARE_TEXT = 1,
  SHARE_IMAGE = 2,
  SHARE_WEBPAGE = 3,
}
