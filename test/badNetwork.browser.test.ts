/** Whatever happens to the server or the network, the player gets back into the game, or a sentence and a button. */
import { expect, onTestFinished, test } from 'vitest'
import { CSProtos, SCProtos } from '../proto/generated/ProtoDefine.ts'
import { CommonText } from '../src/core/CommonText.ts'
import type { Player } from '../tools/browser/Player.ts'
import { PASSWORD } from '../tools/client/Door.ts'
import { spawnServer } from '../tools/client/spawnServer.ts'
import { openBehindProxy } from './browser/openBehindProxy.ts'
import { newDataFolder, startServer } from './protocol/startServer.ts'

const PATIENT = { timeout: 30_000 }

/** Runs the game's timers ahead until the window is there. Only for a line on which no reply is to be expected. */
async function hurryUntil({ page }: Player, window: 'NotifyWin' | 'ReconnectMask') {
  await page.evaluate(async window => {
    const { TimerManager } = await import('/src/core/TimerManager.ts')
    const { UIManager } = await import('/src/core/UIManager.ts')
    const { WinType } = await import('/src/core/Define.ts')
    for (let tick = 0; tick < 1000 && !UIManager.getWin(WinType[window]); tick++) {
      TimerManager.doUpdate(0.2)
      if (tick % 25 === 0) await new Promise(resolve => setTimeout(resolve))
    }
  }, window)
}

async function confirm(player: Player, words: string, window: 'NotifyWin' | 'SysNotifyWin' = 'NotifyWin') {
  await player.reads(words)
  await player.tap(window, 'sure')
}

async function atLogin() {
  const server = await startServer()
  await (await server.play('anna')).client.close()
  return { server, ...(await openBehindProxy(`127.0.0.1:${server.port}`)) }
}

test('a killed server is found again after its restart; if it stays away, the player is led to the login', async () => {
  const folder = newDataFolder()
  let server = await spawnServer(folder)
  onTestFinished(() => server.kill())
  await (await server.play('anna')).client.close()
  const { player, proxy } = await openBehindProxy(`127.0.0.1:${server.port}`)
  await player.logIn('anna', PASSWORD)
  await player.isInGame()

  await server.kill()
  await player.sees('ReconnectMask')
  server = await spawnServer(folder)
  proxy.server = `127.0.0.1:${server.port}`
  await expect.poll(() => proxy.requests[2], PATIENT).toContain(CSProtos.SystemTime)
  expect(proxy.requests[2][0]).toBe(CSProtos.PlayerInfo)
  expect(await player.windows()).toEqual(['MainWin', 'TipsMsg', 'MainEffectView'])

  await server.kill()
  await hurryUntil(player, 'NotifyWin')
  await confirm(player, CommonText.Tips.reconnectFailed)
  await player.logIn('anna')
  await player.reads(CommonText.Login.connectFail)
})

test('a slow line and a wrong clock let the player in, a silent line is replaced, a second login ends it', async () => {
  const { server, player, proxy } = await atLogin()
  await player.page.evaluate(() => {
    const now = Date.now
    Date.now = () => now() - 400 * 86_400_000
  })
  proxy.delay = 700
  await player.logIn('anna', PASSWORD)
  await player.isInGame()
  const serverTime = await player.page.evaluate(
    async () => (await import('/src/core/TimeManager.ts')).TimeManager.serverTime,
  )
  expect(Math.abs(serverTime - server.clock.time)).toBeLessThan(30)

  proxy.delay = 0
  proxy.silence()
  await hurryUntil(player, 'ReconnectMask')
  await expect.poll(() => proxy.requests[2], PATIENT).toContain(CSProtos.SystemTime)
  expect(proxy.requests[2][0]).toBe(CSProtos.PlayerInfo)
  expect(await player.windows()).toEqual(['MainWin', 'TipsMsg', 'MainEffectView'])

  await server.play('anna')
  await confirm(player, CommonText.KickContent.sameAccount, 'SysNotifyWin')
  await player.sees('LoginWin')
})

test('after each mishap on the way in, the player is told and can try again', async () => {
  const { player, proxy } = await atLogin()
  const logInWith = (faulty: number, alter: (frame: Buffer) => (Uint8Array | string)[]) => {
    proxy.alter = (frame, id) => (id === faulty ? alter(frame) : [frame])
    return player.logIn('anna', PASSWORD)
  }

  await logInWith(SCProtos.Login, frame => ['<html>', frame.subarray(0, 1), frame.subarray(0, 2)])
  await player.reads(CommonText.Login.noAnswer)

  await logInWith(SCProtos.PlayerInfo, frame => [frame.subarray(0, -1)])
  await confirm(player, CommonText.Tips.reconnectFailed)

  // Every new connection opens, and breaks at its first reply.
  await logInWith(SCProtos.PlayerInfo, () => {
    proxy.cut()
    return []
  })
  await confirm(player, CommonText.Tips.reconnectFailed)

  proxy.hangs = true
  await logInWith(0, () => [])
  await hurryUntil(player, 'NotifyWin')
  proxy.hangs = false
  await confirm(player, CommonText.Login.connectFail)
  await player.isInGame()
})

test('a logout after hours of play leads to the login while nothing can be fetched, and from there back into the game', async () => {
  const { player } = await atLogin()
  await player.logIn('anna', PASSWORD)
  await player.isInGame()
  await player.page.evaluate(async () => {
    const { ResManager } = await import('/src/core/ResManager.ts')
    const { UIManager } = await import('/src/core/UIManager.ts')
    const now = Date.now
    for (const hours of [2, 4, 6]) {
      Date.now = () => now() + hours * 3_600_000
      UIManager.clearCacheWins()
      await new Promise(resolve => setTimeout(resolve, 300))
      ResManager.clearCache()
    }
  })
  await player.page.route('**/*', route => route.abort())
  await player.askToLogOut()
  await player.sees('LoginWin')
  await player.page.unroute('**/*')
  await player.logIn('anna', PASSWORD)
  await player.isInGame()
})
