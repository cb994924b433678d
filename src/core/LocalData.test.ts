/** Records across restarts, tabs, damage and a storage that refuses. */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { RedPointType } from './Define.ts'

let stored: Map<string, string>

/** A page of its own on the same storage. */
async function openTab(roleId = 100001) {
  vi.resetModules()
  const { LocalData } = await import('./LocalData.ts')
  LocalData.init()
  LocalData.initUser(roleId)
  return LocalData
}

beforeEach(() => {
  stored = new Map()
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, text: string) => stored.set(key, text),
    removeItem: (key: string) => stored.delete(key),
  })
})
afterEach(() => vi.restoreAllMocks())

test('what was saved comes back, unreadable in storage, and only to its own role', async () => {
  const first = await openTab()
  expect([...stored.keys()]).toEqual(['gameData', 'user100001'])
  first.game.lastAccount = '小满 farmer'
  first.user.exchangedCode.push('GIFT')
  first.saveGame()
  first.saveUser()
  first.game.musicVolume = 1
  expect(atob(stored.get('gameData')!)).not.toContain('farmer')

  const next = await openTab()
  expect(next.game).toMatchObject({ lastAccount: '小满 farmer', musicVolume: 50 })
  expect(next.user).toMatchObject({ exchangedCode: ['GIFT'], loginCount: 2 })
  next.initUser(100002)
  expect(next.user).toMatchObject({ exchangedCode: [], loginCount: 1 })
})

test('the record of another version gives the fields that still exist', async () => {
  const { Vault } = await import('./records/Vault.ts')
  Vault.write('user100001', { day: 7, retired: true })
  expect((await openTab()).user).toMatchObject({ day: 7, payTip: true })
  expect(Vault.read('user100001')).not.toHaveProperty('retired')
})

test('two tabs keep the changes of each other; in one field the later wins', async () => {
  const [one, other] = [await openTab(), await openTab()]
  Object.assign(one.user, { payTip: false, day: 1 })
  one.saveUser()
  Object.assign(other.user, { signDay: 5, day: 2 })
  other.saveUser()
  one.saveUser()
  expect((await openTab()).user).toMatchObject({ payTip: false, signDay: 5, day: 2, loginCount: 3 })
})

test('a damaged record is logged once, and costs neither what is in memory nor any other record', async () => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {})
  const tab = await openTab()
  tab.game.musicVolume = 10
  const damaged = stored.get('gameData')!.slice(4)
  stored.set('gameData', damaged)
  tab.init()
  tab.init()
  expect(stored.get('gameData')).toBe(damaged)
  tab.saveGame()
  expect(await openTab()).toMatchObject({ game: { musicVolume: 10 }, user: { loginCount: 2 } })
  expect(errors.mock.calls).toEqual([[expect.stringContaining(`解析本地数据报错,str is ${damaged}, error is `)]])
})

test('a full storage is logged once, and the changes last until there is room', async () => {
  const warnings = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const tab = await openTab()
  const full = vi.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new Error('quota')
  })
  tab.user.day = 3
  tab.saveUser()
  tab.initUser(100001)
  full.mockRestore()
  tab.saveUser()
  expect((await openTab()).user.day).toBe(3)
  expect(warnings).toHaveBeenCalledOnce()
})

test('stored red points say whether they changed', async () => {
  const { Chat, Mail } = RedPointType
  const tab = await openTab()
  expect(tab.setRedPoint(Chat, { 7: true, 0: { rp: false, data: '3' } })).toBe(true)
  expect(tab.setRedPoint(Chat, { id: 7, rp: true })).toBe(false)
  expect(tab.setRedPoint(Chat, { id: 7, rp: true, data: '4' })).toBe(true)
  expect([tab.setRedPoint(Chat, true), tab.setRedPoint(Mail, true)]).toEqual([true, true])
  expect([tab.delRedPoint(Chat, 0), tab.delRedPoint(Chat, 0)]).toEqual([true, false])
  expect(tab.getRedPoint(Chat)).toEqual([
    { ty: Chat, id: '7', rp: true, data: '4' },
    { ty: Chat, rp: true },
  ])
  tab.delRedPoint(Chat)
  expect(tab.user.redPoint).toEqual([{ ty: Mail, rp: true }])
})

test('a chat keeps twenty messages, and a damaged one costs only itself', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const tab = await openTab()
  const sender = { roleId: 100002, targetId: 100001, nickName: 'Mei', level: 3, icon: 1, iconFrame: 0 }
  const messages = Array.from({ length: 21 }, (_, time) => ({ ...sender, text: 'hello', time }))
  for (const message of messages) tab.addFriendChatMsg(100002, message)
  expect(tab.getFriendChatMsgs(100002)).toEqual(messages.slice(1))
  tab.resetFriendChatMsgs(100002, messages.slice(0, 3))
  stored.set('chat100002100001|1', '?')
  expect(tab.getFriendChatMsgs(100002)).toEqual([messages[0], messages[2]])
  tab.removeFriendChatMsg(100002)
  expect([...stored.keys()]).toEqual(['gameData', 'user100001'])
})
