/** The worst moment for a line to break: the server has dealt with a request, and nothing that it says arrives. */
import type { Player } from '../../tools/browser/Player.ts'

/** Does what sends this request, and ends when the page has a new connection. */
export async function loseAnswer({ page }: Player, request: number, act: () => Promise<unknown>) {
  await page.evaluate(cutAfter, request)
  const reconnection = page.evaluate(reconnects)
  await act()
  await reconnection
}

/** Runs in the page. */
export function cutAfter(request: number) {
  const { send } = WebSocket.prototype
  WebSocket.prototype.send = function (frame) {
    send.call(this, frame)
    const [high, low] = frame as Uint8Array
    if (high * 256 + low !== request) return
    WebSocket.prototype.send = send
    this.onmessage = () => this.close()
  }
}

/** Runs in the page. */
async function reconnects() {
  const { EventType } = await import('/src/core/Define.ts')
  const { EventManager } = await import('/src/core/EventManager.ts')
  const told = {}
  await new Promise(resolve => EventManager.regEvent(EventType.ReconnectResult, resolve, told))
  EventManager.unregAllEvent(told)
}
