/** Keeps the sign-in's red point true when a level opens the function. */
import { RedPointType } from '../../core/Define.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { FuncEnum } from '../main/mainDefine.ts'
import { SignInData, SignInStatus } from './SignInData.ts'

export const SignInCtrl = {
  checkRedPoint() {
    const isDue = SignInData.signData?.signState === SignInStatus.NotSign
    RedPointManager.update(RedPointType.Sign, isDue && mainCtrl.checkFuncMatchCondition(FuncEnum.SignIn))
  },
}
