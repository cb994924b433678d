/**
 * The servers that a build knows. Entry 0 is the one that served the page; an app may choose another. The others are
 * blanks for whoever publishes the game: none of their hosts exists. Only private addresses may go unencrypted.
 */
import type { CommunityGroup, ServerEntry } from './ServerEntry.ts'

/** What is left out has its default; a `portReport` of null says that there is none. */
export interface ServerSetting extends Partial<Omit<ServerEntry, 'ID' | 'portReport' | 'updateTips' | 'qq'>> {
  name: string
  IP: string
  portReport?: number | null
}

export const FILE_HOST = 'files.village.invalid'
const PUBLIC_HOST = 'play.village.invalid'
const NO_KEY = '00000000000000000000000000000000'

export const COMMUNITY_GROUP: CommunityGroup = {
  name: '回乡建村村民群',
  no: '000000000',
  key: NO_KEY,
  url: `https://group.village.invalid/cgi-bin/qm/qr?k=${NO_KEY}&jump_from=webapi`,
}

const noticeFile = (path: string) => `https://${FILE_HOST}/notice/${path}.txt`

const development = (number: number): ServerSetting => ({ name: `开发${number}`, IP: `10.0.0.${number}`, port: 8888 })

const channel = (number: number): ServerSetting => ({
  name: `渠道${number}`,
  IP: PUBLIC_HOST,
  encrypt: true,
  portReport: null,
  param: `channel${number}_websocket`,
  paramReport: `channel${number}AddUserLog`,
  notice: noticeFile(`channel${number}/notice`),
})

function ofThePage(): ServerSetting {
  const page = globalThis.location
  if (!page?.hostname) return { name: '本机', IP: '127.0.0.1', port: 8888 }
  const port = Number(page.port) || undefined
  const encrypt = page.protocol === 'https:'
  const notice = `${encrypt ? 'https' : 'http'}://${page.host}/getNotice`
  return { name: '本机', IP: page.hostname, port, portReport: port ?? null, encrypt, notice }
}

/** The place in the list is the id. */
export const serverSettings = (): ServerSetting[] => [
  ofThePage(),
  ...[1, 2, 3].map(development),
  ...[4, 5].map(channel),
  development(6),
  { ...channel(7), name: '公测', paramReport: undefined },
  ...[8, 9, 10, 11, 12, 13, 14, 15, 16].map(channel),
  { name: '测试', IP: '203.0.113.17', port: 18888, portReport: 18001, encrypt: true, notice: noticeFile('test') },
  { ...channel(18), IP: 'play2.village.invalid' },
]
