/** A slow line: whatever the server says waits until the test lets it go. */
import type { Player } from '../../tools/browser/Player.ts'

export async function holdAnswers({ page }: Player) {
  const line = await page.evaluateHandle(hold)
  return () => line.evaluate(letGo => letGo())
}

/** Runs in the page. */
async function hold() {
  const { NetManger } = await import('/src/core/NetManger.ts')
  // The page's time runs on, and nothing may be given up meanwhile.
  const { requests } = NetManger
  const limit: keyof typeof requests = 'RECEIVE_MESSAGE_TIME'
  const usual = requests[limit]
  Reflect.set(requests, limit, 600)
  const socket = Reflect.get(NetManger, '_webSocket') as WebSocket
  const { onmessage } = socket
  const held: MessageEvent[] = []
  socket.onmessage = message => void held.push(message)
  return () => {
    Reflect.set(requests, limit, usual)
    socket.onmessage = onmessage
    for (const message of held) onmessage!.call(socket, message)
  }
}
