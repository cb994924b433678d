/** Where identities and purchases would be checked. No service does that here: everybody counts as a verified adult. */
export const realnameCtrl = {
  init() {},

  /** Why this purchase is not allowed; nothing, as none is restricted. */
  checkPay(_rechargeId: number): string | undefined {
    return undefined
  },

  /** Name and number go nowhere, and no answer comes. */
  verify(_name: string, _idNumber: string, _callback: (ok: boolean) => void) {},
}
