/** How far the player has come with the seven days of signing in. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { RedPointType } from '../../core/Define.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { mainData } from '../main/mainData.ts'
import { FuncEnum } from '../main/mainDefine.ts'

export enum SignInStatus {
  NotSign = 0,
  SignIn = 1,
}

const MAX_SIGNIN_DAY = 7

class SignInModel {
  signData: Proto.Sign.SignData | null = null

  init() {
    this.signData = null
  }

  initSignData(record: Proto.Sign.SignData | null) {
    this.signData = record
    const isDue = record?.signState === SignInStatus.NotSign && mainData.isFuncUnlock(FuncEnum.SignIn)
    RedPointManager.setRedPoint(RedPointType.Sign, isDue)
  }

  getSignInAlready() {
    return this.signData?.signState === SignInStatus.SignIn
  }

  isOpen() {
    return !!this.signData && this.signData.sign < MAX_SIGNIN_DAY
  }
}

export const SignInData = new SignInModel()
