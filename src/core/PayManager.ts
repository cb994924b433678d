/** Hands one order at a time to the app's payment service. The goods come from the server, whatever is answered here. */
import { BridgeMgr } from './BridgeMgr.ts'
import { Log } from './Log.ts'
import { PlayerHooks } from './PlayerHooks.ts'

interface PayOrder {
  productId: string
  /** The order number and its extra information, as the server issued them. */
  billNo: string
  ext?: string
  money: number
  name?: string
  desc?: string
  buyNum?: number
  ratio?: number
  roleId?: string
}

type PayCallback = (error?: Error) => void

class Payments {
  #paying = false

  /** The answer to an order of the last player reaches nobody, so it must not be waited for. */
  init() {
    this.#paying = false
    BridgeMgr.delAllEvent(this)
  }

  enable() {
    return BridgeMgr.hasHandler('sdk.pay.pay')
  }

  get paying() {
    return this.#paying
  }

  /** Ask `enable` first: without a payment service nothing is charged, and that is no error. */
  pay(order: PayOrder, callback?: PayCallback) {
    if (!this.enable()) return callback?.()
    if (!this.#paying) return this.handOver(order, callback)
    const error = new Error('已有订单正在支付中')
    Log.w(error)
    callback?.(error)
  }

  private handOver(order: PayOrder, callback?: PayCallback) {
    const finish = (error?: Error) => {
      this.#paying = false
      callback?.(error)
    }
    const onResult = ({ result, msg, code }: { result?: boolean; msg?: string; code?: number }) =>
      result ? finish() : finish(new Error(`msg:${msg} code:${code}`))
    // Before the call: the app may answer inside it.
    this.#paying = true
    BridgeMgr.regOnceEvent('sdk.pay.pay.result', onResult, this, true)
    try {
      BridgeMgr.callHandler('sdk.pay.pay', JSON.stringify(completed(order)))
    } catch (error) {
      Log.e(error)
      BridgeMgr.delAllEvent(this)
      if (this.#paying) finish(new Error(String(error)))
    }
  }
}

const completed = (order: PayOrder): Required<PayOrder> => ({
  ...order,
  ext: order.ext ?? '',
  name: order.name || '',
  desc: order.desc || '',
  buyNum: order.buyNum || 1,
  ratio: order.ratio || 1,
  roleId: order.roleId || String(PlayerHooks.login?.().roleId ?? ''),
})

export const PayManager = new Payments()
