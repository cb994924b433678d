/** Joins the client's network service and a real server for the length of a test. */
import { onTestFinished, vi } from 'vitest'
import { WebSocket } from 'ws'
import { NetManger } from '../../src/core/NetManger.ts'

export async function connectTo(url: string, Socket = WebSocket) {
  vi.stubGlobal('WebSocket', Socket)
  onTestFinished(() => {
    NetManger.closeSocket()
    vi.unstubAllGlobals()
  })
  NetManger.connect(url)
  await vi.waitUntil(() => NetManger.isConnected())
}
