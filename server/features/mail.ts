/** The mailbox. `sendMail` is how every feature hands over what it still owes. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { MailState } from '../../rules/mail.ts'
import { START } from '../../tables/data/start.ts'
import { setting } from '../../tables/setting.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import type { Items } from '../game/Inventory.ts'
import { itemsOf, sumUp } from '../game/items.ts'
import type { Player } from '../game/Player.ts'
import { rolePart } from '../game/rolePart.ts'

type Letter = Proto.Mail.mailData

const WELCOME = 1
const MOST_LETTERS = 100
const LIFETIME = setting('mailLifetime')

const mailboxOf = rolePart('mail', ({ now }) => ({
  lastMid: 1,
  letters: [{ ...write(WELCOME, itemsOf(START.letter), now), mid: 1 }],
}))

/** `mailId` is a row of the table `Mail`. The player, who need not be online, has 15 days to take the items. */
export function sendMail(player: Player, mailId: number, items: Items = []) {
  const mailbox = mailboxOf(player)
  const letter = { ...write(mailId, items, player.now), mid: ++mailbox.lastMid }
  makeRoom(player)
  mailbox.letters.push(letter)
  const { mailState: _, ...news } = letter
  player.push(SCProtos.MailUpdateAdd, news)
}

function write(mailId: number, items: Items, time: number): Omit<Letter, 'mid'> {
  const { title, context } = tables.Mail[mailId]
  return { mailId, mailTitle: title, mailContext: context, itemList: sumUp(items), time, mailState: MailState.UnRead }
}

/** The oldest letter goes, but never one whose items nobody has taken: then the box holds more than it should. */
function makeRoom(player: Player) {
  const letters = lettersOf(player)
  const oldest = letters.findIndex(letter => !holdsItems(letter))
  if (letters.length < MOST_LETTERS || oldest < 0) return
  const [{ mid }] = letters.splice(oldest, 1)
  player.push(SCProtos.MailUpdateDel, { mid })
}

function lettersOf(player: Player): Letter[] {
  const mailbox = mailboxOf(player)
  mailbox.letters = mailbox.letters.filter(({ time }) => time + LIFETIME > player.now)
  return mailbox.letters
}

const holdsItems = ({ itemList, mailState }: Letter) => itemList.length > 0 && mailState !== MailState.Recv

/** Those whose items can still be taken. */
export const openLetters = (player: Player) => lettersOf(player).filter(holdsItems)

/** The client marks whatever the reply lists: each of these answers only with what it has really done. */
export const mail: Feature = {
  handlers: {
    MailData: player => ({ mailList: lettersOf(player) }),

    MailRead(player, { list }) {
      const unread = lettersOf(player).filter(each => list.includes(each.mid) && each.mailState === MailState.UnRead)
      for (const letter of unread) letter.mailState = MailState.Read
      return { list: midsOf(unread) }
    },

    MailDraw(player, { list }) {
      const open = openLetters(player).filter(each => list.includes(each.mid))
      for (const letter of open) letter.mailState = MailState.Recv
      player.give(open.flatMap(letter => letter.itemList))
      return { list: midsOf(open) }
    },

    MailDel(player, { list }) {
      const letters = lettersOf(player)
      const done = letters.filter(each => list.includes(each.mid) && !holdsItems(each))
      mailboxOf(player).letters = letters.filter(each => !done.includes(each))
      return { list: midsOf(done) }
    },
  },
}

const midsOf = (letters: Letter[]) => letters.map(letter => letter.mid)
