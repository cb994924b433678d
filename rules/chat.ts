/** What a line of the chat may hold. Tags in its text mark the special kinds, so typed text must not contain any. */

/** The most lines that a conversation keeps. */
export const PRIVATE_LINES = 20

export enum ChatType {
  Normal = 0,
  Invitation = 1,
  Agree = 2,
  Refuse = 3,
  Relieve = 4,
  ShareCard = 5,
  ShareHome = 6,
  AddFriend = 7,
}

export interface SharedCard {
  cardId: number
  cardLv: number
  cardExp: number
  cardStar: number
}

const CARD_SHARE = /^<Type=5><Card=(\d{1,9})&(\d{1,9})&(\d{1,9})&(\d{1,9})>$/
const NOTICE = /^<Type=7><StrId=(\d{1,9})>$/

export const HOME_SHARE = '<Type=6>'

export const cardShare = ({ cardId, cardLv, cardExp, cardStar }: SharedCard) =>
  `<Type=5><Card=${[cardId, cardLv, cardExp, cardStar].join('&')}>`

/** The server's own line; it lapses with the proposal. */
export const proposalLine = (endsAt: number) => `<Type=1><Time=${endsAt}>`

/** The server's own line on how a proposal or a couple has ended. */
export const loveNews = (type: ChatType.Agree | ChatType.Refuse | ChatType.Relieve) => `<Type=${type}>`

export const friendNotice = (textId: number) => `<Type=7><StrId=${textId}>`

/** Nothing unless the whole text is such a share. */
export function readCardShare(text: string): SharedCard | undefined {
  const numbers = CARD_SHARE.exec(text)?.slice(1).map(Number)
  if (!numbers) return
  const [cardId, cardLv, cardExp, cardStar] = numbers
  return { cardId, cardLv, cardExp, cardStar }
}

/** The `String` row of a notice that looks for friends. */
export function readFriendNotice(text: string): number | undefined {
  const id = NOTICE.exec(text)?.[1]
  return id === undefined ? undefined : Number(id)
}

/** When the proposal that a line announces lapses; 0 for any other line. */
export const readProposal = (text: string) => Number(/^<Type=1><Time=(\d{10})>$/.exec(text)?.[1] ?? 0)

/** Control characters, line breaks, and marks that turn the direction of the text around them. */
const UNSEEN = /[\p{Cc}\u2028\u2029\u202a-\u202e\u2066-\u2069]/u
const TAG = /<\s*Type\s*=/i

export const isTypedLine = (text: string, mostCharacters: number) =>
  text.trim() !== '' && text.length <= mostCharacters && !UNSEEN.test(text) && !TAG.test(text)

/** The kind of a line. What is no whole share or notice is an ordinary line. */
export function chatTypeOf(text: string): ChatType {
  if (text === HOME_SHARE) return ChatType.ShareHome
  if (readCardShare(text)) return ChatType.ShareCard
  if (readFriendNotice(text) !== undefined) return ChatType.AddFriend
  return Number(/^<Type=([1-4])>/.exec(text)?.[1] ?? ChatType.Normal)
}
