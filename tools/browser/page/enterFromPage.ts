/** Runs in a page: the way into the game over the browser's own sockets. */
import type { Draft } from '../../../proto/Draft.ts'
import { decodeBody } from '../../../proto/decodeBody.ts'
import { encodeFrame } from '../../../proto/encodeFrame.ts'
import { CSProtos, type MessageOf, ProtoIdMap, type ReplyOf } from '../../../proto/generated/ProtoDefine.ts'

export async function enterFromPage(account: string, password: string) {
  const loginService = `ws://${location.host}/test_websocket`
  await ask(loginService, CSProtos.RegisterAccount, { account, password })
  const { url, roleId, roleToken } = await ask(loginService, CSProtos.Login, { account, token: password })
  return { url, info: await ask(url, CSProtos.PlayerInfo, { roleId, roleToken }) }
}

async function ask<Id extends keyof ReplyOf>(url: string, id: Id, message: Draft<MessageOf[Id]>) {
  const socket = Object.assign(new WebSocket(url), { binaryType: 'arraybuffer' })
  socket.onopen = () => socket.send(encodeFrame(id, message))
  const { data } = await new Promise<MessageEvent<ArrayBuffer>>((resolve, reject) => {
    // Pushes may come first.
    socket.onmessage = event => new DataView(event.data).getUint16(0) === ProtoIdMap[id] && resolve(event)
    socket.onclose = reject
  })
  socket.close()
  return decodeBody(ProtoIdMap[id], new Uint8Array(data, 2)) as ReplyOf[Id]
}
