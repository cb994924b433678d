/** The registration of the login. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { loginCtrl } from './loginCtrl.ts'
import { loginData } from './loginData.ts'

/**
 * Describes the login to `feature`: its package, windows and services, with the window code behind
 * a dynamic import that both windows share.
 */
const load = () => import('./loginWindows.ts')

export const initLogin = feature({
  views: { package: 'Login', binder: () => import('../../ui/Login/LoginBinder.ts') },
  windows: {
    LoginWin: { stack: WinStack.Main_2, full: true, load },
    Register: { stack: WinStack.Win, load },
  },
  services: [loginCtrl, loginData],
})
