/** What is said in one place, the world channel or between two friends, and what the player is about to say there. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { ChatType, chatTypeOf } from '../../../rules/chat.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { loginData } from '../login/loginData.ts'
import { mainData } from '../main/mainData.ts'

export type Line = Proto.Chat.ChatData

export class Talk {
  /** What stands in the field. */
  draft = ''
  /** As the server has them. Its time decides, and within a second the order in which it tells them. */
  lines: readonly Line[] = []
  /** The player's own without an answer. */
  onTheirWay: readonly Line[] = []
  /** Typed lines that did not arrive. They wait for an empty field. */
  private readonly returned: string[] = []

  showDraft(field: { text: string }) {
    this.draft ||= this.returned.shift() ?? ''
    field.text = this.draft
  }

  add(line: Line) {
    this.lines = [...this.lines, line].sort(byTime)
  }

  /** Takes over the server's record. What is new in it has arrived, though its answer may have been lost. */
  reset(record: readonly Line[]) {
    const known = [...this.lines]
    for (const line of record) {
      const place = known.findIndex(each => isSame(each, line) && each.time === line.time)
      if (place >= 0) known.splice(place, 1)
      else this.settle(this.onTheirWay.find(each => isSame(each, line)))
    }
    this.lines = [...record].sort(byTime)
  }

  /** The player's own line, until the server's takes its place. */
  say(text: string) {
    const { iconFrame, nickName, level, icon } = mainData.playerInfo
    const line: Line = {
      roleId: loginData.roleId,
      targetId: 0,
      text,
      time: TimeManager.serverTime,
      nickName: nickName.value,
      level: level.value,
      icon: icon.value,
      iconFrame: iconFrame.value,
    }
    this.onTheirWay = [...this.onTheirWay, line]
    return line
  }

  settle(own?: Line) {
    this.onTheirWay = this.onTheirWay.filter(each => each !== own)
  }

  /** For a line that has not arrived, unless a record has shown that it has. */
  giveBack(own: Line) {
    if (!this.onTheirWay.includes(own)) return
    this.settle(own)
    if (chatTypeOf(own.text) === ChatType.Normal) this.returned.push(own.text)
  }
}

const byTime = (a: Line, b: Line) => a.time - b.time

const isSame = (a: Line, b: Line) => a.roleId === b.roleId && a.text === b.text
