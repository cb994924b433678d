/** Today's state of the sign-in, and the length of its cycle. */
export enum SignInStatus {
  NotSign = 0,
  SignIn = 1,
}

export const MAX_SIGNIN_DAY = 7
