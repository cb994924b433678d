/** The worst moment for a line to break: the server has dealt with a request, and nothing that it says arrives. */
import type { Player } from '../../tools/browser/Player.ts'

/** Does what sends this request, and ends when the page has a new connection. */
export const loseAnswer = (player: Player, request: number, act: () => Promise<unknown>) =>
  actAsItBreaks(player, cutAfter, request, act)

/** Likewise, but the server has not heard of the request either. */
export const loseRequest = (player: Player, request: number, act: () => Promise<unknown>) =>
  actAsItBreaks(player, cutBefore, request, act)

async function actAsItBreaks(
  { page }: Player,
  cut: (request: number) => void,
  request: number,
  act: () => Promise<unknown>,
) {
  await page.evaluate(cut, request)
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
function cutBefore(request: number) {
  const { send } = WebSocket.prototype
  WebSocket.prototype.send = function (frame) {
    const [high, low] = frame as Uint8Array
    if (high * 256 + low !== request) return send.call(this, frame)
    WebSocket.prototype.send = send
    this.close()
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
