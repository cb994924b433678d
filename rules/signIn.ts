/** The cycle of signing in. */
export const MAX_SIGNIN_DAY = 7

/** Today's state. */
export enum SignInStatus {
  NotSign = 0,
  SignIn = 1,
}
