/** These are fetched together: a newcomer's first tap must not wait for the network. */
export { loginRegisterWin as Register } from './loginRegisterWin.ts'
export { LoginView as LoginWin } from './loginView.ts'
