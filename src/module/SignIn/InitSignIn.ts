/** The registration of the daily sign-in. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { SignInCtrl } from './SignInCtrl.ts'
import { SignInData } from './SignInData.ts'

export const InitSignIn = feature({
  views: {
    package: 'SignIn',
    binder: () => import('../../ui/SignIn/SignInBinder.ts'),
    extensions: [() => import('./SignInItem.ts')],
  },
  windows: {
    SignIn: { stack: WinStack.Win, load: () => import('./SignInWin.ts') },
    SignInRewardWin: { stack: WinStack.Win2, load: () => import('./SignInRewardWin.ts') },
  },
  services: [SignInCtrl, SignInData],
})
