/** Shows the announcement of an update while it is due. Whatever happens, `next` follows once. */
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { HttpUtil } from '../../core/HttpUtil.ts'
import { Log } from '../../core/Log.ts'
import { TextManager } from '../../core/TextManager.ts'
import { UIManager } from '../../core/UIManager.ts'

export function showUpdateTips(address: string, next: () => void) {
  HttpUtil.httpGet(address, (_ok, plan) => {
    const url = plan && dueAddress(plan)
    if (!url) return next()
    HttpUtil.httpGet(url, (ok, content = '') => {
      if (!ok) return next()
      const title = CommonText.Login.updateTitle
      UIManager.openWin(WinType.NotifyWin, { title, content, align: 'left', sure: next, close: next })
    })
  })
}

/** By the device's clock: the server's is not known before the login. */
function dueAddress(plan: string) {
  try {
    const { show, url }: { show: string[]; url: string } = JSON.parse(plan)
    const [start, end] = show.map(time => TextManager.getTime(time))
    const now = Date.now() / 1000
    // `getTime` takes the seconds from the clock, so whole minutes are compared.
    const minute = (seconds: number) => Math.floor(seconds / 60)
    return minute(start) <= minute(now) && minute(now) <= minute(end) ? url : undefined
  } catch (error) {
    Log.w('The update tips are damaged:', error)
  }
}
